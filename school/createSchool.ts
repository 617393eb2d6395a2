import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { addAnnouncements } from './announcements';
import { addAttendance } from './attendance';
import { addClasses } from './classes';
import { addDailyReports } from './dailyReports';
import { addDirectory } from './directory';
import { addExams, createExamRegister } from './exams';
import { addFees } from './fees';
import type { SchoolEnv, SchoolFrame } from './frame';
import { addHome } from './home';
import { addHomework } from './homework';
import { addLeave } from './leave';
import { addMessages } from './messages';
import { addNotifications } from './notifications';
import { addPayslips } from './payslips';
import { createPeople, type SchoolSize } from './people';
import { addPlaces } from './places';
import { addReports } from './reports';
import { addRules } from './rules';
import { addSchoolInfo } from './schoolInfo';
import { addSignIn } from './signIn';
import { addStorage } from './storage';
import { addTimetables } from './timetables';

/** Each feature adds its routes and keeps its own records. */
const FEATURES: ((frame: SchoolFrame) => void)[] = [
  addAttendance,
  addAnnouncements,
  addClasses,
  addDailyReports,
  addDirectory,
  addExams,
  addFees,
  addHome,
  addHomework,
  addLeave,
  addMessages,
  addNotifications,
  addPayslips,
  addPlaces,
  addReports,
  addRules,
  addSchoolInfo,
  addTimetables,
];

export type ServerName = 'controlPlane' | 'api';

/**
 * A request as it arrived; `path` has no base path and no query. A form's files show as their names, and fields such as
 * "files[]" as lists.
 */
type LoggedRequest = {
  server: ServerName;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
};

type Override = {
  status?: number;
  body?: unknown;
  isDropped?: boolean;
  isLost?: boolean;
  released?: Promise<void>;
  timesLeft: number;
};

type SchoolOptions = {
  /** Where the school's server is reached by whoever sent the request. */
  apiBaseUrl?: (request: Request) => string;
  now?: () => Date;
  /** For tries with thousands of people, notifications and schools in the directory. */
  size?: SchoolSize;
};

const BASE_PATH = '/api/v1';

async function readBody(request: Request): Promise<unknown> {
  const type = request.headers.get('Content-Type') ?? '';
  if (type.includes('multipart/form-data')) {
    const body: Record<string, unknown> = {};
    for (const [name, part] of (await request.formData()) as unknown as Iterable<[string, string | File]>) {
      const value = typeof part === 'string' ? part : part.name;
      body[name] = name.endsWith('[]') ? [...((body[name] as string[] | undefined) ?? []), value] : value;
    }
    return body;
  }
  const text = await request.text();
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return text;
  }
}

// The school stands in Myanmar, wherever this computer does.
process.env.TZ = 'Asia/Yangon';

