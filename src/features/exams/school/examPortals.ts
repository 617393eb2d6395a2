import { adminExamService, examService } from '../examService';

export type ExamPortal = {
  service: typeof adminExamService;
  /** Teachers go on from an exam to its marks and its detailed results. */
  isReadOnly: boolean;
};

/** In what teachers and administrators differ when they look at the school's exams. */
export const EXAM_PORTALS = {
  teacher: { service: examService, isReadOnly: false },
  admin: { service: adminExamService, isReadOnly: true },
} satisfies Record<string, ExamPortal>;
