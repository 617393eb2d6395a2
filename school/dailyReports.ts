import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import type { RecipientRecord, ReportRecord } from '../src/features/dailyReports/dailyReportTypes';
import { dayOf, daysFrom } from './clock';
import { bodyOf, ok, refuse, type SchoolEnv, type SchoolFrame } from './frame';
import { worksheetUrl } from './storage';

type Report = {
  id: number;
  accountId: number;
  category: string;
  recipient: string;
  subject: string;
  message: string;
  status: string;
  date: string;
  answer?: string;
  hasFiles?: boolean;
};

const CATEGORIES = ['Suggestion', 'Appreciation', 'Complaint', 'Request', 'Lesson Plan'];

const RECIPIENTS: (Sent<RecipientRecord> & { name: string })[] = [
  { id: 1, slug: 'principal', name: 'Principal', description: 'Daw Yin Yin Nwe' },
  { id: 2, slug: 'office', name: 'School office', description: 'Papers, keys and appointments' },
  { id: 3, slug: 'academic', name: 'Academic affairs', description: 'Lessons, exams and timetables' },
  { id: 4, slug: 'finance', name: 'Finance', description: 'Salaries and purchases' },
  { id: 5, slug: 'transport', name: 'Ferries and transport' },
  { id: 6, slug: 'clinic', name: 'Clinic', description: 'Health of students and colleagues' },
  // Came after the others, and nobody gave it a short name.
  { id: 7, name: 'Buildings and grounds', description: 'Repairs, water and electricity' },
];

/** What everybody has reported already, the newest first. */
const SAMPLES = [
  {
    category: 'Complaint',
    recipient: 'Buildings and grounds',
    subject: 'Broken gate at the playground',
    message:
      'The gate to the street no longer closes. In the long break two of the younger children were already outside. Could somebody stand there until it is repaired?',
    status: 'resolved',
    answer:
      'Thank you for telling us at once. The gate was repaired this morning, and a guard stands there in the breaks.',
    hasFiles: true,
    daysAgo: 1,
  },
  {
    category: 'Suggestion',
    recipient: 'Academic affairs',
    subject: 'Quiet reading before the first lesson',
    message: 'Ten minutes of reading would help the classes to settle down.',
    status: 'under_review',
    daysAgo: 3,
  },
  {
    category: 'Appreciation',
    recipient: 'School office',
    subject: 'Thank you for the sports day',
    message: 'Everything was ready on time, and there was enough water for all.',
    status: 'Acknowledged',
    daysAgo: 12,
  },
];

export function addDailyReports({ api, people, now, uploads }: SchoolFrame) {
  const picture = readFileSync(join(__dirname, '../src/assets/images/default-school-icon.png'));
  uploads.set('gate.png', new Blob([picture], { type: 'image/png' }));

  let lastId = 0;
  const reports: Report[] = people.accounts.flatMap(({ id: accountId }) =>
    SAMPLES.map(({ daysAgo, ...report }) => {
      lastId += 1;
      return { ...report, id: lastId, accountId, date: dayOf(daysFrom(now(), -daysAgo)) };
    }),
  );
  const ofCaller = (c: Context<SchoolEnv>) =>
    reports.filter(({ accountId }) => accountId === c.get('caller').account.id);

  const toRecord = (
    c: Context<SchoolEnv>,
    { id, subject, recipient, message, ...report }: Report,
  ): Sent<ReportRecord> => ({
    id,
    title: subject,
    recipient_name: recipient,
    sender_name: c.get('caller').account.name,
    description: message,
    date: report.date,
    category: report.category,
    status: report.status,
  });
  const toDetail = (c: Context<SchoolEnv>, report: Report): Sent<ReportRecord> => ({
    ...toRecord(c, report),
    sender_role: c.get('caller').membership.role,
    full_message: report.message,
    ...(report.answer && {
      response: report.answer,
      responded_by: 'Daw Yin Yin Nwe',
      responded_at: new Date(`${report.date}T15:20:00`).toISOString(),
    }),
    attachments: report.hasFiles
      ? [
          { id: 1, url: '/storage/uploads/gate.png', name: 'The gate.png' },
          { id: 2, url: worksheetUrl(c), name: 'Offer of the locksmith.pdf' },
        ]
      : [],
  });

  for (const role of ['teacher', 'staff', 'admin']) {
    const path = `/${role}/daily-reports`;
    api.get(`${path}/my-reports`, (c) => {
      const page = Number(c.req.query('page') ?? 1);
      const size = Number(c.req.query('per_page') ?? 10);
      const rows = ofCaller(c).slice((page - 1) * size, page * size);
      return ok(c, { reports: rows.map((report) => toRecord(c, report)) });
    });
    api.get(`${path}/recipients`, (c) => ok(c, role === 'teacher' ? RECIPIENTS : { recipients: RECIPIENTS }));
    api.get(`${path}/:id`, (c) => {
      const report = ofCaller(c).find(({ id }) => String(id) === c.req.param('id'));
      return report ? ok(c, toDetail(c, report)) : refuse(c, 404, 'Report not found');
    });
    api.post(path, async (c) => {
      const body = await bodyOf(c);
      const recipient = RECIPIENTS.find(({ id, slug }) => (slug ?? id) === body.recipient)?.name;
      const [category = '', subject = '', message = ''] = [body.category, body.subject, body.message].map((text) =>
        String(text ?? ''),
      );
      if (!recipient || !subject || !message || !CATEGORIES.includes(category)) {
        return refuse(c, 422, 'Please give a category, a recipient, a subject and a message.');
      }
      lastId += 1;
      const report = { id: lastId, accountId: c.get('caller').account.id, status: 'Under Review', recipient };
      const added = { ...report, category, subject, message, date: dayOf(now()) };
      reports.unshift(added);
      return ok(c, toRecord(c, added), `Your report has reached: ${recipient}`);
    });
  }
}