/** A fresh school: a control plane and a school server that answer like the real ones and remember what they are told. */
export function createSchool(options: SchoolOptions = {}) {
  const {
    apiBaseUrl = () => `http://api.sample.school${BASE_PATH}/`,
    now = () => new Date(),
    size = 'small',
  } = options;
  const settings = {
    /** What the start-up check answers; only the JSON value false opens the public directory. */
    isSignInRequired: true as unknown,
    /** How long each answer takes, as on a slow line. */
    answersAfterMs: 0,
    /** What the update check answers. */
    update: { latest_version: '1.0.0', needs_update: false, force_update: false, store_url: '', update_message: '' },
  };
  const servers = { controlPlane: new Hono<SchoolEnv>(), api: new Hono<SchoolEnv>() };
  const people = createPeople(size);
  const requests: LoggedRequest[] = [];
  const overrides = new Map<string, Override>();

  servers.controlPlane.post('/api/app/initial', (c) => c.json({ is_auth: settings.isSignInRequired }));
  servers.controlPlane.get('/api/app/version-check', (c) => c.json({ status: 'success', data: settings.update }));
  const exams = createExamRegister(people, now);
  const frame: SchoolFrame = { ...servers, people, size, exams, now, marks: new Map(), uploads: new Map() };
  // Before the sign-in, which asks everything behind it for a token.
  addStorage(frame);
  const signIn = addSignIn(frame, { apiBaseUrl });
  for (const addFeature of FEATURES) addFeature(frame);

  const setOverride = (route: string, override: Omit<Override, 'timesLeft'>, times = Number.POSITIVE_INFINITY) => {
    overrides.set(route, { released: overrides.get(route)?.released, ...override, timesLeft: times });
  };

  const answer = async (server: ServerName, request: Request): Promise<Response | 'dropped'> => {
    const url = new URL(request.url);
    const path = url.pathname.startsWith(BASE_PATH) ? url.pathname.slice(BASE_PATH.length) : url.pathname;
    requests.push({
      server,
      method: request.method,
      path,
      query: Object.fromEntries(url.searchParams),
      headers: Object.fromEntries(request.headers),
      body: await readBody(request.clone()),
    });
    const override = overrides.get(`${request.method} ${path}`);
    if (override && override.timesLeft > 0) {
      override.timesLeft -= 1;
      await override.released;
      if (override.isLost) await servers[server].fetch(new Request(new URL(path + url.search, url.origin), request));
      if (override.isDropped) return 'dropped';
      if (override.status) return Response.json(override.body ?? {}, { status: override.status });
    }
    return servers[server].fetch(new Request(new URL(path + url.search, url.origin), request));
  };

  const allowOrigins = cors({
    origin: '*',
    allowHeaders: ['Authorization', 'Content-Type', 'Accept', 'Cache-Control', 'X-Platform', 'X-App-Version'],
    allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
    exposeHeaders: ['Date'],
  });
  const front = (server: ServerName) => {
    const app = new Hono();
    app.use(async (_c, next) => {
      if (settings.answersAfterMs) await new Promise((resolve) => setTimeout(resolve, settings.answersAfterMs));
      await next();
    });
    app.use(allowOrigins);
    app.all('*', async (c) => {
      const reply = await answer(server, c.req.raw);
      if (reply !== 'dropped') {
        const response = new Response(reply.body, reply);
        response.headers.set('Date', now().toUTCString());
        return response;
      }
      // Over a real connection the caller's socket is cut; in the same process the request fails.
      const { incoming } = (c.env ?? {}) as { incoming?: { socket: { destroy(): void } } };
      if (!incoming) throw new TypeError('Network request failed');
      incoming.socket.destroy();
      return c.body(null);
    });
    app.onError((error) => {
      throw error;
    });
    return app;
  };

  return {
    settings,
    people,
    requests,
    ...signIn,
    fronts: { controlPlane: front('controlPlane'), api: front('api') },
    /** The requests that reached a route, such as "POST /auth/refresh". */
    requestsTo: (route: string) => requests.filter(({ method, path }) => `${method} ${path}` === route),
    /** Puts an answer in place of the school's own, for good or for some times. */
    reply: (route: string, status: number, body: unknown, times?: number) =>
      setOverride(route, { status, body }, times),
    /** Puts data in place of the school's own, in an answer that went well. */
    answer: (route: string, data: unknown, times?: number) =>
      setOverride(route, { status: 200, body: { success: true, data } }, times),
    /** Keeps answers back until the returned function is called. */
    hold(route: string) {
      let release = () => {};
      const released = new Promise<void>((resolve) => {
        release = resolve;
      });
      setOverride(route, { ...overrides.get(route), released });
      return release;
    },
    /** Cuts the connection in place of an answer. */
    drop: (route: string, times?: number) => setOverride(route, { isDropped: true }, times),
    /** Does what it is asked for, and cuts the connection in place of its answer. */
    lose: (route: string, times?: number) => setOverride(route, { isDropped: true, isLost: true }, times),
    /** Answers like the school again. */
    restore: (route: string) => overrides.delete(route),
  };
}

export type School = ReturnType<typeof createSchool>;
