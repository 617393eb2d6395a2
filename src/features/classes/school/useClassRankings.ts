import { useState } from 'react';
import type { ListLoad } from '@/components/LoadedList';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { ClassPortal } from './classPortals';

/** A class's exams, and how the students did in the chosen one: at first the first of them. */
export function useClassRankings(classId: RecordId, { service }: ClassPortal, visit: number) {
  const exams = useKeyedLoad(String(classId), () => service.getClassExams(classId), { visit });
  const [choice, setChoice] = useState<{ visit: number; examId: RecordId }>();
  const firstId = exams.data?.[0]?.id;
  // The choice outlives its exam: a later list may no longer have it.
  if (firstId && choice?.visit !== visit) setChoice({ visit, examId: firstId });
  const examId = firstId && choice?.examId;

  const rankings = useKeyedLoad(
    examId ? `${classId}/${examId}` : null,
    () => service.getClassRankings(classId, examId),
    { visit },
  );
  const load: ListLoad = {
    ...(examId ? rankings : exams),
    async refresh() {
      await Promise.all([exams.refresh(), rankings.refresh()]);
    },
  };
  return {
    load,
    exams: exams.data ?? [],
    examId,
    /** As the list names it, else as its results do. */
    examName: exams.data?.find(({ id }) => isSameId(id, examId))?.name || rankings.data?.exam.name,
    examType: rankings.data?.exam.type,
    rows: rankings.data?.rankings ?? [],
    chooseExam: (id: RecordId) => setChoice({ visit, examId: id }),
  };
}
