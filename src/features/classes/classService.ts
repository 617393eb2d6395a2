import { isAxiosError } from 'axios';
import { client } from '@/core/http/client';
import type { ApiResponse } from '@/core/session/types';
import type { ClassSummary } from './classTypes';

type ClassList = { classes?: ClassSummary[]; total_classes?: number; total_students?: number };

export const classService = {
  async getClasses(): Promise<ApiResponse<ClassList>> {
    try {
      const { data } = await client.get('/teacher/classes');
      return data;
    } catch (error) {
      // So the server answers a teacher without classes.
      if (!isAxiosError(error) || error.response?.status !== 404) throw error;
      return { success: true, data: { classes: [], total_classes: 0, total_students: 0 } };
    }
  },
};
