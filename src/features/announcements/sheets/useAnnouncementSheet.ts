import { confirm } from '@/core/http/replies';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { i18n } from '@/i18n/i18n';
import { withDetail } from '../announcementRecords';
import type { AnnouncementItem, AnnouncementRecord, PollResponse } from '../announcementTypes';
import { readPollReply } from '../pollRules';
import { askToConfirm } from './askToConfirm';
import type { AnnouncementListActions, SheetSource } from './sheetSource';
import { tellFailure } from './tellFailure';
import type { OpenedState } from './useOpened';

const QUESTIONS: Record<PollResponse, string> = {
  going: 'announcement.pollConfirmGoing',
  maybe: 'announcement.pollConfirmMaybe',
  not_going: 'announcement.pollConfirmNotGoing',
};

/** Opens an announcement, and sends the answer to its poll. */
export function useAnnouncementSheet(
  { opened, open, watch, changeAnnouncement }: OpenedState,
  source: SheetSource,
  list: AnnouncementListActions,
) {
  /** The list and the device learn of an answer even when the sheet has long been closed. */
  function keepPoll(item: AnnouncementItem) {
    const { isPoll, pollExpiresAt, pollStatus, userPollResponse } = item;
    list.changeItem(item.id, { isPoll, pollExpiresAt, pollStatus, userPollResponse });
    void source.polls?.save(item.id, item);
  }

  /** `reply` is the announcement's detail, where it has come already. */
  async function openAnnouncement(item: AnnouncementItem, reply?: ApiResponse<AnnouncementRecord>) {
    open({ announcement: item, isLoading: true });
    if (!item.isRead) list.markAsRead(item);
    const stored = (await source.polls?.read())?.(item.id);
    try {
      const { success, data } = reply ?? (await source.getAnnouncementDetail(item.id));
      const poll = source.trustsStoredPolls || !item.userPollResponse ? { ...item, ...stored } : item;
      const detailed = withDetail(item, (success && data) || {}, poll);
      keepPoll(detailed);
      // Opened twice, it may have been answered by now.
      changeAnnouncement(item.id, (last, isLoading) => ({ announcement: isLoading ? detailed : last }));
    } catch (error) {
      if (source.tellsMissingDetails?.(error)) tellFailure(error, 'announcement.detailLoadFailed');
    }
    changeAnnouncement(item.id, () => ({ isLoading: false }));
  }

  /** Opens nothing when there is no such announcement, or when the user has opened something else meanwhile. */
  async function openTappedAnnouncement(id: RecordId) {
    const known = list.find(id);
    if (known) return openAnnouncement(known);
    const isUndisturbed = watch();
    const reply = await source.getAnnouncementDetail(id).catch(() => undefined);
    if (!reply?.success || !reply.data || !isUndisturbed()) return;
    const item = source.mapAnnouncement({ ...reply.data, id: reply.data.id ?? id });
    list.add?.(item);
    return openAnnouncement(item, reply);
  }

  async function answerPoll(answer: PollResponse) {
    const { announcement: item } = opened;
    if (!item || !source.submitPoll || !(await askToConfirm(i18n.t(QUESTIONS[answer])))) return;
    const show = (news: Partial<AnnouncementItem>) =>
      changeAnnouncement(item.id, (last) => ({ announcement: { ...last, ...news } }));

    // An answer can be changed once; whether it can be changed again is for the server to say.
    show({ userPollResponse: answer, pollStatus: item.pollStatus && !item.userPollResponse });
    let answered: AnnouncementItem;
    try {
      const { data } = await confirm(source.submitPoll(item.id, answer));
      answered = { ...item, ...readPollReply(data ?? {}, answer) };
    } catch (error) {
      show({ userPollResponse: item.userPollResponse, pollStatus: item.pollStatus });
      return tellFailure(error, 'announcement.pollUpdateFailed');
    }
    keepPoll(answered);
    const reply = await source.getAnnouncementDetail(item.id).catch(() => undefined);
    if (reply?.success && reply.data) answered = withDetail(answered, reply.data);
    keepPoll(answered);
    show(answered);
  }

  return { openAnnouncement, openTappedAnnouncement, answerPoll: source.submitPoll && answerPoll };
}
