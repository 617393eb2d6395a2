import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import type { AnnouncementRecord, EventRecord } from '../src/features/announcements/announcementTypes';
import type { Answer } from '../src/features/announcements/answers';
import { dayOf, daysFrom } from './clock';
import { bodyOf, ok, refuse, type SchoolEnv, type SchoolFrame } from './frame';
import { type Photo, photoUrl } from './storage';

type Announcement = {
  id: number;
  title: string;
  title_mm?: string;
  content: string;
  content_mm?: string;
  location?: string;
  category: string;
  color: string;
  daysAgo: number;
  photos?: Photo[];
  file?: string;
  poll?: { closesInDays: number; answer?: Answer; isLocked?: boolean };
};

const FOR_FAMILIES: Announcement = {
  id: 1,
  title: 'Water festival holiday',
  title_mm: 'သင်္ကြန် ကျောင်းပိတ်ရက်',
  content: 'The school is closed for ten days. Lessons begin again on the Monday after the festival.',
  content_mm: 'ကျောင်းကို ဆယ်ရက် ပိတ်ပါမည်။ ပွဲတော်ပြီးနောက် တနင်္လာနေ့တွင် စာသင်ချိန်များ ပြန်စပါမည်။',
  category: 'holiday',
  color: '#059669',
  daysAgo: 0,
};
const FOR_EMPLOYEES: Announcement = {
  id: 1,
  title: 'Staff meeting',
  title_mm: 'ဝန်ထမ်းအစည်းအဝေး',
  content: 'In the library after lessons. Please bring your plans for the new term.',
  content_mm: 'စာသင်ချိန်ပြီးနောက် စာကြည့်တိုက်တွင် ကျင်းပပါမည်။ စာသင်နှစ်သစ်အတွက် အစီအစဉ်များ ယူလာပါ။',
  location: 'Library',
  category: 'meeting',
  color: '#0284C7',
  daysAgo: 2,
};

const FOR_ALL: Announcement[] = [
  {
    id: 2,
    title: 'Evening for parents and teachers',
    content: 'Talk with the teachers about the first term. There will be tea and snacks in the hall.',
    location: 'Main hall',
    category: 'meeting',
    color: '#0284C7',
    daysAgo: 1,
    poll: { closesInDays: 5 },
  },
  {
    id: 3,
    title: 'Trip to the botanical garden',
    content: 'Two buses leave at eight. Please bring water and a hat.',
    category: 'event',
    color: '#CA8A04',
    daysAgo: 3,
    poll: { closesInDays: 2, answer: 'going', isLocked: true },
  },
  {
    id: 4,
    title: 'School choir',
    content: 'Whoever would like to sing in the choir this year could sign up until last week.',
    category: 'academic',
    color: '#059669',
    daysAgo: 12,
    poll: { closesInDays: -4, answer: 'maybe' },
  },
  {
    id: 5,
    title: 'Photos of the art fair',
    content: 'More than two hundred pictures were shown. Thank you to everybody who helped.',
    category: 'general',
    color: '#0284C7',
    daysAgo: 20,
    photos: [1, 2, 3],
    file: 'Programme.pdf',
  },
  {
    id: 6,
    title: 'Fees for the second term',
    content: 'They are due by the end of the month and can be paid at the office or in the app.',
    category: 'finance',
    color: '#DC2626',
    daysAgo: 34,
  },
];

type SchoolEvent = {
  id: number;
  title: string;
  title_mm?: string;
  description: string;
  description_mm?: string;
  category: string;
  inDays: number;
  start_time: string;
  end_time: string;
  venue?: string;
  has_attendance?: boolean;
  photos?: Photo[];
};

