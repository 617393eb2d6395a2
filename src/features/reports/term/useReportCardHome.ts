import { useNavigation } from '@react-navigation/native';
import BookOpen from 'lucide-react-native/icons/book-open';
import Users from 'lucide-react-native/icons/users';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { BehaviourReportClass, ExamReportSubject } from '../reportCardTypes';
import { accentOf } from '../shared/accents';
import { classTitle } from '../shared/classLooks';
import type { ReportItem } from '../shared/ReportItemCard';
import { reportCardService } from './reportCardService';

/** For what a teacher can report at the end of a term. */
export function useReportCardHome() {
  const navigation = useNavigation();
  const load = useKeyedLoad('home', reportCardService.getReportCardHome);

  const toSubjectItem = ({ id, name, class_label, icon_color }: ExamReportSubject): ReportItem => {
    const color = accentOf(icon_color, '#2563EB');
    const params = { subjectId: id, subjectName: name, subjectColor: color };
    const onPress = () => navigation.navigate('TeacherExamReportTerms', params);
    return { Icon: BookOpen, title: name, subtitle: class_label, color, onPress };
  };
  const toClassItem = (schoolClass: BehaviourReportClass): ReportItem => {
    const title = classTitle(schoolClass);
    const color = accentOf(schoolClass.accent_color, '#3B82F6');
    const params = { classId: schoolClass.id, classLabel: title, accentColor: color };
    const onPress = () => navigation.navigate('TeacherBehaviourTerms', params);
    return { Icon: Users, title, subtitle: schoolClass.class_teacher_name, color, onPress };
  };
  return {
    load,
    subjects: load.data?.exam_report_subjects.map(toSubjectItem) ?? [],
    classes: load.data?.behaviour_report_classes.map(toClassItem) ?? [],
  };
}
