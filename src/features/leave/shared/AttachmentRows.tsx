import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Paperclip from 'lucide-react-native/icons/paperclip';
import { View } from 'react-native';
import { getAttachmentPath } from '@/components/attachments/attachmentUrls';
import type { OpenAttachment } from '@/components/attachments/DetailSheet';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { LeaveSection } from './LeaveSection';
import { type LeaveAttachment, storagePath } from './leaveAttachments';
import { RequestFile } from './RequestFile';

type AttachmentRowsProps = { attachments: LeaveAttachment[] | undefined; onOpen: OpenAttachment };

/** The files of a request under their heading; nothing when there are none. */
export function AttachmentRows({ attachments = [], onOpen }: AttachmentRowsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  if (attachments.length === 0) return null;

  const renderRow = (attachment: LeaveAttachment, index: number) => {
    const url = storagePath(attachment.url);
    const name = attachment.name || getAttachmentPath(attachment.url).split('/').pop() || t('announcement.attachments');
    return (
      <Touchable
        // Nothing says that ids differ.
        key={`${attachment.id} ${index}`}
        onPress={() => onOpen(url, name)}
        style={[index > 0 && styles.laterRow]}
      >
        <RequestFile path={attachment.url} name={name} url={url}>
          <ChevronRight size={moderateScale(18)} color={colors.textMuted} />
        </RequestFile>
      </Touchable>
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
  laterRow: { borderTopWidth: 1, borderTopColor: colors.border },
}));
