/** Time passes only in `pass`: a minute in the app takes a moment here. */
export function createClock(isBusy: () => boolean) {
  const start = Date.now();
  let now = start;
  let lastId = 0;
  const timers = new Map<number, { at: number; every: number; run: () => void }>();
  const set = (run: () => void, delay: number, every = 0) => {
    lastId += 1;
    timers.set(lastId, { at: now + delay, every, run });
    return lastId;
  };
  const turn = () => new Promise((resolve) => setImmediate(resolve));
  return {
    set,
    now: () => now,
    sinceStart: () => now - start,
    clear: (id: number) => void timers.delete(id),
    async pass(ms: number) {
      const end = now + ms;
      for (;;) {
        do await turn();
        while (isBusy());
        const next = [...timers].sort(([, a], [, b]) => a.at - b.at)[0];
        if (!next || next[1].at > end) break;
        const [id, { at, every, run }] = next;
        now = Math.max(now, at);
        if (every) timers.set(id, { at: now + every, every, run });
        else timers.delete(id);
        run();
      }
      now = end;
    },
  };
}
