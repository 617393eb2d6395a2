import FileText from 'lucide-react-native/icons/file-text';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { AppText } from '../AppText';
import { NetworkPicture } from '../NetworkPicture';

type FileRowProps = {
  name: string;
  /** Its kind or its size. */
  detail?: string;
  /** Only pictures show what is on them. */
  pictureUrl?: string;
  /** What can be done with the file, at the end of the row. */
  children: ReactNode;
};

/** A file that goes with something. */
export function FileRow({ name, detail, pictureUrl, children }: FileRowProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.row}>
      <View style={styles.preview}>
        <NetworkPicture url={pictureUrl}>
          <FileText size={moderateScale(22)} color={colors.primary} />
        </NetworkPicture>
      </View>
      <View style={styles.texts}>
        <AppText look="label" numberOfLines={1} ellipsizeMode="middle">
          {name}
        </AppText>
        {detail ? <AppText look="detail">{detail}</AppText> : null}
      </View>
      {children}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  preview: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.sm,
    backgroundColor: colors.backgroundTertiary,
  },
  texts: { flex: 1, gap: 2 },
}));
