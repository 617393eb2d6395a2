import type { Context, Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { Mark } from './attendance';
import type { ExamRegister } from './exams';
import type { Account, Membership, People, SchoolSize } from './people';

/** Who sends a request, known to every route behind the sign-in. */
type Caller = { account: Account; membership: Membership };
export type SchoolEnv = { Variables: { caller: Caller } };

/** What a feature of the school is built on: it adds its routes to the school's server and keeps its own records. */
export type SchoolFrame = {
  api: Hono<SchoolEnv>;
  controlPlane: Hono<SchoolEnv>;
  people: People;
  size: SchoolSize;
  /** All exams with their marks: classes are ranked by them. */
  exams: ExamRegister;
  now: () => Date;
  /** What was marked today, by class, lesson and student. */
  marks: Map<string, Mark>;
  /** What users have sent, by the names under which it can be asked for. */
  uploads: Map<string, Blob>;
};

export const ok = (c: Context, data?: unknown, message?: string) => c.json({ success: true, message, data });

export const refuse = (c: Context, status: ContentfulStatusCode, message: string, errors?: Record<string, string[]>) =>
  c.json({ success: false, message, errors }, status);

/** The JSON body of a request, empty when there is none or it cannot be read. */
export const bodyOf = async (c: Context): Promise<Record<string, unknown>> => c.req.json().catch(() => ({}));
