import { ImageViewerModal } from '@/components/attachments/AttachmentViewerModal';
import { BottomSheet } from '@/components/BottomSheet';
import { FailedLoad } from '@/components/FailedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { AnnouncementDetailSheet } from './AnnouncementDetailSheet';
import { EventDetailSheet } from './EventDetailSheet';
import { SheetFrame } from './SheetFrame';
import type { Sheets } from './useSheets';

/** Whatever lies open over an Announce tab. One frame serves both sheets, so that one can take the other's place. */
export function ItemSheets({ sheets }: { sheets: Sheets }) {
  const { t } = useAppTranslation();
  const { announcement, event, photoUrl, isLoading = false } = sheets.opened;

  const renderSheet = () => {
    if (announcement) return <AnnouncementDetailSheet key={announcement.id} item={announcement} sheets={sheets} />;
    if (event?.item) return <EventDetailSheet key={event.id} event={event.item} sheets={sheets} />;
    return event ? (
      <SheetFrame title="" isLoading={isLoading} onClose={sheets.close}>
        <FailedLoad text={t('announcement.eventDetailLoadFailed')} onRetry={() => void sheets.openEvent(event.id)} />
      </SheetFrame>
    ) : null;
  };

  return (
    <>
      <BottomSheet visible={!!announcement || !!event} onClose={sheets.close} height="85%" hasCloseButton>
        {renderSheet()}
      </BottomSheet>
      <ImageViewerModal
        visible={!!photoUrl}
        imageUrl={photoUrl}
        onClose={sheets.close}
        onDownload={sheets.saveOpenPhoto}
      />
    </>
  );
}
