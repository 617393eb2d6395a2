import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Avatar } from '@/components/Avatar';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { messageTime } from '../chatTimes';
import type { ChatMessage } from '../chatTypes';
import { Attachment } from './Attachment';
import { Bubble } from './Bubble';
import type { ShownMessage } from './shownMessage';

export type ShowMessage = (message: ChatMessage) => ShownMessage;

export type HeldMessage = ShownMessage & { id: ChatMessage['id'] };

export type MessageRowProps = {
  message: ChatMessage;
  show: ShowMessage;
  onPictureOpened: (url: string) => void;
  onMessageHeld: (message: HeldMessage) => void;
};

/** A browser stands still over endless words. What is left out can be copied. */
const LONGEST_SHOWN = 3000;
const shorten = (text: string) => (text.length > LONGEST_SHOWN ? `${text.slice(0, LONGEST_SHOWN)}…` : text);

/** One message: others' stand at the left with a face, own ones at the right. */
export const MessageRow = memo(function MessageRow({ message, show, onPictureOpened, onMessageHeld }: MessageRowProps) {
  const styles = createStyles(useTheme().colors);
  const shown = show(message);
  const { isOwn, senderName, senderRole } = shown;
  const text = shorten(shown.text);
  const originalText = isOwn ? '' : shorten(shown.originalText);
  const hold = () => onMessageHeld({ ...shown, id: message.id });

  return (
    <View style={[styles.row, isOwn && styles.ownRow]}>
      {isOwn ? null : <Avatar size={36} name={senderName} imageUrl={shown.senderPicture} />}
      <View style={[styles.column, isOwn && styles.ownColumn]}>
        <View style={styles.sender}>
          <AppText look="detail" numberOfLines={1} style={[styles.name, !isOwn && styles.othersName]}>
            {isOwn ? 'You' : senderName}
          </AppText>
          {isOwn ? null : <AppText look="detail" style={styles.role}>{`• ${senderRole}`}</AppText>}
        </View>
        {shown.attachments.map((attachment, index) => (
          <Attachment
            // biome-ignore lint/suspicious/noArrayIndexKey: a message may have the same file twice.
            key={index}
            attachment={attachment}
            isOwn={isOwn}
            onOpen={onPictureOpened}
            onHold={hold}
          />
        ))}
        {text ? (
          <Bubble isOwn={isOwn} label={text} onHold={hold}>
            <AppText style={[styles.text, isOwn && styles.ownText]}>{text}</AppText>
            {originalText ? <AppText style={styles.original}>{`Original: ${originalText}`}</AppText> : null}
          </Bubble>
        ) : null}
        <AppText style={styles.time}>{messageTime(message.sent_at)}</AppText>
      </View>
    </View>
  );
});

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', gap: Spacing.sm, paddingHorizontal: Spacing.md, paddingBottom: Spacing.md },
  ownRow: { justifyContent: 'flex-end' },
  column: { flexShrink: 1, maxWidth: '82%', alignItems: 'flex-start', gap: 6 },
  ownColumn: { alignItems: 'flex-end' },
  // A long name must not hide who speaks.
  sender: { flexDirection: 'row', gap: 4, maxWidth: '100%' },
  name: { flexShrink: 1 },
  role: { flexShrink: 0 },
  othersName: { color: colors.textPrimary, fontFamily: FontFamily.medium },
  text: { color: colors.textPrimary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.base + 1) },
  ownText: { color: colors.white },
  original: {
    paddingTop: 6,
    borderTopWidth: 1,
    borderTopColor: colors.borderDark,
    color: colors.textSecondary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.sm),
    fontStyle: 'italic',
  },
  time: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.xs + 1) },
}));
