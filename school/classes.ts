import { ok, refuse, type SchoolFrame } from './frame';

/** What teachers see of the classes. */
export function addClasses({ api, people, now }: SchoolFrame) {
  const { accounts, classes, students, teachers } = people;
  const year = now().getFullYear();

  api.get('/teacher/classes', (c) => {
    const list = classes.map(({ id, grade, section, teacherId }, index) => ({
      id,
      grade,
      section,
      room: `Room ${index + 101}`,
      student_count: students.filter(({ classId }) => classId === id).length,
      class_teacher: teachers.find((teacher) => teacher.id === teacherId)?.name ?? '',
      class_teacher_id: accounts.find(({ employeeId }) => employeeId === teacherId)?.id ?? teacherId,
      academic_year: `${year}-${year + 1}`,
      grade_color: ['#0EA5E9', '#8B5CF6', '#F59E0B', '#10B981', '#EF4444', '#6366F1'][index % 6],
    }));
    return ok(c, { classes: list, total_classes: list.length, total_students: students.length });
  });

  api.get('/teacher/classes/:id/students', (c) => {
    const roster = students.filter(({ classId }) => String(classId) === c.req.param('id'));
    if (roster.length === 0) return refuse(c, 404, 'This class has no students.');
    const initialsOf = (name: string) => name.replace(/(\S)\S*\s*/g, '$1').slice(0, 2);
    const list = roster.map(({ id, name, roll_no }) => ({ id, name, roll_no, avatar: initialsOf(name) }));
    return ok(c, { students: list, total: list.length });
  });
}
