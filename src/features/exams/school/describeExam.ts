import { writeExamDays } from '../examRules';
import type { ExamSummary } from '../examTypes';

/** "Grade 5 B • Mar 5, 2026". */
export const describeExam = (exam: ExamSummary) => [exam.class, writeExamDays(exam)].filter(Boolean).join(' • ');
