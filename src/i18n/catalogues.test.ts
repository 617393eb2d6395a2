import { enTexts } from './main/en';
import { mmTexts } from './main/mm';
import { zhTexts } from './main/zh';
import en from './secondary/en.json';
import my from './secondary/my.json';
import zh from './secondary/zh.json';

type Entries = [key: string, text: unknown][];

const flatten = (node: object, path = ''): Entries =>
  Object.entries(node).flatMap(([name, child]) =>
    child && typeof child === 'object' ? flatten(child, `${path}${name}.`) : [[path + name, child]],
  );
const placeholdersOf = (text: unknown) => (String(text).match(/\{+\s*\w+\s*\}+/g) ?? []).sort().join();

it.each([
  ['main mm', enTexts, mmTexts],
  ['main zh', enTexts, zhTexts],
  ['secondary my', en, my],
  ['secondary zh', en, zh],
])('%s has a text under each of its keys, with the placeholders of the English one', (_name, english, translated) => {
  const englishTexts = new Map(flatten(english));
  const entries = flatten(translated);
  expect([...englishTexts, ...entries].filter(([, text]) => typeof text !== 'string' || !text.trim())).toEqual([]);

  const changed = entries.filter(
    ([key, text]) => englishTexts.has(key) && placeholdersOf(text) !== placeholdersOf(englishTexts.get(key)),
  );
  expect(changed).toEqual([]);
});
