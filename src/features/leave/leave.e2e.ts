import { expect, pullDown, tapAsSoonAs, test } from '@tests/browser';

test('what a guardian asks for reaches the teacher, and the answer comes back', async ({ page, openAs }) => {
  const openLeave = async () => {
    await page.getByRole('tab', { name: 'Utilities' }).click();
    await page.getByRole('button', { name: /^Leave Request/ }).click();
  };
  const changeTo = async (login: string) => {
    await page.evaluate(() => localStorage.clear());
    await openAs(login);
  };

  await openAs('guardian');
  await openLeave();
  await page.getByRole('button', { name: 'New Leave Request' }).click();
  await page.getByRole('button', { name: 'Start Date' }).click();
  await page.getByRole('button', { name: 'Next month' }).click();
  await page.getByRole('button', { name: /^15 / }).click();
  await page.getByRole('button', { name: 'End Date' }).click();
  await page.getByRole('button', { name: /^16 / }).click();
  await page.getByPlaceholder('Enter reason...').fill('Chickenpox');
  await page.getByRole('button', { name: 'Submit', exact: true }).click();
  await expect(page.getByText('Leave request submitted successfully')).toBeVisible();

  await changeTo('teacher');
  await page.getByRole('button', { name: 'View All Requests' }).click();
  await page.getByRole('button', { name: /Chickenpox/ }).click();
  await page.getByRole('button', { name: 'Approve' }).last().click();
  await page.getByPlaceholder('Enter remarks...').fill('Get well soon, Su Myat');
  await page.getByRole('button', { name: 'Approve' }).last().click();
  await expect(page.getByText('Leave request approved successfully')).toBeVisible();

  await changeTo('guardian');
  await openLeave();
  await page.getByRole('tab', { name: 'Approved' }).click();
  await page.getByRole('button', { name: /Chickenpox/ }).click();
  await expect(page.getByText('Get well soon, Su Myat')).toBeVisible();
});

test('a request that has just come in is not approved in place of the one that it moves down', async ({
  page,
  school,
  openAs,
}) => {
  const route = 'GET /admin/leave-requests/staff';
  const aRequest = (id: number, employee_name: string) => ({ id, employee_name, status: 'pending' });
  const requests = [aRequest(1, 'Ko Nay Lin')];
  school.answer(route, { requests });
  await openAs('admin');
  await page.getByRole('tab', { name: 'Utilities' }).click();
  await page.getByRole('button', { name: /^Staff Leave/ }).click();
  const approve = page.getByRole('button', { name: 'Approve Ko Nay Lin' });
  await approve.click({ trial: true });
  school.answer(route, { requests: [aRequest(2, 'Ma Hnin Ei'), ...requests] });
  await tapAsSoonAs('Ma Hnin Ei', approve, () => pullDown(page));
  // It can be answered again a moment later.
  await approve.click({ trial: true });
  expect(school.requests.filter(({ path }) => path.endsWith('/approve'))).toEqual([]);
});
