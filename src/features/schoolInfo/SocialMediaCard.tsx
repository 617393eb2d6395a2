import Globe from 'lucide-react-native/icons/globe';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { openWebAddress } from '@/platform/openUrl';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { InfoCard } from './InfoCard';
import { SocialIcon } from './SocialIcon';
import type { SocialMedia } from './schoolInfoRecord';

const PLATFORMS: { platform: keyof SocialMedia; label: string; color: string }[] = [
  { platform: 'facebook', label: 'Facebook', color: '#1877F2' },
  { platform: 'twitter', label: 'Twitter', color: '#1DA1F2' },
  { platform: 'instagram', label: 'Instagram', color: '#E4405F' },
  { platform: 'youtube', label: 'Youtube', color: '#FF0000' },
];

export function SocialMediaCard({ socialMedia }: { socialMedia: SocialMedia }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const links = PLATFORMS.filter(({ platform }) => socialMedia[platform]);
  if (links.length === 0) return null;
  return (
    <InfoCard glyph={<Globe size={16} color="#1C1C1E" />} title={t('schoolInfo.socialMedia')}>
      <View style={styles.links}>
        {links.map(({ platform, label, color }) => (
          <Touchable
            key={platform}
            role="link"
            onPress={() => openWebAddress(socialMedia[platform]).catch(() => undefined)}
            style={styles.link}
          >
            <SocialIcon platform={platform} color={color} />
            <AppText look="label">{label}</AppText>
          </Touchable>
        ))}
      </View>
    </InfoCard>
  );
}

const createStyles = styleFactory((colors) => ({
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    minHeight: 44,
    paddingHorizontal: Spacing.md,
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
}));
