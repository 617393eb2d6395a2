import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type ChatCardProps = {
  /** A picture, or what stands in its place. */
  face: ReactNode;
  name: string;
  /** Behind the name. */
  aside?: ReactNode;
  unreadCount: number;
  /** "unread messages" */
  unreadText: string;
  disabled?: boolean;
  onPress: () => void;
  /** Under the name. */
  children: ReactNode;
};

/** A class, a student or a child in a list, marked when there is something to read. */
export function ChatCard({ face, name, aside, unreadCount, unreadText, children, ...card }: ChatCardProps) {
  const styles = createStyles(useTheme().colors);
  const hasUnread = unreadCount > 0;
  return (
    <Card {...card} style={[styles.card, hasUnread && styles.unreadCard]}>
      {face}
      <View style={styles.texts}>
        <View style={styles.firstLine}>
          <AppText look="label" style={styles.name}>
            {name}
          </AppText>
          {aside}
          {hasUnread ? (
            <View aria-hidden style={styles.badge}>
              <Text style={styles.badgeText}>{unreadCount}</Text>
            </View>
          ) : null}
        </View>
        {children}
        {hasUnread ? <AppText style={styles.unreadText}>{`${unreadCount} ${unreadText}`}</AppText> : null}
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(12) },
  unreadCard: {
    paddingLeft: moderateScale(Spacing.md) - 3,
    borderLeftWidth: 4,
    borderLeftColor: colors.primary,
    backgroundColor: colors.surfaceElevated,
  },
  texts: { flex: 1, gap: 4 },
  firstLine: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(8) },
  name: { flex: 1, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
  badge: {
    minWidth: moderateScale(22),
    alignItems: 'center',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: Radius.full,
    backgroundColor: colors.primaryDark,
  },
  badgeText: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
  unreadText: {
    color: inkOf(colors.primary, colors),
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.sm),
  },
}));
