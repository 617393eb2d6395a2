import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { isNetworkError } from '@/core/http/apiErrors';
import { confirm, dataOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import { classService } from '../classService';
import type { ClassCard } from '../classTypes';
import { toAvatar } from '../shared/toAvatar';
import type { ClassPortal } from './classPortals';
import { type StudentRow, toStudentRows, withLeader } from './classRows';

/** A class's students, the one whose sheet is open, and the choice of the class leader. */
export function useClassStudents({ id: classId = '', grade, section }: ClassCard, portal: ClassPortal, visit: number) {
  const navigation = useNavigation();
  const load = useKeyedLoad(
    classId ? String(classId) : null,
    async () => toStudentRows(await dataOf(portal.service.getClassStudents(classId))),
    { visit },
  );

  const [openStudent, setOpenStudent] = useState<StudentRow>();
  const { isLoading: isAssigning, send } = useSending();

  const assignLeader = ({ id }: StudentRow) =>
    send(async () => {
      try {
        await confirm(classService.assignClassLeader(classId, id));
        load.change((students) => withLeader(students, id));
        // By then another student's sheet may be open.
        setOpenStudent((open) => (isSameId(open?.id, id) ? undefined : open));
      } catch (error) {
        // After a lost answer the school may have taken the choice.
        if (isNetworkError(error)) await load.refresh();
      }
    });

  const openProfile = ({ id, name, roll_no: rollNo, avatar }: StudentRow) => {
    setOpenStudent(undefined);
    const student = { id, name, rollNo, ...toAvatar(avatar, name) };
    navigation.navigate('StudentProfile', { student, classData: { grade, section } });
  };

  return { load, openStudent, setOpenStudent, isAssigning, assignLeader, openProfile };
}
