import { ExplainedError } from '@/core/http/apiErrors';
import { listOf } from '@/core/http/replies';
import type { ApiResponse } from '@/core/session/types';

type Rows<Row> = Row[] | null;
export type HomeworkReply<Row> = ApiResponse<Rows<Row> | { homework?: Rows<Row> }>;

/** The rows of a list, which fails only when the server says so. */
export function listedHomework<Row extends object>({ success, message, data }: HomeworkReply<Row>): Row[] {
  if (success === false) throw new ExplainedError(message);
  return listOf(data && 'homework' in data ? data.homework : (data as Rows<Row>));
}
