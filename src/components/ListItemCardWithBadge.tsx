import { StyleSheet, Text, View } from 'react-native';
import { FontFamily, FontWeight, moderateScale } from '@/theme';
import { type ListItemProps, ListItemRow } from './ListItemRow';

type ListItemCardWithBadgeProps = ListItemProps & { badgeCount: number };

/** A row of a menu that says how much is waiting behind it. */
export const ListItemCardWithBadge = ({ badgeCount, ...item }: ListItemCardWithBadgeProps) => (
  <ListItemRow {...item} titleStyle={styles.title} subtitleStyle={styles.subtitle}>
    <View style={styles.room}>
      {badgeCount > 0 ? (
        <View style={styles.badge}>
          <Text style={styles.count}>{badgeCount}</Text>
        </View>
      ) : null}
    </View>
  </ListItemRow>
);

const styles = StyleSheet.create({
  title: {
    fontFamily: FontFamily.regular,
    fontWeight: FontWeight.regular,
    fontSize: moderateScale(14),
    lineHeight: moderateScale(18),
  },
  subtitle: { fontSize: moderateScale(11), lineHeight: moderateScale(16) },
  /** For two digits. The count comes later than the texts: they must not wrap anew beside it. */
  room: { minWidth: moderateScale(32), alignItems: 'flex-end' },
  badge: {
    minWidth: moderateScale(24),
    minHeight: moderateScale(24),
    paddingHorizontal: moderateScale(8),
    borderRadius: moderateScale(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#EF4444',
  },
  count: { fontFamily: FontFamily.bold, fontSize: moderateScale(11), color: '#FFFFFF' },
});
