import { useNavigation } from '@react-navigation/native';
import UserRound from 'lucide-react-native/icons/user-round';
import { StyleSheet } from 'react-native';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadedList } from '@/components/LoadedList';
import { SectionHeader } from '@/components/SectionHeader';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { useTheme } from '@/theme';
import type { BehaviourStudent } from '../reportCardTypes';
import type { ReportsParams } from '../routes';
import { accentOf } from '../shared/accents';
import { ReportItemCard } from '../shared/ReportItemCard';
import { ReportScreen } from '../shared/ReportScreen';
import { reportCardService } from './reportCardService';

/** The students of a class: each leads to the behaviour report of the term. */
export function TeacherBehaviourStudentsScreen({ route }: ScreenProps<ReportsParams, 'TeacherBehaviourStudents'>) {
  const { classId = '', termId = '', accentColor, ...params } = route.params ?? {};
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const paddingBottom = useSheetClearance();
  const navigation = useNavigation();
  const load = useKeyedLoad(classId && termId ? JSON.stringify([classId, termId]) : null, () =>
    reportCardService.getBehaviourClassTermStudents(classId, termId),
  );
  const { class: schoolClass, term } = load.data ?? {};
  const color = accentOf(schoolClass?.accent_color, accentOf(accentColor, '#3B82F6'));
  const [classLabel, termLabel] =
    schoolClass?.label && term?.label ? [schoolClass.label, term.label] : [params.classLabel, params.termLabel];

  const openEntry = ({ id, name }: BehaviourStudent) =>
    navigation.navigate('TeacherBehaviourEntry', {
      studentId: id,
      studentName: name,
      classId,
      termId,
      termLabel,
      accentColor: color,
    });
  return (
    <ReportScreen title={[classLabel, termLabel].filter(Boolean).join(' • ')} ids={[classId, termId]}>
      <LoadedList
        load={load}
        data={load.data?.students}
        ListHeaderComponent={<SectionHeader title={t('reportCard.selectStudent')} />}
        ListHeaderComponentStyle={styles.header}
        renderItem={({ item }) => (
          <ReportItemCard
            Icon={UserRound}
            title={item.name}
            subtitle={`${t('reportCard.rollNo')}: ${item.roll_no}`}
            color={color}
            onPress={() => openEntry(item)}
          />
        )}
        emptyText={t('reportCard.noBehaviourStudents')}
        contentContainerStyle={{ paddingBottom }}
        color={colors.listIconTeal}
      />
    </ReportScreen>
  );
}

// The title has its own room below it.
const styles = StyleSheet.create({ header: { marginBottom: 0 } });
