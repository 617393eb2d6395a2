import { selectImages } from './submissionImages';

it.each([
  ['page.JPG', 'image/jpeg', 'image/jpg'],
  ['page.heic', 'image/heic', 'image/heic'],
  ['my photo', 'image/png', 'image/png'],
  ['Page of 05.03', 'image/png', 'image/png'],
  ['5 p.m. at home', 'image/jpeg', 'image/jpeg'],
])('sends "%s", which the device calls %s, as %s', (name, type, sentType) => {
  expect(selectImages([{ uri: 'file:a', size: 1, name, type }], 1).images[0]?.type).toBe(sentType);
});
