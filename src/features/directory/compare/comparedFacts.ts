import { openEmailComposer, openPhoneDialer } from '@/components/contactHelpers';
import type { PublicSchool } from '../directoryTypes';

type ComparedFact = {
  labelKey: string;
  /** What a school shows for it; an empty text when the directory does not say. */
  valuesOf: (school: PublicSchool) => string[];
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
  { labelKey: 'public.schoolDetail.contactNumbers', valuesOf: ({ phones }) => phones, open: openPhoneDialer },
];
