import { test as base, type Locator, type Page } from '@playwright/test';
import type { School } from '../school/createSchool';
import { SAMPLE_PASSWORD } from '../school/people';
import { serveSchool } from '../school/serve';
import { serveApp } from './appServer';

export { expect } from '@playwright/test';

type Fixtures = {
  /** A school of this test's own. */
  school: School;
  /** The address of the app that speaks to it. */
  app: string;
  /** Opens the app signed in as one of the sample school's people: "guardian", "teacher", "staff", "admin", "both". */
  openAs: (login: string) => Promise<void>;
};

/** Each test gets a fresh school on ports of its own, with the built app beside it. */
export const test = base.extend<Fixtures & { servers: { school: School; app: string } }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads which fixtures are needed from this pattern.
  servers: async ({}, use) => {
    const { school, ports, close } = await serveSchool();
    const app = await serveApp(`http://127.0.0.1:${ports.controlPlane}/`);
    await use({ school, app: app.address });
    await Promise.all([close(), app.close()]);
  },
  school: ({ servers }, use) => use(servers.school),
  app: ({ servers }, use) => use(servers.app),
  openAs: async ({ page, app }, use) => {
    await use(async (login) => {
      await skipOnboarding(page);
      await page.goto(app);
      await signIn(page, `${login}@sample.school`);
    });
  },
});

/** As on a phone where the app has been opened before. */
export const skipOnboarding = (page: Page) =>
  page.addInitScript(() => localStorage.setItem('@onboarding_completed', 'true'));

export async function signIn(page: Page, login: string, password = SAMPLE_PASSWORD) {
  await page.getByPlaceholder('Email or Phone').fill(login);
  await page.getByPlaceholder('Password').fill(password);
  await page.getByRole('button', { name: 'LOGIN' }).click();
}

/** Pulls a list down with a finger, so that it loads again. */
export const pullDown = (page: Page) =>
  page.evaluate(() => {
    const target = document.elementFromPoint(195, 420) ?? document.body;
    const touch = (pageY: number) =>
      new Touch({ identifier: 1, target, pageX: 195, pageY, clientX: 195, clientY: pageY });
    const send = (type: string, pageY: number, touches: Touch[]) =>
      target.dispatchEvent(new TouchEvent(type, { bubbles: true, touches, changedTouches: [touch(pageY)] }));
    send('touchstart', 300, [touch(300)]);
    send('touchend', 500, []);
  });

/** Lets the page change, and taps where a button stood as soon as a text appears, whatever is there by then. */
export async function tapAsSoonAs(text: string, button: Locator, change: () => unknown) {
  const tap = await button.evaluateHandle((element, awaited) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const tapThen = async () => {
      while (!document.body.textContent.includes(awaited)) await new Promise(requestAnimationFrame);
      // What has just been drawn does not answer yet.
      await new Promise((resolve) => setTimeout(resolve, 50));
      const found = document.elementFromPoint(x + width / 2, y + height / 2);
      if (found instanceof HTMLElement) found.click();
    };
    return { done: tapThen() };
  }, text);
  await change();
  await tap.evaluate(({ done }) => done);
}
