import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { SheetHeader } from '@/components/SheetHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { AttendanceHistoryRecord, AttendanceHistoryStudent } from '../attendanceTypes';
import { HistoryStudentRow } from './HistoryStudentRow';
import { detailTitle } from './historyRules';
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
  const paddingBottom = useSheetClearance();
  return (
    <>
      <SheetHeader mark={<LessonIcon />} title={detailTitle(record)} onClose={onClose}>
        <AppText look="detail">{[record.date, record.time].filter(Boolean).join(' • ')}</AppText>
      </SheetHeader>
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
