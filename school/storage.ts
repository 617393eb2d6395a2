import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Context } from 'hono';
import type { SchoolFrame } from './frame';

const PICTURES = join(__dirname, '../src/assets/images');

/** The files that records point to. Like the real servers', they need no token. */
export function addStorage({ api, controlPlane, uploads }: Pick<SchoolFrame, 'api' | 'controlPlane' | 'uploads'>) {
  for (const server of [api, controlPlane]) {
    server.get('/storage/:name{\\w+\\.jpg}', async (c) => {
      const picture = await readFile(join(PICTURES, c.req.param('name').replace('photo', 'splash-screen'))).catch(
        () => null,
      );
      return picture ? c.body(picture, 200, { 'Content-Type': 'image/jpeg' }) : c.notFound();
    });
  }
  api.get('/storage/worksheet.pdf', async (c) =>
    c.body(await readFile(join(__dirname, 'worksheet.pdf')), 200, { 'Content-Type': 'application/pdf' }),
  );
  // What is handed in with a leave request is not kept: it comes back as one of these two.
  api.get('/storage/leave/:name', (c) =>
    c.redirect(c.req.param('name').endsWith('.pdf') ? '/storage/worksheet.pdf' : '/storage/photo1.jpg'),
  );
  api.get('/storage/uploads/:name', async (c) => {
    const file = uploads.get(c.req.param('name'));
    return file ? c.body(await file.arrayBuffer(), 200, { 'Content-Type': file.type }) : c.notFound();
  });
}

export type Photo = 1 | 2 | 3;

export const photoUrl = (c: Context, number: Photo) => new URL(`/storage/photo${number}.jpg`, c.req.url).href;

export const worksheetUrl = (c: Context) => new URL('/storage/worksheet.pdf', c.req.url).href;
