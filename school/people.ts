export type Student = {
  id: number;
  name: string;
  gender: 'Female' | 'Male';
  student_id: string;
  roll_no: string;
  classId: number;
};
export type Employee = { id: number; name: string; department: string };
export type SchoolClass = { id: number; name: string; grade: string; section: string; teacherId: number };

export type Membership = { id: string; role: string };
export type Account = {
  id: number;
  name: string;
  email: string;
  phone: string;
  password: string;
  mustChangePassword?: boolean;
  memberships: Membership[];
  /** Under which of them a sign-in begins; the first if none is named. */
  defaultRole?: string;
  /** The children of a guardian; the first is the primary one. */
  childIds: number[];
  /** The record of a teacher or a member of the staff. */
  employeeId?: number;
};

export const SAMPLE_PASSWORD = 'tavenor-sample';
export const SCHOOL = { id: 1, name: 'Padauk Garden School', code: 'PGS', logo: '' };

const CLASS_NAMES = ['Grade 2 A', 'Grade 3 A', 'Grade 5 B', 'Grade 7 A', 'Grade 9 A', 'Grade 10 C'];

const TEACHERS = [
  ['U Kyaw Zin Htet', 'Mathematics'],
  ['Daw Su Su Hlaing', 'English'],
  ['Daw Nilar Win', 'Science'],
  ['U Aung Ko Latt', 'History'],
  ['Daw Ei Phyu Sin', 'Myanmar'],
  ['U Thet Naing Oo', 'Geography'],
  ['Daw Moe Moe Khaing', 'Art'],
  ['U Zaw Lin Tun', 'Sports'],
] as const;

const STAFF = [
  ['Ma Thandar Win', 'Office'],
  ['Ko Nay Lin', 'Library'],
  ['Ma Yu Ya Aung', 'Finance'],
  ['Ko Htun Htun', 'Transport'],
  ['Ma Khaing Zar', 'Clinic'],
] as const;

const GIVEN_NAMES = [
  'Aye Chan', 'Min Khant', 'Thiri', 'Kaung Myat', 'Hnin Wutyi', 'Zwe Pyae', 'May Thu', 'Pyae Sone', 'Ei Mon',
  'Htet Aung', 'Su Myat', 'Nay Chi', 'Ye Yint', 'Khin Lay', 'Swan Htet', 'Yoon Nadi', 'Thant Zin', 'Chaw Su',
] as const; // biome-ignore format: one list of names
const BOYS = ['Min Khant', 'Kaung Myat', 'Zwe Pyae', 'Pyae Sone', 'Htet Aung', 'Ye Yint', 'Swan Htet', 'Thant Zin'];
const LAST_NAMES = ['Kyaw', 'Win', 'Oo', 'Naing', 'Htun', 'Aung', 'Phyo'] as const;

/** How many there are, and in a large school. The small one's classes and teachers come first. */
const SIZES = {
  small: { classes: CLASS_NAMES.length, studentsInClass: 16, teachers: TEACHERS.length },
  large: { classes: 120, studentsInClass: 25, teachers: 300 },
};
export type SchoolSize = keyof typeof SIZES;

const classNameAt = (index: number) =>
  CLASS_NAMES[index] ?? `Grade ${1 + Math.floor(index / 12)} ${String.fromCharCode(68 + (index % 12))}`;
const teacherAt = (index: number) =>
  TEACHERS[index] ?? [`Daw ${pick(GIVEN_NAMES, index)} ${pick(LAST_NAMES, index * 3)}`, pick(TEACHERS, index)[1]];

/** Each teacher teaches one subject, that of the department. */
export const subjectIdOf = (teacherId: number) => teacherId - 200;

export const pick = <Item>(items: readonly Item[], index: number) => items[index % items.length] as Item;

/** Everybody at the school. Each call gives a new set, so that one test cannot change another's people. */
export function createPeople(size: SchoolSize = 'small') {
  const lengths = SIZES[size];
  const classes = Array.from({ length: lengths.classes }, (_, index): SchoolClass => {
    const name = classNameAt(index);
    return {
      id: index + 11,
      name,
      grade: name.slice(0, name.lastIndexOf(' ')),
      section: name.slice(name.lastIndexOf(' ') + 1),
      // The third class is that of the teacher who signs in as "teacher@".
      teacherId: 201 + ((index + 6) % TEACHERS.length),
    };
  });
  const students: Student[] = classes.flatMap(({ id: classId }, classIndex) =>
    Array.from({ length: lengths.studentsInClass }, (_, seat) => {
      const number = classIndex * lengths.studentsInClass + seat;
      const givenName = pick(GIVEN_NAMES, number * 5 + classIndex);
      return {
        id: 1001 + number,
        name: `${givenName} ${pick(LAST_NAMES, number + classIndex * 3)}`,
        gender: BOYS.includes(givenName) ? 'Male' : 'Female',
        student_id: `PGS-${1001 + number}`,
        roll_no: String(seat + 1),
        classId,
      };
    }),
  );
  const staff: Employee[] = STAFF.map(([name, department], index) => ({ id: 301 + index, name, department }));
  const teachers = Array.from({ length: lengths.teachers }, (_, index): Employee => {
    const [name, department] = teacherAt(index);
    return { id: (index < TEACHERS.length ? 201 : 2001) + index, name, department };
  });

  const account = (id: number, name: string, login: string, roles: string[], more: Partial<Account> = {}): Account => ({
    id,
    name,
    email: `${login}@sample.school`,
    phone: `0920000000${id}`,
    password: SAMPLE_PASSWORD,
    memberships: roles.map((role) => ({ id: `m-${id}-${role}`, role })),
    childIds: [],
    ...more,
  });
  const accounts: Account[] = [
    account(1, 'Daw Khin Mar Aye', 'guardian', ['parent'], { phone: '09123456789', childIds: [1035, 1003] }),
    account(2, 'U Kyaw Zin Htet', 'teacher', ['teacher'], { employeeId: 201 }),
    account(3, 'Ma Thandar Win', 'staff', ['staff'], { employeeId: 301 }),
    account(4, 'U Soe Moe Thu', 'admin', ['admin']),
    account(5, 'Daw Su Su Hlaing', 'both', ['teacher', 'parent'], { employeeId: 202, childIds: [1020] }),
    account(6, 'Ko Min Thu', 'new', ['parent'], { childIds: [1050], mustChangePassword: true }),
    account(7, 'Daw Nilar Win', 'three', ['staff', 'teacher', 'parent'], {
      employeeId: 203,
      childIds: [1007],
      defaultRole: 'teacher',
    }),
  ];

  return { accounts, classes, students, teachers, staff };
}

export type People = ReturnType<typeof createPeople>;
