import type { RecordId } from '@/core/session/types';
import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

type ExamTab = 'upcoming' | 'ongoing' | 'completed' | 'results';

export type ExamsParams = {
  Exams: undefined;
  ExamsTests: { initialTab?: ExamTab; examId?: RecordId; classId?: RecordId } | undefined;
  GradeEntry:
    | {
        examId?: RecordId;
        classId?: RecordId;
        examTitle?: string;
        className?: string;
        /** A push message gives it as a text. */
        maxMarks?: number | string;
        returnToModal?: boolean;
      }
    | undefined;
  ExamResults: { examId?: RecordId } | undefined;
  TeacherSubjects: undefined;
  AdminExams: undefined;
};

export const examRoutes = defineRoutes<ExamsParams>({
  Exams: comingSoon('academic.exams', LIGHT_BLUE),
  ExamsTests: comingSoon('academic.exam', LIGHT_BLUE),
  GradeEntry: comingSoon('academic.exam', LIGHT_BLUE),
  ExamResults: comingSoon('academic.exam', LIGHT_BLUE),
  TeacherSubjects: comingSoon('academic.subjects', LIGHT_BLUE),
  AdminExams: comingSoon('academic.exam', LIGHT_BLUE),
});
