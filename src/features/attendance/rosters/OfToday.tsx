import { Fragment, type ReactNode } from 'react';
import { useToday } from '@/dates/useToday';
import { useAppTranslation } from '@/i18n/useAppTranslation';

/** Another day begins anew, as if the page had been opened on it. So does another language: the school names things in it. */
export function OfToday({ children }: { children: (today: string) => ReactNode }) {
  const today = useToday();
  const { language } = useAppTranslation();
  return <Fragment key={`${today} in ${language}`}>{children(today)}</Fragment>;
}
