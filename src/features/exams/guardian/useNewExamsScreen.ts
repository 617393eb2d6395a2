import { useCallback, useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { useChildLoad } from '@/core/account/useChildLoad';
import { isSameId } from '@/core/session/ids';
import type { OpenedExam } from './ExamDetailModal';
import { examAPI } from './examAPI';
import type { GuardianTab } from './guardianExamRules';
import type { GuardianExam } from './guardianExamTypes';

export function useNewExamsScreen() {
  const [activeTab, setActiveTab] = useState<GuardianTab>('upcoming');
  const [opened, setOpened] = useState<OpenedExam>();
  const load = useChildLoad(
    {
      subject: activeTab,
      // Where nothing has loaded, the screen itself says so.
      onFailure: (error, last) => last && showFailure(error, 'exams.loadFailed'),
    },
    (child) => examAPI.getExams(child.id, activeTab),
  );

  const studentId = load.child?.id;
  const openExam = useCallback(
    (exam: GuardianExam) => setOpened(studentId === undefined ? undefined : { exam, studentId }),
    [studentId],
  );
  const closeExam = useCallback(() => setOpened(undefined), []);
  // What is open closes when another child is chosen.
  if (opened && !isSameId(opened.studentId, studentId)) closeExam();

  return { load, activeTab, setActiveTab, opened, openExam, closeExam };
}