const EVENTS: SchoolEvent[] = [
  // The later one of the day comes first.
  {
    id: 2,
    title: 'Prize giving',
    description: 'The winners of the day get their medals.',
    category: 'Academic',
    inDays: 0,
    start_time: '14:00',
    end_time: '15:00',
    venue: 'Main hall',
  },
  {
    id: 1,
    title: 'Sports day',
    title_mm: 'အားကစားနေ့',
    description: 'Races, football and a tug of war. Families are welcome.',
    description_mm: 'အပြေးပြိုင်ပွဲ၊ ဘောလုံးနှင့် လွန်ဆွဲပွဲ။ မိသားစုများကို ဖိတ်ခေါ်ပါသည်။',
    category: 'Event',
    inDays: 0,
    start_time: '09:00',
    end_time: '12:30',
    venue: 'Sports ground',
    has_attendance: true,
    photos: [1, 3],
  },
  {
    id: 3,
    title: 'Mid-term exams',
    description: 'Exams are in the morning; there are no lessons in the afternoon.',
    category: 'Exam',
    inDays: 9,
    start_time: '08:30',
    end_time: '11:30',
  },
  {
    id: 5,
    title: 'Art fair',
    description: 'Pictures from all classes.',
    category: 'Cultural',
    inDays: -9,
    start_time: '10:00',
    end_time: '16:00',
    venue: 'Art room',
    photos: [2],
  },
];

/** What somebody has read, pinned and answered; guardians do so for each of their children. */
type Marks = { read: Set<number>; pinned: Set<number>; answers: Map<number, Answer> };

const ROLES = ['guardian', 'teacher', 'staff', 'admin'] as const;
type Role = (typeof ROLES)[number];

function createBoard({ now }: SchoolFrame) {
  const allMarks = new Map<string, Marks>();

  const listFor = (role: Role) => [role === 'teacher' || role === 'staff' ? FOR_EMPLOYEES : FOR_FAMILIES, ...FOR_ALL];

  const marksOf = (c: Context<SchoolEnv>, role: Role, childId: unknown = c.req.param('studentId')) => {
    const key = [c.get('caller').account.id, role, childId].join('/');
    const marks = allMarks.get(key) ?? {
      read: new Set(listFor(role).flatMap(({ id, daysAgo }) => (daysAgo > 2 ? id : []))),
      pinned: new Set<number>(),
      answers: new Map(listFor(role).flatMap(({ id, poll }) => (poll?.answer ? [[id, poll.answer]] : []))),
    };
    allMarks.set(key, marks);
    return marks;
  };

  const find = (c: Context, role: Role) => listFor(role).find(({ id }) => String(id) === c.req.param('id'));

  const record = (c: Context<SchoolEnv>, role: Role, one: Announcement): Sent<AnnouncementRecord> => {
    const { id, poll, daysAgo, color, photos, file, ...texts } = one;
    const { read, pinned, answers } = marksOf(c, role);
    const date = dayOf(daysFrom(now(), -daysAgo));
    const pictures = (photos ?? []).map((photo) => ({
      id: photo,
      name: `Photo ${photo}.jpg`,
      url: photoUrl(c, photo),
      size: '100 KB',
      type: 'image',
      mime_type: 'image/jpeg',
    }));
    return {
      id,
      ...texts,
      date,
      publish_date: date,
      created_at: `${date} 08:00:00`,
      // The teachers' server leaves this to the app.
      time_ago: role === 'teacher' ? undefined : (['Today', 'Yesterday'][daysAgo] ?? `${daysAgo} days ago`),
      type: { color },
      is_read: read.has(id),
      is_pinned: pinned.has(id),
      attachments: file ? [...pictures, { id: 9, name: file, url: '', size: '240 KB', type: 'file' }] : pictures,
      is_poll: !!poll,
      poll_expires_at: poll ? daysFrom(now(), poll.closesInDays).toISOString() : null,
      poll_status: !!poll && !poll.isLocked,
      user_poll_response: answers.get(id) ?? null,
    };
  };

  return { listFor, marksOf, find, record };
}
type Board = ReturnType<typeof createBoard>;

