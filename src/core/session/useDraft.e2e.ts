import type { Page } from '@playwright/test';
import { expect, test } from '@tests/browser';

const openChat = async (window: Page) => {
  await window.getByRole('tab', { name: 'Messages' }).click();
  await window.getByRole('button', { name: 'Su Myat Aung' }).last().click();
};
const SENDING = 'POST /guardian/groups/5035/messages';
const textIn = (window: Page) => window.getByPlaceholder('Write a message...');
const pictureIn = (window: Page) => window.getByRole('button', { name: /^Remove: / });

test('two windows share what is entered, its photo outlives them, and it goes out once', async ({
  page,
  school,
  app,
  openAs,
}) => {
  await openAs('guardian');
  await openChat(page);
  await textIn(page).fill('Fever');
  await page.getByRole('button', { name: 'Attach' }).click();
  const picker = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose File' }).click();
  await (await picker).setFiles('src/assets/images/splash-screen1.jpg');
  await pictureIn(page).waitFor();

  const other = await page.context().newPage();
  await other.goto(app);
  await openChat(other);
  await expect(textIn(other)).toHaveValue('Fever');
  await textIn(other).fill('Fever since Sunday');
  await expect(textIn(page)).toHaveValue('Fever since Sunday');

  // As weak phones do it behind their camera.
  for (const window of [page, other]) {
    await window.reload();
    await openChat(window);
    await expect(pictureIn(window)).toBeVisible();
  }
  // Whoever finds the first window too slow tries it in the second one.
  const answer = school.hold(SENDING);
  await other.getByRole('button', { name: 'Send' }).click();
  await expect.poll(() => school.requestsTo(SENDING)).toHaveLength(1);
  await page.getByRole('button', { name: 'Send' }).click();
  await page.getByText(/^Could not confirm that this reached the school/).waitFor();
  answer();
  await expect(textIn(page)).toHaveValue('');
  await expect(pictureIn(page)).toBeHidden();
  expect(school.requestsTo(SENDING).map(({ body }) => body)).toEqual([
    { content: 'Fever since Sunday', image: 'splash-screen1.jpg' },
  ]);
});
