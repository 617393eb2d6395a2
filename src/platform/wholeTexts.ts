import type { ReactNode } from 'react';

/** Nothing but the app changes the texts on a phone. */
export const wholeTexts = (children: ReactNode): ReactNode => children;
