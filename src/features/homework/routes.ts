import type { RecordId } from '@/core/session/types';
import { defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { AdminHomeworkScreen } from './admin/AdminHomeworkScreen';
import { GuardianHomeworkDetailScreen } from './guardian/GuardianHomeworkDetailScreen';
import { GuardianHomeworkScreen } from './guardian/GuardianHomeworkScreen';
import { GuardianHomeworkResultScreen } from './guardian/result/GuardianHomeworkResultScreen';
import { SubmitHomeworkScreen } from './guardian/submission/SubmitHomeworkScreen';
import type { HomeworkStatus } from './homeworkRules';
import type { GuardianHomeworkRecord } from './homeworkTypes';
import { HomeworkCollectionScreen } from './teacher/collection/HomeworkCollectionScreen';
import { CreateHomeworkScreen } from './teacher/create/CreateHomeworkScreen';
import { HomeworkScreen } from './teacher/createSheet/HomeworkScreen';
import { GradingScreen } from './teacher/marking/GradingScreen';
import { HomeworkGradingScreen } from './teacher/marking/HomeworkGradingScreen';
import { SubmissionsListScreen } from './teacher/marking/SubmissionsListScreen';
import { HomeworkResultsScreen } from './teacher/results/HomeworkResultsScreen';
import { TeacherHomeworkScreen } from './teacher/TeacherHomeworkScreen';

type TeacherHomeworkParams =
  { initialTab?: HomeworkStatus; class_id?: RecordId; subject_id?: RecordId; homeworkId?: RecordId } | undefined;
/** `className` is the class that was tapped: the server names only one of a homework. */
type OneHomeworkParams = { homeworkId?: RecordId; className?: string } | undefined;

export type HomeworkParams = {
  GuardianHomework: { initialTab?: HomeworkStatus; refresh?: boolean } | undefined;
  GuardianHomeworkDetail: undefined;
  GuardianHomeworkResult: { homeworkId?: RecordId; studentId?: RecordId } | undefined;
  SubmitHomework: { homeworkId?: RecordId; studentId?: RecordId; homework?: GuardianHomeworkRecord } | undefined;
  Homework: TeacherHomeworkParams;
  CreateHomework: undefined;
  TeacherHomework: TeacherHomeworkParams;
  HomeworkDetail: TeacherHomeworkParams;
  HomeworkCollection: { homeworkId?: RecordId; homeworkTitle?: string; classId?: RecordId } | undefined;
  HomeworkGrading: OneHomeworkParams;
  HomeworkResults: OneHomeworkParams;
  GradingScreen: OneHomeworkParams;
  SubmissionsList: OneHomeworkParams;
  AdminHomework: undefined;
};

export const homeworkRoutes = defineRoutes<HomeworkParams>({
  GuardianHomework: { getComponent: () => GuardianHomeworkScreen, cardColor: LIGHT_BLUE },
  GuardianHomeworkDetail: { getComponent: () => GuardianHomeworkDetailScreen, cardColor: LIGHT_BLUE },
  GuardianHomeworkResult: { getComponent: () => GuardianHomeworkResultScreen, cardColor: LIGHT_BLUE },
  SubmitHomework: { getComponent: () => SubmitHomeworkScreen, cardColor: LIGHT_BLUE },
  Homework: { getComponent: () => HomeworkScreen, cardColor: LIGHT_BLUE },
  CreateHomework: { getComponent: () => CreateHomeworkScreen, cardColor: LIGHT_BLUE },
  TeacherHomework: { getComponent: () => TeacherHomeworkScreen, cardColor: LIGHT_BLUE },
  HomeworkDetail: { getComponent: () => TeacherHomeworkScreen, cardColor: LIGHT_BLUE },
  HomeworkCollection: { getComponent: () => HomeworkCollectionScreen, cardColor: LIGHT_BLUE },
  HomeworkGrading: { getComponent: () => HomeworkGradingScreen, cardColor: LIGHT_BLUE },
  HomeworkResults: { getComponent: () => HomeworkResultsScreen, cardColor: LIGHT_BLUE },
  GradingScreen: { getComponent: () => GradingScreen, cardColor: LIGHT_BLUE },
  SubmissionsList: { getComponent: () => SubmissionsListScreen, cardColor: LIGHT_BLUE },
  AdminHomework: { getComponent: () => AdminHomeworkScreen, cardColor: LIGHT_BLUE },
});
