import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceClassOption } from '../attendanceTypes';
import { ATTENDANCE_GREEN } from '../marks';
import { ClassOptionRow } from './ClassOptionRow';

type ClassSheetProps = {
  visible: boolean;
  load: ListLoad;
  classes: AttendanceClassOption[];
  chosenPeriodId: RecordId;
  isLeftUnsent: (option: AttendanceClassOption) => boolean;
  onClassChosen: (option: AttendanceClassOption) => void;
  onClose: () => void;
};

/** Chooses one of the teacher's lessons of today. */
export function ClassSheet(props: ClassSheetProps) {
  const { visible, load, classes, chosenPeriodId, isLeftUnsent, onClassChosen, onClose } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();

  const renderOption = ({ item }: { item: AttendanceClassOption }) => (
    <ClassOptionRow
      option={item}
      isSelected={!!chosenPeriodId && isSameId(item.current_period_id, chosenPeriodId)}
      isLeftUnsent={isLeftUnsent(item)}
      onPress={() => {
        onClassChosen(item);
        onClose();
      }}
    />
  );
  return (
    <BottomSheet visible={visible} onClose={onClose}>
      <AppText role="heading" look="heading" style={styles.title}>
        {t('screens.selectClass')}
      </AppText>
      <LoadedList
        load={load}
        data={classes}
        // A class stands in the list once for each of its lessons.
        keyExtractor={(_option, index) => String(index)}
        renderItem={renderOption}
        contentContainerStyle={{ paddingBottom }}
        emptyIcon={<GraduationCap size={moderateScale(40)} color={colors.textMuted} />}
        emptyText={t('myClasses.noClasses')}
        color={ATTENDANCE_GREEN}
      />
    </BottomSheet>
  );
}

const createStyles = styleFactory(() => ({
  title: { paddingHorizontal: Spacing.md, paddingTop: Spacing.sm },
}));
