/** A phone knows by itself in which language it reads aloud. */
export const setDocumentLanguage = (_code: string) => {};
