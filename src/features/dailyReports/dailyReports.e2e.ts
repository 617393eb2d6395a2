import type { Page } from '@playwright/test';
import { expect, test } from '@tests/browser';

async function pullDownBy(page: Page, distance: number, start: { x: number; y: number }) {
  const device = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    device.send('Input.dispatchTouchEvent', { type, touchPoints });
  await send('touchStart', start);
  for (let moved = 0; moved <= distance; moved += 20) await send('touchMove', { ...start, y: start.y + moved });
  await send('touchEnd');
}

test('a member of the staff reads an answer with its papers, and reports something else', async ({
  page,
  school,
  openAs,
}) => {
  await openAs('staff');
  await page.getByRole('tab', { name: 'Utilities' }).click();
  await page.getByRole('button', { name: 'Daily Report' }).click();
  await page.getByText('Broken gate at the playground').click();
  await page.getByRole('button', { name: 'The gate.png' }).click();
  // The report has made way for the picture.
  await expect(page.getByText('The gate was repaired this morning', { exact: false })).toBeHidden();
  await page.getByRole('button', { name: 'Close', exact: true }).click();

  await page.getByText('Broken gate at the playground').click();
  const paper = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Offer of the locksmith.pdf' }).click();
  expect((await paper).url()).toContain('/storage/worksheet.pdf');

  await page.getByRole('button', { name: 'New Report' }).click();
  await page.getByRole('radio', { name: 'Request' }).click();
  await page.getByRole('button', { name: 'Send To' }).click();
  await page.getByRole('radio', { name: 'Buildings and grounds' }).click();
  await page.getByPlaceholder('Subject').fill('A lamp for the library');
  await page.getByPlaceholder('Message').fill('It is too dark to read there.');
  // Nobody has to wait before a form that is on its way.
  const release = school.hold('POST /staff/daily-reports');
  await page.getByRole('button', { name: 'Submit Report' }).click();
  const title = page.getByRole('heading', { name: 'Submit Report' });
  const place = (await title.boundingBox()) ?? { x: 0, y: 0 };
  await pullDownBy(page, 300, { x: place.x + 150, y: place.y - 30 });
  await expect(title).toBeHidden();
  release();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.getByText('A lamp for the library')).toBeVisible();
});
