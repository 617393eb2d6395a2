import { useNavigation } from '@react-navigation/native';
import { toStudentOption } from '@/components/studentOption';
import { useStudentContext } from '@/core/account/StudentContext';
import { useChildLoad } from '@/core/account/useChildLoad';
import { isAwaited } from '@/core/http/isAwaited';
import { soon } from '@/core/http/soon';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useToday } from '@/dates/useToday';
import { feesAPI } from '@/features/fees/feesService';
import { usePull } from '../usePull';
import { countUpcomingExams, knowsLiveLesson, readChildDay, type ShownSchedule } from './childDay';
import { readFeeReminder } from './feeReminder';
import { scheduleAPI } from './scheduleAPI';

/** Nobody is reminded of what may have been paid since: after a failure there is no reminder. */
const getReminder = (studentId: RecordId) => soon(feesAPI.getInvoices(studentId).then(readFeeReminder, () => null));

export function useHomeScreen() {
  const { navigate } = useNavigation();
  const context = useStudentContext();
  const { students, selectedStudent, setSelectedStudent, refreshSelectedStudent } = context;

  const today = useToday();
  const lessons = useChildLoad({ subject: today }, ({ id }) => soon(scheduleAPI.getTodaySchedule(id)));
  const current = useChildLoad({ subject: `${today} now` }, ({ id }) => soon(scheduleAPI.getCurrentClass(id)));
  // The other parent may have paid meanwhile.
  const newestFees = { subject: `${today} fees`, refreshesOnReturn: true, ...useLoadAfterSending('fees') };
  const fees = useChildLoad(newestFees, ({ id }) => getReminder(id));
  const exams = useChildLoad({ subject: 'exams' }, ({ id }) => scheduleAPI.getUpcomingExams(id));
  const loads = [lessons, current, fees, exams];
  // Without a child each of the loads would ask for the children.
  const pull = usePull([refreshSelectedStudent, ...(selectedStudent ? loads.map(({ refresh }) => refresh) : [])]);

  // The cards come together: one that came later would push the next away from under a thumb.
  const isOpening =
    (context.isLoading && !selectedStudent) ||
    isAwaited(lessons) ||
    isAwaited(fees) ||
    (isAwaited(current) && !knowsLiveLesson(lessons.data ?? []));
  const day = lessons.data && readChildDay(lessons.data, current.data);

  const readSchedule = (): ShownSchedule => {
    if (context.hasNoStudents) return 'noChild';
    return day?.schedule ?? (lessons.status === 'loading' ? 'loading' : 'failed');
  };

  // A slow answer still comes, see `soon`.
  const isReminderOld = fees.status === 'loading' || fees.hasFailed;

  return {
    students: students.map((student) => toStudentOption(student, selectedStudent?.id)),
    isOpening,
    currentClass: day?.currentClass,
    schedule: readSchedule(),
    loadDayAgain: lessons.reload,
    // Whoever has just paid reads no old sum. Where that was all, nothing takes its place.
    reminder: isReminderOld ? undefined : fees.data,
    isReminderAwaited: isReminderOld && !!fees.data && !fees.data.onlyInvoice,
    upcomingExams: countUpcomingExams(exams.data ?? []),
    chooseStudent: (id: RecordId) => {
      const chosen = students.find((student) => isSameId(student.id, id));
      // Where the choice cannot be kept, the whole app stays with the last child.
      if (chosen) setSelectedStudent(chosen).catch(() => undefined);
    },
    payNow: () => {
      const invoiceData = fees.data?.onlyInvoice;
      if (invoiceData) navigate('PaymentInstructions', { invoiceData, studentId: fees.child?.id });
      else navigate('SchoolFees');
    },
    pull,
  };
}
