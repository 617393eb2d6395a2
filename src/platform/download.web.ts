import type { WithDownload } from './downloadTypes';

/** A browser keeps files by itself. */
export const withDownload: WithDownload | undefined = undefined;
