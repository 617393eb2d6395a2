import ChevronRight from 'lucide-react-native/icons/chevron-right';
import FileText from 'lucide-react-native/icons/file-text';
import Paperclip from 'lucide-react-native/icons/paperclip';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { getAttachmentPath, isImageAttachmentUrl, isPdfAttachmentUrl } from '@/components/attachments/attachmentUrls';
import { NetworkPicture } from '@/components/NetworkPicture';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { LeaveAttachment } from '../leaveTypes';
import { LeaveSection } from './LeaveSection';
import { useStorageUrl } from './useStorageUrl';

export type OpenAttachment = (url: string, name: string) => void;

type AttachmentRowsProps = { attachments: LeaveAttachment[] | undefined; onOpen: OpenAttachment };

const kindOf = (url: string) => {
  if (isPdfAttachmentUrl(url)) return 'leaveRequest.pdfDocument';
  return isImageAttachmentUrl(url) ? 'leaveRequest.image' : 'leaveRequest.attachFile';
};

/** The files of a request under their heading; nothing when there are none. */
export function AttachmentRows({ attachments = [], onOpen }: AttachmentRowsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const toStorageUrl = useStorageUrl();
  if (attachments.length === 0) return null;

  const renderRow = (attachment: LeaveAttachment, index: number) => {
    const url = toStorageUrl(attachment.url);
    const name = attachment.name || getAttachmentPath(attachment.url).split('/').pop() || t('announcement.attachments');
    return (
      <Pressable
        // Nothing says that ids differ.
        key={`${attachment.id} ${index}`}
        role="button"
        onPress={() => onOpen(url, name)}
        style={({ pressed }) => [styles.row, index > 0 && styles.laterRow, pressed && styles.pressed]}
      >
        <View style={styles.preview}>
          <NetworkPicture url={isImageAttachmentUrl(url) ? url : null}>
            <FileText size={moderateScale(22)} color={colors.primary} />
          </NetworkPicture>
        </View>
        <View style={styles.texts}>
          <AppText look="label" numberOfLines={1} ellipsizeMode="middle">
            {name}
          </AppText>
          <AppText look="detail">{t(kindOf(attachment.url))}</AppText>
        </View>
        <ChevronRight size={moderateScale(18)} color={colors.textMuted} />
      </Pressable>
    );
  };
  return (
    <LeaveSection Icon={Paperclip} title={t('announcement.attachments')}>
      <View style={styles.card}>{attachments.map(renderRow)}</View>
    </LeaveSection>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { overflow: 'hidden', borderRadius: Radius.md, backgroundColor: colors.backgroundSecondary },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  laterRow: { borderTopWidth: 1, borderTopColor: colors.border },
  pressed: { opacity: 0.7 },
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
