import X from 'lucide-react-native/icons/x';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceHistoryRecord, AttendanceHistoryStudent } from '../attendanceTypes';
import { HistoryStudentRow } from './HistoryStudentRow';
import { detailTitle, timeOf } from './historyRules';
import { LessonIcon } from './LessonIcon';
import { RecordCounts } from './RecordCounts';

type DetailDrawerProps = {
  record?: AttendanceHistoryRecord;
  /** Missing when the server keeps no list of them. */
  students?: AttendanceHistoryStudent[];
  load: ListLoad;
  onClose: () => void;
};

const renderStudent = ({ item }: { item: AttendanceHistoryStudent }) => <HistoryStudentRow student={item} />;

/** The students of one lesson with their marks. */
export const DetailDrawer = ({ record, ...detail }: DetailDrawerProps) => (
  <BottomSheet visible={!!record} height="75%" onClose={detail.onClose}>
    {record ? <LessonDetail record={record} {...detail} /> : null}
  </BottomSheet>
);

type LessonDetailProps = DetailDrawerProps & { record: AttendanceHistoryRecord };

function LessonDetail({ record, students, load, onClose }: LessonDetailProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  return (
    <>
      <View style={styles.header}>
        <LessonIcon />
        <View style={styles.texts}>
          <AppText role="heading" look="heading">
            {detailTitle(record)}
          </AppText>
          <AppText look="detail">{[record.date, timeOf(record)].filter(Boolean).join(' • ')}</AppText>
        </View>
        <Pressable role="button" aria-label={t('common.close')} onPress={onClose} hitSlop={12}>
          <X size={moderateScale(22)} color={colors.textSecondary} />
        </Pressable>
      </View>
      <LoadedList
        load={load}
        data={students ?? []}
        renderItem={renderStudent}
        contentContainerStyle={{ paddingBottom }}
        ListHeaderComponent={<RecordCounts record={record} />}
        emptyText={t(students ? 'screens.noRecordsFound' : 'attendance.noStudentList')}
      />
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: Spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  texts: { flex: 1, gap: 2 },
}));
