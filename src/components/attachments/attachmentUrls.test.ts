import { getAttachmentDisplayName, isImageAttachmentUrl, isPdfAttachmentUrl } from './attachmentUrls';

it.each([
  ['https://school.example/a/photo.JPG?size=2', 'image'],
  ['data:image/png;base64,AAAA', 'image'],
  ['https://school.example/image/plan.docx', 'image'],
  ['https://school.example/report.pdf#page=2', 'pdf'],
  ['https://school.example/plan.docx?name=a.png', 'other'],
  ['  ', 'other'],
  [undefined, 'other'],
])('takes %s for: %s', (url, kind) => {
  expect([isImageAttachmentUrl(url), isPdfAttachmentUrl(url)]).toEqual([kind === 'image', kind === 'pdf']);
});

it.each([
  [' Plan ', 'Plan'],
  [' ', 'plan.docx'],
  [undefined, 'plan.docx'],
])('shows a file named "%s" as "%s"', (name, shown) => {
  expect(getAttachmentDisplayName('https://school.example/files/plan.docx?v=1', name)).toBe(shown);
  expect(getAttachmentDisplayName('https://school.example/files/')).toBe('attachment');
});
