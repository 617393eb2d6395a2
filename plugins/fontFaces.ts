/** One face under one name. The weight is the file's own: Android thickens the rest. */
const face = (fontFamily: string, file: string, weight: number) => ({
  fontFamily,
  fontDefinitions: [{ path: `./node_modules/@expo-google-fonts/${file}.ttf`, weight }],
});

/** The font files that an Android build holds, under the names that styles use (see src/theme/typography.ts). */
export const fontFaces = [
  face('SF-Pro-Display-Regular', 'inter/400Regular/Inter_400Regular', 400),
  face('SF-Pro-Display-Medium', 'inter/500Medium/Inter_500Medium', 500),
  face('SF-Pro-Display-Bold', 'inter/700Bold/Inter_700Bold', 700),
  face('SF-Pro-Text-Regular', 'inter/400Regular/Inter_400Regular', 400),
  face('SF-Pro-Text-Medium', 'inter/500Medium/Inter_500Medium', 500),
  face('SF-Pro-Text-Bold', 'inter/700Bold/Inter_700Bold', 700),
  face('Roboto_Condensed-Regular', 'roboto-condensed/400Regular/RobotoCondensed_400Regular', 400),
  face('Roboto_Condensed-Medium', 'roboto-condensed/500Medium/RobotoCondensed_500Medium', 500),
  face('Roboto_Condensed-Bold', 'roboto-condensed/700Bold/RobotoCondensed_700Bold', 700),
  face('Recoleta-RegularDEMO', 'fraunces/400Regular/Fraunces_400Regular', 400),
];
