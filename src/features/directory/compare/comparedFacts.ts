import { openEmailComposer, openPhoneDialer } from '@/components/contactHelpers';
import type { PublicSchool } from '../directoryTypes';
import { phonesOf } from '../schoolTexts';

type ComparedFact = {
  labelKey: string;
  valuesOf: (school: PublicSchool) => unknown[];
  /** What a tap on a value does. */
  open?: (value: string) => Promise<void>;
};

/** What is compared, from top to bottom. */
export const COMPARED_FACTS: ComparedFact[] = [
  { labelKey: 'public.schoolDetail.name', valuesOf: ({ name }) => [name] },
  { labelKey: 'public.schoolDetail.type', valuesOf: ({ type }) => [type] },
  { labelKey: 'public.schoolDetail.region', valuesOf: ({ region }) => [region] },
  { labelKey: 'public.schoolDetail.shortName', valuesOf: ({ short_name }) => [short_name] },
  { labelKey: 'public.schoolDetail.email', valuesOf: ({ email }) => [email], open: openEmailComposer },
  { labelKey: 'public.schoolDetail.fee', valuesOf: ({ fee }) => [fee] },
  { labelKey: 'public.schoolDetail.address', valuesOf: ({ address }) => [address] },
  {
    labelKey: 'public.schoolDetail.contactNumbers',
    valuesOf: phonesOf,
    open: openPhoneDialer,
  },
];

/** The lines that a school shows for a fact; none when the directory does not say. */
export const linesOf = (fact: ComparedFact, school: PublicSchool): string[] =>
  fact
    .valuesOf(school)
    .map((value) => String(value ?? '').trim())
    .filter(Boolean);
