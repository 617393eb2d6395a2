import { Image, type ImageContentFit } from 'expo-image';
import { type ReactNode, useEffect, useState } from 'react';
import { AppState, StyleSheet } from 'react-native';
import { secureUrl } from '@/platform/secureUrl';
import { getFullUrl, isFilePath } from './fullUrl';

function useFullUrl(url: string | null | undefined) {
  const [found, setFound] = useState<{ path: string; fullUrl: string }>();
  const path = url && isFilePath(url) ? url : null;
  useEffect(() => {
    if (path)
      getFullUrl(path).then(
        (fullUrl) => setFound({ path, fullUrl }),
        () => undefined,
      );
  }, [path]);
  if (!path) return url;
  return found?.path === path ? found.fullUrl : null;
}

type NetworkPictureProps = { url?: string | null; contentFit?: ImageContentFit; children: ReactNode };

/** Fills its parent with a picture; the children show when there is none or it cannot be loaded. */
export function NetworkPicture({ url, contentFit = 'cover', children }: NetworkPictureProps) {
  const [brokenUrl, setBrokenUrl] = useState<string>();
  const fullUrl = useFullUrl(url);
  useEffect(() => {
    if (!brokenUrl) return;
    // It may only have been the line.
    const appState = AppState.addEventListener('change', (state) => state === 'active' && setBrokenUrl(undefined));
    return () => appState.remove();
  }, [brokenUrl]);
  if (!fullUrl || fullUrl === brokenUrl) return children;
  return (
    <Image
      source={secureUrl(fullUrl)}
      contentFit={contentFit}
      style={StyleSheet.absoluteFill}
      onError={() => setBrokenUrl(fullUrl)}
    />
  );
}
