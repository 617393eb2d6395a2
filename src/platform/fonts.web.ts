// The system draws the letters of Myanmar and Chinese: these files hold no others than English needs, a tenth of the whole.
const interRegular: string = require('@fontsource/inter/files/inter-latin-400-normal.woff2');
const interMedium: string = require('@fontsource/inter/files/inter-latin-500-normal.woff2');
const interBold: string = require('@fontsource/inter/files/inter-latin-700-normal.woff2');
const condensedRegular: string = require('@fontsource/roboto-condensed/files/roboto-condensed-latin-400-normal.woff2');
const condensedMedium: string = require('@fontsource/roboto-condensed/files/roboto-condensed-latin-500-normal.woff2');
const condensedBold: string = require('@fontsource/roboto-condensed/files/roboto-condensed-latin-700-normal.woff2');
const fraunces: string = require('@fontsource/fraunces/files/fraunces-latin-400-normal.woff2');

// A browser thickens a face by itself when the style asks for more weight than the face says it has. Headings ask
// the medium faces for 600.
const REGULAR = '400';
const MEDIUM = '500 600';
const BOLD = '700';

const FACES = [
  ['SF-Pro-Display-Regular', interRegular, REGULAR],
  ['SF-Pro-Display-Medium', interMedium, MEDIUM],
  ['SF-Pro-Display-Bold', interBold, BOLD],
  ['SF-Pro-Text-Regular', interRegular, REGULAR],
  ['SF-Pro-Text-Medium', interMedium, MEDIUM],
  ['SF-Pro-Text-Bold', interBold, BOLD],
  ['Roboto_Condensed-Regular', condensedRegular, REGULAR],
  ['Roboto_Condensed-Medium', condensedMedium, MEDIUM],
  ['Roboto_Condensed-Bold', condensedBold, BOLD],
  ['Recoleta-RegularDEMO', fraunces, REGULAR],
] as const;

/** The system's font draws a text until the face is there, and the letters that the face lacks. */
export const fontFace = (name: string): string => `${name}, System`;

/** Makes the faces known. The browser fetches a file when the first text needs it, and draws that text meanwhile. */
export function registerFonts() {
  for (const [name, file, weight] of FACES) {
    document.fonts.add(new FontFace(name, `url(${JSON.stringify(file)})`, { weight, display: 'swap' }));
  }
}
