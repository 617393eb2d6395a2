import type { Page } from '@playwright/test';
import { expect, test } from '@tests/browser';

const openChat = async (window: Page) => {
  await window.getByRole('tab', { name: 'Messages' }).click();
  await window.getByRole('button', { name: 'Su Myat Aung' }).last().click();
};
const textIn = (window: Page) => window.getByPlaceholder('Write a message...');
const pictureIn = (window: Page) => window.getByRole('button', { name: /^Remove: / });

test('two windows share what is entered, and its photo outlives them', async ({ page, school, app, openAs }) => {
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
  await other.getByRole('button', { name: 'Send' }).click();
  await expect(textIn(page)).toHaveValue('');
  await expect(pictureIn(page)).toBeHidden();
  const sent = school.requests.filter(({ method, path }) => method === 'POST' && path.endsWith('/messages'));
  expect(sent.map(({ body }) => body)).toEqual([{ content: 'Fever since Sunday', image: 'splash-screen1.jpg' }]);
});
