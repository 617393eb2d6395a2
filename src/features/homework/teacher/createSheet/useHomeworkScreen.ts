import { useFormSheet } from '@/components/useFormSheet';
import { useIsOnItsWay } from '@/core/http/deliver';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { subjectService } from '@/features/exams/subjects/subjectService';
import type { TeacherHomeworkProps } from '../TeacherHomeworkScreen';
import { useTeacherHomeworkScreen } from '../useTeacherHomeworkScreen';

/** Not below the place of the other form, which would rest while this one is sent. */
const DRAFT_KEY = 'homework/newInSheet';

export function useHomeworkScreen(props: TeacherHomeworkProps) {
  const list = useTeacherHomeworkScreen(props);
  const form = useFormSheet(DRAFT_KEY, useIsOnItsWay(DRAFT_KEY));
  const isWanted = form.number > 0;
  const subjects = useKeyedLoad(isWanted ? 'subjects' : null, subjectService.getSubjects, { getsOld: false });
  const openForm = () => {
    form.open();
    if (!subjects.data?.length) void subjects.reload();
  };
  return { ...list, form, subjects, openForm };
}
