import type { Page } from '@playwright/test';
import { expect, signIn, skipOnboarding, test } from '@tests/browser';

const openAccount = async (page: Page) => {
  await page.getByRole('tab', { name: 'Academic' }).click();
  await page.getByRole('button', { name: 'Settings' }).click();
};

test('two windows renew a token once, and both show whoever is signed in', async ({ page, school, app, openAs }) => {
  await openAs('both');
  const toGuardian = (window: Page) => window.getByRole('button', { name: 'Switch to Guardian Portal' });
  await openAccount(page);
  const other = await page.context().newPage();
  await skipOnboarding(other);
  await other.goto(app);
  await openAccount(other);

  school.expireTokens();
  await Promise.all([page, other].map((window) => window.reload()));
  await Promise.all([page, other].map(openAccount));
  await expect(toGuardian(other)).toBeVisible();
  expect(school.requestsTo('POST /auth/refresh')).toHaveLength(1);

  await toGuardian(page).click();
  await page.getByRole('button', { name: 'Switch', exact: true }).click();
  await expect(toGuardian(other)).toBeHidden();
  await expect(other.getByText('May Thu Win').first()).toBeVisible();

  await openAccount(other);
  await other.getByRole('button', { name: 'Switch to Teacher' }).click();
  const question = other.getByText('Switch to Teacher portal?');
  await expect(question).toBeVisible();

  await openAccount(page);
  // The second tap falls beside the question, which stays.
  await page.getByRole('button', { name: 'Logout' }).click({ clickCount: 2, delay: 100 });
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await expect(other.getByText('Welcome Back')).toBeVisible();
  await expect(question).toBeHidden();
  await signIn(page, 'staff@sample.school');
  await expect(other.getByRole('tab', { name: 'Profile' })).toBeVisible();
});

test('a page that Back brings back as it was left does not show who has signed out since', async ({ page, openAs }) => {
  await openAs('guardian');
  await expect(page.getByRole('tab', { name: 'Academic' })).toBeVisible();
  const comeBack = (hasSignedOut: boolean) =>
    page.evaluate((isOut) => {
      dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true }));
      if (isOut) localStorage.clear();
      dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
      return document.body.checkVisibility();
    }, hasSignedOut);
  // Without a line, there would be no other.
  expect(await comeBack(false)).toBe(true);
  expect(await comeBack(true)).toBe(false);
  await expect(page.getByText('Welcome Back')).toBeVisible();
});
