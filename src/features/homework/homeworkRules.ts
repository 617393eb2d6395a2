import { dayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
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

/** What each type allows in the app, in the order in which they are offered. A teacher needs the `right` to set one. */
const HOMEWORK_TYPES = {
  Regular: { right: 'can_create_regular', canSubmit: true, canGrade: true },
  Non_autograded: { right: 'can_create_non_autograded', canSubmit: false, canGrade: true },
  PDF: { right: 'can_create_pdf', canSubmit: false, canGrade: true },
  // It marks itself, outside the app.
  Auto_graded: { right: 'can_create_auto_graded', canSubmit: false, canGrade: false },
} as const;
export type HomeworkType = keyof typeof HOMEWORK_TYPES;
type Typed = { type?: HomeworkType };
type CreationRight = (typeof HOMEWORK_TYPES)[HomeworkType]['right'];

export const getAvailableHomeworkTypes = (rights: Partial<Record<CreationRight, boolean>>) =>
  (Object.keys(HOMEWORK_TYPES) as HomeworkType[]).filter((type) => rights[HOMEWORK_TYPES[type].right]);

/** As far as the type goes: whether a family may hand a certain one in is for the server to say. */
export const canSubmitHomework = ({ type = 'Regular' }: Typed) => HOMEWORK_TYPES[type].canSubmit;

export const canGradeFromMobile = ({ type = 'Regular' }: Typed) => HOMEWORK_TYPES[type].canGrade;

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
const DAY_MS = 24 * HOUR_MS;

// Ends are time stamps, as a `HomeworkRecord` has them: what families get names only the day.

const timeOf = (moment?: string) => parseMoment(moment)?.getTime() ?? Number.NaN;

/** A day that has begun counts whole. */
const countDays = (from: number, to: number) => Math.ceil((to - from) / DAY_MS);

const daysUntil = (end?: string) => countDays(schoolNow().getTime(), timeOf(end));

export const calculateDaysRemaining = (end?: string) => Math.max(0, daysUntil(end) || 0);

export const isHomeworkOverdue = (end?: string) => schoolNow().getTime() > timeOf(end);

/** "overdue" only a full day after the end. */
export function getHomeworkUrgency(end?: string) {
  const days = daysUntil(end);
  if (days < 0) return 'overdue';
  if (days <= 1) return 'high';
  return days <= 3 ? 'medium' : 'low';
}

/** "3 days", "1 week" or "2 months", in English in every language; "" unless both ends can be read. */
export function formatHomeworkDuration(start?: string, end?: string): string {
  const days = countDays(timeOf(start), timeOf(end));
  if (Number.isNaN(days)) return '';
  const [length, unit] = days < 7 ? [1, 'day'] : days < 30 ? [7, 'week'] : [30, 'month'];
  const count = Math.ceil(days / length);
  return `${count} ${unit}${count === 1 ? '' : 's'}`;
}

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
