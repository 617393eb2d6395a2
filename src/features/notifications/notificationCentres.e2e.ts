import type { Page } from '@playwright/test';
import { expect, test } from '@tests/browser';

const goBack = (page: Page) => page.getByRole('button', { name: 'Go back' }).last().click();

test('an administrator reads one notification, then all of them', async ({ page, school, openAs }) => {
  await openAs('admin');
  const bell = page.getByRole('button', { name: 'Notifications' }).first();
  const newOnes = page.getByText('New', { exact: true });
  const exam = page.getByRole('button', { name: 'New exam' });
  await expect(bell).toHaveText('3');
  await bell.click();
  await exam.click();
  await expect(newOnes).toBeHidden();
  expect(school.requestsTo('POST /notifications/2/read')).toHaveLength(1);

  await goBack(page);
  await expect(newOnes.locator('..')).toHaveText('New2');
  await page.getByRole('button', { name: 'Mark all as read' }).click();
  await expect(newOnes).toBeHidden();
  await expect(exam).toBeVisible();
  expect(school.requestsTo('POST /notifications/mark-all-read')[0]?.body).toEqual({ role: 'admin', is_read: true });

  await goBack(page);
  await expect(bell).toHaveText('');
});

test('a guardian follows a notification and finds it read afterwards', async ({ page, openAs }) => {
  await openAs('guardian');
  await page.getByRole('button', { name: 'Notifications' }).first().click();
  const title = page.getByRole('heading', { name: 'Notifications' });
  await expect(title.locator('..')).toHaveText('Notifications4');
  await page.getByRole('button', { name: /^New homework .*Su Myat Aung has new homework/ }).click();
  await expect(title).toBeHidden();
  await goBack(page);
  await expect(title.locator('..')).toHaveText('Notifications3');
});
