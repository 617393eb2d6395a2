import { isList, listOf, textOf } from '@/core/http/replies';
import type { SchoolAbout, SchoolInfoRecord } from './schoolInfoTypes';

/** A record as a server sends it: any part may be missing or of another kind. */
export type SentRecord = Record<string, unknown>;

const textsOf = (list: unknown) => (isList(list) ? Object.values(list).map(textOf).filter(Boolean) : []);

/** Some texts of a row, each with its Myanmar twin. */
function readTexts<Field extends string>(row: unknown, fields: readonly Field[]): Record<Field, string> {
  const sent = (row ?? {}) as SentRecord;
  const names = fields.flatMap((field) => [field, `${field}_mm`]);
  return Object.fromEntries(names.map((name) => [name, textOf(sent[name])])) as Record<Field, string>;
}

const readAbout = (about: SentRecord) => ({
  ...readTexts(about, ['description', 'vision', 'mission']),
  values: textsOf(about.values),
  values_mm: textsOf(about.values_mm),
});

/** Guardians and teachers are not told of facilities and accreditations. */
export const readSchoolInfo = (sent: SentRecord): SchoolInfoRecord => ({
  ...readTexts(sent, ['school_name', 'motto', 'logo_url']),
  contact: sent.contact ? readTexts(sent.contact, ['address', 'phone', 'email', 'website', 'office_hours']) : undefined,
  about: sent.about ? readAbout(sent.about as SentRecord) : undefined,
  facilities: [],
  accreditations: [],
  social_media: readTexts(sent.social_media, ['facebook', 'twitter', 'instagram', 'youtube']),
});

const saysSomething = ({ description, vision, mission, values }: SchoolAbout) =>
  !!(description || vision || mission) || values.length > 0;

export function mapAdminSchoolInfoToSchoolInfo(sent: SentRecord): SchoolInfoRecord {
  const info = readSchoolInfo({ ...sent, contact: sent.contact ?? {} });
  return {
    ...info,
    about: info.about && saysSomething(info.about) ? info.about : undefined,
    facilities: listOf(sent.facilities as object[]).map((row) => readTexts(row, ['icon', 'name', 'description'])),
    accreditations: listOf(sent.accreditations as object[]).map((row) => readTexts(row, ['name', 'year'])),
  };
}

/** Some servers still send the office an older form, with other names and less in it. */
export function mapStaffSchoolInfoToSchoolInfo(sent: SentRecord): SchoolInfoRecord {
  if ('school_id' in sent || 'school_name' in sent) return mapAdminSchoolInfoToSchoolInfo(sent);
  const { name, logo, tagline, about_us: description, contact } = sent;
  return mapAdminSchoolInfoToSchoolInfo({
    school_name: name,
    logo_url: logo,
    motto: tagline,
    about: { description },
    contact,
  });
}
