import { useEffect } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { getFavoriteSchools, subscribeFavoriteSchools } from './favoriteSchools';

/** The favourites of this phone, always as they are now, whichever screen has changed them. */
export function useFavoriteSchools() {
  const load = useKeyedLoad('favorites', getFavoriteSchools, { refreshesOnReturn: true });
  const { change } = load;
  useEffect(() => subscribeFavoriteSchools((favorites) => change(() => favorites)), [change]);
  return {
    load,
    isFavorite: (id: RecordId) => !!load.data?.some((favorite) => isSameId(favorite.id, id)),
  };
}
