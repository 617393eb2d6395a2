type Listener = () => void;

export const AUTH_EVENTS = {
  LOGOUT: 'logout',
  LOGIN: 'login',
  TOKEN_EXPIRED: 'token_expired',
  ROLE_SWITCHED: 'role_switched',
  GLOBAL_REFRESH: 'global_refresh',
  REQUEST_LOGIN: 'request_login',
} as const;

type AuthEvent = (typeof AUTH_EVENTS)[keyof typeof AUTH_EVENTS];

export class SimpleEventEmitter<EventName extends string = string> {
  private readonly listeners = new Map<EventName, Set<Listener>>();

  /** Gives the way to end it. */
  on(event: EventName, listener: Listener) {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return () => this.off(event, listener);
  }

  off(event: EventName, listener: Listener) {
    this.listeners.get(event)?.delete(listener);
  }

  /** A listener that throws ends the emission and fails the emitter: listeners must not throw. */
  emit(event: EventName) {
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener();
  }

  removeAllListeners(event?: EventName) {
    if (event) this.listeners.delete(event);
    else this.listeners.clear();
  }
}

/** Tells screens far apart that the session, the role or the data have changed. Listeners read what they need from the store. */
export const authEvents = new SimpleEventEmitter<AuthEvent>();

const subscribeTo = (event: AuthEvent) => (listener: Listener) => authEvents.on(event, listener);

export const emitLogout = () => authEvents.emit(AUTH_EVENTS.LOGOUT);
export const emitTokenExpired = () => authEvents.emit(AUTH_EVENTS.TOKEN_EXPIRED);
export const emitLogin = () => authEvents.emit(AUTH_EVENTS.LOGIN);
export const emitRoleSwitched = () => authEvents.emit(AUTH_EVENTS.ROLE_SWITCHED);
export const emitGlobalRefresh = () => authEvents.emit(AUTH_EVENTS.GLOBAL_REFRESH);
export const emitRequestLogin = () => authEvents.emit(AUTH_EVENTS.REQUEST_LOGIN);

export const onLogout = subscribeTo(AUTH_EVENTS.LOGOUT);
export const onTokenExpired = subscribeTo(AUTH_EVENTS.TOKEN_EXPIRED);
export const onLogin = subscribeTo(AUTH_EVENTS.LOGIN);
export const onRoleSwitched = subscribeTo(AUTH_EVENTS.ROLE_SWITCHED);
export const onGlobalRefresh = subscribeTo(AUTH_EVENTS.GLOBAL_REFRESH);
export const onRequestLogin = subscribeTo(AUTH_EVENTS.REQUEST_LOGIN);
