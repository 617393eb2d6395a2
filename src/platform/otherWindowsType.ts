/** The same app in other windows of the browser, which write to the same store. */
export type OtherWindows = {
  /** Tells what another window has changed in the store. Gives the way to end that. */
  onChange(listener: (key: string | null, last: string | null, next: string | null) => void): () => void;
  /** Does its work while no other window does work of the same name. */
  takeTurns<Result>(name: string, work: () => Promise<Result>): Promise<Result>;
  /** Does the work of this name, but nothing while another window is at it. */
  workAlone<Result>(name: string, work: () => Promise<Result>): Promise<Result | undefined>;
};
