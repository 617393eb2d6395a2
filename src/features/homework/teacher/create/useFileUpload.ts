import { useEffect, useState } from 'react';
import { useArePicturesComing, usePicturePicking } from '@/components/attachments/usePicturePicking';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { pickDocuments } from '@/platform/documents';
import { MAX_ATTACHMENTS_PER_HOMEWORK, MAX_FILE_SIZE } from '../../homeworkRules';
import { selectPhotos } from './attachments';
import type { LocalAttachment } from './homeworkDraft';

/** Not every picker says that it was closed. */
const LONGEST_PICKING_MS = 90_000;

export type FileUploadProps = {
  /** Of the form that they belong to. */
  draftKey: string;
  files: LocalAttachment[];
  onFilesChange: (update: (files: LocalAttachment[]) => LocalAttachment[]) => void;
};

/** Gathers up to five photos, or one PDF. */
export function useFileUpload({ draftKey, files, onFilesChange }: FileUploadProps) {
  const { t } = useAppTranslation();
  const [isPicking, setIsPicking] = useState(false);
  useEffect(() => {
    if (!isPicking) return;
    const timer = setTimeout(() => setIsPicking(false), LONGEST_PICKING_MS);
    return () => clearTimeout(timer);
  }, [isPicking]);

  const tellProblem = (textKey: string) => showAlert(t('common.error'), t(textKey));
  const tellTooLarge = (textKey: string) =>
    showAlert(t('homework.form.fileTooLarge'), t(textKey, { size: `${MAX_FILE_SIZE / 1024 ** 2}MB` }));

  const room = MAX_ATTACHMENTS_PER_HOMEWORK - files.length;
  const pickPictures = usePicturePicking(draftKey, { limit: room, quality: 0.8, longestSide: 1920 }, (pick) => {
    setIsPicking(false);
    if (pick.status === 'cancelled') return;
    if (pick.status !== 'picked') return tellProblem('homework.form.imagePickerError');
    const { photos, problem } = selectPhotos(pick.pictures);
    onFilesChange((last) => [...last, ...photos].slice(0, MAX_ATTACHMENTS_PER_HOMEWORK));
    if (problem === 'unsupported') tellProblem('homework.form.unsupportedImageType');
    if (problem === 'tooLarge') tellTooLarge('homework.form.photoSizeLimit');
  });
  const addPhotos = (source: 'camera' | 'library') => {
    setIsPicking(true);
    void pickPictures(source);
  };

  async function addPdf() {
    setIsPicking(true);
    const pick = await pickDocuments('application/pdf', { multiple: false });
    setIsPicking(false);
    if (pick.status === 'cancelled') return;
    const [file] = pick.status === 'picked' ? pick.pictures : [];
    if (!file) return tellProblem('homework.form.documentPickerError');
    if (file.size > MAX_FILE_SIZE) return tellTooLarge('homework.form.pdfSizeLimit');
    onFilesChange(() => [{ uri: file.uri, name: file.name, type: 'pdf', size: file.size }]);
  }

  // Also after the form was left and opened again.
  const arePicturesComing = useArePicturesComing(draftKey);
  return { isPicking: isPicking || arePicturesComing, addPhotos, addPdf };
}
