import type { RecordId } from '@/core/session/types';
import { defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import type { ExamStatus } from './examTypes';
import { GradeEntryScreen } from './grading/GradeEntryScreen';
import { NewExamsScreen } from './guardian/NewExamsScreen';
import { ExamResultsScreen } from './results/ExamResultsScreen';
import { AdminExamsScreen, ExamsTestsScreen } from './school/ExamsTestsScreen';
import { SubjectsScreen } from './subjects/SubjectsScreen';

export type ExamsParams = {
  Exams: undefined;
  /** Opens the exam that it names. */
  ExamsTests: { initialTab?: ExamStatus; examId?: RecordId; classId?: RecordId } | undefined;
  GradeEntry:
    | {
        examId?: RecordId;
        classId?: RecordId;
        subjectId?: RecordId;
        /** The teacher came from the exam's sheet, and goes back to it when the marks are sent. */
        returnToModal?: boolean;
      }
    | undefined;
  ExamResults: { examId?: RecordId; classId?: RecordId; subjectId?: RecordId } | undefined;
  TeacherSubjects: undefined;
  AdminExams: undefined;
};

export const examRoutes = defineRoutes<ExamsParams>({
  // A guardian follows the chosen child.
  Exams: { getComponent: () => NewExamsScreen, cardColor: LIGHT_BLUE },

  // Teachers enter the marks and read the results.
  ExamsTests: { getComponent: () => ExamsTestsScreen, cardColor: LIGHT_BLUE },
  GradeEntry: { getComponent: () => GradeEntryScreen, cardColor: LIGHT_BLUE },
  ExamResults: { getComponent: () => ExamResultsScreen, cardColor: LIGHT_BLUE },
  TeacherSubjects: { getComponent: () => SubjectsScreen, cardColor: LIGHT_BLUE },

  AdminExams: { getComponent: () => AdminExamsScreen, cardColor: LIGHT_BLUE },
});
