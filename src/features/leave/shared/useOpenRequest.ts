import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

/** The request that lies open over the list. */
export function useOpenRequest<Request>() {
  const [openRequest, setOpenRequest] = useState<Request>();
  // It would lie over the screen to which a notification leads as well.
  useFocusEffect(useCallback(() => () => setOpenRequest(undefined), []));
  return [openRequest, setOpenRequest] as const;
}
