import type { Page } from '@playwright/test';
import { SAMPLE_PASSWORD } from '@school/people';
import { expect, signIn, skipOnboarding, test } from '@tests/browser';

async function swipeLeft(page: Page) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 340, y: 300 });
  for (let x = 320; x > 60; x -= 20) await touch('touchMove', { x, y: 300 });
  await touch('touchEnd');
}

test('the app introduces itself once', async ({ page, app }) => {
  await page.goto(app);
  await expect(page.getByText('Quick Attendance')).toBeInViewport();
  // The picture fills the page and no more, so the drawing is seen whole.
  expect((await page.locator('img').first().boundingBox())?.width).toBe(390);
  await swipeLeft(page);
  await expect(page.getByText('Syllabus Always on')).toBeInViewport({ ratio: 1 });
  await swipeLeft(page);
  await expect(page.getByRole('button', { name: 'Skip' })).toBeHidden();
  await page.getByRole('button', { name: 'Start' }).click();
  await expect(page.getByText('Welcome Back')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Welcome Back')).toBeVisible();
  await expect(page.getByText('Quick Attendance')).toBeHidden();

  await page.getByRole('button', { name: 'MM' }).click();
  await expect(page.getByRole('button', { name: 'MM', pressed: true })).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('lang', 'my');
});

test('a new account sets a password of its own and opens the app with it', async ({ page, app }) => {
  await skipOnboarding(page);
  await page.goto(app);
  await signIn(page, 'new@sample.school');
  await page.getByRole('textbox', { name: 'New Password', exact: true }).fill('my own password');
  await page.getByRole('textbox', { name: 'Confirm New Password' }).fill('my own password');
  await page.getByRole('button', { name: 'CHANGE PASSWORD' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('Welcome Back')).toBeVisible();

  await page.reload();
  await signIn(page, 'new@sample.school', SAMPLE_PASSWORD);
  await expect(page.getByText('Invalid login or password.')).toBeVisible();
  await signIn(page, 'new@sample.school', 'my own password');
  await expect(page.getByText('Academic', { exact: true })).toBeVisible();
});
