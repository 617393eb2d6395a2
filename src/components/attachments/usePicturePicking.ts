import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { isOnItsWay } from '@/core/http/deliver';
import { withinTime } from '@/core/http/withinTime';
import { SimpleEventEmitter } from '@/core/session/authEvents';
import { ownedStore } from '@/core/session/ownedStore';
import { rememberMembership } from '@/core/session/rememberSession';
import { formEndings } from '@/core/session/useDraft';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { type OnChosen, pickPictures, takeUpPictures } from '@/platform/pictures';
import type { PicturePick, PictureRequest } from '@/platform/pictureTypes';

/** Holds the form for which a picker is open. */
const KEY = '@tavenor_open_picker';

/**
 * Should a phone never say that it can't read them, their form can be sent without after 3 minutes. What the phone has slept
 * away counts as one step: it needs a moment when it wakes.
 */
const WAITING_STEPS = 18;
const STEP_MS = 10_000;

/** Pictures that were asked for, with what has become of their form since. */
type Asked = { draftKey: string; number: number; isSameMembership: () => boolean; formEnd?: 'sent' | 'thrownAway' };

let lastNumber = 0;
/** Where there is room for one picture: which one was chosen last. It counts, whichever is ready first. */
const lastChosen = new Map<string, number>();
const isReplaced = ({ draftKey, number }: Asked) => (lastChosen.get(draftKey) ?? 0) > number;
const isWanted = (asked: Asked) => !asked.formEnd && asked.isSameMembership() && !isReplaced(asked);

/** Those that are being made ready. They outlive the forms: somebody may leave one meanwhile, and open it again. */
let allComing: Asked[] = [];
const events = new SimpleEventEmitter<'change'>();
const subscribe = (listener: () => void) => events.on('change', listener);
function changeComing(next: Asked[]) {
  allComing = next;
  events.emit('change');
}

/** A cheap phone takes seconds to shrink pictures. Until then their form waits: it would go out without them. */
export const useArePicturesComing = (draftKey: string) =>
  useSyncExternalStore(subscribe, () => allComing.some((one) => one.draftKey === draftKey && isWanted(one)));

async function awaitPictures(asked: Asked, pick: Promise<PicturePick>) {
  changeComing([...allComing, asked]);
  let isReady = false;
  for (let step = 0; step < WAITING_STEPS && !isReady; step++) {
    isReady = await withinTime(pick, STEP_MS).then(
      () => true,
      () => false,
    );
  }
  changeComing(allComing.filter((one) => one !== asked));
}

type PictureForm = { draftKey: string; request: PictureRequest; onPicked: (pick: PicturePick) => void };
type Picker = (request: PictureRequest, onChosen: OnChosen) => Promise<PicturePick | undefined>;

/** Gives what was picked to the form that asked for it: by then, another one may stand in its place. */
async function receive({ draftKey, request, onPicked }: PictureForm, openPicker: Picker) {
  const asked: Asked = { draftKey, number: ++lastNumber, isSameMembership: rememberMembership() };
  const stopListening = formEndings.on(draftKey, () => {
    asked.formEnd ??= isOnItsWay(draftKey) ? 'sent' : 'thrownAway';
  });
  const pick = await openPicker(request, (chosen) => {
    if ((request.limit ?? 1) === 1 && !isReplaced(asked)) lastChosen.set(draftKey, asked.number);
    void awaitPictures(asked, chosen);
  });
  stopListening();
  if (!pick) return;
  // The picker itself may take seconds to read them, and nobody knows of them until then.
  const isTooLate = asked.formEnd ? asked.formEnd === 'sent' : isOnItsWay(draftKey);
  if (pick.status === 'picked' && isTooLate && asked.isSameMembership() && !isReplaced(asked)) {
    showAlert(i18n.t('common.error'), i18n.t('common.pictureTooLate'));
  }
  onPicked(isWanted(asked) ? pick : { status: 'cancelled' });
}

/**
 * Lets the user add pictures to the form with this draft key. Weak phones end the app while the camera is open: what was
 * taken meanwhile comes to the same form when it opens again. Call it only once for each key, or the picture may land in the
 * wrong place: a form that asks for two kinds of pictures notes in its draft which kind the picker was opened for.
 */
export function usePicturePicking(draftKey: string, request: PictureRequest, onPicked: (pick: PicturePick) => void) {
  const takeUp = useEffectEvent(async (key: string) => {
    if ((await ownedStore.read(KEY)) !== key) return;
    await ownedStore.remove(KEY);
    await receive({ draftKey: key, request, onPicked }, takeUpPictures);
  });
  useEffect(() => void takeUp(draftKey).catch(() => undefined), [draftKey]);

  return async (source: 'camera' | 'library' | Picker) => {
    const openPicker: Picker = typeof source === 'function' ? source : (...asked) => pickPictures(source, ...asked);
    await ownedStore.write(KEY, draftKey).catch(() => undefined);
    await receive({ draftKey, request, onPicked }, openPicker);
    await ownedStore.remove(KEY).catch(() => undefined);
  };
}
