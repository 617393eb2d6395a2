import { flagOf, type Reader, record, textOf, type ValueOf } from '@/core/reading/readers';

/** Each with the name of its label. */
const BASIC = [
  ['name', 'name'],
  ['student_id', 'studentId'],
  ['date_of_joining', 'dateOfJoining'],
  ['is_class_leader', 'classLeader'],
] as const;
const PERSONAL = [
  ['gender', 'gender'],
  ['nationality', 'nationality'],
  ['religion', 'religion'],
  ['nrc', 'nrc'],
  ['age', 'age'],
  ['date_of_birth', 'dateOfBirth'],
] as const;
const ACADEMIC = [
  ['starting_grade', 'startingGradeAtSchool'],
  ['current_grade', 'currentGrade'],
  ['current_class', 'currentClass'],
  ['guardian_teacher', 'guardianTeacher'],
  ['assistant_teacher', 'assistantTeacher'],
  ['previous_school', 'previousSchool'],
  ['address', 'address'],
] as const;
const MEDICAL = [
  ['weight', 'weight'],
  ['height', 'height'],
  ['blood_type', 'bloodType'],
  ['medicine_allergy', 'medicineAllergy'],
  ['food_allergy', 'foodAllergy'],
  ['medical_history', 'medicalHistory'],
] as const;
const GUARDIAN = [
  ['guardian_name', 'guardianName'],
  ['guardian_email', 'guardianEmail'],
  ['guardian_phone', 'guardianPhone'],
  ['guardian_relationship', 'guardianRelationship'],
] as const;

export const SECTIONS = [
  { titleKey: 'basicInformation', facts: BASIC },
  { titleKey: 'personalInformation', facts: PERSONAL },
  { titleKey: 'academicInformation', facts: ACADEMIC },
  { titleKey: 'medical', facts: MEDICAL },
  { titleKey: 'guardianInformation', facts: GUARDIAN },
] as const;

type FactName = Exclude<(typeof SECTIONS)[number]['facts'][number][0], 'is_class_leader'>;

/** Where nothing was entered, servers also send 0. */
export const factOf: Reader<string> = (sent) => textOf(sent).replace(/^[0.]+$/, '');

const names = SECTIONS.flatMap(({ facts }) => facts.map(([name]) => name));
export const STUDENT_FIELDS = {
  ...(Object.fromEntries(names.map((name) => [name, factOf])) as Record<FactName, Reader<string>>),
  is_class_leader: flagOf,
};

/** What the school keeps about a student, each text and number as it was entered. */
export const readStudentRecord = record(STUDENT_FIELDS);
export type StudentRecord = ValueOf<typeof readStudentRecord>;
