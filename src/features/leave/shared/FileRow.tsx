import FileText from 'lucide-react-native/icons/file-text';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { isImageAttachmentUrl, isPdfAttachmentUrl } from '@/components/attachments/attachmentUrls';
import { NetworkPicture } from '@/components/NetworkPicture';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';

type FileRowProps = {
  /** The file's path, or its name: its ending says what it is. */
  path: string;
  name: string;
  /** Of a picture, to show it. */
  url: string;
  /** What can be done with the file, at the end of the row. */
  children: ReactNode;
};

const kindOf = (path: string) => {
  if (isPdfAttachmentUrl(path)) return 'leaveRequest.pdfDocument';
  return isImageAttachmentUrl(path) ? 'leaveRequest.image' : 'leaveRequest.attachFile';
};

/** A file that goes with a request. */
export function FileRow({ path, name, url, children }: FileRowProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.row}>
      <View style={styles.preview}>
        <NetworkPicture url={isImageAttachmentUrl(path) ? url : null}>
          <FileText size={moderateScale(22)} color={colors.primary} />
        </NetworkPicture>
      </View>
      <View style={styles.texts}>
        <AppText look="label" numberOfLines={1} ellipsizeMode="middle">
          {name}
        </AppText>
        <AppText look="detail">{t(kindOf(path))}</AppText>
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
