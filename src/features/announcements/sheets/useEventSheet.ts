import { showFailure } from '@/components/showFailure';
import { deliver } from '@/core/http/deliver';
import { field } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { i18n } from '@/i18n/i18n';
import { isMyanmarLocale } from '@/i18n/localizedFields';
import { withEventDetail } from '../announcementRecords';
import type { CalendarEventItem } from '../announcementTypes';
import { type Answer, answerOf } from '../answers';
import { askToConfirm } from './askToConfirm';
import type { SheetSource } from './sheetSource';
import type { OpenedState } from './useOpened';

/** After this long the sheet shows what the calendar knows; what comes later still fills it. */
const LONGEST_SPINNER_MS = 10_000;

const QUESTIONS: Record<Answer, { textKey: string; myanmar: string }> = {
  going: {
    textKey: 'announcement.attendanceConfirmYes',
    myanmar: 'ပွဲသို့တက်ရောက်မည်ဟု အတည်ပြုမှာ သေချာပါသလား?',
  },
  maybe: {
    textKey: 'announcement.attendanceConfirmMaybe',
    myanmar: 'သေချာမှုမရှိသေးကြောင်း အတည်ပြုမှာ သေချာပါသလား?',
  },
  not_going: {
    textKey: 'announcement.attendanceConfirmNo',
    myanmar: 'ပွဲသို့မတက်ရောက်နိုင်ကြောင်း အတည်ပြုမှာ သေချာပါသလား?',
  },
};
const MYANMAR_WORDS = { title: 'အတည်ပြုရန်', cancel: 'မလုပ်တော့ပါ', confirm: 'သေချာပါတယ်' };

const ask = (answer: Answer) => {
  const { textKey, myanmar } = QUESTIONS[answer];
  return isMyanmarLocale() ? askToConfirm(myanmar, MYANMAR_WORDS) : askToConfirm(i18n.t(textKey));
};

const answerIn = field('user_response', answerOf);

/** Opens an event, and tells the school whether the user comes. */
export function useEventSheet({ opened, open, changeEvent, answerPlace }: OpenedState, source: SheetSource) {
  /** Without `item` nothing is known of the event but its id, as after a tap on a notification. */
  async function openEvent(id: RecordId, item?: CalendarEventItem) {
    open({ event: { id, item }, isLoading: true });
    const stopSpinner = () => changeEvent(id, () => ({ isLoading: false }));
    const timer = setTimeout(stopSpinner, LONGEST_SPINNER_MS);
    try {
      const record = await source.getEventDetail(id);
      changeEvent(id, (last) => {
        const detailed = withEventDetail(last ?? source.mapEvent({ ...record, id }), record);
        const userResponse = last?.userResponse;
        // On a slow line it may have been answered since the sheet was opened.
        return { event: { id, item: userResponse === item?.userResponse ? detailed : { ...detailed, userResponse } } };
      });
    } catch (error) {
      if (source.tellsMissingDetails?.(error)) showFailure(error, 'announcement.eventDetailLoadFailed');
    }
    clearTimeout(timer);
    stopSpinner();
  }

  async function answerEvent(answer: Answer) {
    const item = opened.event?.item;
    const { updateAttendance, getEventDetail } = source;
    if (!item || !updateAttendance || !(await ask(answer))) return;
    const show = (userResponse?: Answer) =>
      changeEvent(item.id, (last) => ({ event: { id: item.id, item: last && { ...last, userResponse } } }));

    show(answer);
    try {
      const { data } = await deliver({
        key: `${answerPlace}/${answer}`,
        send: () => updateAttendance(item.id, answer),
        isDone: async () => (await getEventDetail(item.id)).user_response === answer,
      });
      show(answerIn(data) ?? answer);
    } catch (error) {
      show(item.userResponse);
      showFailure(error, 'announcement.attendanceUpdateFailed');
    }
  }

  return { openEvent, answerEvent: source.updateAttendance && answerEvent };
}
