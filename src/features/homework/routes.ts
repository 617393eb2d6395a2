import type { RecordId } from '@/core/session/types';
import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';
import { AdminHomeworkScreen } from './admin/AdminHomeworkScreen';
import { GuardianHomeworkDetailScreen } from './guardian/GuardianHomeworkDetailScreen';
import { GuardianHomeworkScreen } from './guardian/GuardianHomeworkScreen';
import { GuardianHomeworkResultScreen } from './guardian/result/GuardianHomeworkResultScreen';
import { SubmitHomeworkScreen } from './guardian/submission/SubmitHomeworkScreen';
import type { HomeworkStatus } from './homeworkRules';
import type { GuardianHomeworkRecord } from './homeworkTypes';

export type HomeworkParams = {
  GuardianHomework: { initialTab?: HomeworkStatus; refresh?: boolean } | undefined;
  GuardianHomeworkDetail: undefined;
  GuardianHomeworkResult: { homeworkId?: RecordId; studentId?: RecordId } | undefined;
  SubmitHomework: { homeworkId?: RecordId; studentId?: RecordId; homework?: GuardianHomeworkRecord } | undefined;
  Homework: { initialTab?: HomeworkStatus; class_id?: RecordId; subject_id?: RecordId; refresh?: boolean } | undefined;
  CreateHomework: undefined;
  TeacherHomework:
    | { initialTab?: HomeworkStatus; class_id?: RecordId; subject_id?: RecordId; homeworkId?: RecordId }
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
  GuardianHomework: { getComponent: () => GuardianHomeworkScreen, cardColor: LIGHT_BLUE },
  GuardianHomeworkDetail: { getComponent: () => GuardianHomeworkDetailScreen, cardColor: LIGHT_BLUE },
  GuardianHomeworkResult: { getComponent: () => GuardianHomeworkResultScreen, cardColor: LIGHT_BLUE },
  SubmitHomework: { getComponent: () => SubmitHomeworkScreen, cardColor: LIGHT_BLUE },
  Homework: comingSoon('academic.homework', LIGHT_BLUE),
  CreateHomework: comingSoon('academic.homework', LIGHT_BLUE),
  TeacherHomework: comingSoon('academic.homework', LIGHT_BLUE),
  HomeworkDetail: comingSoon('academic.homework', LIGHT_BLUE),
  HomeworkCollection: comingSoon('academic.homework', LIGHT_BLUE),
  HomeworkGrading: comingSoon('academic.homework', LIGHT_BLUE),
  HomeworkResults: comingSoon('academic.homework', LIGHT_BLUE),
  GradingScreen: comingSoon('academic.homework', LIGHT_BLUE),
  SubmissionsList: comingSoon('academic.homework', LIGHT_BLUE),
  AdminHomework: { getComponent: () => AdminHomeworkScreen, cardColor: LIGHT_BLUE },
});
