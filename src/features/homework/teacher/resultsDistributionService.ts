import { apiPath } from '@/core/http/apiPath';
import { ask, post } from '@/core/http/ask';
import { connectToEvents, disconnectFromEvents } from '@/core/http/serverEvents';
import type { RecordId } from '@/core/session/types';
import { rightNow } from '@/dates/schoolClock';
import type { HomeworkStatus } from '../homeworkRules';
import type { CollectionMark } from './collection/collectionMarks';

type GradeChange = {
  grade: { score: number; total_marks: number; remark: string; graded_by: string; graded_at: string };
};
type CollectionChange = { collection_status: CollectionMark };
type StatusChange = { new_status: HomeworkStatus };
type Change = GradeChange | CollectionChange | StatusChange;

type Notice = { type: 'grade_updated' | 'collection_updated' | 'status_changed'; title: string; message: string };
type Origin = { updated_by: string; notification: Notice };
type OfStudent<What = Change> = What & { homework_id: RecordId; student_id: RecordId };
type OfStudents<What = Change> = What & Origin & { homework_id: RecordId; student_ids: RecordId[] };

type HomeworkUpdate = OfStudent & Origin & { updated_at: string };
type HomeworkUpdateListener = (update: HomeworkUpdate) => void;
const listeners = new Set<HomeworkUpdateListener>();

function tellListeners(update: HomeworkUpdate) {
  for (const listener of listeners) {
    try {
      listener(update);
    } catch {
      // One listener's failure must not keep the update from the others.
    }
  }
}

const ofEachStudent = ({ student_ids, ...change }: OfStudents): OfStudent[] =>
  student_ids.map((student_id) => ({ ...change, student_id }));

/** The listeners hear only of what the school has taken. */
async function distribute(way: string, body: Record<string, unknown>, changes: OfStudent[], origin: Origin) {
  const answer = await post(`/homework/results/${way}`, body);
  const { updated_by, notification } = origin;
  const updated_at = rightNow().toISOString();
  for (const change of changes) tellListeners({ ...change, updated_by, notification, updated_at });
  return answer;
}

/** Passes on what has become of homework, to the school and to whatever shows it on this phone. */
export const resultsDistributionService = {
  distributeGrade(news: OfStudent<GradeChange> & { submission_id: RecordId; notification: Notice }) {
    const { grade, notification } = news;
    return distribute('distribute-grade', news, [news], { updated_by: grade.graded_by, notification });
  },

  distributeCollection: (news: OfStudents<CollectionChange>) =>
    distribute('distribute-collection', news, ofEachStudent(news), news),

  distributeStatus: (news: OfStudents<StatusChange>) =>
    distribute('distribute-status', news, ofEachStudent(news), news),

  bulkDistribute: (news: Origin & { updates: OfStudent[] }) => distribute('bulk-distribute', news, news.updates, news),

  forceSync: (studentId: RecordId, homeworkId: RecordId) =>
    post('/homework/results/force-sync', { student_id: studentId, homework_id: homeworkId }),

  retryDistribution: (id: RecordId) => post(apiPath`/homework/results/retry-distribution/${id}`),

  getDistributionStatus: (id: RecordId) => ask(apiPath`/homework/results/distribution-status/${id}`, (sent) => sent),

  addHomeworkUpdateListener: (listener: HomeworkUpdateListener) => void listeners.add(listener),
  removeHomeworkUpdateListener: (listener: HomeworkUpdateListener) => void listeners.delete(listener),

  initializeRealTimeSync: connectToEvents,
  disconnectRealTimeSync() {
    disconnectFromEvents();
    listeners.clear();
  },
};
