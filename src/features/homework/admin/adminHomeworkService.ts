import { ask } from '@/core/http/ask';
import { toHomeworkRecord } from '../homeworkRecords';
import { homeworkRows } from '../homeworkReplies';
import { readHomeworkItem } from '../homeworkTypes';

const read = (sent: unknown) => ({ ...toHomeworkRecord(readHomeworkItem(sent)), is_your_subject: false });

export const adminHomeworkService = {
  /** All homework of the school. */
  getHomework: () => ask('/admin/homework', homeworkRows(read), { none: [] }),
};
