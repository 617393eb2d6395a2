import { searchable } from '@/components/isFoundBy';
import type { SchoolSummary } from './directoryTypes';

/** What a school is called in lists. */
export const listNameOf = ({ short_name, name }: SchoolSummary) => short_name || name;

/** Whether the query occurs in one of the texts; one of blanks only occurs in all. */
export function isFoundIn(texts: string[], query: string): boolean {
  const wanted = query.trim() && searchable(query);
  return texts.some((text) => searchable(text).includes(wanted));
}

/** A narrow column breaks an e-mail address there, and not within a word. */
export const breakAfterAt = (text: string) => text.replace('@', '@\u200B');
