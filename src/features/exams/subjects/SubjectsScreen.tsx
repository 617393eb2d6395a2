import BookOpen from 'lucide-react-native/icons/book-open';
import Palette from 'lucide-react-native/icons/palette';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { Card } from '@/components/Card';
import { LoadedList } from '@/components/LoadedList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, TeacherColors, useTheme } from '@/theme';
import { LoadedScreen } from '../LoadedScreen';
import { SubjectTop } from '../SubjectTop';
import type { SubjectItem } from './subjectItems';
import { useSubjectsScreen } from './useSubjectsScreen';

const renderSubject = ({ item }: { item: SubjectItem }) => (
  <Card>
    <SubjectTop
      Icon={item.isElective ? Palette : BookOpen}
      color={item.isElective ? '#4CAF50' : '#2196F3'}
      name={item.subjectName}
    >
      {item.classLine ? <AppText look="detail">{item.classLine}</AppText> : null}
    </SubjectTop>
  </Card>
);

/** What the signed-in teacher teaches, class by class. */
export function SubjectsScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const paddingBottom = useSheetClearance();
  const load = useSubjectsScreen();
  return (
    <LoadedScreen
      title={t('academic.subjects')}
      load={load}
      failedText="Failed to load subjects"
      missingText="Invalid data format received"
    >
      {(subjects) => (
        <LoadedList
          load={load}
          data={subjects}
          renderItem={renderSubject}
          contentContainerStyle={{ paddingBottom }}
          emptyText={t('common.none')}
          emptyIcon={<BookOpen size={moderateScale(48)} color={colors.textTertiary} />}
          color={TeacherColors.headerBackground}
        />
      )}
    </LoadedScreen>
  );
}
