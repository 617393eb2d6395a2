import { useNavigation } from '@react-navigation/native';
import { toStudentOption } from '@/components/studentOption';
import { useStudentContext } from '@/core/account/StudentContext';
import { useChildLoad } from '@/core/account/useChildLoad';
import { confirm, listOf } from '@/core/http/replies';
import { onlyNewest, useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useToday } from '@/dates/useToday';
import { feesAPI } from '@/features/fees/feesService';
import { usePull } from '../usePull';
import { countUpcomingExams, readChildDay, type ShownSchedule } from './childDay';
import { readFeeReminder } from './feeReminder';
import { scheduleAPI } from './scheduleAPI';
import { useHasWaited } from './useHasWaited';

async function getDay(studentId: RecordId) {
  const [entries, current] = await Promise.all([
    confirm(scheduleAPI.getTodaySchedule(studentId)),
    scheduleAPI.getCurrentClass(studentId),
  ]);
  return readChildDay(listOf(entries.data), current.success ? current.data : null);
}

const getReminder = async (studentId: RecordId) => readFeeReminder(await feesAPI.getInvoices(studentId));

const getExams = async (studentId: RecordId) => listOf((await confirm(scheduleAPI.getUpcomingExams(studentId))).data);

export function useHomeScreen() {
  const { navigate } = useNavigation();
  const context = useStudentContext();
  const { students, selectedStudent, setSelectedStudent, refreshSelectedStudent } = context;

  const day = useChildLoad({ subject: useToday() }, ({ id }) => getDay(id));
  const fees = useChildLoad({ subject: 'fees', ...useLoadAfterSending('fees') }, ({ id }) => getReminder(id));
  const exams = useChildLoad({ subject: 'exams' }, ({ id }) => getExams(id));
  // Without a child each of the loads would ask for the children.
  const pull = usePull(selectedStudent ? [day.refresh, fees.refresh, exams.refresh] : [refreshSelectedStudent]);

  // The cards come together: one by one they would push each other about. But none waits long for a slow answer.
  const isAwaited = [day, fees].some((load) => load.data === undefined && load.status === 'loading' && !load.hasFailed);
  const hasWaited = useHasWaited(isAwaited);
  const isOpening = (context.isLoading && !selectedStudent) || (isAwaited && !hasWaited);

  const readSchedule = (): ShownSchedule => {
    if (context.hasNoStudents) return 'noChild';
    return day.data?.schedule ?? (day.status === 'loading' ? 'loading' : 'failed');
  };

  return {
    students: students.map((student) => toStudentOption(student, selectedStudent?.id)),
    isOpening,
    currentClass: day.data?.currentClass,
    schedule: readSchedule(),
    loadDayAgain: day.reload,
    reminder: onlyNewest(fees).data,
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
