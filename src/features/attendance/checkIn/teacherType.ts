function isPartTimeTeacher(teacherType: unknown) {
  const type = String(teacherType ?? '')
    .trim()
    .toLowerCase()
    .replace(/[\s-]+/g, '_');
  return type === 'part_time' || type === 'parttime';
}

/** Part-time teachers come for their lessons only, so they do not check in for the day. */
export const canUseLocationBasedTeacherAttendance = (teacherType: unknown) => !isPartTimeTeacher(teacherType);
