export const CLASS_TABS = [
  { id: 'Students', labelKey: 'classDetail.students' },
  { id: 'Teachers', labelKey: 'classDetail.teachers' },
  { id: 'Timetable', labelKey: 'classDetail.timetable' },
  { id: 'Rankings', labelKey: 'classDetail.rankings' },
] as const;

export type ClassTab = (typeof CLASS_TABS)[number]['id'];
