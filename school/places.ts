import { deflateSync } from 'node:zlib';
import type { SchoolFrame } from './frame';

/** Where the townships lie in which the sample schools stand. */
const TOWNSHIPS: Record<string, [latitude: number, longitude: number]> = {
  Bahan: [16.8158, 96.1561],
  Hlaing: [16.8434, 96.1246],
  Kamayut: [16.8273, 96.1367],
  Tamwe: [16.8094, 96.1776],
  Insein: [16.9045, 96.0974],
  Dagon: [16.7914, 96.1478],
  Sanchaung: [16.8046, 96.1335],
  Yankin: [16.8355, 96.1655],
  Mayangone: [16.8663, 96.1402],
  Chanayethazan: [21.9797, 96.0836],
  Mahaaungmye: [21.9585, 96.0921],
  Amarapura: [21.9012, 96.0487],
  Zabuthiri: [19.7633, 96.0785],
  Pyinmana: [19.7381, 96.2074],
};

/** The position of an address; the schools of one township stand a little apart. Some addresses are not known. */
function findPlace(query: string) {
  const township = Object.keys(TOWNSHIPS).find((name) => query.includes(name));
  const [latitude, longitude] = TOWNSHIPS[township ?? ''] ?? [];
  if (latitude === undefined || longitude === undefined) return [];
  const step = query.length % 7;
  const place = { class: 'amenity', type: 'school' };
  return [{ ...place, lat: String(latitude + step / 1500), lon: String(longitude - step / 2000) }];
}

const SIZE = 256;
const GROUND = 0;
const GRID = 1;
const INK = 2;
const PALETTE = [0xf2, 0xef, 0xe6, 0xdf, 0xda, 0xcc, 0xa8, 0xa1, 0x90];
/** Three columns and five rows each, from the top left. */
const LETTERS: Record<string, string> = {
  '0': '111101101101111',
  '1': '010110010010111',
  '2': '111001111100111',
  '3': '111001111001111',
  '4': '101101111001001',
  '5': '111100111001111',
  '6': '111100111101111',
  '7': '111001010010010',
  '8': '111101111101111',
  '9': '111101111001111',
  '/': '001001010100100',
};

function checksum(bytes: Uint8Array) {
  let sum = 0xffffffff;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit++) sum = sum & 1 ? (sum >>> 1) ^ 0xedb88320 : sum >>> 1;
  }
  return (sum ^ 0xffffffff) >>> 0;
}

function pngPart(name: string, content: Uint8Array) {
  const named = Buffer.concat([Buffer.from(name), content]);
  const part = Buffer.alloc(named.length + 8);
  part.writeUInt32BE(content.length, 0);
  part.set(named, 4);
  part.writeUInt32BE(checksum(named), named.length + 4);
  return part;
}

/** A piece of a map that shows nothing but where it lies: a grid, and its own numbers. */
function drawTile(text: string) {
  const isInk = (x: number, y: number) => {
    const [column, row] = [Math.floor((x - 16) / 3), Math.floor((y - 16) / 3)];
    if (column < 0 || row < 0 || row >= 5 || column % 4 === 3) return false;
    return LETTERS[text[Math.floor(column / 4)] ?? '']?.[row * 3 + (column % 4)] === '1';
  };
  const rows = Buffer.alloc(SIZE * (SIZE + 1));
  for (let y = 0; y < SIZE; y++) {
    for (let x = 0; x < SIZE; x++) {
      const color = isInk(x, y) ? INK : x % 64 === 0 || y % 64 === 0 ? GRID : GROUND;
      // Each row begins with a byte that says how it is packed.
      rows[y * (SIZE + 1) + 1 + x] = color;
    }
  }
  const header = Buffer.from([0, 0, SIZE >> 8, SIZE & 255, 0, 0, SIZE >> 8, SIZE & 255, 8, 3, 0, 0, 0]);
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    pngPart('IHDR', header),
    pngPart('PLTE', Buffer.from(PALETTE)),
    pngPart('IDAT', deflateSync(rows)),
    pngPart('IEND', Buffer.alloc(0)),
  ]);
}

/** Stands in for the public services that find addresses and draw maps. */
export function addPlaces({ controlPlane }: SchoolFrame) {
  controlPlane.get('/search', (c) => c.json(findPlace(c.req.query('q') ?? '')));
  controlPlane.get('/tiles/:z/:x/:y', (c) => {
    const { z, x, y } = c.req.param();
    const picture = drawTile(`${z}/${x}/${y.replace('.png', '')}`);
    return c.body(new Uint8Array(picture), 200, { 'Content-Type': 'image/png' });
  });
}
