import type { ColorName } from '@/theme';
import type { IconDrawing } from './IconDrawing';

/** One of the marks that people can be given, such as "present", and how it looks. */
export type MarkKind<Name extends string = string> = {
  name: Name;
  labelKey: string;
  color: ColorName;
  Icon: IconDrawing;
};
