import { confirm, dataOf } from '@/core/http/replies';
import type { RecordId } from '@/core/session/types';
import { i18n } from '@/i18n/i18n';
import { isMyanmarLocale } from '@/i18n/localizedFields';
import { withEventDetail } from '../announcementRecords';
import type { CalendarEventItem, EventRsvpAnswer } from '../announcementTypes';
import { askToConfirm } from './askToConfirm';
import type { SheetSource } from './sheetSource';
import { tellFailure, tellRefusal } from './tellFailure';
import type { OpenedState } from './useOpened';

/** After this long the sheet shows what the calendar knows; what comes later still fills it. */
const LONGEST_SPINNER_MS = 10_000;

const QUESTIONS: Record<EventRsvpAnswer, { textKey: string; myanmar: string }> = {
  yes: {
    textKey: 'announcement.attendanceConfirmYes',
    myanmar: 'ပွဲသို့တက်ရောက်မည်ဟု အတည်ပြုမှာ သေချာပါသလား?',
  },
  maybe: {
    textKey: 'announcement.attendanceConfirmMaybe',
    myanmar: 'သေချာမှုမရှိသေးကြောင်း အတည်ပြုမှာ သေချာပါသလား?',
  },
  no: {
    textKey: 'announcement.attendanceConfirmNo',
    myanmar: 'ပွဲသို့မတက်ရောက်နိုင်ကြောင်း အတည်ပြုမှာ သေချာပါသလား?',
  },
};
const MYANMAR_WORDS = { title: 'အတည်ပြုရန်', cancel: 'မလုပ်တော့ပါ', confirm: 'သေချာပါတယ်' };

const ask = (answer: EventRsvpAnswer) => {
  const { textKey, myanmar } = QUESTIONS[answer];
  return isMyanmarLocale() ? askToConfirm(myanmar, MYANMAR_WORDS) : askToConfirm(i18n.t(textKey));
};

/** Opens an event, and tells the school whether the user comes. */
export function useEventSheet({ opened, open, changeEvent }: OpenedState, source: SheetSource) {
  /** Without `item` nothing is known of the event but its id, as after a tap on a notification. */
  async function openEvent(id: RecordId, item?: CalendarEventItem) {
    open({ event: { id, item }, isLoading: true });
    const stopSpinner = () => changeEvent(id, () => ({ isLoading: false }));
    const timer = setTimeout(stopSpinner, LONGEST_SPINNER_MS);
    try {
      const record = await dataOf(source.getEventDetail(id));
      changeEvent(id, (last) => ({
        event: { id, item: withEventDetail(last ?? source.mapEvent({ ...record, id }), record) },
      }));
    } catch (error) {
      if (source.tellsMissingDetails?.(error)) tellFailure(error, 'announcement.eventDetailLoadFailed');
    }
    clearTimeout(timer);
    stopSpinner();
  }

  async function answerEvent(answer: EventRsvpAnswer) {
    const item = opened.event?.item;
    if (!item || !source.updateAttendance || !(await ask(answer))) return;
    const show = (userResponse?: string | null) =>
      changeEvent(item.id, (last) => ({ event: { id: item.id, item: last && { ...last, userResponse } } }));

    show(answer);
    try {
      const { data } = await confirm(source.updateAttendance(item.id, answer));
      show(data?.user_response || answer);
    } catch (error) {
      show(item.userResponse);
      tellRefusal(error, 'announcement.attendanceUpdateFailed');
    }
  }

  return { openEvent, answerEvent: source.updateAttendance && answerEvent };
}
