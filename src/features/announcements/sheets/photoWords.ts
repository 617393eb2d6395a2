import { i18n } from '@/i18n/i18n';
import { isMyanmarLocale } from '@/i18n/localizedFields';

type Words = readonly [title: string, message: string];

/** What the roles are told when they keep photos. */
export type PhotoWords = {
  saved: () => Words;
  notSaved: () => Words;
  notOpened: () => Words;
  /** The button that offers the browser where the photo could not be saved. */
  openInBrowser: () => string;
  /** What to do in the browser that has just opened. */
  openedInBrowser?: () => Words;
  chosenSaved: (count: number) => Words;
  chosenNotSaved: () => Words;
  /** In a browser, which can only save one photo after the other. */
  cannotSaveChosen: () => Words;
  /** One photo that cannot be saved makes the whole choice fail, so that it can be tried again. */
  needsAllChosen?: boolean;
  fileName: string;
};

const { t } = i18n;
const inMyanmar = (myanmar: string, others: string) => (isMyanmarLocale() ? myanmar : others);
const success = () => t('common.success');
const failure = () => inMyanmar('အမှား', t('common.error'));

const saved = () => [success(), t('announcement.imageSaved')] as const;
const notSaved = () => [t('common.error'), t('announcement.imageSaveFailed')] as const;

const OPEN_IN_BROWSER = 'Open in Browser';

export const GUARDIAN_PHOTO_WORDS: PhotoWords = {
  saved,
  notSaved,
  notOpened: notSaved,
  openInBrowser: () => OPEN_IN_BROWSER,
  chosenSaved: (count) => ['Success', `${count} images saved to gallery successfully`],
  chosenNotSaved: () => ['Error', 'Failed to save images'],
  cannotSaveChosen: () => ['Error', 'Failed to save images'],
  needsAllChosen: true,
  fileName: 'announcement_image',
};

export const OFFICE_PHOTO_WORDS: PhotoWords = {
  saved,
  notSaved,
  notOpened: notSaved,
  openInBrowser: () => OPEN_IN_BROWSER,
  openedInBrowser: () => [
    inMyanmar('ညွှန်ကြားချက်', 'Instructions'),
    inMyanmar('ပုံကို browser မှ manually သိမ်းဆည်းနိုင်ပါသည်', 'You can manually save the image from the browser'),
  ],
  chosenSaved: (count) => [
    success(),
    inMyanmar(`${count} ပုံကို Gallery သို့ သိမ်းဆည်းပြီးပါပြီ`, `Successfully saved ${count} images to gallery`),
  ],
  chosenNotSaved: notSaved,
  cannotSaveChosen: notSaved,
  fileName: 'announcement_image',
};

export const TEACHER_PHOTO_WORDS: PhotoWords = {
  ...OFFICE_PHOTO_WORDS,
  saved: () => [success(), inMyanmar('ပုံကို Gallery သို့ သိမ်းဆည်းပြီးပါပြီ', t('announcement.imageSaved'))],
  notSaved: () => [
    failure(),
    inMyanmar('ပုံကို သိမ်းဆည်း၍မရပါ။ Browser မှ manual သိမ်းဆည်းကြည့်ပါ', 'Failed to save image. Try manual save from browser?'),
  ],
  notOpened: () => [failure(), inMyanmar('ပုံကို ဖွင့်၍မရပါ', 'Cannot open image')],
  openInBrowser: () => inMyanmar('Browser မှ ဖွင့်မည်', OPEN_IN_BROWSER),
  chosenNotSaved: () => [t('common.error'), 'Failed to download selected images'],
  cannotSaveChosen: () => [t('common.error'), 'Native modules not available for download'],
  fileName: 'event_image',
};
