import { showAlert } from '@/platform/alert';

/** The title and the text of each alert of this test. */
export const alerts = () => jest.mocked(showAlert).mock.calls.map(([title, message]) => [title, message]);

/** Presses a button of the last alert. */
export function pressInAlert(text: string) {
  const button = jest.mocked(showAlert).mock.lastCall?.[2]?.find((one) => one.text === text);
  if (!button) throw new Error(`The last alert has no button "${text}"`);
  button.onPress?.();
}
