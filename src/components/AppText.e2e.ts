import type { Page } from '@playwright/test';
import { expect, pullDown, test } from '@tests/browser';

/** As browsers do for whoever reads another language: elements of their own take the place of the texts. */
const translate = (page: Page) =>
  page.evaluate(() => {
    const walker = document.createTreeWalker(document.getElementById('root') as HTMLElement, NodeFilter.SHOW_TEXT);
    const texts: Text[] = [];
    while (walker.nextNode()) texts.push(walker.currentNode as Text);
    for (const text of texts) {
      const translation = document.createElement('font');
      translation.textContent = text.data;
      text.replaceWith(translation);
    }
  });

test('marks stay with their students on a page that the browser translates', async ({ page, school, openAs }) => {
  const rank = (...rows: [name: string, score: number][]) =>
    school.answer('GET /teacher/classes/13/rankings', {
      rankings: rows.map(([name, score], index) => ({ id: index, name, score, total_score: 100, rank: index + 1 })),
    });
  rank(['Thiri', 80], ['Ye Yint', 60]);
  await openAs('teacher');
  await page.getByRole('tab', { name: 'Academic' }).click();
  await page.getByRole('button', { name: 'My Classes' }).click();
  await page.getByRole('button', { name: 'Grade 5 B' }).click();
  await page.getByRole('tab', { name: 'Rankings' }).click();
  await expect(page.getByText('80/100')).toBeVisible();
  await translate(page);

  rank(['Ye Yint', 95], ['Thiri', 80]);
  await pullDown(page);
  await expect(page.getByText('95/100')).toBeVisible();
});

test('a mark can be taken back on a page that the browser translates', async ({ page, openAs }) => {
  await openAs('staff');
  await page.getByText('Student Attendance').first().click();
  await page.getByRole('button', { name: 'Grade 2 A', exact: true }).click();
  await page.getByRole('button', { name: 'Aye Chan Kyaw: Leave' }).click();
  await expect(page.getByText('Not sent')).toBeVisible();
  await translate(page);
  await page.getByRole('button', { name: 'Aye Chan Kyaw: Present' }).click();
  await expect(page.getByText('Not sent')).toBeHidden();
  await expect(page.getByText('Aye Chan Kyaw')).toBeVisible();
});
