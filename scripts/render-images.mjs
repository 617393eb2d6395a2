// Draws the pictures in src/assets/images again from their sources: node scripts/render-images.mjs
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { installBrowser } from './install.mjs';

const assets = fileURLToPath(new URL('../src/assets/', import.meta.url));

/** `share` is the part of the picture's edge that the drawing takes; launchers cut adaptive icons to their middle. */
const pictures = [
  { file: 'app-icon.png', drawing: 'mark', width: 1024, share: 0.76, backdrop: true },
  { file: 'default-school-icon.png', drawing: 'school', width: 1024, share: 0.76, backdrop: true },
  { file: 'favicon.png', drawing: 'mark', width: 48, share: 0.84, backdrop: true, corner: 11 },
  { file: 'splash-icon.png', drawing: 'mark', width: 512 },
  { file: 'adaptive-icon-foreground.png', drawing: 'mark', width: 1024, share: 0.56 },
  { file: 'adaptive-icon-monochrome.png', drawing: 'mark', width: 1024, share: 0.56, white: true },
  { file: 'notification-icon.png', drawing: 'mark', width: 96, white: true },
  { file: 'splash-screen1.jpg', drawing: 'splash-screen1', width: 1080, height: 2340 },
  { file: 'splash-screen2.jpg', drawing: 'splash-screen2', width: 1080, height: 2340 },
  { file: 'splash-screen3.jpg', drawing: 'splash-screen3', width: 1080, height: 2340 },
];

async function drawingUrl(name) {
  const svg = await readFile(join(assets, 'source', `${name}.svg`), 'base64');
  return `url(data:image/svg+xml;base64,${svg})`;
}

async function pageFor({ drawing, share = 1, backdrop, corner = 0, white }) {
  const layers = [`${await drawingUrl(drawing)} center / ${share * 100}% no-repeat`];
  if (backdrop) layers.push(`${await drawingUrl('backdrop')} center / cover`);
  const filter = white ? 'brightness(0) invert(1)' : 'none';
  return `<body style="margin: 0"><div style="height: 100vh; border-radius: ${corner}px; filter: ${filter}; background: ${layers}">`;
}

const browser = await chromium.launch({ executablePath: installBrowser() });
try {
  const page = await browser.newPage();
  for (const picture of pictures) {
    const { file, width, height = width } = picture;
    await page.setViewportSize({ width, height });
    await page.setContent(await pageFor(picture));
    // App stores refuse a launcher icon with an alpha channel.
    const isOpaque = picture.backdrop && !picture.corner;
    const format = file.endsWith('.jpg') ? { type: 'jpeg', quality: 88 } : { type: 'png', omitBackground: !isOpaque };
    await page.screenshot({ path: join(assets, 'images', file), ...format });
    console.log(file);
  }
} finally {
  await browser.close();
}
