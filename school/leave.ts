import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import type {
  GuardianLeaveRecord,
  LeaveStatus,
  OwnLeaveRecord,
  ReviewedRequest,
} from '../src/features/leave/leaveTypes';
import { dayOf, daysFrom } from './clock';
import { bodyOf, ok, refuse, type SchoolEnv, type SchoolFrame } from './frame';

type Kind = 'students' | 'teachers' | 'staff';
type LeaveRecord = {
  id: number;
  kind: Kind;
  personId: number;
  type: string;
  start: string;
  end: string;
  reason: string;
  status: LeaveStatus;
  submittedBy: string;
  submittedAt: string;
  decidedBy?: string;
  decidedAt?: string;
  remark?: string;
  /** A path in the school's storage. */
  attachment?: string;
};
/** A leave that begins so many days from today. */
type Sample = Pick<LeaveRecord, 'type' | 'reason' | 'status' | 'attachment'> & { startsIn: number; days: number };

const REASONS = [
  ['Sick Leave', 'Fever since last night. The doctor advises two days of rest.', 2],
  ['Personal Leave', "My brother's novitiation ceremony in Bago.", 3],
  ['Emergency Leave', 'My grandmother was taken to hospital.', 1],
  ['Sick Leave', 'Appointment at the dentist.', 1],
  ['Other', 'A chess tournament in Mandalay.', 4],
] as const;
const STATUSES: LeaveStatus[] = ['pending', 'approved', 'pending', 'pending', 'rejected'];
const PAPERS = ['photo2.jpg', undefined, undefined, 'worksheet.pdf', undefined];

/** The people who sign in, and their children, have one request of each status. */
const ACCOUNT_SAMPLES: Sample[] = [
  { type: 'Casual Leave', reason: 'We visit relatives in Pyin Oo Lwin.', status: 'pending', startsIn: 5, days: 3 },
  {
    type: 'Sick Leave',
    reason: 'A cold and a sore throat.',
    status: 'approved',
    startsIn: -20,
    days: 2,
    attachment: 'photo2.jpg',
  },
  { type: 'Emergency Leave', reason: 'Our street is flooded.', status: 'rejected', startsIn: -9, days: 1 },
];
const REMARKS = { approved: 'Get well soon.', rejected: 'There are exams on these days.' };

const lengthOf = ({ start, end }: LeaveRecord) => Math.round((Date.parse(end) - Date.parse(start)) / 86_400_000) + 1;
const findIn = (records: LeaveRecord[], c: Context) => records.find(({ id }) => String(id) === c.req.param('id'));
const refuseUnknown = (c: Context) => refuse(c, 404, 'Leave request not found');
const refuseDecided = (c: Context) => refuse(c, 422, 'This request has already been decided.');

function countsOf(records: LeaveRecord[]) {
  const count = (status: LeaveStatus) => records.filter((one) => one.status === status).length;
  return { pending: count('pending'), approved: count('approved'), rejected: count('rejected') };
}

function pageOf(records: LeaveRecord[], c: Context, usualSize: number) {
  const page = Number(c.req.query('page') ?? 1);
  const size = Number(c.req.query('per_page') ?? usualSize);
  const lastPage = Math.max(1, Math.ceil(records.length / size));
  return {
    rows: records.slice((page - 1) * size, page * size),
    pagination: { current_page: page, last_page: lastPage, per_page: size, total: records.length },
  };
}

