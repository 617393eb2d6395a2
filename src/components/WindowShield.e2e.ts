import type { Locator } from '@playwright/test';
import { expect, test } from '@tests/browser';

/** Taps a button that closes its window, and tells whether a tap would press something there soon after that, and later. */
async function closeWith(button: Locator) {
  // Once it stands still.
  await button.click({ trial: true });
  return button.evaluate(async (element) => {
    const { x, y, width } = element.getBoundingClientRect();
    // Something lies behind the upper edge of all of them.
    const [pageX, pageY] = [x + width * 0.7, y + 4];
    const touch = new Touch({ identifier: 1, target: element, pageX, pageY, clientX: pageX, clientY: pageY });
    element.dispatchEvent(new TouchEvent('touchstart', { bubbles: true, touches: [touch] }));
    if (element instanceof HTMLElement) element.click();

    const isButtonAt = (left: number, top: number) => !!document.elementFromPoint(left, top)?.closest('[role=button]');
    const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
    await pause(400);
    const soon = { there: isButtonAt(pageX, pageY), elsewhere: isButtonAt(35, 30) };
    await pause(600);
    return { soon, later: { there: isButtonAt(pageX, pageY) } };
  });
}

test('the second of two quick taps presses nothing behind a dialog, a sheet or an alert', async ({ page, openAs }) => {
  const press = (name: string) => page.getByRole('button', { name }).click();
  const closes = async (name: string) =>
    expect(await closeWith(page.getByRole('dialog').getByRole('button', { name }))).toEqual({
      soon: { there: false, elsewhere: true },
      later: { there: true },
    });
  await openAs('teacher');
  await page.getByRole('tab', { name: 'Academic' }).click();
  await press('Settings');
  await press('Logout');
  await closes('Cancel');

  await press('Go back');
  await page.getByRole('button', { name: /^Homework/ }).click();
  await press('Create Homework');
  await press('Add Attachment');
  await closes('Cancel');

  await press('Create Homework');
  await closes('OK');
});
