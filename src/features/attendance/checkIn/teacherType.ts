const normalizeTeacherType = (teacherType: unknown) =>
  String(teacherType ?? '')
    .trim()
    .toLowerCase()
    .replace(/[\s-]+/g, '_');

export const isPartTimeTeacher = (teacherType: unknown) =>
  ['part_time', 'parttime'].includes(normalizeTeacherType(teacherType));

/** Part-time teachers come for their lessons only, so they do not check in for the day. */
export const canUseLocationBasedTeacherAttendance = (teacherType: unknown) => !isPartTimeTeacher(teacherType);
