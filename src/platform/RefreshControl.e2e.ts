import type { Page } from '@playwright/test';
import { expect, test } from '@tests/browser';

async function pullDown(page: Page) {
  await page.evaluate(() => {
    const target = document.elementFromPoint(195, 420) ?? document.body;
    const touch = (pageY: number) =>
      new Touch({ identifier: 1, target, pageX: 195, pageY, clientX: 195, clientY: pageY });
    const send = (type: string, pageY: number, touches: Touch[]) =>
      target.dispatchEvent(new TouchEvent(type, { bubbles: true, touches, changedTouches: [touch(pageY)] }));
    send('touchstart', 300, [touch(300)]);
    send('touchend', 500, []);
  });
}

test('a list that a finger pulls down is loaded again', async ({ page, school, openAs }) => {
  await openAs('admin');
  await page.getByRole('button', { name: 'Notifications' }).first().click();
  await expect(page.getByText('New exam')).toBeVisible();
  const notifications = [{ id: 1, role: 'admin', title: 'Fire drill' }];
  school.answer('GET /notifications', { notifications });
  await pullDown(page);
  await expect(page.getByText('Fire drill')).toBeVisible();
});
