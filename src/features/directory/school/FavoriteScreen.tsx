import Heart from 'lucide-react-native/icons/heart';
import { EmptyPage } from '@/components/EmptyPage';
import { LoadedList } from '@/components/LoadedList';
import { Screen } from '@/components/Screen';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { TeacherColors } from '@/theme';
import { PublicHeader } from '../PublicHeader';
import type { FavoriteStackParams } from '../routes';
import { SchoolCard } from '../SchoolCard';
import { useFavoriteSchools } from './useFavoriteSchools';

/** The schools whose hearts were tapped. */
export function FavoriteScreen({ navigation }: ScreenProps<FavoriteStackParams, 'FavoriteMain'>) {
  const { t } = useAppTranslation();
  const { load } = useFavoriteSchools();
  return (
    <Screen>
      <PublicHeader title={t('public.favorites.title')} showBackButton={false} />
      {load.data?.length === 0 ? (
        <EmptyPage Icon={Heart} title={t('public.favorites.emptyTitle')} text={t('public.favorites.emptySubtitle')} />
      ) : (
        <LoadedList
          load={load}
          data={load.data}
          color={TeacherColors.headerBackground}
          renderItem={({ item }) => (
            <SchoolCard school={item} onChosen={(school) => navigation.navigate('SchoolDetail', { school })} />
          )}
        />
      )}
    </Screen>
  );
}
