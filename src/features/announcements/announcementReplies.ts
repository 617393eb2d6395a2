import { type AxiosResponse, isAxiosError } from 'axios';
import { listOf } from '@/core/http/replies';
import type { ApiResponse } from '@/core/session/types';
import type { AnnouncementRecord } from './announcementTypes';

/** What a server answers; `missing` stands for its "not found". */
export async function replyOf<Data>(
  request: Promise<AxiosResponse<ApiResponse<Data>>>,
  missing?: ApiResponse<Data>,
): Promise<ApiResponse<Data>> {
  try {
    return (await request).data;
  } catch (error) {
    if (missing && isAxiosError(error) && error.response?.status === 404) return missing;
    throw error;
  }
}

/** So servers answer for a list or a month without entries. */
export const NOTHING_FOUND = { success: true, data: {} };

/** A list of announcements comes alone, or under one of two names. */
export type AnnouncementList =
  | AnnouncementRecord[]
  | { announcements?: AnnouncementRecord[]; data?: AnnouncementRecord[]; summary?: { unread_count?: unknown } };

export const announcementsIn = (list: AnnouncementList | null | undefined): AnnouncementRecord[] => {
  if (!list || Array.isArray(list)) return listOf(list);
  return listOf(Array.isArray(list.announcements) ? list.announcements : list.data);
};
