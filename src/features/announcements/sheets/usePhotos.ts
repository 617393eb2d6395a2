import { waitForModalDismiss } from '@/components/attachments/waitForModalDismiss';
import { getFullUrl } from '@/components/fullUrl';
import { useSending } from '@/core/http/useSending';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { GalleryPermissionError } from '@/platform/galleryTypes';
import { openWebAddress } from '@/platform/openUrl';
import type { PhotoWords } from './photoWords';
import { canSavePhotos, savePhoto } from './savePhoto';
import type { OpenedState } from './useOpened';

const tellPermissionRequired = () =>
  showAlert(i18n.t('announcement.permissionRequired'), i18n.t('announcement.storagePermissionRequired'));

/** Opens the photos of a sheet one at a time, and saves one or several. */
export function usePhotos({ opened, open, change, watch }: OpenedState, words: PhotoWords) {
  const { photoUrl, chosenUrls } = opened;
  const { isLoading: isSaving, send } = useSending();

  async function openInBrowser(url: string) {
    try {
      await openWebAddress(url);
      if (words.openedInBrowser) showAlert(...words.openedInBrowser());
    } catch {
      showAlert(...words.notOpened());
    }
  }

  async function saveOpenPhoto() {
    if (!photoUrl) return;
    if (!canSavePhotos) return openInBrowser(photoUrl);
    try {
      await savePhoto(photoUrl, words.fileName);
      showAlert(...words.saved());
    } catch (error) {
      if (error instanceof GalleryPermissionError) return tellPermissionRequired();
      showAlert(...words.notSaved(), [
        { text: i18n.t('common.cancel'), style: 'cancel' },
        { text: words.openInBrowser(), onPress: () => void openInBrowser(photoUrl) },
      ]);
    }
  }

  async function saveChosenPhotos(urls: string[]) {
    if (!canSavePhotos) return showAlert(...words.cannotSaveChosen());
    let savedCount = 0;
    for (const url of urls) {
      try {
        await savePhoto(await getFullUrl(url), words.fileName);
        savedCount += 1;
      } catch (error) {
        if (error instanceof GalleryPermissionError) return tellPermissionRequired();
        if (words.needsAllChosen) return showAlert(...words.chosenNotSaved());
      }
    }
    change(() => ({ chosenUrls: undefined }));
    showAlert(...(savedCount > 0 ? words.chosenSaved(savedCount) : words.chosenNotSaved()));
  }

  return {
    isSaving,
    /** Chooses the photo while several are chosen; else it opens when its sheet has gone. */
    pressPhoto(url: string) {
      if (chosenUrls) {
        const others = chosenUrls.filter((chosen) => chosen !== url);
        return change(() => ({ chosenUrls: others.length < chosenUrls.length ? others : [...chosenUrls, url] }));
      }
      open({});
      const isUndisturbed = watch();
      waitForModalDismiss(async () => {
        const fullUrl = await getFullUrl(url);
        if (isUndisturbed()) open({ photoUrl: fullUrl });
      });
    },
    toggleChoosing: () => change(({ chosenUrls: last }) => ({ chosenUrls: last ? undefined : [] })),
    saveOpenPhoto: () => void send(saveOpenPhoto),
    saveChosenPhotos: () => void send(() => saveChosenPhotos(chosenUrls ?? [])),
  };
}
