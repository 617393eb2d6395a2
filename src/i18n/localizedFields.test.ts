import { i18n } from './i18n';
import { getLocalizedArray, getLocalizedField, getLocalizedValue } from './localizedFields';

const school = {
  name: 'Lotus School',
  name_mm: 'ကြာပန်းကျောင်း',
  motto: 'Learn and grow',
  motto_mm: '',
  description: 'A school',
  description_mm: '  ',
  content: ' By the lake ',
  values: ['Care', 'Courage'],
  values_mm: [] as string[],
};

it('shows the Myanmar text of a field where there is one, in Myanmar only', async () => {
  const read = () => [
    getLocalizedValue(school, 'name'),
    getLocalizedValue(school, 'motto'),
    getLocalizedField(school, ['description', 'content']),
    getLocalizedArray(school, 'values'),
  ];
  await i18n.changeLanguage('mm');
  // A Myanmar text of blanks leads on to the next field, not back to the English one.
  expect(read()).toEqual(['ကြာပန်းကျောင်း', 'Learn and grow', 'By the lake', ['Care', 'Courage']]);
  await i18n.changeLanguage('zh');
  expect(read()).toEqual(['Lotus School', 'Learn and grow', 'A school', ['Care', 'Courage']]);
});

it('gives nothing for a record that is missing', () => {
  expect(getLocalizedValue(undefined as typeof school | undefined, 'name')).toBe('');
  expect(getLocalizedArray(undefined as typeof school | undefined, 'values')).toEqual([]);
});
