import { Image } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

/** Fills its parent with a picture; the children show when there is none or it cannot be loaded. */
export function NetworkPicture({ url, children }: { url?: string | null; children: ReactNode }) {
  const [brokenUrl, setBrokenUrl] = useState<string>();
  if (!url || url === brokenUrl) return children;
  return <Image source={url} contentFit="cover" style={StyleSheet.absoluteFill} onError={() => setBrokenUrl(url)} />;
}
