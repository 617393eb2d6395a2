import X from 'lucide-react-native/icons/x';
import { ActivityIndicator, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { BottomSheet } from '@/components/BottomSheet';
import { EmptyState } from '@/components/EmptyState';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FlatList } from '@/platform/FlatList';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceHistoryRecord, AttendanceHistoryStudent } from '../attendanceTypes';
import { HistoryStudentRow } from './HistoryStudentRow';
import { detailTitle, timeOf } from './historyRules';
import { LessonIcon } from './LessonIcon';
import { RecordCounts } from './RecordCounts';

type DetailDrawerProps = {
  record?: AttendanceHistoryRecord;
  /** Missing when the server keeps no list of them. */
  students?: AttendanceHistoryStudent[];
  loading: boolean;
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

function LessonDetail({ record, students, loading, onClose }: LessonDetailProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { bottom } = useSafeAreaInsets();

  const renderNobody = () => {
    if (loading) return <ActivityIndicator size="small" color={colors.primary} aria-label={t('common.loading')} />;
    return <EmptyState message={t(students ? 'screens.noRecordsFound' : 'attendance.noStudentList')} />;
  };
  return (
    <>
      <View style={styles.header}>
        <LessonIcon />
        <View style={styles.texts}>
          <AppText role="heading" style={styles.title}>
            {detailTitle(record)}
          </AppText>
          <AppText style={styles.when}>{[record.date, timeOf(record)].filter(Boolean).join(' • ')}</AppText>
        </View>
        <Pressable role="button" aria-label={t('common.close')} onPress={onClose} hitSlop={12}>
          <X size={moderateScale(22)} color={colors.textSecondary} />
        </Pressable>
      </View>
      <FlatList
        data={loading ? [] : students}
        keyExtractor={(student, index) => student.id || String(index)}
        renderItem={renderStudent}
        contentContainerStyle={[styles.list, { paddingBottom: bottom || Spacing.md }]}
        ListHeaderComponent={students ? null : <RecordCounts record={record} />}
        ListEmptyComponent={renderNobody()}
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
  title: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
  when: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  list: { flexGrow: 1, paddingTop: Spacing.sm, paddingHorizontal: Spacing.md },
}));
