export type LegalDocumentBlock =
  | { type: 'paragraph' | 'subheading' | 'closing'; text: string }
  /** A paragraph with room above it, after a list. */
  | { type: 'spaced'; text: string; spaceAbove?: number }
  | { type: 'bullets'; items: string[] };

/** The title names the section: no two of a document have the same. */
export type LegalDocumentSection = { title: string; blocks: LegalDocumentBlock[] };

export const paragraph = (text: string): LegalDocumentBlock => ({ type: 'paragraph', text });
export const subheading = (text: string): LegalDocumentBlock => ({ type: 'subheading', text });
export const closing = (text: string): LegalDocumentBlock => ({ type: 'closing', text });
export const spaced = (text: string, spaceAbove?: number): LegalDocumentBlock => ({ type: 'spaced', text, spaceAbove });
export const bullets = (...items: string[]): LegalDocumentBlock => ({ type: 'bullets', items });
