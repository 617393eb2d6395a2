/** A transition that never reports its end must not hold back what waits for it. */
const LONGEST_TRANSITION_MS = 1000;

const running = new Set<symbol>();
let waiting: (() => void)[] = [];

function finish(transition: symbol) {
  if (!running.delete(transition) || running.size > 0) return;
  const tasks = waiting;
  waiting = [];
  for (const task of tasks) runAfterInteractions(task);
}

/** Says that an animation has begun that other work should wait for; the returned function says that it has ended. */
export function beginInteraction(): () => void {
  const transition = Symbol('transition');
  running.add(transition);
  const timer = setTimeout(() => finish(transition), LONGEST_TRANSITION_MS);
  return () => {
    clearTimeout(timer);
    finish(transition);
  };
}

/** Runs the task once no announced animation is running. The toolkit's own queue no longer waits for any. */
export function runAfterInteractions(task: () => void) {
  if (running.size > 0) waiting.push(task);
  else requestAnimationFrame(() => (running.size > 0 ? waiting.push(task) : task()));
}
