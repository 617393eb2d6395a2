import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import * as enTexts from './main/en';
import * as mmTexts from './main/mm';
import * as zhTexts from './main/zh';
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

it.each([
  ['en', enTexts],
  ['mm', mmTexts],
  ['zh', zhTexts],
])('exports every file of the texts in %s', (language, texts) => {
  const files = readdirSync(join(__dirname, 'main', language)).map((file) => file.replace('.json', ''));
  expect(Object.keys(texts).sort()).toEqual(files.sort());
});

it('holds each key that the code asks for without a default text', () => {
  const source = join(__dirname, '..');
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).filter((file) =>
    /(?<!\.(test|e2e))\.tsx?$/.test(file),
  );
  const keys = [...flatten(enTexts), ...flatten(en)].map(([key]) => key);
  // A group of texts may be named as a whole.
  const held = new Set([...keys, ...keys.map((key) => key.replace(/\.\w+$/, ''))]);
  const missing = files.flatMap((file) => {
    const code = readFileSync(join(source, file), 'utf8');
    const named = code.matchAll(/(\bt\()?'((\w+)\.[\w.]+)'(,\s*['"])?/g);
    const missingHere = [...named].flatMap(([, call, key = '', section = '', defaultText]) =>
      section in enTexts && !held.has(key) && !(call && defaultText) ? key : [],
    );
    // The second text of a menu's row, unless the row names one.
    const rows = code.matchAll(/menuRow\(\s*'\w+',\s*\w+,\s*'([\w.]+)',\s*'\w+',?\s*\)/g);
    const described = Array.from(rows, ([, titleKey]) => `${titleKey}Desc`).filter((key) => !held.has(key));
    return [...missingHere, ...described].map((key) => `${file}: ${key}`);
  });
  expect(missing).toEqual([]);
});
