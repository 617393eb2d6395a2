export type LanguageCode = 'en' | 'mm' | 'zh';

/** The device may hold Myanmar as "mm" or "my", depending on who wrote last. */
export function normalizeLanguageCode(code?: string | null): LanguageCode {
  if (code === 'zh') return 'zh';
  return code === 'mm' || code === 'my' ? 'mm' : 'en';
}
