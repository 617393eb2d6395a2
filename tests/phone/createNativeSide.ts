import type { School } from '../../school/createSchool';
import { createClock } from './createClock';
import { createScreen, type ShownNode } from './createScreen';
import { type Any, lenient } from './lenient';

const CONTROL_PLANE = 'http://control.sample.school';

/** What stays on the phone when the app ends. */
export type Kept = { disk: Record<string, string | undefined>; secrets: Record<string, string | undefined> };

/** The globals that the bundle finds, and a hand to use the app with. */
export function createNativeSide(school: School, { disk, secrets }: Kept) {
  const complaints: string[] = [];
  let openRequests = 0;
  const clock = createClock(() => openRequests > 0);
  const screen = createScreen((run) => clock.set(run, 16));
  const callables = new Map<string, () => Any>();
  const callable = (name: string) => callables.get(name)?.();
  const emit = (event: string, value: unknown) => callable('RCTDeviceEventEmitter').emit(event, value);

  async function ask(method: string, url: string, headers: [string, string][], body?: string) {
    openRequests += 1;
    try {
      const server = url.startsWith(CONTROL_PLANE) ? school.fronts.controlPlane : school.fronts.api;
      const sent = method === 'GET' ? undefined : body;
      const reply = await server.fetch(new Request(url, { method, headers: Object.fromEntries(headers), body: sent }));
      return { status: reply.status, text: await reply.text() };
    } finally {
      openRequests -= 1;
    }
  }

  const size = { width: 390, height: 844, scale: 3, fontScale: 1, densityDpi: 480 };
  const modules: Record<string, object | null> = {
    // The app looks for an older store first.
    PlatformLocalStorage: null,
    RNC_AsyncSQLiteDBStorage: null,
    PlatformConstants: { getConstants: () => ({ Version: 33, reactNativeVersion: { major: 0, minor: 86, patch: 0 } }) },
    DeviceInfo: { getConstants: () => ({ Dimensions: { window: size, screen: size } }) },
    SourceCode: { getConstants: () => ({ scriptURL: 'assets://index.android.bundle' }) },
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
    },
    StatusBarManager: { getConstants: () => ({ HEIGHT: 24 }) },
    I18nManager: { getConstants: () => ({ isRTL: false, localeIdentifier: 'en_US' }) },
    ExceptionsManager: { reportException: ({ message }: Error) => complaints.push(message) },
    NativeMicrotasksCxx: { queueMicrotask },
    RNCAsyncStorage: {
      multiGet(keys: string[], tell: Any) {
        const entries = keys.map((key) => [key, disk[key] ?? null]);
        tell(null, entries);
      },
      multiSet(entries: [string, string][], tell: Any) {
        Object.assign(disk, Object.fromEntries(entries));
        tell(null);
      },
      multiRemove(keys: string[], tell: Any) {
        for (const key of keys) delete disk[key];
        tell(null);
      },
      getAllKeys: (tell: Any) => tell(null, Object.keys(disk)),
    },
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: { insets: { top: 24, right: 0, bottom: 16, left: 0 }, frame: { x: 0, y: 0, ...size } },
      }),
    },
    Networking: {
      async sendRequest(method: string, url: string, id: number, headers: [string, string][], data: Any) {
        const { status, text } = await ask(method, url, headers, data?.string);
        emit('didReceiveNetworkResponse', [id, status, { 'Content-Type': 'application/json' }, url]);
        emit('didReceiveNetworkData', [id, text]);
        emit('didCompleteNetworkResponse', [id, null]);
      },
    },
  };
  class EventEmitter {
    addListener() {
      return { remove() {} };
    }
    removeAllListeners() {}
    emit() {}
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {
    release() {}
  }
  class NativeResponse extends SharedObject {
    status = 0;
    _rawHeaders = [['content-type', 'application/json']];
    content = new Uint8Array();
    startStreaming = async () => this.content;
  }
  class NativeRequest extends SharedObject {
    constructor(readonly response: NativeResponse) {
      super();
    }
    async start(url: string, { method = 'GET', headers }: Any, body?: Uint8Array) {
      const { status, text } = await ask(method, url, headers, body && new TextDecoder().decode(body));
      Object.assign(this.response, { status, url, content: new TextEncoder().encode(text) });
      return this.response;
    }
  }

  const extra = { API_BASE_URL: `${CONTROL_PLANE}/api/v1`, APP_NAME: 'Tavenor', APP_VERSION: '1.0.0' };
  const expoModules: Record<string, object | null> = {
    ExpoGo: null,
    ExponentConstants: { manifest: JSON.stringify({ name: 'Tavenor', slug: 'tavenor', scheme: 'tavenor', extra }) },
    ExpoApplication: { applicationId: 'com.tavenor.app', nativeApplicationVersion: '1.0.0' },
    ExpoFetchModule: { NativeResponse, NativeRequest },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets[key] ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void Object.assign(secrets, { [key]: value }),
      deleteValueWithKeyAsync: async (key: string) => void delete secrets[key],
    },
  };
  const made = new Map<string, Any>();
  const findModule = (name: string) => {
    if (modules[name] === null || name.startsWith('Expo')) return null;
    if (!made.has(name)) made.set(name, lenient(modules[name] ?? {}));
    return made.get(name);
  };
  const findExpoModule = (name: string | symbol) => {
    if (typeof name === 'symbol' || expoModules[name] === null) return undefined;
    const key = `expo ${name}`;
    if (!made.has(key)) made.set(key, lenient(Object.assign(new NativeModule(), expoModules[name])));
    return made.get(key);
  };

  const complain = (...parts: unknown[]) => void complaints.push(parts.map(String).join(' '));
  const quiet = () => undefined;
  const globals = {
    TextEncoder,
    TextDecoder,
    console: { log: quiet, info: quiet, debug: quiet, warn: complain, error: complain },
    setTimeout: (run: (...args: Any[]) => void, delay = 0, ...args: Any[]) => clock.set(() => run(...args), delay),
    setInterval: (run: () => void, delay = 0) => clock.set(run, delay, Math.max(1, delay)),
    clearTimeout: clock.clear,
    clearInterval: clock.clear,
    requestAnimationFrame: (run: (now: number) => void) => clock.set(() => run(clock.sinceStart()), 16),
    cancelAnimationFrame: clock.clear,
    performance: { now: clock.sinceStart },
    nativePerformanceNow: clock.sinceStart,
    nativeFabricUIManager: screen.uiManager,
    nativeRuntimeScheduler: lenient({
      unstable_scheduleCallback(_priority: number, work: (isLate: boolean) => Any) {
        const run = (step: typeof work) => {
          const rest = step(false);
          if (typeof rest === 'function') clock.set(() => run(rest), 0);
        };
        return clock.set(() => run(work), 0);
      },
      unstable_cancelCallback: clock.clear,
      unstable_now: clock.sinceStart,
    }),
    __turboModuleProxy: findModule,
    nativeModuleProxy: new Proxy(
      {},
      { get: (_members, name) => (name in modules ? findModule(String(name)) : undefined) },
    ),
    RN$Bridgeless: true,
    RN$registerCallableModule(name: string, make: () => Any) {
      let one: Any;
      callables.set(name, () => {
        one ??= make();
        return one;
      });
    },
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ NativeProps: {} }),
    expo: {
      EventEmitter,
      NativeModule,
      SharedObject,
      SharedRef: SharedObject,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      modules: new Proxy({}, { get: (_members, name) => findExpoModule(name), has: () => true }),
    },
  };

  const { shown, fire } = screen;
  const labelOf = ({ name, props }: ShownNode) => (name === 'RCTRawText' ? props.text : props.accessibilityLabel);
  return {
    globals,
    complaints,
    callable,
    pass: clock.pass,
    texts: () => shown().flatMap(({ name, props }) => (name === 'RCTRawText' ? [String(props.text)] : [])),
    type(field: number, text: string) {
      const input = shown().filter(({ name }) => name === 'AndroidTextInput')[field];
      if (input) fire(input, 'topChange', { text, eventCount: 1 });
    },
    press(label: string) {
      const holdsLabel = (node: ShownNode): boolean => labelOf(node) === label || node.children.some(holdsLabel);
      const button = shown().findLast((node) => node.props.focusable && holdsLabel(node));
      if (button) fire(button, 'topClick');
    },
  };
}
