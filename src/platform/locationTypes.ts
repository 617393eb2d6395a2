/** A place in degrees. */
export type GeoPoint = { lat: number; lng: number };
export type LocationError = 'permission_denied' | 'unavailable';

export type PositionWatcher = { onPosition: (point: GeoPoint) => void; onError: (reason: LocationError) => void };

/**
 * Tells where the device is, at once and after every few steps, until the returned function is called. With `mayAsk`
 * the system may ask the user for permission, or to switch its location on. An error need not be the end: a position
 * may still follow.
 */
export type FollowPosition = (watcher: PositionWatcher, options: { mayAsk: boolean }) => () => void;

/**
 * Finds out once where the device roughly is, or why it does not say. `explain` is called where the system lets an app
 * give its reasons before it asks for permission again; it answers whether the user wants to be asked.
 */
export type FindPosition = (explain: () => Promise<boolean>) => Promise<GeoPoint | LocationError>;