/** One register for the whole school: what a guardian asks for is what the teacher decides on. */
function createRegister({ people, now }: SchoolFrame) {
  const { accounts, students, teachers, staff } = people;
  const register: LeaveRecord[] = [];
  let lastId = 0;

  const add = (record: Omit<LeaveRecord, 'id' | 'status' | 'submittedAt'> & Partial<LeaveRecord>) => {
    const added: LeaveRecord = { id: ++lastId, status: 'pending', submittedAt: now().toISOString(), ...record };
    register.unshift(added);
    return added;
  };

  const addSample = (kind: Kind, personId: number, submittedBy: string, { startsIn, days, ...sample }: Sample) => {
    const submittedAt = daysFrom(now(), Math.min(startsIn, 0) - 1).toISOString();
    const { status } = sample;
    add({
      ...sample,
      kind,
      personId,
      submittedBy,
      submittedAt,
      start: dayOf(daysFrom(now(), startsIn)),
      end: dayOf(daysFrom(now(), startsIn + days - 1)),
      ...(status !== 'pending' && { decidedBy: 'U Soe Moe Thu', decidedAt: submittedAt, remark: REMARKS[status] }),
    });
  };
  const addSamples = (kind: Kind, persons: { id: number; name: string }[]) => {
    for (const [index, { id, name }] of persons.entries()) {
      const [type, reason, days] = REASONS[index % REASONS.length] ?? REASONS[0];
      const status = STATUSES[(index + Math.floor(index / 5)) % STATUSES.length] ?? 'pending';
      const attachment = PAPERS[index % PAPERS.length];
      const startsIn = status === 'pending' ? 2 : -6;
      const sample = { type, reason, days, status, attachment, startsIn };
      addSample(kind, id, kind === 'students' ? 'Parent' : name, sample);
    }
  };
  const everySecond = students.filter(({ id }) => id % 2 === 0);
  addSamples('students', everySecond);
  addSamples('teachers', teachers);
  addSamples('staff', staff);
  for (const { childIds, employeeId, name } of accounts) {
    const kind = teachers.some(({ id }) => id === employeeId) ? 'teachers' : 'staff';
    for (const sample of ACCOUNT_SAMPLES) {
      for (const id of childIds) addSample('students', id, name, sample);
      if (employeeId) addSample(kind, employeeId, name, sample);
    }
  }
  register.sort((a, b) => b.submittedAt.localeCompare(a.submittedAt));

  /** The entries of a JSON body, or of a form with its file. */
  const readEntries = async (c: Context, fileField = 'attachment') => {
    const isForm = c.req.header('Content-Type')?.includes('multipart/form-data');
    const body: Record<string, unknown> = isForm ? await c.req.parseBody() : await bodyOf(c);
    const file = body[fileField];
    return { body, attachment: file instanceof File ? `leave/${file.name}` : undefined };
  };

  const withdraw = (c: Context, records: LeaveRecord[]) => {
    const record = findIn(records, c);
    if (!record) return refuseUnknown(c);
    if (record.status !== 'pending') return refuseDecided(c);
    register.splice(register.indexOf(record), 1);
    return ok(c);
  };

  return { register, add, readEntries, withdraw };
}
type Register = ReturnType<typeof createRegister>;

/** The days and the reason that somebody asks for; nothing when they are not complete. */
function readApplication({ start_date: start, end_date: end, reason }: Record<string, unknown>) {
  const isDay = (day: unknown): day is string => typeof day === 'string' && /^\d{4}-\d\d-\d\d$/.test(day);
  const isComplete = isDay(start) && isDay(end) && start <= end && typeof reason === 'string' && reason.trim();
  return isComplete ? { start, end, reason } : undefined;
}
const refuseIncomplete = (c: Context) => refuse(c, 422, 'Please give the type, the dates and a reason.');

/** What everybody but guardians gets of a request. */
function factsOf(record: LeaveRecord) {
  const { status, decidedBy, decidedAt, remark, attachment } = record;
  return {
    id: record.id,
    type: record.type,
    start_date: record.start,
    end_date: record.end,
    reason: record.reason,
    status,
    attachment,
    remark,
    ...(status === 'approved' && { approved_by: decidedBy, approved_date: decidedAt }),
    ...(status === 'rejected' && { rejected_by: decidedBy, rejected_date: decidedAt, rejection_reason: remark }),
  };
}

