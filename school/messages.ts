import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import { normalizeAppSessionRole } from '../src/core/session/roles';
import type { AppRole } from '../src/core/session/types';
import type { ChatMessage } from '../src/features/messaging/chatTypes';
import type { GuardianChatGroup } from '../src/features/messaging/guardian/chatAPI';
import type { ChatClass, ChatStudent } from '../src/features/messaging/school/schoolChatTypes';
import { bodyOf, ok, refuse, type SchoolEnv, type SchoolFrame } from './frame';
import type { Account, People, Student } from './people';

const MINUTE_MS = 60_000;
const POLL_SECONDS = 15;
/** Nobody asks every few seconds for thousands of messages. */
const pollSecondsOf = ({ messages }: Chat) => (messages.length > 1000 ? 300 : POLL_SECONDS);
const IMAGE_ONLY = '[Image]';

type Person = { id: string; type: AppRole; name: string };
type File = { url: string; name: string; type: string; hasWholeAddress?: boolean };
type Message = { id: number; author: Person; text: string; translation?: string; file?: File; sentAt: string };
/** The conversation about one child, shared by the family and everybody at the school. */
type Chat = {
  id: number;
  student: Student;
  family: Person;
  messages: Message[];
  /** How many messages each person has read. */
  read: Map<string, number>;
  /** And those who have not opened it yet. */
  readAtFirst: number;
};

const photo = (name: string): File => ({ url: `/storage/${name}`, name, type: 'image/jpeg' });
const LETTER: File = { url: '/storage/letter.pdf', name: "Doctor's letter.pdf", type: 'application/pdf' };

type Line = [from: 'family' | 'teacher' | 'colleague' | 'admin', text: string, more?: Partial<Message>];

const SMALL_TALK: Line[] = [
  ['teacher', 'Welcome to the new term!'],
  ['family', 'Thank you, teacher.'],
  [
    'family',
    'ကလေးက ဒီနေ့ နေမကောင်းလို့ ကျောင်းမလာနိုင်ပါ။',
    { translation: 'My child is not well today and cannot come to school.' },
  ],
  [
    'teacher',
    'Get well soon! The homework is on page 34.',
    { translation: 'မြန်မြန် နေကောင်းပါစေ။ အိမ်စာက စာမျက်နှာ ၃၄ မှာပါ။' },
  ],
  ['admin', 'The school is closed on Friday.'],
  ['family', 'What time does the bus leave tomorrow?'],
  ['colleague', 'At half past seven, from the front gate.'],
];
const LATEST: Line[] = [
  ['teacher', 'We planted trees today.', { file: { ...photo('photo1.jpg'), hasWholeAddress: true } }],
  ['family', 'Here is the letter from the doctor.', { file: LETTER }],
  ['family', 'Is there any homework for tomorrow?'],
  ['colleague', IMAGE_ONLY, { file: photo('photo2.jpg') }],
];
const repeat = (times: number) => Array.from({ length: times }, () => SMALL_TALK).flat();

/** Some families have not begun; one has 70 messages, and one 5,000. */
function linesFor({ id }: Student): Line[] {
  if (id % 7 === 2) return [];
  if (id === 1035) return [...repeat(10).slice(LATEST.length), ...LATEST];
  return id === 1036 ? repeat(715).slice(-5000) : SMALL_TALK;
}

const GUARDIANS = ['Daw Hla Hla', 'U Than Tun', 'Daw Mya Mya', 'U Win Naing', 'Daw Thida Aye', 'Daw Nu Nu Yi'];

const roleOf = (membership?: { role: string }) => normalizeAppSessionRole(membership?.role) ?? 'guardian';
const personOf = ({ id, name }: Account, type: AppRole): Person => ({ id: `${type} ${id}`, type, name });

function openChat({ accounts }: People, student: Student): Chat {
  const account = accounts.find(({ childIds }) => childIds.includes(student.id));
  const name = GUARDIANS[student.id % GUARDIANS.length] ?? '';
  const family = account
    ? personOf(account, 'guardian')
    : { id: `family ${student.id}`, type: 'guardian' as const, name };
  return { id: student.id + 4000, student, family, messages: [], read: new Map(), readAtFirst: 0 };
}

function write({ id, messages }: Chat, message: Omit<Message, 'id'>) {
  const written = { id: id * 10_000 + ((messages.at(-1)?.id ?? 0) % 10_000) + 1, ...message };
  messages.push(written);
  return written;
}

