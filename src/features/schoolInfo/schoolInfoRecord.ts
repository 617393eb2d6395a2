import { numberOf, optional, record, rows, textOf, texts, type ValueOf } from '@/core/reading/readers';

const readContact = record({
  address: textOf,
  address_mm: textOf,
  phone: textOf,
  email: textOf,
  website: textOf,
  office_hours: textOf,
  office_hours_mm: textOf,
});
export type SchoolContact = ValueOf<typeof readContact>;

const readAbout = record({
  description: textOf,
  description_mm: textOf,
  vision: textOf,
  vision_mm: textOf,
  mission: textOf,
  mission_mm: textOf,
  values: texts,
  values_mm: texts,
});
export type SchoolAbout = ValueOf<typeof readAbout>;

const readFacility = record({
  icon: textOf,
  name: textOf,
  name_mm: textOf,
  description: textOf,
  description_mm: textOf,
});
export type SchoolFacility = ValueOf<typeof readFacility>;

const readAccreditation = record({ name: textOf, name_mm: textOf, year: textOf });
export type SchoolAccreditation = ValueOf<typeof readAccreditation>;

const readSocialMedia = record({ facebook: textOf, twitter: textOf, instagram: textOf, youtube: textOf });
export type SocialMedia = ValueOf<typeof readSocialMedia>;

const readStatistics = record({
  total_students: numberOf,
  total_teachers: numberOf,
  total_staff: numberOf,
  total_classes: numberOf,
  student_teacher_ratio: textOf,
  pass_rate: numberOf,
  average_attendance: numberOf,
});
export type SchoolStatistics = ValueOf<typeof readStatistics>;

/** What a school says of itself. A text that it has not written is ""; a part that is missing has no card. */
const readSchoolInfo = record({
  school_name: textOf,
  school_name_mm: textOf,
  motto: textOf,
  motto_mm: textOf,
  logo_url: textOf,
  contact: optional(readContact),
  about: optional(readAbout),
  facilities: rows(readFacility),
  statistics: optional(readStatistics),
  accreditations: rows(readAccreditation),
  social_media: readSocialMedia,
});
export type SchoolInfoRecord = ValueOf<typeof readSchoolInfo>;

/** Guardians and teachers are not told of facilities and accreditations. */
export const readSchoolInfoForFamilies = (sent: unknown): SchoolInfoRecord => ({
  ...readSchoolInfo(sent),
  facilities: [],
  accreditations: [],
});

const saysSomething = ({ description, vision, mission, values }: SchoolAbout) =>
  !!(description || vision || mission) || values.length > 0;

/** Some servers still send the office an older form, with other names and less in it. */
const readOlderForm = record({ name: textOf, logo: textOf, tagline: textOf, about_us: textOf });

export function readSchoolInfoForOffice(sent: unknown): SchoolInfoRecord {
  const info = readSchoolInfo(sent);
  const { name, logo, tagline, about_us } = readOlderForm(sent);
  const about = info.about ?? readAbout({ description: about_us });
  return {
    ...info,
    school_name: info.school_name || name,
    logo_url: info.logo_url || logo,
    motto: info.motto || tagline,
    contact: info.contact ?? readContact({}),
    about: saysSomething(about) ? about : undefined,
  };
}
