import { dayKey } from '@/dates/calendar';
import { schoolNow } from '@/dates/schoolClock';

/** In the order of their tabs. The server decides when a homework moves on to the next. */
export const HOMEWORK_STATUSES = ['upcoming', 'ongoing', 'completed', 'results'] as const;
export type HomeworkStatus = (typeof HOMEWORK_STATUSES)[number];

export const HOMEWORK_STATUS_COLORS: Record<HomeworkStatus, string> = {
  upcoming: '#F59E0B',
  ongoing: '#3B82F6',
  completed: '#6366F1',
  results: '#22C55E',
};

export type HomeworkType = 'Regular' | 'Non_autograded' | 'PDF' | 'Auto_graded';

export const HOMEWORK_TYPE_COLORS: Record<HomeworkType, string> = {
  Regular: '#10B981',
  Non_autograded: '#8B5CF6',
  PDF: '#EF4444',
  Auto_graded: '#06B6D4',
};

export const homeworkTypeKey = (type: HomeworkType) => `homework.types.${type.toLowerCase()}`;

export const MAX_ATTACHMENTS_PER_HOMEWORK = 5;
export const MAX_SUBMISSION_FILES = 10;
/** In bytes, of anything that is uploaded. */
export const MAX_FILE_SIZE = 5 * 1024 * 1024;

export const HOMEWORK_VALIDATION = {
  TITLE_MIN_LENGTH: 3,
  TITLE_MAX_LENGTH: 100,
  DESCRIPTION_MIN_LENGTH: 10,
  DESCRIPTION_MAX_LENGTH: 1000,
  MIN_DURATION_HOURS: 1,
  MAX_DURATION_DAYS: 30,
};

const HOUR_MS = 60 * 60 * 1000;

// Each validator gives what is wrong, in English in every language, or null.

function validateLength(name: string, text: string, shortest: number, longest: number): string | null {
  if (text.length < shortest) return `${name} must be at least ${shortest} characters`;
  return text.length > longest ? `${name} must not exceed ${longest} characters` : null;
}

export function validateHomeworkTitle(title: string): string | null {
  const { TITLE_MIN_LENGTH, TITLE_MAX_LENGTH } = HOMEWORK_VALIDATION;
  return title.trim() ? validateLength('Title', title, TITLE_MIN_LENGTH, TITLE_MAX_LENGTH) : 'Title is required';
}

export function validateHomeworkDescription(description: string): string | null {
  const { DESCRIPTION_MIN_LENGTH, DESCRIPTION_MAX_LENGTH } = HOMEWORK_VALIDATION;
  if (!description.trim()) return null;
  return validateLength('Description', description, DESCRIPTION_MIN_LENGTH, DESCRIPTION_MAX_LENGTH);
}

/** Start and end on one day always pass: there the clock times decide. */
export function validateHomeworkDates(start: Date, end: Date): string | null {
  const { MIN_DURATION_HOURS, MAX_DURATION_DAYS } = HOMEWORK_VALIDATION;
  const [firstDay, lastDay, today] = [start, end, schoolNow()].map(dayKey) as [string, string, string];
  if (lastDay < firstDay) return 'End date must be after start date';
  if (lastDay < today) return 'End date must be in the future';
  if (lastDay === firstDay) return null;
  const hours = (end.getTime() - start.getTime()) / HOUR_MS;
  if (hours < MIN_DURATION_HOURS) return `Homework duration must be at least ${MIN_DURATION_HOURS} hour(s)`;
  return hours > MAX_DURATION_DAYS * 24 ? `Homework duration must not exceed ${MAX_DURATION_DAYS} days` : null;
}