function createChats(people: People, now: Date): Chat[] {
  const [, teacher, , admin, colleague] = people.accounts.map((account) =>
    personOf(account, roleOf(account.memberships[0])),
  );
  return people.students.flatMap((student) => {
    const lines = linesFor(student);
    if (!lines.length) return [];
    const chat = openChat(people, student);
    const authors = { family: chat.family, teacher, colleague, admin };
    for (const [index, [from, text, more]] of lines.entries()) {
      const minutesAgo = (lines.length - index) * 190 - 180;
      const sentAt = new Date(now.getTime() - minutesAgo * MINUTE_MS).toISOString();
      write(chat, { author: authors[from] ?? chat.family, text, sentAt, ...more });
    }
    chat.readAtFirst = lines.length - (student.id % 5 === 0 ? 3 : 0);
    return chat;
  });
}

/** Families and the school's people write to each other. */
export function addMessages({ api, people, now, uploads }: SchoolFrame) {
  // Written when somebody first asks: most tests never do.
  let written: Chat[] | undefined;
  const chats = () => {
    written ??= createChats(people, now());
    return written;
  };
  const callerOf = (c: Context<SchoolEnv>) => personOf(c.get('caller').account, roleOf(c.get('caller').membership));
  const unreadOf = ({ messages, read, readAtFirst }: Chat, reader: Person) =>
    messages.slice(read.get(reader.id) ?? readAtFirst).filter(({ author }) => author.id !== reader.id);
  /** Ids come as numbers and as texts. */
  const groupIdOf = ({ id }: Chat) => (id % 2 ? id : String(id));

  const recordOf = (
    c: Context<SchoolEnv>,
    { id, author, text, translation, file, sentAt }: Message,
  ): Sent<ChatMessage> => ({
    id: id % 2 ? id : String(id),
    sender: { id: author.id, type: author.type, name: author.name, avatar: '' },
    content: {
      original_text: text,
      original_language: 'en',
      translated_text: translation ?? null,
      target_language: translation ? 'en' : null,
      is_translated: !!translation,
      can_translate: true,
    },
    message_type: text === IMAGE_ONLY ? 'image' : 'text',
    attachments: file
      ? [
          {
            url: file.hasWholeAddress ? new URL(file.url, c.req.url).href : file.url,
            file_name: file.name,
            mime_type: file.type,
            type: file.type.startsWith('image/') ? 'image' : 'file',
            file_size: 48_000,
          },
        ]
      : [],
    sent_at: sentAt,
    is_own_message: author.id === callerOf(c).id,
  });

  const createGroup = async (c: Context<SchoolEnv>) => {
    const { student_id: studentId } = await bodyOf(c);
    const student = people.students.find(({ id }) => String(id) === String(studentId));
    if (!student) return refuse(c, 404, 'There is no such student.');
    const chat = chats().find((one) => one.student === student) ?? openChat(people, student);
    if (!chats().includes(chat)) chats().push(chat);
    return ok(c, { group_id: groupIdOf(chat) });
  };

  /** Messages, sending, reading and deleting are alike for everybody; `find` says whose conversation it is. */
  const addConversation = (path: string, find: (c: Context<SchoolEnv>) => Chat | undefined) => {
    const withChat = (answer: (c: Context<SchoolEnv>, chat: Chat) => Response | Promise<Response>) => (c: Context) => {
      const chat = find(c);
      return chat ? answer(c, chat) : refuse(c, 404, 'There is no such conversation.');
    };
    api.get(
      path,
      withChat((c, chat) => {
        const { page = '1', per_page: perPage = String(chat.messages.length) } = c.req.query();
        const end = chat.messages.length - (Number(page) - 1) * Number(perPage);
        const unreadCount = unreadOf(chat, callerOf(c)).length;
        return ok(c, {
          group_id: groupIdOf(chat),
          group_name: chat.student.name,
          student_name: chat.student.name,
          guardian_name: chat.family.name,
          messages: chat.messages
            .slice(Math.max(0, end - Number(perPage)), Math.max(0, end))
            .map((message) => recordOf(c, message)),
          unread_count: unreadCount,
          has_new_messages: unreadCount > 0,
          latest_message_id: chat.messages.at(-1)?.id ?? '',
          poll_interval_seconds: pollSecondsOf(chat),
        });
      }),
    );
    api.post(
      path,
      withChat(async (c, chat) => {
        const form = await c.req.formData();
        const text = String(form.get('content') ?? '');
        const image = form.get('image');
        if (!text && !image) return refuse(c, 422, 'The message is empty.');
        const message = write(chat, { author: callerOf(c), text: text || IMAGE_ONLY, sentAt: now().toISOString() });
        if (image instanceof Blob) {
          uploads.set(`${message.id}.jpg`, image);
          message.file = photo(`uploads/${message.id}.jpg`);
        }
        return ok(c, recordOf(c, message));
      }),
    );
    api.put(
      `${path}/read`,
      withChat((c, chat) => {
        const reader = callerOf(c);
        const updatedCount = unreadOf(chat, reader).length;
        chat.read.set(reader.id, chat.messages.length);
        return ok(c, { updated_count: updatedCount });
      }),
    );
    api.delete(
      `${path}/:messageId`,
      withChat((c, chat) => {
        const index = chat.messages.findIndex(({ id }) => String(id) === c.req.param('messageId'));
        const message = chat.messages[index];
        if (!message) return refuse(c, 404, 'There is no such message.');
        if (message.author.id !== callerOf(c).id) return refuse(c, 403, 'This is not your message.');
        chat.messages.splice(index, 1);
        return ok(c, { message_id: message.id });
      }),
    );
  };
  const findByGroup = (c: Context) => chats().find(({ id }) => String(id) === c.req.param('groupId'));

  for (const role of ['teacher', 'staff', 'admin']) {
    api.get(`/${role}/chat/classes`, (c) => {
      const classes = people.classes.map(({ id, name, teacherId }): Sent<ChatClass> => {
        const ofClass = chats().filter(({ student }) => student.classId === id);
        return {
          class_id: id,
          name,
          student_count: people.students.filter(({ classId }) => classId === id).length,
          is_class_teacher: teacherId === c.get('caller').account.employeeId,
          unread_count: ofClass.reduce((sum, chat) => sum + unreadOf(chat, callerOf(c)).length, 0),
        };
      });
      return ok(c, { classes, poll_interval_seconds: POLL_SECONDS });
    });
    api.get(`/${role}/chat/classes/:classId/students`, (c) => {
      const schoolClass = people.classes.find(({ id }) => String(id) === c.req.param('classId'));
      if (!schoolClass) return refuse(c, 404, 'There is no such class.');
      const rows = people.students
        .filter(({ classId }) => classId === schoolClass.id)
        .map((student): Sent<ChatStudent> => {
          const chat = chats().find((one) => one.student === student);
          const last = chat?.messages.at(-1);
          const { name } = (chat ?? openChat(people, student)).family;
          return {
            student_id: student.id,
            name: student.name,
            roll_no: student.roll_no,
            avatar: '',
            group_id: chat ? groupIdOf(chat) : null,
            unread_count: chat ? unreadOf(chat, callerOf(c)).length : 0,
            last_message: last ? { content: last.text, sent_at: last.sentAt } : null,
            guardian: { name, relationship: name.startsWith('Daw') ? 'Mother' : 'Father' },
          };
        });
      return ok(c, {
        class_name: schoolClass.name,
        chats: rows.map((payload) => ({ chat_type: 'group', chat_id: payload.group_id, title: payload.name, payload })),
        poll_interval_seconds: POLL_SECONDS,
      });
    });
    api.post(`/${role}/chat/groups`, createGroup);
    addConversation(`/${role}/chat/groups/:groupId/messages`, findByGroup);
    addConversation(`/${role}/chat/students/:studentId/messages`, (c) =>
      chats().find(({ student }) => String(student.id) === c.req.param('studentId')),
    );
  }

  const isOwnChild = (c: Context<SchoolEnv>, { student }: Chat) =>
    c.get('caller').account.childIds.includes(student.id);
  api.get('/guardian/groups', (c) => {
    const groups = chats()
      .filter((chat) => isOwnChild(c, chat))
      .map((chat): Sent<GuardianChatGroup> => {
        const last = chat.messages.at(-1);
        return {
          group_id: groupIdOf(chat),
          name: chat.student.name,
          last_message: last ? { content: last.text, sender_name: last.author.name } : null,
          last_activity: last?.sentAt ?? '',
          unread_count: unreadOf(chat, callerOf(c)).length,
        };
      });
    return ok(c, { groups, poll_interval_seconds: POLL_SECONDS });
  });
  api.post('/guardian/groups', createGroup);
  addConversation('/guardian/groups/:groupId/messages', (c) => {
    const chat = findByGroup(c);
    return chat && isOwnChild(c, chat) ? chat : undefined;
  });
}
