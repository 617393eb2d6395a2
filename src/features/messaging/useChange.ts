import { useEffect, useRef } from 'react';

/** Calls back whenever a value has become another one, and not at first. */
export function useChange<Value>(value: Value, onChange: (value: Value) => void) {
  const last = useRef(value);
  const latest = useRef(onChange);
  latest.current = onChange;
  useEffect(() => {
    if (last.current === value) return;
    last.current = value;
    latest.current(value);
  }, [value]);
}
