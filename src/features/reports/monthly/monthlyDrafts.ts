import { deliver } from '@/core/http/deliver';
import type { Reader } from '@/core/reading/readers';
import { ownedStore } from '@/core/session/ownedStore';
import type { ApiResponse } from '@/core/session/types';
import type { ReportedStudent } from '../shared/MonthPage';

/** In what the reports differ that teachers write each month: about the discipline, and about the lessons of a subject. */
export type MonthlyReport<Catalogue, Draft, Entry> = {
  /** Where the drafts lie on the phone. */
  draftsKey: string;
  readDraft: Reader<Draft>;
  /** Whom it is about. Nothing where the school's list lacks the student. */
  getStudent: () => Promise<ReportedStudent | null>;
  /** What there is to report on. */
  getCatalogue: () => Promise<Catalogue>;
  /** What the school was sent in a month, newest first. */
  getHistory: (month: string) => Promise<Entry[]>;
  /** What the school is to hold once the draft was sent. */
  toEntry: (draft: Draft) => Entry;
  submit: (entry: Entry) => Promise<ApiResponse>;
  /** The same for two entries that say the same. */
  valuesOf: (entry: Entry, catalogue: Catalogue | undefined) => string;
  /** What was sent shows also while the history cannot be loaded. */
  showsSentAtOnce: boolean;
};

/** By month. */
export type Drafts<Draft> = Record<string, Draft>;

type DraftKind<Draft> = Pick<MonthlyReport<never, Draft, never>, 'draftsKey' | 'readDraft'>;

export async function readDrafts<Draft>({ draftsKey, readDraft }: DraftKind<Draft>): Promise<Drafts<Draft>> {
  const kept = await ownedStore.read<Drafts<unknown>>(draftsKey).catch(() => null);
  return Object.fromEntries(Object.entries(kept ?? {}).map(([month, draft]) => [month, readDraft(draft)]));
}

/** Once the school has it. What was written meanwhile stays. */
const dropDraft = <Draft>({ draftsKey, readDraft }: DraftKind<Draft>, month: string, sent: Draft) =>
  ownedStore
    .change<Drafts<unknown>>(draftsKey, (last) => {
      const { [month]: latest, ...others } = last ?? {};
      return JSON.stringify(readDraft(latest)) === JSON.stringify(sent) ? others : last;
    })
    .catch(() => undefined);

/** Sends a month's draft once. Gives nothing where another visit of the page has sent it meanwhile. */
export async function deliverDraft<Catalogue, Draft, Entry extends { submit_date: string }>(
  report: MonthlyReport<Catalogue, Draft, Entry>,
  month: string,
  draft: Draft,
  catalogue: Catalogue | undefined,
): Promise<ApiResponse | undefined> {
  const entry = report.toEntry(draft);
  const day = entry.submit_date;
  const getFiled = async (...days: string[]) => {
    const months = new Set(days.map((one) => one.slice(0, 7)));
    return (await Promise.all([...months].map(report.getHistory))).flat();
  };
  if (!(month in (await readDrafts(report)))) return;
  // A look that takes too long goes on. Whoever was told by then that nobody knows must find the draft again.
  let isAwaited = true;
  return deliver({
    key: `${report.draftsKey}/${month}`,
    content: draft,
    getKnown: async () => ({ day, filed: await getFiled(day) }),
    async send() {
      const answer = await report.submit(entry);
      // Before its way has ended: nobody may find it on the phone and send it again.
      await dropDraft(report, month, draft);
      return answer;
    },
    async isDone(sent, known) {
      const valuesOf = (one: Entry) => report.valuesOf(one, catalogue);
      const values = valuesOf(report.toEntry(sent));
      // The reports of two months may say the same, and be sent on one day.
      const countIn = (entries: Entry[]) => entries.filter((one) => valuesOf(one) === values).length;
      const isFiled = countIn(await getFiled(known?.day ?? day, day)) > countIn(known?.filed ?? []);
      if (isFiled && known && isAwaited) await dropDraft(report, month, sent);
      return isFiled;
    },
  }).finally(() => {
    isAwaited = false;
  });
}
