import { readFileSync } from 'node:fs';
import { expect, test } from '@tests/browser';

const PHOTO = readFileSync('src/assets/images/splash-screen1.jpg', 'base64');
const LARGE_PHOTO = `<svg xmlns="http://www.w3.org/2000/svg" width="5000" height="4000">
  <image width="100%" height="100%" href="data:image/jpeg;base64,${PHOTO}" />
</svg>`;

/** Up to iOS 17, Safari leaves larger ones black. */
const leaveLargeCanvasesBlack = () => {
  const { drawImage } = CanvasRenderingContext2D.prototype;
  CanvasRenderingContext2D.prototype.drawImage = function (...drawn: unknown[]) {
    if (this.canvas.width * this.canvas.height <= 4096 ** 2) Reflect.apply(drawImage, this, drawn);
  };
};

test('a guardian whose first try is cut off pays a fee once, with a photo of the receipt', async ({
  page,
  school,
  openAs,
}) => {
  const submissions: string[] = [];
  page.on('request', (request) => request.url().endsWith('/payments/submit') && submissions.push(request.method()));
  const submit = async () => {
    await page
      .getByRole('button', { name: /^Pay Now .* MMK$/ })
      .last()
      .click();
    await page.getByRole('button', { name: 'Submit' }).click();
  };
  await page.addInitScript(leaveLargeCanvasesBlack);
  await openAs('guardian');
  await page.getByRole('tab', { name: 'Utilities' }).click();
  await page.getByRole('button', { name: /^School Fees/ }).click();
  await expect(page.getByText('INV-501')).toBeVisible();
  await page
    .getByRole('button', { name: /^Pay Now/ })
    .first()
    .click();

  await page.getByRole('tab', { name: 'Methods' }).click();
  await page.getByRole('button', { name: 'Copy' }).first().click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Upload Receipt' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose from Gallery' }).click();
  await (await chooser).setFiles({ name: 'receipt.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(LARGE_PHOTO) });
  await expect(page.getByText('Receipt Image Selected')).toBeVisible();

  const route = 'POST /students/1035/payments/submit';
  school.drop(route);
  await submit();
  await expect(page.getByText(/^Your payment may have reached the school/)).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  expect(submissions).toEqual(['POST']);

  school.drop(route, 0);
  await submit();
  await expect(page.getByText(/^Payment submitted successfully/)).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  expect(submissions).toEqual(['POST', 'POST']);
  expect(school.requestsTo(route).at(-1)?.body).toMatchObject({
    // A black one is shorter.
    receipt_image: expect.stringMatching(/^data:image\/jpeg;base64,.{20000}/),
  });

  await expect(page.getByText('INV-501')).toBeHidden();
  await page.getByRole('tab', { name: 'Pending' }).click();
  await expect(page.getByText(/^PAY-/)).toHaveCount(2);
});
