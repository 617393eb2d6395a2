import { PillTabs } from '@/components/PillTabs';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { ClassTimetableTab } from '@/features/timetables/classWeek/ClassTimetableTab';
import { useClassTimetable } from '@/features/timetables/classWeek/useClassTimetable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { moderateScale, TeacherColors } from '@/theme';
import { readClassCard } from '../classTypes';
import type { ClassesParams } from '../routes';
import { ClassPanel } from '../shared/ClassPanel';
import { inkOnPale, paleColorOf } from '../shared/classColors';
import { PaleDisc } from '../shared/PaleDisc';
import { ClassListScreen } from './ClassListScreen';
import { CLASS_PORTALS, type ClassPortal } from './classPortals';
import { CLASS_TABS } from './classTabs';
import { RankingsTab } from './RankingsTab';
import { StudentsTab } from './StudentsTab';
import { TeachersTab } from './TeachersTab';
import { useClassRankings } from './useClassRankings';
import { useClassStudents } from './useClassStudents';
import { useClassTabs } from './useClassTabs';
import { useClassTeachers } from './useClassTeachers';

type ClassScreenProps = { portal: ClassPortal; params: ClassesParams['ClassDetail'] };

/** Everybody in a class: who sits there, who teaches, and who stands where after an exam. */
function ClassScreen({ portal, params }: ClassScreenProps) {
  const { t } = useAppTranslation();
  const schoolClass = readClassCard(params?.classData);
  const { id, grade, section, room, gradeColor } = schoolClass;
  const { tab, showTab, visitOf } = useClassTabs(params, portal);
  const students = useClassStudents(id, portal, visitOf('Students'));
  const teachers = useClassTeachers(id, portal, visitOf('Teachers'));
  const timetable = useClassTimetable(id, portal.role, visitOf('Timetable'));
  const rankings = useClassRankings(id, portal, visitOf('Rankings'));
  const color = gradeColor ?? '#14B8A6';
  const paleColor = schoolClass.gradeBgColor || paleColorOf(color);
  const name = [grade, section].filter(Boolean).join(' ');

  const renderTab = () => {
    if (tab === 'Students') {
      return (
        <StudentsTab load={students} schoolClass={schoolClass} portal={portal} color={color} paleColor={paleColor} />
      );
    }
    if (tab === 'Teachers') return <TeachersTab load={teachers} />;
    if (tab === 'Rankings') return <RankingsTab rankings={rankings} color={gradeColor ?? '#2563EB'} />;
    return <ClassTimetableTab load={timetable} color={gradeColor} room={room} />;
  };
  return (
    <Screen>
      <ScreenHeader title={name} backgroundColor={TeacherColors.headerBackground}>
        <ClassPanel
          icon={<PaleDisc size={moderateScale(48)} color={color} backgroundColor={paleColor} text={section || 'A'} />}
          title={name}
          details={[schoolClass.academicYear, room]}
          count={schoolClass.studentCount}
        />
      </ScreenHeader>
      <PillTabs
        tabs={CLASS_TABS.map(({ id, labelKey }) => ({ id, label: t(labelKey) }))}
        activeTab={tab}
        onTabPress={showTab}
        activeColor={inkOnPale(color)}
      />
      {renderTab()}
    </Screen>
  );
}

/** A notification may come without its class: then the user finds it in the list. */
const ClassOrList = (props: ClassScreenProps) =>
  readClassCard(props.params?.classData).id ? <ClassScreen {...props} /> : <ClassListScreen portal={props.portal} />;

export const ClassDetailScreen = ({ route }: ScreenProps<ClassesParams, 'ClassDetail'>) => (
  <ClassOrList portal={CLASS_PORTALS.teacher} params={route.params} />
);

/** Always opens on the students. */
export const AdminClassDetailScreen = ({ route }: ScreenProps<ClassesParams, 'AdminClassDetail'>) => (
  <ClassOrList portal={CLASS_PORTALS.admin} params={route.params} />
);
