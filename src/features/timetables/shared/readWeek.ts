import { type Reader, rows } from '@/core/reading/readers';

/** The parts of each day, under the name that the server has for it. A day without lessons may be missing. */
export const readWeek =
  <Part>(read: Reader<Part>): Reader<Partial<Record<string, Part[]>>> =>
  (sent) => {
    if (!sent || typeof sent !== 'object') throw new Error('The answer holds no week');
    return Object.fromEntries(Object.entries(sent).map(([day, parts]) => [day, rows(read)(parts)]));
  };
