import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Receipt from 'lucide-react-native/icons/receipt';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { isImageAttachmentUrl } from '@/components/attachments/attachmentUrls';
import type { OpenAttachment } from '@/components/attachments/DetailSheet';
import { getFullUrl } from '@/components/fullUrl';
import { NetworkPicture } from '@/components/NetworkPicture';
import { Touchable } from '@/components/Touchable';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';

type ReportAttachmentProps = { url: string; name: string; onOpen: OpenAttachment };

/** A file that goes with a report; pictures show what is on them. */
export function ReportAttachment({ url, name, onOpen }: ReportAttachmentProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Touchable aria-label={name} onPress={async () => onOpen(await getFullUrl(url), name)} style={styles.row}>
      <View style={styles.preview}>
        <NetworkPicture url={isImageAttachmentUrl(url) ? url : null}>
          <Receipt size={moderateScale(20)} color={colors.textSecondary} />
        </NetworkPicture>
      </View>
      <AppText look="label" style={styles.name} numberOfLines={1} ellipsizeMode="middle">
        {name}
      </AppText>
      <ChevronRight size={moderateScale(18)} color={colors.textMuted} />
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  preview: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.sm,
    backgroundColor: colors.backgroundTertiary,
  },
  name: { flex: 1 },
}));
