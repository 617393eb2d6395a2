import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppModal } from '@/components/AppModal';
import { AppText } from '@/components/AppText';
import { EmptyState } from '@/components/EmptyState';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceClassOption } from '../attendanceTypes';
import { ClassOptionRow } from './ClassOptionRow';
import { LabelledSpinner } from './LabelledSpinner';

type ClassDropdownModalProps = {
  visible: boolean;
  onClose: () => void;
  onSelect: (option: AttendanceClassOption) => void;
  selectedPeriodId: RecordId | null;
  classes: AttendanceClassOption[];
  loading: boolean;
};

/** Chooses one of the teacher's lessons of today. */
export function ClassDropdownModal(props: ClassDropdownModalProps) {
  const { visible, onClose, onSelect, selectedPeriodId, classes, loading } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);

  const choose = (option: AttendanceClassOption) => {
    onSelect(option);
    onClose();
  };
  return (
    <AppModal visible={visible} animationType="fade" onRequestClose={onClose}>
      <View style={styles.backdrop}>
        <Pressable role="button" aria-label={t('common.close')} style={StyleSheet.absoluteFill} onPress={onClose} />
        <View style={styles.card}>
          <AppText role="heading" style={styles.title}>
            {t('screens.selectClass')}
          </AppText>
          {loading ? <LabelledSpinner /> : null}
          {!loading && classes.length === 0 ? (
            <EmptyState
              icon={<GraduationCap size={moderateScale(40)} color={colors.textTertiary} />}
              message={t('myClasses.noClasses')}
            />
          ) : null}
          <ScrollView style={styles.list} contentContainerStyle={styles.options}>
            {classes.map((option, index) => (
              <ClassOptionRow
                // biome-ignore lint/suspicious/noArrayIndexKey: a class stands in the list once for each of its lessons.
                key={index}
                option={option}
                isSelected={isSameId(option.current_period_id, selectedPeriodId)}
                onPress={() => choose(option)}
              />
            ))}
          </ScrollView>
        </View>
      </View>
    </AppModal>
  );
}

const createStyles = styleFactory((colors) => ({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Spacing.lg,
    backgroundColor: colors.modalOverlay,
  },
  card: {
    width: '100%',
    maxWidth: 320,
    maxHeight: 400,
    paddingTop: Spacing.md,
    borderRadius: Radius.lg,
    backgroundColor: colors.surface,
  },
  title: {
    paddingHorizontal: Spacing.md,
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.lg),
  },
  list: { flexGrow: 0, maxHeight: 300 },
  options: { gap: Spacing.sm, padding: Spacing.md },
}));
