/** Tells the browser how to read the page aloud. The main texts call Myanmar "mm", the rest of the world "my". */
export const setDocumentLanguage = (code: string) => {
  document.documentElement.lang = code === 'mm' ? 'my' : code;
};
