import type { RecordId } from '@/core/session/types';
import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

type ClassCard = {
  id: RecordId;
  grade?: string;
  section?: string;
  room?: string;
  studentCount?: number;
  academicYear?: string;
  gradeColor?: string;
  gradeBgColor?: string;
};
type StudentCard = { id: RecordId; name?: string; rollNo?: RecordId; avatar?: string; avatarUrl?: string | null };

export type ClassesParams = {
  ClassInfo: undefined;
  Profile: undefined;
  MyClasses: undefined;
  ClassDetail: { classData?: ClassCard; initialTab?: 'Students' | 'Teachers' | 'Timetable' | 'Rankings' } | undefined;
  StudentProfile: { student?: StudentCard; classData?: Pick<ClassCard, 'grade' | 'section'> } | undefined;
  AdminClasses: undefined;
  AdminClassDetail: { classData?: ClassCard } | undefined;
};

export const classRoutes = defineRoutes<ClassesParams>({
  ClassInfo: comingSoon('academic.class', LIGHT_BLUE),
  Profile: comingSoon('profile.title', LIGHT_BLUE),
  MyClasses: comingSoon('academic.myClasses', LIGHT_BLUE),
  ClassDetail: comingSoon('academic.myClasses', LIGHT_BLUE),
  StudentProfile: comingSoon('academic.myClasses', LIGHT_BLUE),
  AdminClasses: comingSoon('academic.class', LIGHT_BLUE),
  AdminClassDetail: comingSoon('academic.class', LIGHT_BLUE),
});
