import type { ReactNode } from 'react';

export type TimeInputProps = {
  /** What the time is for, and which one it is, as screen readers say it. */
  label: string;
  /** "HH:mm", or nothing. */
  time: string;
  onTimeChange: (time: string) => void;
  /** Shows the time. */
  children: ReactNode;
};
