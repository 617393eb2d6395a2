import { client } from '@/core/http/client';
import { toHomeworkRecord } from '../homeworkRecords';
import { listedHomework } from '../homeworkReplies';
import type { HomeworkApiItem, HomeworkRecord } from '../homeworkTypes';

export const adminHomeworkService = {
  /** All homework of the school. */
  async getHomework(): Promise<HomeworkRecord[]> {
    const { data } = await client.get('/admin/homework');
    return listedHomework<HomeworkApiItem>(data).map((item) => ({ ...toHomeworkRecord(item), is_your_subject: false }));
  },
};
