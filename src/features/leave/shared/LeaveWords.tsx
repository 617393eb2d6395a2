import FileText from 'lucide-react-native/icons/file-text';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Radius, styleFactory, useTheme } from '@/theme';
import { LeaveSection } from './LeaveSection';

type Words = string | null | undefined;

/** Why somebody asks for leave, and what the school has remarked; nothing in place of what is blank. */
export function LeaveWords({ reason, remark }: { reason: Words; remark: Words }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const renderText = (Icon: IconDrawing, title: string, text: Words) =>
    text?.trim() ? (
      <LeaveSection Icon={Icon} title={title}>
        <AppText look="body" style={styles.text}>
          {text.trim()}
        </AppText>
      </LeaveSection>
    ) : null;
  return (
    <>
      {renderText(FileText, t('leave.reason'), reason)}
      {renderText(MessageSquareText, t('leave.remark'), remark)}
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  text: { padding: 12, overflow: 'hidden', borderRadius: Radius.md, backgroundColor: colors.backgroundSecondary },
}));
