/** Whether the user comes. */
export type Answer = 'going' | 'maybe' | 'not_going';

/** Servers write the same answer in several ways. */
const SPELLINGS: Record<Answer, string[]> = {
  going: ['going', 'yes', 'attending'],
  maybe: ['maybe', 'not_sure', 'unsure'],
  not_going: ['not_going', 'no', 'not_attending'],
};
const ANSWERS = Object.keys(SPELLINGS) as Answer[];

/** An unknown word is no answer. */
export function answerOf(sent: unknown): Answer | undefined {
  if (typeof sent !== 'string') return undefined;
  const word = sent
    .trim()
    .toLowerCase()
    .replace(/[\s-]+/g, '_');
  return ANSWERS.find((answer) => SPELLINGS[answer].includes(word));
}
