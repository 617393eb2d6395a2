const interRegular: string = require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf');
const interMedium: string = require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf');
const interBold: string = require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf');
const condensedRegular: string = require('@expo-google-fonts/roboto-condensed/400Regular/RobotoCondensed_400Regular.ttf');
const condensedMedium: string = require('@expo-google-fonts/roboto-condensed/500Medium/RobotoCondensed_500Medium.ttf');
const condensedBold: string = require('@expo-google-fonts/roboto-condensed/700Bold/RobotoCondensed_700Bold.ttf');
const fraunces: string = require('@expo-google-fonts/fraunces/400Regular/Fraunces_400Regular.ttf');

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