function addReviews({ api, people, now }: SchoolFrame, { register }: Register) {
  const { classes, students, teachers, staff } = people;
  const studentOf = ({ personId }: LeaveRecord) => {
    const student = students.find(({ id }) => id === personId);
    return { student, schoolClass: classes.find(({ id }) => id === student?.classId) };
  };
  const reviewedFactsOf = (record: LeaveRecord) => {
    const days = lengthOf(record);
    const duration = `${days} ${days === 1 ? 'day' : 'days'}`;
    return { ...factsOf(record), duration, submitted_by: record.submittedBy, avatar: '' };
  };
  const toStudentRequest = (record: LeaveRecord): Sent<ReviewedRequest> => {
    const { student, schoolClass } = studentOf(record);
    return {
      ...reviewedFactsOf(record),
      student_name: student?.name ?? '',
      grade: schoolClass?.name ?? '',
      student_id: student?.student_id ?? '',
      submitted_at: record.submittedAt,
    };
  };
  const employeeOf = ({ personId }: LeaveRecord) => [...teachers, ...staff].find(({ id }) => id === personId);
  const toEmployeeRequest = (record: LeaveRecord): Sent<ReviewedRequest> => {
    const { id, name, department = '' } = employeeOf(record) ?? {};
    const names =
      record.kind === 'teachers'
        ? { teacher_name: name, teacher_id: `T-${id}` }
        : { employee_name: name, employee_id: `E-${id}` };
    return { ...reviewedFactsOf(record), ...names, department, submitted_date: record.submittedAt };
  };

  const addDecisions = (path: string, findRecords: (c: Context<SchoolEnv>) => LeaveRecord[]) =>
    api.post(`${path}/:id/:decision{approve|reject}`, async (c) => {
      const record = findIn(findRecords(c), c);
      const remark = String((await bodyOf(c)).remarks ?? '').trim();
      if (!record) return refuseUnknown(c);
      if (!remark) return refuse(c, 422, 'The remarks field is required.');
      if (record.status !== 'pending') return refuseDecided(c);
      const status = c.req.param('decision') === 'approve' ? 'approved' : 'rejected';
      const decidedBy = c.get('caller').account.name;
      Object.assign(record, { status, decidedBy, decidedAt: now().toISOString(), remark });
      return ok(c, { [`${status}_by`]: decidedBy });
    });

  const personOf = (record: LeaveRecord) => {
    const { student, schoolClass } = studentOf(record);
    const employee = employeeOf(record);
    return { name: (student ?? employee)?.name ?? '', grade: schoolClass?.name, department: employee?.department };
  };
  /** The first requests that wait, in few words. Each role is told in its own way who somebody is. */
  const addPending = (
    path: string,
    findRecords: (c: Context<SchoolEnv>) => LeaveRecord[],
    describe: (person: ReturnType<typeof personOf>) => object,
  ) =>
    api.get(`${path}/pending`, (c) => {
      const pending = findRecords(c).filter(({ status }) => status === 'pending');
      const rows = pending.slice(0, 5).map((record) => {
        const { id, type, start } = record;
        const person = personOf(record);
        const daysUntil = Math.round((Date.parse(start) - Date.parse(dayOf(now()))) / 86_400_000);
        const date = new Date(start).toLocaleDateString('en-US', { month: 'short', day: 'numeric' });
        const day = { date, is_today: daysUntil === 0, days_until: daysUntil };
        return { id, name: person.name, initial: person.name.charAt(0), type, ...day, ...describe(person) };
      });
      return ok(c, { requests: rows, total_pending: pending.length });
    });

  const ofTeacher = (c: Context<SchoolEnv>) => {
    const { employeeId } = c.get('caller').account;
    return register.filter((one) => one.kind === 'students' && studentOf(one).schoolClass?.teacherId === employeeId);
  };
  api.get('/teacher/leave-requests', (c) => {
    const records = ofTeacher(c);
    return ok(c, { requests: records.map(toStudentRequest), counts: countsOf(records) });
  });
  addPending('/teacher/leave-requests', ofTeacher, ({ grade }) => ({ grade }));
  addDecisions('/teacher/leave-requests', ofTeacher);

  for (const kind of ['students', 'teachers', 'staff'] as const) {
    const ofKind = () => register.filter((record) => record.kind === kind);
    const toRequest = (record: LeaveRecord) =>
      kind === 'students' ? toStudentRequest(record) : toEmployeeRequest(record);
    const adminPath = `/admin/leave-requests/${kind}`;
    addPending(adminPath, ofKind, (one) => ({ ...one, context_label: one.grade ?? one.department }));
    api.get(adminPath, (c) => {
      const { rows, pagination } = pageOf(ofKind(), c, 20);
      return ok(c, { requests: rows.map(toRequest), counts: countsOf(ofKind()), pagination });
    });
    api.get(`${adminPath}/:id`, (c) => {
      const record = findIn(ofKind(), c);
      return record ? ok(c, toRequest(record)) : refuseUnknown(c);
    });
    addDecisions(adminPath, ofKind);
    if (kind === 'staff') continue;

    const officePath = `/staff/leave-requests/${kind}`;
    addPending(officePath, ofKind, ({ grade }) => ({ grade, user_type: kind === 'students' ? 'Student' : 'Teacher' }));
    api.get(officePath, (c) => ok(c, { requests: ofKind().map(toRequest), counts: countsOf(ofKind()) }));
    addDecisions(officePath, ofKind);
  }
}

