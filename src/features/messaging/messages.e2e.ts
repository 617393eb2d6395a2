import { expect, signIn, skipOnboarding, test } from '@tests/browser';

const PHOTO = 'src/assets/images/splash-screen1.jpg';

test('a guardian and a teacher write to each other', async ({ page: family, browser, app, openAs }) => {
  const openChat = (page: typeof family) => page.getByRole('button', { name: 'Su Myat Aung' }).last().click();
  const bubble = (page: typeof family, text: string) => page.getByRole('button', { name: text, exact: true });
  const write = async (page: typeof family, text: string) => {
    await page.getByPlaceholder('Write a message...').fill(text);
    await page.getByRole('button', { name: 'Send' }).click();
    await bubble(page, text).waitFor();
    await expect(page.getByPlaceholder('Write a message...')).toHaveValue('');
  };

  await openAs('guardian');
  await family.getByRole('tab', { name: 'Messages' }).click();
  await openChat(family);
  await family.getByRole('button', { name: 'Attach' }).click();
  const chooser = family.waitForEvent('filechooser');
  await family.getByRole('button', { name: 'Choose File' }).click();
  await (await chooser).setFiles(PHOTO);
  await family.getByRole('button', { name: /^Remove: / }).waitFor();
  await write(family, 'What does this form mean?');
  await family.getByRole('button', { name: 'Go back' }).click();

  const school = await browser.newPage();
  await skipOnboarding(school);
  await school.goto(app);
  await signIn(school, 'teacher@sample.school');
  await school.getByRole('tab', { name: 'Messages' }).click();
  await school.getByRole('button', { name: /Grade 5 B/ }).click();
  await openChat(school);
  await expect(bubble(school, 'What does this form mean?')).toBeInViewport();
  await write(school, 'It is for the trip on Friday.');
  await school.getByRole('button', { name: 'Go back' }).click();
  const row = school.getByRole('button', { name: 'Su Myat Aung' }).last();
  await expect(row).toContainText('It is for the trip on Friday.');
  await school.getByRole('button', { name: 'Go back' }).click();
  await expect(school.getByRole('tab', { name: 'Messages, 45 unread' })).toBeVisible();

  await openChat(family);
  await expect(bubble(family, 'It is for the trip on Friday.')).toBeInViewport();
  await expect(family.getByText('U Kyaw Zin Htet').last()).toBeVisible();
  await expect(family.getByText('• Teacher').last()).toBeVisible();
});

test('older messages stand still for a new one, but not for an own one', async ({ page, browser, app, openAs }) => {
  await page.clock.install();
  await openAs('teacher');
  await page.getByRole('tab', { name: 'Messages' }).click();
  await page.getByRole('button', { name: /Grade 5 B/ }).click();
  await page.getByRole('button', { name: 'Su Myat Aung' }).last().click();
  await page.getByText('Is there any homework for tomorrow?').last().hover();
  // Away and back at once, to where nothing is drawn any more.
  for (const way of [-4000, -4000, 9000, -4000]) {
    await page.mouse.wheel(0, way);
    await page.waitForTimeout(700);
  }
  const read = await page.evaluateHandle(() => document.elementFromPoint(200, 400));
  const place = () => read.evaluate((element) => element?.getBoundingClientRect().top ?? 0);
  const placeBefore = await place();

  const family = await browser.newPage();
  await skipOnboarding(family);
  await family.goto(app);
  await signIn(family, 'guardian@sample.school');
  await family.getByRole('tab', { name: 'Messages' }).click();
  await family.getByRole('button', { name: 'Su Myat Aung' }).last().click();
  await family.getByPlaceholder('Write a message...').fill('We are on our way.');
  await family.getByRole('button', { name: 'Send' }).click();
  await family.getByRole('button', { name: 'We are on our way.' }).waitFor();

  await page.clock.fastForward(20_000);
  await page.getByRole('button', { name: 'We are on our way.' }).waitFor({ state: 'attached' });
  await page.waitForTimeout(500);
  expect(Math.abs((await place()) - placeBefore)).toBeLessThan(1);

  await page.getByPlaceholder('Write a message...').fill('See you soon.');
  await page.mouse.wheel(0, -1000);
  await page.waitForTimeout(700);
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByRole('button', { name: 'See you soon.' })).toBeInViewport();
});
