import type { Answer } from '../answers';

export type AnswerChoice = {
  answer: Answer;
  labelKey: string;
  /** Once it is recorded, where it then reads differently. */
  recordedKey?: string;
  color: string;
  sign: string;
};

const YES = { color: '#10B981', sign: '✓' };
const MAYBE = { color: '#F59E0B', sign: '?' };
const NO = { color: '#EF4444', sign: '✗' };

export const POLL_CHOICES: AnswerChoice[] = [
  { answer: 'going', labelKey: 'announcement.pollGoing', ...YES },
  { answer: 'maybe', labelKey: 'announcement.pollMaybe', ...MAYBE },
  { answer: 'not_going', labelKey: 'announcement.pollNotGoing', ...NO },
];

export const EVENT_CHOICES: AnswerChoice[] = [
  { answer: 'going', labelKey: 'announcement.yesAttend', recordedKey: 'announcement.youWillAttend', ...YES },
  { answer: 'maybe', labelKey: 'announcement.maybeAttend', recordedKey: 'announcement.youMightAttend', ...MAYBE },
  { answer: 'not_going', labelKey: 'announcement.noAttend', recordedKey: 'announcement.youCantAttend', ...NO },
];
