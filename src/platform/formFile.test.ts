import { fileSize } from './fileSize';
import { appendFile } from './formFile';

it('says which files the phone has cleared, in place of sending nothing', async () => {
  const file = { uri: 'file:///gone.jpg', name: 'gone.jpg', type: 'image/jpeg' };
  jest.mocked(fileSize).mockResolvedValueOnce(0);
  await expect(appendFile(new FormData(), 'photo', file)).rejects.toThrow(/^Your phone has deleted/);
  const form = new FormData();
  await appendFile(form, 'photo', file);
  expect(form.has('photo')).toBe(true);
});
