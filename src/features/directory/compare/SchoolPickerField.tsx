import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { BottomSheet } from '@/components/BottomSheet';
import { SheetHeader } from '@/components/SheetHeader';
import { Touchable } from '@/components/Touchable';
import { FontFamily, inkOf, moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { listNameOf } from '../schoolTexts';
import { SchoolPicker, type SchoolPickerProps } from './SchoolPicker';

type SchoolPickerFieldProps = SchoolPickerProps & {
  /** Names the side. */
  label: string;
  placeholder: string;
};

/** Shows which school stands on a side of the comparison, and lets the visitor choose another. */
export function SchoolPickerField({ label, placeholder, ...picker }: SchoolPickerFieldProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { top } = useSafeAreaInsets();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const { load, chosen, onChosen } = picker;
  const name = chosen ? listNameOf(chosen) : placeholder;

  const open = () => {
    setIsOpen(true);
    // Lists that did not come get another chance when somebody looks for a school.
    if (load.status === 'ready' && !load.data?.isComplete) void load.reload();
  };
  return (
    <>
      <Touchable aria-label={`${label}: ${name}`} onPress={open} style={styles.field}>
        <View style={styles.texts}>
          <AppText look="detail">{label}</AppText>
          <AppText look="label" style={chosen ? styles.name : styles.placeholder}>
            {name}
          </AppText>
        </View>
        <ChevronDown size={moderateScale(18)} color={colors.textSecondary} />
      </Touchable>
      <BottomSheet
        visible={isOpen}
        onClose={close}
        top={top + Spacing.lg}
        hasCloseButton
        header={<SheetHeader title={label} onClose={close} />}
      >
        {isOpen ? (
          <SchoolPicker
            {...picker}
            onChosen={(school) => {
              close();
              onChosen(school);
            }}
          />
        ) : null}
      </BottomSheet>
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.xs,
    minHeight: moderateScale(72),
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: Radius.md,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: FontFamily.bold },
  placeholder: { color: inkOf(TeacherColors.headerBackground, colors) },
}));
