import { FontFamily } from '@/theme';
import { registerFonts } from './fonts.web';

it('registers every face that styles can name in the browser', () => {
  const registered: string[] = [];
  const browser = {
    document: { fonts: { add: ({ name }: { name: string }) => registered.push(name) } },
    FontFace: class {
      constructor(readonly name: string) {}
    },
  };
  Object.assign(globalThis, browser);
  registerFonts();
  const named = Object.values(FontFamily).flatMap((family) =>
    typeof family === 'string' ? family : Object.values(family),
  );
  expect(new Set(registered)).toEqual(new Set(named));
});
