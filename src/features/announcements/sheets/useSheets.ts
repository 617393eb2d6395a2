import type { AnnouncementListActions, SheetSource } from './sheetSource';
import { useAnnouncementSheet } from './useAnnouncementSheet';
import { useEventSheet } from './useEventSheet';
import { useOpened } from './useOpened';
import { usePhotos } from './usePhotos';

export type Sheets = ReturnType<typeof useSheets>;

/** All that can lie open over an Announce tab. `owner` is the child that it speaks of; other roles have none. */
export function useSheets(source: SheetSource, list: AnnouncementListActions, owner = '') {
  const state = useOpened(owner);
  return {
    opened: state.opened,
    answerPlace: state.answerPlace,
    close: () => state.open({}),
    watch: state.watch,
    ...useAnnouncementSheet(state, source, list),
    ...useEventSheet(state, source),
    ...usePhotos(state, source.photoWords),
  };
}
