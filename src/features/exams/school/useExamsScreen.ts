import { useCallback, useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import type { ExamStatus, ExamSummary } from '../examTypes';
import type { ExamPortal } from './examPortals';

/** The school's exams by where they stand, and the one that is open. */
export function useExamsScreen(portal: ExamPortal, initialTab: ExamStatus = 'upcoming') {
  const [activeFilter, setActiveFilter] = useState(initialTab);
  const [selectedExam, openExam] = useState<ExamSummary>();
  const load = useKeyedLoad('exams', () => portal.service.getExams(), {
    ...useLoadAfterSending('exams'),
    // Where nothing has loaded, the screen itself says so.
    onFailure: (error, last) => last && showFailure(error, 'exams.loadFailed'),
  });
  const closeExam = useCallback(() => openExam(undefined), []);
  return { portal, load, activeFilter, setActiveFilter, selectedExam, openExam, closeExam };
}

export type ExamsScreenState = ReturnType<typeof useExamsScreen>;
