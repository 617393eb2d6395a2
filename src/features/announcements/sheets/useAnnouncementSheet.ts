import { showFailure } from '@/components/showFailure';
import { deliver } from '@/core/http/deliver';
import type { RecordId } from '@/core/session/types';
import { i18n } from '@/i18n/i18n';
import { withDetail } from '../announcementRecords';
import { type AnnouncementItem, type AnnouncementRecord, readPollReply } from '../announcementTypes';
import type { Answer } from '../answers';
import { pollAfter, pollIn } from '../pollRules';
import { askToConfirm } from './askToConfirm';
import type { AnnouncementListActions, SheetSource } from './sheetSource';
import type { OpenedState } from './useOpened';

const QUESTIONS: Record<Answer, string> = {
  going: 'announcement.pollConfirmGoing',
  maybe: 'announcement.pollConfirmMaybe',
  not_going: 'announcement.pollConfirmNotGoing',
};

/** Opens an announcement, and sends the answer to its poll. */
export function useAnnouncementSheet(
  { opened, open, watch, changeAnnouncement, answerPlace }: OpenedState,
  source: SheetSource,
  list: AnnouncementListActions,
) {
  /** The list and the device learn of an answer even when the sheet has long been closed. */
  function keepPoll(item: AnnouncementItem) {
    const { isPoll, pollExpiresAt, pollStatus, userPollResponse } = item;
    list.changeItem(item.id, { isPoll, pollExpiresAt, pollStatus, userPollResponse });
    void source.polls?.save(item.id, item);
  }

  /** `detail` is the announcement's own record, where it has come already. */
  async function openAnnouncement(item: AnnouncementItem, detail?: AnnouncementRecord) {
    open({ announcement: item, isLoading: true });
    const isUndisturbed = watch();
    if (!item.isRead) list.markAsRead(item);
    const stored = (await source.polls?.read())?.(item.id);
    const known = source.trustsStoredPolls || !item.userPollResponse ? { ...item, ...stored } : item;
    try {
      const detailed = withDetail(known, detail ?? (await source.getAnnouncementDetail(item.id)));
      // Opened twice, it may have been answered by now.
      if (isUndisturbed()) keepPoll(detailed);
      changeAnnouncement(item.id, (last, isLoading) => ({ announcement: isLoading ? detailed : last }));
    } catch (error) {
      if (source.tellsMissingDetails?.(error)) showFailure(error, 'announcement.detailLoadFailed');
    }
    changeAnnouncement(item.id, () => ({ isLoading: false }));
  }

  /** Opens nothing when there is no such announcement, or when the user has opened something else meanwhile. */
  async function openTappedAnnouncement(id: RecordId) {
    const known = list.find(id);
    if (known) return openAnnouncement(known);
    const isUndisturbed = watch();
    const detail = await source.getAnnouncementDetail(id).catch(() => undefined);
    if (!detail || !isUndisturbed()) return;
    const item = source.mapAnnouncement({ ...detail, id: detail.id || id });
    list.add?.(item);
    return openAnnouncement(item, detail);
  }

  async function answerPoll(answer: Answer) {
    const { announcement: item } = opened;
    const { submitPoll, getAnnouncementDetail } = source;
    if (!item || !submitPoll || !(await askToConfirm(i18n.t(QUESTIONS[answer])))) return;
    const show = (news: Partial<AnnouncementItem>) =>
      changeAnnouncement(item.id, (last) => ({ announcement: { ...last, ...news } }));

    // An answer can be changed once; whether it can be changed again is for the server to say.
    show({ userPollResponse: answer, pollStatus: item.pollStatus && !item.userPollResponse });
    let answered: AnnouncementItem;
    try {
      const { data } = await deliver({
        key: `${answerPlace}/${answer}`,
        send: () => submitPoll(item.id, answer),
        isDone: async () => pollIn(await getAnnouncementDetail(item.id)).userPollResponse === answer,
      });
      answered = { ...item, ...pollAfter(answer, readPollReply(data)) };
    } catch (error) {
      show({ userPollResponse: item.userPollResponse, pollStatus: item.pollStatus });
      return showFailure(error, 'announcement.pollUpdateFailed');
    }
    keepPoll(answered);
    const detail = await getAnnouncementDetail(item.id).catch(() => undefined);
    if (detail) answered = withDetail(answered, detail);
    keepPoll(answered);
    show(answered);
  }

  return { openAnnouncement, openTappedAnnouncement, answerPoll: source.submitPoll && answerPoll };
}
