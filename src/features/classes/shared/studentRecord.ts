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

type FactName = (typeof SECTIONS)[number]['facts'][number][0];

/** What the school keeps about a student, each text and number as it was entered. */
export type StudentRecord = { [Name in Exclude<FactName, 'is_class_leader'>]?: string | number | null } & {
  is_class_leader?: boolean | number;
};