/** Teachers and office staff ask for themselves. */
function addOwnLeave({ api }: SchoolFrame, { register, add, readEntries, withdraw }: Register) {
  const toOwnRecord = (record: LeaveRecord): Sent<OwnLeaveRecord> => ({
    ...factsOf(record),
    days: lengthOf(record),
    submitted_date: record.submittedAt.slice(0, 10),
  });
  for (const [role, kind, fileField] of [
    ['teacher', 'teachers', 'attachments'],
    ['staff', 'staff', 'attachment'],
  ] as const) {
    const ofCaller = (c: Context<SchoolEnv>) =>
      register.filter((record) => record.kind === kind && record.personId === c.get('caller').account.employeeId);

    api.get(`/${role}/my-leave-requests`, (c) => {
      const { rows } = pageOf(ofCaller(c), c, 10);
      return ok(c, { requests: rows.map(toOwnRecord), counts: countsOf(ofCaller(c)) });
    });
    api.get(`/${role}/my-leave-requests/:id`, (c) => {
      const record = findIn(ofCaller(c), c);
      return record ? ok(c, toOwnRecord(record)) : refuseUnknown(c);
    });
    api.post(`/${role}/my-leave-requests`, async (c) => {
      const { body, attachment } = await readEntries(c, fileField);
      const { name, employeeId: personId } = c.get('caller').account;
      const application = readApplication(body);
      if (!application || !body.type || !personId) return refuseIncomplete(c);
      const type = String(body.type);
      return ok(c, toOwnRecord(add({ ...application, type, kind, personId, submittedBy: name, attachment })));
    });
    api.delete(`/${role}/my-leave-request/:id`, (c) => withdraw(c, ofCaller(c)));
  }
}

const TYPES_BY_CODE: Record<string, string> = {
  sick: 'Sick Leave',
  casual: 'Personal Leave',
  emergency: 'Emergency Leave',
  other: 'Other',
};

/** Guardians ask for their children. */
function addChildrensLeave({ api }: SchoolFrame, { register, add, readEntries, withdraw }: Register) {
  const path = '/guardian/students/:sid/leave-requests';
  const toGuardianRecord = (record: LeaveRecord): Sent<GuardianLeaveRecord> => ({
    id: record.id,
    leave_type: { name: record.type },
    start_date: record.start,
    end_date: record.end,
    reason: record.reason,
    status: record.status.toUpperCase(),
    total_days: lengthOf(record),
    created_at: record.submittedAt,
    remark: record.remark,
    attachment: record.attachment,
  });

  const childOf = (c: Context<SchoolEnv>, childId: unknown = c.req.param('sid')) =>
    c.get('caller').account.childIds.find((id) => String(id) === String(childId));
  const ofChild = (c: Context<SchoolEnv>) =>
    register.filter(({ kind, personId }) => kind === 'students' && personId === childOf(c));

  const addFor = (c: Context<SchoolEnv>, childId: unknown, body: Record<string, unknown>, attachment?: string) => {
    const personId = childOf(c, childId);
    const application = readApplication(body);
    const type = TYPES_BY_CODE[String(body.leave_type)];
    const submittedBy = c.get('caller').account.name;
    if (!personId || !application || !type) return;
    return add({ ...application, type, kind: 'students', personId, submittedBy, attachment });
  };

  api.get(path, (c) => ok(c, ofChild(c).map(toGuardianRecord)));
  api.get(`${path}/stats`, (c) => {
    const taken = ofChild(c).filter(({ status }) => status === 'approved');
    const used = taken.reduce((days, record) => days + lengthOf(record), 0);
    return ok(c, { leave_balance: { total: 12, used, remaining: Math.max(0, 12 - used) } });
  });
  api.post(path, async (c) => {
    const { body, attachment } = await readEntries(c);
    const record = addFor(c, c.req.param('sid'), body, attachment);
    return record ? ok(c, toGuardianRecord(record)) : refuseIncomplete(c);
  });
  api.post('/guardian/leave-requests/bulk', async (c) => {
    const body = await bodyOf(c);
    const ids: unknown[] = Array.isArray(body.student_ids) ? body.student_ids : [];
    const failed = ids.filter((id) => !addFor(c, id, body)).map((id) => ({ student_id: id }));
    return ok(c, { failed, summary: { successful: ids.length - failed.length, failed: failed.length } });
  });
  api.put(`${path}/:id`, async (c) => {
    const record = findIn(ofChild(c), c);
    if (!record) return refuseUnknown(c);
    if (record.status !== 'pending') return refuseDecided(c);
    const { body, attachment = record.attachment } = await readEntries(c);
    const { start, end, reason } = record;
    const application = readApplication({ start_date: start, end_date: end, reason, ...body });
    if (!application) return refuseIncomplete(c);
    // "casual" stands for two types of the school: a request keeps the one that it has.
    const isKept = body.leave_type === 'casual' && record.type === 'Casual Leave';
    const type = (!isKept && TYPES_BY_CODE[String(body.leave_type)]) || record.type;
    return ok(c, toGuardianRecord(Object.assign(record, application, { type, attachment })));
  });
  api.delete(`${path}/:id`, (c) => withdraw(c, ofChild(c)));
}

export function addLeave(frame: SchoolFrame) {
  const register = createRegister(frame);
  addReviews(frame, register);
  addOwnLeave(frame, register);
  addChildrensLeave(frame, register);
}
