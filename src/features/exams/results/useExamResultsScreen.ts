import { confirm, isList, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { examService } from '../examService';
import type { ExamResultsReport } from '../examTypes';

/** Nothing when the school has no report for the exam. */
async function getReport(examId: RecordId): Promise<ExamResultsReport | null> {
  const { exam, statistics, students } = (await confirm(examService.getDetailedResults(examId))).data ?? {};
  return exam && statistics && isList(students) ? { exam, statistics, students: listOf(students) } : null;
}

export const useExamResultsScreen = (examId: RecordId | undefined) =>
  useKeyedLoad(examId ? String(examId) : null, () => getReport(examId ?? ''));
