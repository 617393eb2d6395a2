import type { RecordId } from '@/core/session/types';
import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

type HomeworkTab = 'upcoming' | 'ongoing' | 'completed' | 'results';
type HomeworkToSubmit = { id: RecordId; title?: string; description?: string; subject?: string; dueDate?: string };

export type HomeworkParams = {
  GuardianHomework: { initialTab?: HomeworkTab; refresh?: boolean } | undefined;
  GuardianHomeworkDetail: undefined;
  GuardianHomeworkResult: { homeworkId?: RecordId; studentId?: RecordId } | undefined;
  SubmitHomework: { homeworkId?: RecordId; homework?: HomeworkToSubmit } | undefined;
  Homework: { initialTab?: HomeworkTab; class_id?: RecordId; subject_id?: RecordId; refresh?: boolean } | undefined;
  CreateHomework: undefined;
  TeacherHomework:
    | { initialTab?: HomeworkTab; class_id?: RecordId; subject_id?: RecordId; homeworkId?: RecordId }
    | undefined;
  HomeworkDetail: undefined;
  HomeworkCollection: { homeworkId?: RecordId; homeworkTitle?: string; classId?: RecordId } | undefined;
  HomeworkGrading: { homeworkId?: RecordId; homeworkTitle?: string; className?: string } | undefined;
  HomeworkResults: { homeworkId?: RecordId } | undefined;
  GradingScreen: { homeworkId?: RecordId } | undefined;
  SubmissionsList: { homeworkId?: RecordId } | undefined;
  AdminHomework: undefined;
};

export const homeworkRoutes = defineRoutes<HomeworkParams>({
  GuardianHomework: comingSoon('academic.homework', LIGHT_BLUE),
  GuardianHomeworkDetail: comingSoon('academic.homework', LIGHT_BLUE),
  GuardianHomeworkResult: comingSoon('academic.homework', LIGHT_BLUE),
  SubmitHomework: comingSoon('academic.homework', LIGHT_BLUE),
  Homework: comingSoon('academic.homework', LIGHT_BLUE),
  CreateHomework: comingSoon('academic.homework', LIGHT_BLUE),
  TeacherHomework: comingSoon('academic.homework', LIGHT_BLUE),
  HomeworkDetail: comingSoon('academic.homework', LIGHT_BLUE),
  HomeworkCollection: comingSoon('academic.homework', LIGHT_BLUE),
  HomeworkGrading: comingSoon('academic.homework', LIGHT_BLUE),
  HomeworkResults: comingSoon('academic.homework', LIGHT_BLUE),
  GradingScreen: comingSoon('academic.homework', LIGHT_BLUE),
  SubmissionsList: comingSoon('academic.homework', LIGHT_BLUE),
  AdminHomework: comingSoon('academic.homework', LIGHT_BLUE),
});
