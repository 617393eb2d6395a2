import { expect, test } from '@tests/browser';

// Each is the last of its menu, where the bar of tabs could cover it.
for (const [login, tab, item, found] of [
  ['guardian', 'Academic', 'Profile', 'Full Profile'],
  ['teacher', 'Academic', 'Report Card', 'Exam Report'],
  ['staff', 'Utilities', 'Daily Report', 'Broken gate at the playground'],
  ['admin', 'Academic', 'Staff Attendance', 'Ma Thandar Win'],
] as const) {
  test(`${login}: from the tabs to a screen and back`, async ({ page, openAs }) => {
    await openAs(login);
    await page.getByRole('tab', { name: tab }).click();
    await page.mouse.move(195, 400);
    await page.mouse.wheel(0, 2000);
    await page.getByRole('button', { name: item }).click();
    await expect(page.getByText(found).last()).toBeInViewport();
    await page.getByRole('button', { name: 'Go back' }).click();
    await expect(page.getByRole('tab', { name: tab })).toHaveAttribute('aria-selected', 'true');
  });
}

test('the keyboard goes through the rows of the open tab, clear of the bar, and then to the bar', async ({
  page,
  openAs,
}) => {
  await openAs('guardian');
  await page.getByRole('tab', { name: 'Academic' }).click();
  const lastRow = page.getByRole('button', { name: 'Profile' });
  await lastRow.focus();
  const [row, bar] = await Promise.all([lastRow.boundingBox(), page.getByRole('tablist').boundingBox()]);
  expect((row?.y ?? 0) + (row?.height ?? 0)).toBeLessThan(bar?.y ?? 0);
  await page.keyboard.press('Tab');
  await expect(page.locator(':focus')).toHaveRole('tab');
});
