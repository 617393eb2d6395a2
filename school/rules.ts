import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import type { RuleCategory, SchoolRule } from '../src/features/rules/rulesTypes';
import { ok, refuse, type SchoolFrame } from './frame';

type CategoryRecord = Sent<Omit<RuleCategory, 'rules'>> & { rules: (Sent<SchoolRule> & { title: string })[] };

const CATEGORIES: CategoryRecord[] = [
  {
    id: 1,
    title: 'Coming to School',
    title_mm: 'ကျောင်းတက်ခြင်း',
    icon_bg_color: '#3B82F6',
    is_active: true,
    rules: [
      {
        title: 'Be here by 8:45',
        title_mm: 'နံနက် ၈ နာရီ ၄၅ မိနစ် နောက်ဆုံးထား ရောက်ပါ',
        description: 'Lessons begin at 9:00. Whoever comes after the bell signs in at the office first.',
        description_mm: 'သင်ခန်းစာများ ၉ နာရီတွင် စသည်။ ခေါင်းလောင်းထိုးပြီးမှ ရောက်လျှင် ရုံးခန်းတွင် အရင် စာရင်းသွင်းပါ။',
        consequence: 'After three late arrivals in a month, the class teacher calls the parents.',
        order: 2,
      },
      {
        title: 'Tell us when a child is ill',
        title_mm: 'ကလေး နေမကောင်းလျှင် အကြောင်းကြားပါ',
        description: 'Ask for leave in the app before lessons begin.',
        description_mm: '',
        order: 1,
      },
      {
        title: 'Nobody leaves alone',
        title_mm: 'တစ်ယောက်တည်း မပြန်ရပါ',
        description: 'Children up to Grade 5 go home only with a person whom the school knows.',
        description_mm: 'ပဉ္စမတန်းအထိ ကလေးများသည် ကျောင်းက သိသော သူနှင့်သာ အိမ်ပြန်ရမည်။',
        text: 'Children up to Grade 5 leave only with a person on the list at the gate. Anybody else is taken to the office.',
        text_mm: 'ပဉ္စမတန်းအထိ ကလေးများကို ဂိတ်ရှိ စာရင်းတွင် ပါသူနှင့်သာ ပြန်ခွင့်ပြုပါ။ အခြားသူများကို ရုံးခန်းသို့ ခေါ်သွားပါ။',
        severity: 'high',
        order: 3,
      },
    ],
  },
  {
    id: 2,
    title: 'Uniform',
    title_mm: 'ကျောင်းဝတ်စုံ',
    icon_bg_color: '#8B5CF6',
    is_active: true,
    rules: [
      {
        title: 'White shirt, green longyi or trousers',
        title_mm: 'အင်္ကျီအဖြူ၊ လုံချည် သို့မဟုတ် ဘောင်းဘီ အစိမ်း',
        description: 'On sports days the sports shirt of the school.',
        description_mm: 'အားကစားနေ့များတွင် ကျောင်း၏ အားကစားအင်္ကျီ ဝတ်ပါ။',
      },
      { title: 'Write the name into everything that can be taken off' },
    ],
  },
  {
    id: 3,
    title: 'Living Together',
    title_mm: 'အတူတကွ နေထိုင်ခြင်း',
    icon_bg_color: '',
    is_active: true,
    rules: [
      {
        title: 'No hitting, no threats',
        title_mm: 'မရိုက်ရ၊ မခြိမ်းခြောက်ရ',
        description: 'Whoever sees it calls a teacher at once.',
        description_mm: 'မြင်သူက ဆရာ၊ ဆရာမကို ချက်ချင်း ခေါ်ပါ။',
        consequence: 'The head of the school speaks with the parents on the same day.',
        severity: 'high',
      },
      {
        title: 'Phones stay in the bag',
        title_mm: 'ဖုန်းကို အိတ်ထဲတွင် ထားပါ',
        description: 'They are switched off from the first bell to the last. In an emergency the office telephones.',
        description_mm: 'ပထမဆုံး ခေါင်းလောင်းမှ နောက်ဆုံး ခေါင်းလောင်းအထိ ပိတ်ထားပါ။',
        consequence: 'The phone waits in the office until the parents collect it.',
      },
      {
        title: 'Leave a room as you would like to find it',
        description: 'Chairs up, windows closed, lights and fans off.',
      },
      {
        title: 'Food stays in the yard and in the canteen',
        title_mm: 'အစားအစာကို ကျောင်းဝင်းနှင့် စားသောက်ဆိုင်တွင်သာ စားပါ',
        description: 'Water may be drunk in lessons.',
        description_mm: 'စာသင်ချိန်တွင် ရေသောက်နိုင်သည်။',
      },
    ],
  },
  {
    id: 4,
    title: 'School Bus',
    title_mm: '',
    icon_bg_color: '#F59E0B',
    is_active: false,
    rules: [{ title: 'Stay seated until the bus has stopped', description: 'Seat belts are worn on every trip.' }],
  },
];
/** Teachers get this category without its rules, and ask for them when they open it. */
const WITHOUT_RULES_FOR_TEACHERS = 3;

const headOf = ({ rules, ...category }: CategoryRecord) => ({
  ...category,
  rules_count: rules.length,
  preview_rules: rules.map(({ title }) => title),
});

/** One set of rules for everybody. Only the office is told their full wording and what follows a breach. */
export function addRules({ api }: SchoolFrame) {
  const inShort = (category: CategoryRecord) => ({
    ...headOf(category),
    rules: category.rules.map(({ text, text_mm, consequence, consequence_mm, order, ...rule }) => rule),
  });
  const listOfRules = (c: Context, categories: object[]) => ok(c, { categories });
  const addDetail = (role: string, tell: (category: CategoryRecord) => object) =>
    api.get(`/${role}/rules/:id`, (c) => {
      const category = CATEGORIES.find(({ id }) => String(id) === c.req.param('id'));
      return category ? ok(c, tell(category)) : refuse(c, 404, 'Category not found');
    });

  api.get('/guardian/school/rules', (c) => listOfRules(c, CATEGORIES.map(inShort)));
  api.get('/teacher/rules', (c) =>
    listOfRules(
      c,
      CATEGORIES.map((one) => (one.id === WITHOUT_RULES_FOR_TEACHERS ? headOf(one) : inShort(one))),
    ),
  );
  addDetail('teacher', inShort);
  for (const role of ['staff', 'admin']) {
    api.get(`/${role}/rules`, (c) => listOfRules(c, CATEGORIES.map(headOf)));
    addDetail(role, (category) => ({ ...headOf(category), rules: category.rules }));
  }
}
