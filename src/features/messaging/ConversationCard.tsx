import { ActivityIndicator, Text, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Avatar } from '@/components/Avatar';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { ChatCard } from './ChatCard';

type ConversationCardProps = {
  name: string;
  picture?: string | null;
  /** When the last message came. */
  time: string;
  /** Who this is, a line each. */
  details: string[];
  /** The last message, or what a tap does where there is no conversation. */
  preview: string;
  status: 'open' | 'none' | 'creating';
  unreadCount: number;
  unreadText: string;
  disabled?: boolean;
  onPress: () => void;
};

/** The conversation about one child, or the place where it can begin. */
export function ConversationCard({ picture, time, details, preview, status, ...card }: ConversationCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const face = (
    <View>
      <Avatar size={50} name={card.name} imageUrl={picture} />
      {status === 'open' ? null : (
        <View style={[styles.newBadge, status === 'creating' && styles.creatingBadge]}>
          {status === 'creating' ? (
            <ActivityIndicator size={moderateScale(12)} color={colors.white} />
          ) : (
            <Text style={styles.newText}>NEW</Text>
          )}
        </View>
      )}
    </View>
  );
  return (
    <ChatCard {...card} face={face} aside={time ? <AppText look="detail">{time}</AppText> : null}>
      {details.map((line) => (
        <AppText key={line} look="detail" numberOfLines={2}>
          {line}
        </AppText>
      ))}
      <AppText look="body" numberOfLines={1} style={status === 'open' ? undefined : styles.invitation}>
        {preview}
      </AppText>
    </ChatCard>
  );
}

const createStyles = styleFactory((colors) => ({
  newBadge: {
    position: 'absolute',
    right: -6,
    bottom: -4,
    minHeight: moderateScale(18),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderWidth: 2,
    borderColor: colors.surface,
    borderRadius: Radius.full,
    backgroundColor: colors.error,
  },
  creatingBadge: { backgroundColor: colors.primaryDark },
  newText: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xs - 1) },
  invitation: { color: inkOf(colors.primary, colors), fontFamily: FontFamily.medium, fontStyle: 'italic' },
}));
