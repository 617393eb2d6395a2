import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Dialog } from '@/components/Dialog';
import { EmptyState } from '@/components/EmptyState';
import { FailedLoad } from '@/components/FailedLoad';
import { FieldButton } from '@/components/FieldButton';
import { FormField } from '@/components/FormField';
import type { ListLoad } from '@/components/LoadedList';
import { LoadingView } from '@/components/LoadingView';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

export type PickerOption<Value> = { label: string; value: Value };

type PickerFieldProps<Value> = {
  label: string;
  placeholder: string;
  options: PickerOption<Value>[];
  /** Where the options come from, if they are not always there. */
  load?: ListLoad;
  value: Value;
  onValueChange: (value: Value) => void;
  error?: string;
};

/** Chooses one of a few values, which are listed in a dialog. */
export function PickerField<Value>(props: PickerFieldProps<Value>) {
  const { label, placeholder, options, load, value, onValueChange, error } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const chosen = options.find((option) => String(option.value) === String(value));

  const renderOption = (option: PickerOption<Value>) => {
    const isChosen = option === chosen;
    return (
      <Touchable
        key={String(option.value)}
        aria-selected={isChosen}
        onPress={() => {
          onValueChange(option.value);
          close();
        }}
        style={[styles.option, isChosen && styles.chosen]}
      >
        <AppText look="label" style={styles.label}>
          {option.label}
        </AppText>
        {isChosen ? <Check size={moderateScale(20)} color={colors.primary} /> : null}
      </Touchable>
    );
  };

  const renderNothing = () => {
    if (!load || load.data) return <EmptyState message={t('common.noData')} />;
    return load.status === 'loading' ? <LoadingView isSmall /> : <FailedLoad isSmall load={load} />;
  };

  return (
    <FormField label={label} isRequired error={error}>
      <FieldButton
        label={label}
        value={chosen?.label}
        placeholder={placeholder}
        Icon={ChevronDown}
        isOpen={isOpen}
        isWrong={!!error}
        onPress={() => setIsOpen(true)}
      />
      <Dialog visible={isOpen} title={label} closedBy="tapBeside" onClose={close}>
        <View style={styles.options}>{options.length > 0 ? options.map(renderOption) : renderNothing()}</View>
      </Dialog>
    </FormField>
  );
}

const createStyles = styleFactory((colors) => ({
  options: { gap: Spacing.xs, marginHorizontal: -Spacing.sm },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    minHeight: moderateScale(48),
    paddingVertical: Spacing.sm,
    paddingHorizontal: 12,
    borderRadius: Radius.md,
  },
  chosen: { backgroundColor: `${colors.primary}20` },
  label: { flex: 1 },
}));
