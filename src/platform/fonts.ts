/** How a style names a face. The build puts the font files into the app under these very names (see app.config.ts). */
export const fontFace = (name: string): string => name;

export const registerFonts = () => {};
