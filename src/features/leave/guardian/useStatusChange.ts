import { useEffect } from 'react';
import { followRequests } from './decidedRequests';
import type { useChildLeave } from './useChildLeave';

/** What the school has decided since the guardian last looked: one request after the other, each until it is dismissed. */
export function useStatusChange({ data, child, change }: ReturnType<typeof useChildLeave>) {
  const childId = child?.id;
  useEffect(() => {
    if (childId && data) followRequests(childId, data.requests, data.decided);
  }, [childId, data]);

  const request = data?.decided[0];
  const dismiss = () => change((last) => ({ ...last, decided: last.decided.filter((one) => one !== request) }));
  return child && request && { request, studentName: child.name, onDismiss: dismiss };
}
