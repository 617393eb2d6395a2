import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { isImageAttachmentUrl } from '@/components/attachments/attachmentUrls';
import type { OpenAttachment } from '@/components/attachments/DetailSheet';
import { FileRow } from '@/components/attachments/FileRow';
import { Touchable } from '@/components/Touchable';
import { moderateScale, useTheme } from '@/theme';

type ReportAttachmentProps = { url: string; name: string; onOpen: OpenAttachment };

/** A file that goes with a report. */
export function ReportAttachment({ url, name, onOpen }: ReportAttachmentProps) {
  const { colors } = useTheme();
  return (
    <Touchable aria-label={name} onPress={() => onOpen(url, name)}>
      <FileRow name={name} pictureUrl={isImageAttachmentUrl(url) ? url : undefined}>
        <ChevronRight size={moderateScale(18)} color={colors.textMuted} />
      </FileRow>
    </Touchable>
  );
}
