import { store } from '@/platform/store';
import { STORAGE_KEYS } from '../session/config';
import { getCachedData, setCachedData } from '../session/responseCache';
import {
  addEventListener,
  clearEventListeners,
  connectToEvents,
  disconnectFromEvents,
  isConnected,
  removeEventListener,
} from './serverEvents';

class FakeStream {
  static opened: FakeStream[] = [];
  responseText = '';
  headers: Record<string, string> = {};
  url = '';
  onprogress = () => {};
  onloadend = () => {};
  open(_method: string, url: string) {
    this.url = url;
    FakeStream.opened.push(this);
  }
  setRequestHeader(name: string, value: string) {
    this.headers[name] = value;
  }
  send() {}
  abort() {
    this.onloadend();
  }
  receive(text: string) {
    this.responseText += text;
    this.onprogress();
  }
}

const settle = () => jest.advanceTimersByTimeAsync(0);
async function openStream() {
  await connectToEvents();
  return FakeStream.opened.at(-1) as FakeStream;
}

const RealRequest = global.XMLHttpRequest;
beforeEach(async () => {
  jest.useFakeTimers();
  FakeStream.opened = [];
  global.XMLHttpRequest = FakeStream as unknown as typeof XMLHttpRequest;
  await store.multiSet([
    [STORAGE_KEYS.API_BASE_URL, 'https://lotus.example/api/'],
    [STORAGE_KEYS.AUTH_TOKEN, 'key'],
  ]);
});
afterEach(() => {
  disconnectFromEvents();
  clearEventListeners();
  global.XMLHttpRequest = RealRequest;
  jest.useRealTimers();
});

it('hands events over whole, however they are cut on their way', async () => {
  const heard: unknown[] = [];
  const removed = jest.fn();
  addEventListener('notice', () => {
    throw new Error('A broken listener');
  });
  addEventListener('notice', (data) => heard.push(data));
  addEventListener('heartbeat', (data) => heard.push(data));
  addEventListener('notice', removed);
  removeEventListener('notice', removed);

  const stream = await openStream();
  await connectToEvents();
  expect(FakeStream.opened).toHaveLength(1);
  expect([stream.url, stream.headers.Authorization]).toEqual(['https://lotus.example/api/events', 'Bearer key']);

  stream.receive('event: notice\ndata: {"n"');
  stream.receive(':1}\r\n\r\ndata: 2\n\nevent: notice\ndata: not JSON\n\nevent: notice\n');
  stream.receive('data: 3');
  await settle();
  expect(heard).toEqual([{ n: 1 }, 2]);
  stream.onloadend();
  await settle();
  expect(heard).toEqual([{ n: 1 }, 2, 3]);
  expect(removed).not.toHaveBeenCalled();
});

it('drops the cached data whose checksum has changed', async () => {
  await setCachedData('fees', 'old');
  await setCachedData('exams', 'old');
  await store.setItem(STORAGE_KEYS.DATA_CHECKSUMS, JSON.stringify({ fees: 'a', exams: 'b' }));
  const heard = jest.fn();
  addEventListener('cache-invalidated', heard);
  const stream = await openStream();
  const event = 'event: data-version\ndata: {"data_checksums":{"fees":"z","exams":"b"},"version":12}\n\n';
  stream.receive(event);
  await settle();
  stream.receive(event);
  await settle();
  expect(await Promise.all([getCachedData('fees'), getCachedData('exams')])).toEqual([null, 'old']);
  expect(heard.mock.calls).toEqual([[{ changedTypes: ['fees'], version: 12 }]]);
});

it('tries again ten times, ever more slowly, and never after a sign-out', async () => {
  await openStream();
  const waits: number[] = [];
  for (let attempt = 1; attempt <= 10; attempt++) {
    FakeStream.opened.at(-1)?.onloadend();
    let seconds = 0;
    while (FakeStream.opened.length === attempt && seconds < 200) {
      await jest.advanceTimersByTimeAsync(1000);
      seconds += 1;
    }
    waits.push(seconds);
  }
  expect(waits).toEqual([5, 10, 20, 40, 80, 160, 160, 160, 160, 160]);
  FakeStream.opened.at(-1)?.onloadend();
  await jest.advanceTimersByTimeAsync(1_000_000);
  expect(FakeStream.opened).toHaveLength(11);

  await openStream();
  expect(isConnected()).toBe(true);
  disconnectFromEvents();
  await jest.advanceTimersByTimeAsync(1_000_000);
  expect([isConnected(), FakeStream.opened.length]).toEqual([false, 12]);
});
