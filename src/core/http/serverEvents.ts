import { store } from '@/platform/store';
import { APP_CONFIG, PLAIN_KEYS, STORAGE_KEYS } from '../session/config';
import { invalidateCache } from '../session/responseCache';

type EventListener = (data: unknown) => void;

const { SSE_RECONNECT_DELAY, SSE_MAX_RETRIES } = APP_CONFIG.API;
const LINE_BREAK = /\r?\n/;
const BLOCK_END = /\r?\n\r?\n/;

const listeners = new Map<string, EventListener[]>();

/** Without a request while its address and token are being read. */
type Stream = { request?: XMLHttpRequest };

let stream: Stream | null = null;
let reconnections = 0;
let reconnectTimer: ReturnType<typeof setTimeout> | undefined;

export const isConnected = () => !!stream?.request;

export function addEventListener(event: string, listener: EventListener) {
  listeners.set(event, [...(listeners.get(event) ?? []), listener]);
}

export function removeEventListener(event: string, listener: EventListener) {
  const registered = listeners.get(event) ?? [];
  const index = registered.indexOf(listener);
  if (index >= 0) listeners.set(event, registered.toSpliced(index, 1));
}

export const clearEventListeners = () => listeners.clear();

/** Opens the school server's stream of events. Without a signed-in session nothing is opened. */
export async function connectToEvents(): Promise<void> {
  if (stream) return;
  clearTimeout(reconnectTimer);
  const opened: Stream = {};
  stream = opened;
  const keys = [STORAGE_KEYS.API_BASE_URL, STORAGE_KEYS.AUTH_TOKEN, PLAIN_KEYS.ACCESS_TOKEN];
  const stored: Record<string, string | null> = await store.multiGet(keys).catch(() => ({}));
  if (stream !== opened) return;

  const baseUrl = stored[STORAGE_KEYS.API_BASE_URL];
  const token = stored[STORAGE_KEYS.AUTH_TOKEN] || stored[PLAIN_KEYS.ACCESS_TOKEN];
  if (!baseUrl || !token) {
    stream = null;
    return;
  }
  try {
    opened.request = openStream(`${baseUrl}events`, token);
  } catch {
    reconnectLater();
  }
}

export function disconnectFromEvents() {
  const request = stream?.request;
  stream = null;
  reconnections = 0;
  clearTimeout(reconnectTimer);
  request?.abort();
}

function openStream(url: string, token: string) {
  const request = new XMLHttpRequest();
  let readLength = 0;
  const readBlocks = (hasEnded: boolean) => {
    if (stream?.request !== request) return;
    const fresh = request.responseText.slice(readLength);
    const blocks = fresh.split(BLOCK_END);
    // The last block may still be on its way.
    const unfinished = hasEnded ? '' : (blocks.pop() ?? '');
    readLength += fresh.length - unfinished.length;
    for (const block of blocks) void handleBlock(block);
  };
  request.onprogress = () => readBlocks(false);
  request.onloadend = () => {
    readBlocks(true);
    if (stream?.request === request) reconnectLater();
  };
  request.open('GET', url);
  request.setRequestHeader('Authorization', `Bearer ${token}`);
  request.setRequestHeader('Accept', 'text/event-stream');
  request.setRequestHeader('Cache-Control', 'no-cache');
  request.send();
  return request;
}

function reconnectLater() {
  stream = null;
  if (reconnections >= SSE_MAX_RETRIES) return;
  const delay = SSE_RECONNECT_DELAY * 2 ** Math.min(reconnections, 5);
  reconnections += 1;
  reconnectTimer = setTimeout(connectToEvents, delay);
}

async function handleBlock(block: string) {
  const readField = (field: string) =>
    block
      .split(LINE_BREAK)
      .findLast((line) => line.startsWith(field))
      ?.slice(field.length)
      .trim();
  const event = readField('event:') ?? 'heartbeat';
  let data: unknown;
  try {
    data = JSON.parse(readField('data:') ?? '');
  } catch {
    return;
  }
  if (event === 'connected') reconnections = 0;
  if (event === 'data-version') await handleDataVersionEvent(data as DataVersion).catch(() => undefined);
  deliver(event, data);
}

function deliver(event: string, data: unknown) {
  for (const listener of listeners.get(event) ?? []) {
    try {
      listener(data);
    } catch {
      // One listener's failure must not keep the event from the others.
    }
  }
}

type DataVersion = { data_checksums: Record<string, string>; version: unknown };

/** Drops the cached data that have changed on the server. */
async function handleDataVersionEvent({ data_checksums: checksums, version }: DataVersion) {
  const stored = await store.getItem(STORAGE_KEYS.DATA_CHECKSUMS);
  if (!stored) return;
  const known: Record<string, string> = JSON.parse(stored);
  const changedTypes = Object.keys(checksums).filter((type) => checksums[type] !== known[type]);
  if (!changedTypes.length) return;
  await invalidateCache(changedTypes);
  await store.multiSet([
    [STORAGE_KEYS.DATA_CHECKSUMS, JSON.stringify(checksums)],
    [STORAGE_KEYS.DATA_VERSION, String(version)],
  ]);
  deliver('cache-invalidated', { changedTypes, version });
}
