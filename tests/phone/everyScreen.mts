// Runs the Android bundle: signs in as each role, opens every screen in each language, and names those that complain.
import { readFileSync } from 'node:fs';
import { createContext, Script } from 'node:vm';
import { createSchool, type School } from '../../school/createSchool';
import { SAMPLE_PASSWORD } from '../../school/people';
import { createNativeSide, type Kept } from './createNativeSide';

const ROLES = ['guardian', 'teacher', 'staff', 'admin'];
const LANGUAGES = ['en', 'mm', 'zh'];
/** Something else in the place of a text: no value, or the key of one. */
const UNTRUE = /\bundefined\b|\bNaN\b|\[object|Invalid Date|\{\{|(^|\s)[a-z][A-Za-z]+(\.[a-z]\w+)+(\s|$)/;

const [, , file = ''] = process.argv;
const bundle = new Script(readFileSync(file, 'utf8'), { filename: 'bundle.js' });

type Navigation = {
  getRootState(): { routeNames: string[] } | undefined;
  navigate(route: string, params: object): void;
  canGoBack(): boolean;
  goBack(): void;
};

async function startApp(school: School, kept: Kept) {
  const phone = createNativeSide(school, kept);
  let navigation: Navigation | undefined;
  const devTools = {
    set(found: Navigation) {
      navigation = found;
    },
  };
  const context = createContext({ ...phone.globals, REACT_NAVIGATION_DEVTOOLS: devTools });
  Object.assign(context, { global: context, window: context, self: context });
  bundle.runInContext(context);
  phone.callable('AppRegistry').runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }, 0);
  await phone.pass(4000);
  return { ...phone, getNavigation: () => navigation };
}

async function signIn(school: School, role: string): Promise<Kept> {
  const kept: Kept = { disk: { '@onboarding_completed': 'true' }, secrets: {} };
  const app = await startApp(school, kept);
  app.type(0, `${role}@sample.school`);
  app.type(1, SAMPLE_PASSWORD);
  await app.pass(300);
  app.press('LOGIN');
  await app.pass(5000);
  return kept;
}

let opened = 0;
const faults: string[] = [];
for (const role of ROLES) {
  const school = createSchool();
  const { disk, secrets } = await signIn(school, role);
  for (const language of LANGUAGES) {
    const app = await startApp(school, { disk: { ...disk, app_language: language }, secrets: { ...secrets } });
    const navigation = app.getNavigation();
    const routes = navigation?.getRootState()?.routeNames ?? [];
    if (!routes.includes('MainTabs'))
      faults.push(`${role}, ${language}: not signed in, but "${app.texts().join(' | ')}"`);
    for (const route of routes) {
      navigation?.navigate(route, {});
      await app.pass(3000);
      opened += 1;
      const untrue = app.texts().filter((text) => UNTRUE.test(text));
      faults.push(...[...app.complaints.splice(0), ...untrue].map((what) => `${role}, ${language}, ${route}: ${what}`));
      if (navigation?.canGoBack()) navigation.goBack();
      await app.pass(600);
    }
  }
}
console.log([...faults, `${opened} screens opened, ${faults.length} complaints`].join('\n'));
process.exit(faults.length === 0 && opened > 0 ? 0 : 1);
