import Check from 'lucide-react-native/icons/check';
import Star from 'lucide-react-native/icons/star';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { GradientFill } from '@/components/GradientFill';
import type { SelectedStudent } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { BadgeRows } from '../shared/BadgeRows';
import { PaleDisc } from '../shared/PaleDisc';
import { toAvatar } from '../shared/toAvatar';
import { type ChildBadge, isHighAchiever } from './childBadges';

const AMBER = '#F59E0B';

/** Who the child is, and what for the child is praised. */
export function ChildCard({ child, badges }: { child: SelectedStudent; badges: ChildBadge[] }) {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const styles = createStyles(colors);
  const grade = [child.grade, child.section].filter((text) => text && text !== 'N/A').join(' ');
  // In English in every language.
  const name = child.name || 'Student Name';
  return (
    <Card style={styles.card}>
      <View>
        <View style={styles.ring}>
          <GradientFill colors={[AMBER, '#EC4899', '#8B5CF6']} />
          <PaleDisc
            size={moderateScale(84)}
            color={AMBER}
            backgroundColor="#FFFFFF"
            text={toAvatar('', name).avatar}
            imageUrl={child.profile_image}
          />
        </View>
        <View style={styles.check}>
          <Check size={moderateScale(14)} color="#FFFFFF" />
        </View>
      </View>
      <AppText role="heading" style={styles.name}>
        {name}
      </AppText>
      <AppText look="body" style={styles.pill}>
        {grade || 'Grade'} • {child.student_id || 'Roll #'}
      </AppText>
      {isHighAchiever(badges) ? (
        <View style={styles.achiever}>
          <Star size={moderateScale(16)} color={AMBER} />
          <AppText look="label">{t('profile.highAchiever')}</AppText>
        </View>
      ) : null}
      {badges.length > 0 ? (
        <View style={styles.badges}>
          <BadgeRows badges={badges} isDark={isDark} />
        </View>
      ) : null}
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { alignItems: 'center', gap: Spacing.sm },
  ring: { padding: 4, overflow: 'hidden', borderRadius: Radius.full },
  check: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: moderateScale(26),
    height: moderateScale(26),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 2,
    borderColor: colors.surface,
    backgroundColor: '#10B981',
  },
  name: {
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.xl),
    textAlign: 'center',
  },
  pill: {
    paddingVertical: 6,
    paddingHorizontal: 14,
    overflow: 'hidden',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
    textAlign: 'center',
  },
  achiever: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  badges: {
    alignSelf: 'stretch',
    gap: Spacing.sm,
    marginTop: Spacing.xs,
    paddingTop: Spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.divider,
  },
}));
