export type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

/**
 * Alerts queue: one that is shown while another is open waits for it. Without buttons there is a single "OK". Dismissing
 * an alert presses its cancel button.
 */
export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: { cancelable?: boolean },
) => void;
