import { Image } from 'expo-image';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';

/** The school's server gives some pictures as paths of its own. */
function useFullUrl(url: string | null | undefined) {
  const [schoolUrl, setSchoolUrl] = useState<string | null>(null);
  const isPath = !!url?.startsWith('/');
  useEffect(() => {
    if (isPath) store.getItem(STORAGE_KEYS.API_BASE_URL).then(setSchoolUrl, () => undefined);
  }, [isPath]);
  return url && isPath ? schoolUrl && new URL(url, schoolUrl).href : url;
}

/** Fills its parent with a picture; the children show when there is none or it cannot be loaded. */
export function NetworkPicture({ url, children }: { url?: string | null; children: ReactNode }) {
  const [brokenUrl, setBrokenUrl] = useState<string>();
  const fullUrl = useFullUrl(url);
  if (!fullUrl || fullUrl === brokenUrl) return children;
  return (
    <Image source={fullUrl} contentFit="cover" style={StyleSheet.absoluteFill} onError={() => setBrokenUrl(fullUrl)} />
  );
}
