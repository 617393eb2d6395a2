export type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

/**
 * Alerts queue: one that is shown while another is open waits for it, and the second of two quick taps asks nothing twice.
 * Without buttons there is a single "OK". Dismissing an alert presses its cancel button: in browsers wherever `cancelable`
 * does not forbid it, on phones only where it allows it.
 */
export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: { cancelable?: boolean },
) => void;