function addBoard({ api }: SchoolFrame, { listFor, marksOf, find, record }: Board, role: Role) {
  const path = role === 'guardian' ? '/guardian/students/:studentId/announcements' : `/${role}/announcements`;
  api.get(path, (c) => {
    const records = listFor(role).map((one) => record(c, role, one));
    const unreadCount = records.filter(({ is_read }) => !is_read).length;
    return ok(c, {
      announcements: records.slice(0, Number(c.req.query('per_page')) || 20),
      summary: { unread_count: unreadCount },
    });
  });
  for (const name of ['mark-all-read', 'read-all']) {
    api.post(`${path}/${name}`, (c) => {
      for (const { id } of listFor(role)) marksOf(c, role).read.add(id);
      return ok(c);
    });
  }
  api.get(`${path}/:id`, (c) => {
    const one = find(c, role);
    if (!one) return refuse(c, 404, 'There is no such announcement.');
    return ok(c, {
      ...record(c, role, one),
      full_content: one.content,
      full_content_mm: one.content_mm,
      created_by: 'Ma Thandar Win',
    });
  });

  const addMark = (name: string, change: (marks: Marks, id: number) => object) =>
    api.on(['POST', 'PUT'], `${path}/:id/${name}`, (c) => {
      const one = find(c, role);
      return one ? ok(c, change(marksOf(c, role), one.id)) : refuse(c, 404, 'There is no such announcement.');
    });
  addMark('read', ({ read }, id) => ({ is_read: !!read.add(id) }));
  addMark('pin', ({ pinned }, id) => ({ is_pinned: !!pinned.add(id) }));
  addMark('unpin', ({ pinned }, id) => ({ is_pinned: !pinned.delete(id) && pinned.has(id) }));
}

function addPolls({ api, now }: SchoolFrame, { marksOf, find }: Board, role: Role) {
  api.post(`/${role}/announcements/:id/poll`, async (c) => {
    const { status, student_id: childId } = await bodyOf(c);
    const one = find(c, role);
    if (!one?.poll) return refuse(c, 404, 'There is no such poll.');
    if (one.poll.isLocked || one.poll.closesInDays < 0) return refuse(c, 422, 'This poll is closed.');
    if (childId && !c.get('caller').account.childIds.includes(Number(childId))) {
      return refuse(c, 403, 'This is not your child.');
    }
    marksOf(c, role, childId).answers.set(one.id, status as Answer);
    return ok(c, { user_poll_response: status, poll_status: true, answered_at: now().toISOString() });
  });
}

function addEvents({ api, now }: SchoolFrame) {
  const comings = new Map<string, unknown>();
  const comingKey = (c: Context<SchoolEnv>, id: unknown) => `${c.get('caller').account.id}/${id}`;

  const record = (c: Context<SchoolEnv>, { inDays, category, photos = [], ...event }: SchoolEvent) =>
    ({
      ...event,
      start_date: `${dayOf(daysFrom(now(), inDays))}T${event.start_time}:00`,
      category: { name: category },
      images: photos.map((photo) => photoUrl(c, photo)),
    }) satisfies Sent<EventRecord>;
  const inMonth = (c: Context<SchoolEnv>) => {
    const month = `${c.req.query('year')}-${c.req.query('month')?.padStart(2, '0')}`;
    const start = c.req.query('date') ?? month;
    return EVENTS.map((event) => record(c, event)).filter(({ start_date }) => start_date.startsWith(start));
  };
  const find = (c: Context) => EVENTS.find(({ id }) => String(id) === c.req.param('id'));

  api.get('/guardian/students/:studentId/events/calendar', (c) => {
    const byDate: Record<string, object[]> = {};
    for (const { start_date: start, category, ...event } of inMonth(c)) {
      const day = start.slice(0, 10);
      byDate[day] = [...(byDate[day] ?? []), { ...event, category: category.name.toLowerCase() }];
    }
    return ok(c, { events_by_date: byDate });
  });
  for (const role of ROLES) {
    if (role !== 'guardian') api.get(`/${role}/calendar/events`, (c) => ok(c, { events: inMonth(c) }));
    api.get(`/${role}/calendar/events/:id`, (c) => {
      const event = find(c);
      if (!event) return refuse(c, 404, 'There is no such event.');
      return ok(c, { ...record(c, event), user_response: comings.get(comingKey(c, event.id)) ?? null });
    });
  }
  api.post('/admin/calendar/events/:id/attendance', async (c) => {
    const event = find(c);
    if (!event?.has_attendance) return refuse(c, 404, 'Nobody is asked about this event.');
    const { attending } = await bodyOf(c);
    comings.set(comingKey(c, event.id), attending);
    return ok(c, { user_response: attending }, 'Thank you');
  });
}

export function addAnnouncements(frame: SchoolFrame) {
  const board = createBoard(frame);
  for (const role of ROLES) {
    addBoard(frame, board, role);
    if (role !== 'admin') addPolls(frame, board, role);
  }
  addEvents(frame);
}
