import { showFailure } from '@/components/showFailure';
import { deliver } from '@/core/http/deliver';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { classService } from '../classService';
import { type StudentRow, toStudentRows, withLeader } from './classRows';

export const placeOfLeader = (classId: RecordId) => `classes/${classId}/leader`;

async function isChosen(classId: RecordId, studentId: RecordId) {
  const students = toStudentRows(await classService.getClassStudents(classId), 'teacher');
  return students.some(({ id, isLeader }) => isLeader && isSameId(id, studentId));
}

/** Makes one of the students the leader of their class. */
export function useLeaderChoice(classId: RecordId, { change }: KeyedLoad<StudentRow[]>) {
  const place = placeOfLeader(classId);
  const { isLoading: isChoosing, send } = useSending(place);
  const chooseLeader = (studentId: RecordId, onChosen: () => void) =>
    send(async () => {
      try {
        await deliver({
          key: `${place}/${studentId}`,
          send: () => classService.assignClassLeader(classId, studentId),
          isDone: () => isChosen(classId, studentId),
        });
        change((students) => withLeader(students, studentId));
        onChosen();
      } catch (error) {
        showFailure(error, 'classDetail.leaderFailed');
      }
    });
  return { isChoosing, chooseLeader };
}
