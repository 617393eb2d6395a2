import MapPin from 'lucide-react-native/icons/map-pin';
import MapPinOff from 'lucide-react-native/icons/map-pin-off';
import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import { Screen } from '@/components/Screen';
import { SkeletonBase } from '@/components/SkeletonBase';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { RefreshControl } from '@/platform/RefreshControl';
import type { ScreenProps } from '@/routing/defineRoutes';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { DirectoryCard } from '../DirectoryCard';
import { fetchPublicHomeData } from '../directoryClient';
import type { HomeStackParams } from '../routes';
import { HomeHero } from './HomeHero';
import { PublicHomeHeader } from './PublicHomeHeader';

const ACCENT = TeacherColors.headerBackground;

/** The first page for people without an account: in which region do they look for a school? */
export function PublicHomeScreen({ navigation }: ScreenProps<HomeStackParams, 'PublicHome'>) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { data: regions = [], ...load } = useKeyedLoad('regions', async () => (await fetchPublicHomeData()).regions);
  const count = regions.length > 0 && t('public.home.regionsCount', { count: regions.length });

  return (
    <Screen>
      <PublicHomeHeader
        onNotifications={() => navigation.navigate('Notifications')}
        onMenu={() => navigation.navigate('PublicMenu')}
      />
      <ScrollView
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        refreshControl={
          <RefreshControl
            refreshing={load.status === 'refreshing'}
            onRefresh={load.refresh}
            colors={[ACCENT]}
            tintColor={ACCENT}
          />
        }
      >
        {load.status === 'loading' ? (
          <PublicHomeSkeleton />
        ) : (
          <>
            <HomeHero />
            <AppText role="heading" look="detail" style={styles.label}>
              {[t('public.home.regionsTitle'), count].filter(Boolean).join(' · ')}
            </AppText>
            {regions.map(({ name, code }) => (
              <DirectoryCard
                key={name}
                mark={
                  <View style={styles.mark}>
                    <MapPin size={moderateScale(22)} color={inkOf(ACCENT, colors)} />
                  </View>
                }
                title={name}
                badge={code}
                onPress={() => navigation.navigate('SchoolList', { city: name })}
              />
            ))}
            {regions.length === 0 ? (
              <Card>
                <EmptyState
                  icon={<MapPinOff size={moderateScale(36)} color={colors.textTertiary} />}
                  message={t('public.home.emptyTitle')}
                  hint={t('public.home.emptySubtitle')}
                />
                <Button label={t('public.common.retry')} onPress={load.reload} />
              </Card>
            ) : null}
          </>
        )}
      </ScrollView>
    </Screen>
  );
}

const PublicHomeSkeleton = () => (
  <>
    <SkeletonBase height={108} borderRadius={Radius.lg} />
    <SkeletonBase width="40%" height={12} />
    {[1, 2, 3].map((card) => (
      <SkeletonBase key={card} height={72} borderRadius={Radius.lg} />
    ))}
  </>
);

const createStyles = styleFactory(() => ({
  content: { gap: moderateScale(10), padding: Spacing.md },
  label: { marginTop: Spacing.sm, textTransform: 'uppercase', letterSpacing: 0.5 },
  mark: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: `${ACCENT}20`,
  },
}));
