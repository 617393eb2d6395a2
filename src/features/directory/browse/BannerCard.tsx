import School from 'lucide-react-native/icons/school';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { GradientFill } from '@/components/GradientFill';
import { NetworkPicture } from '@/components/NetworkPicture';
import { Pager } from '@/components/Pager';
import { Touchable } from '@/components/Touchable';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { controlPlaneUrl } from '@/core/session/config';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { isWebAddress, openWebAddress } from '@/platform/openUrl';
import { Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { DeepBlueFill } from '../DeepBlueFill';
import { fetchBanners } from '../directoryClient';
import type { PublicBanner } from '../directoryTypes';

const HEIGHT = 200;
const NEXT_PAGE_MS = 4000;

/** The directory's pictures, not those of a school's server, to which `NetworkPicture` would send a path. */
const getBanners = async () =>
  (await fetchBanners()).map(({ image, link }) => ({
    image: image.startsWith('/') ? controlPlaneUrl(image) : image,
    link,
  }));

/** The directory's banners, one after the other. Without any it takes no room. */
export function BannerCard() {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const styles = createStyles(colors);
  const width = useWindowDimensions().width - 2 * Spacing.md;
  const { data: banners = [], status } = useKeyedLoad('banners', getBanners);
  const [current, setCurrent] = useState(0);
  const pages = banners.map((_, index) => String(index));
  const total = pages.length;

  useEffect(() => {
    if (total < 2) return;
    const timer = setInterval(() => setCurrent((last) => (last + 1) % total), NEXT_PAGE_MS);
    return () => clearInterval(timer);
  }, [total]);

  if (status === 'loading') {
    return (
      <View style={[styles.page, styles.centred, styles.block]}>
        <ActivityIndicator size="large" color={isDark ? colors.white : TeacherColors.headerBackground} />
      </View>
    );
  }
  if (total === 0) return null;
  return (
    <View style={styles.block}>
      <View style={styles.pages}>
        <Pager
          width={width}
          pages={pages}
          activePage={String(current)}
          onPageShown={(page) => setCurrent(Number(page))}
          renderPage={(page) => <BannerPage {...banners[Number(page)]} />}
        />
      </View>
      {total > 1 ? (
        <View style={styles.progress}>
          {pages.map((page) => (
            <View key={page} style={[styles.dot, page === String(current) && styles.currentDot]} />
          ))}
          <AppText look="detail" style={styles.count}>
            {t('public.banner.progress', { current: current + 1, total })}
          </AppText>
        </View>
      ) : null}
    </View>
  );
}

function BannerPage({ image, link = '' }: Partial<PublicBanner>) {
  const styles = createStyles(useTheme().colors);
  const drawing = (
    <>
      <DeepBlueFill />
      <NetworkPicture url={image}>
        <View style={[StyleSheet.absoluteFill, styles.centred]}>
          <School size={64} color="rgba(255, 255, 255, 0.6)" />
        </View>
      </NetworkPicture>
      <View style={styles.shade}>
        <GradientFill colors={['transparent', 'rgba(0, 0, 0, 0.6)']} />
      </View>
      <View style={[styles.circle, styles.largeCircle]} />
      <View style={[styles.circle, styles.smallCircle]} />
    </>
  );
  if (!isWebAddress(link)) return <View style={styles.page}>{drawing}</View>;
  const open = () => openWebAddress(link).catch(() => showAlert('Unable to open link', link));
  return (
    <Touchable role="link" aria-label={link} onPress={open} style={styles.page}>
      {drawing}
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  block: { marginBottom: Spacing.lg },
  pages: { height: HEIGHT },
  page: {
    height: HEIGHT,
    overflow: 'hidden',
    borderRadius: Radius.xl,
    backgroundColor: colors.isDark ? '#1C1C1E' : '#F5F5F8',
  },
  centred: { alignItems: 'center', justifyContent: 'center' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '60%', pointerEvents: 'none' },
  circle: { position: 'absolute', borderRadius: Radius.full, backgroundColor: 'rgba(255, 255, 255, 0.12)' },
  largeCircle: { top: -40, right: -30, width: 120, height: 120 },
  smallCircle: { top: 50, right: 50, width: 56, height: 56 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 12 },
  dot: {
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.isDark ? 'rgba(255,255,255,0.3)' : 'rgba(0,0,0,0.2)',
  },
  currentDot: { width: 24, backgroundColor: TeacherColors.headerBackground },
  count: { flex: 1, textAlign: 'right' },
}));
