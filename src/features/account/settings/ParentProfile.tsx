import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { GradientFill } from '@/components/GradientFill';
import type { AccountProfile } from '@/core/session/types';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

/** Who is signed in. */
export function ParentProfile({ profile: { name, email, phone } }: { profile: AccountProfile }) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <View style={styles.avatar}>
        <GradientFill colors={['#26BFFF', '#1E88E5']} />
        <AppText style={styles.initial} allowFontScaling={false}>
          {[...(name ?? '').trim()][0]?.toUpperCase() ?? 'U'}
        </AppText>
      </View>
      <View style={styles.texts}>
        <AppText look="heading" numberOfLines={1}>
          {name}
        </AppText>
        {email ? (
          <AppText look="body" numberOfLines={1}>
            {email}
          </AppText>
        ) : null}
        <AppText look="body" numberOfLines={1}>
          {phone || 'N/A'}
        </AppText>
      </View>
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md },
  avatar: {
    width: moderateScale(64),
    height: moderateScale(64),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.full,
  },
  initial: { color: '#FFFFFF', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize['2xl']) },
  texts: { flex: 1, gap: 2 },
}));
