import { Alert } from 'react-native';
import { shieldWindows } from '@/components/WindowShield';
import type { ShowAlert } from './alertTypes';
import { forgetAlert, isRepeatedAlert } from './repeatedAlert';

/** Android says nothing of an alert whose window it has rebuilt; that must not hold all later ones back. */
const LONGEST_WAIT_MS = 60_000;

const waiting: (() => void)[] = [];
let openSince: number | undefined;

function openNext() {
  const open = waiting.shift();
  openSince = open && Date.now();
  open?.();
}

const close = () => {
  forgetAlert();
  shieldWindows();
  openNext();
};

/** Android takes an open alert away when the next one comes, so the next one waits. */
export const showAlert: ShowAlert = (title, message, buttons = [{ text: 'OK' }], options) => {
  if (isRepeatedAlert(title, message)) return;
  const closingButtons = buttons.map((button) => ({
    ...button,
    onPress: () => {
      close();
      button.onPress?.();
    },
  }));
  const cancelable = options?.cancelable ?? false;
  const cancelButton = closingButtons.find(({ style }) => style === 'cancel');
  const onDismiss = cancelButton?.onPress ?? close;
  waiting.push(() => Alert.alert(title, message, closingButtons, { cancelable, onDismiss }));
  if (openSince === undefined || Date.now() - openSince > LONGEST_WAIT_MS) openNext();
};
