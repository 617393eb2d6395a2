import type { HomeworkStatus } from '../homeworkRules';

type EmptyTextKeys = Record<HomeworkStatus, string>;

export const EMPTY_TEXTS: EmptyTextKeys = {
  upcoming: 'homework.noUpcomingHomework',
  ongoing: 'homework.noOngoingHomework',
  completed: 'homework.noCompletedHomework',
  results: 'homework.noResultsHomework',
};

/** What most pages of teachers and administrators say, in English in every language. */
export const PORTAL_EMPTY_TEXTS: EmptyTextKeys = {
  upcoming: 'homework.no_upcoming_homework',
  ongoing: 'homework.no_ongoing_homework',
  completed: 'homework.no_completed_homework',
  results: 'homework.no_results_homework',
};
