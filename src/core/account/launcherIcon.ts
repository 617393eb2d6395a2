import { iconSwitcher } from '@/platform/launcherIcon';
import { DEFAULT_SCHOOL_DISPLAY_NAME } from './schoolBranding';
import schoolIcons from './schoolIcons.json';

type SchoolIcon = {
  /** The first label of the school server's host name, lower case. */
  subdomain: string;
  name: string;
  iconName: string;
  displayName: string;
  alternativeSubdomains?: string[];
};

export const DEFAULT_ICON = 'default-school-icon';
const APP_ENTRY = '.MainActivity';

export const SCHOOL_ICONS: SchoolIcon[] = schoolIcons.schools;
/** For servers whose first label alone would not tell the school. */
const ICONS_BY_HOST: Record<string, string | undefined> = schoolIcons.exactHosts;
const LAUNCHER_ENTRIES: Record<string, string | undefined> = schoolIcons.launcherEntries;

const withoutScheme = (url: string) => url.replace(/^https?:\/\//i, '');

function normalizeHost(url: string) {
  try {
    return new URL(url.includes('://') ? url : `https://${url}`).hostname.toLowerCase();
  } catch {
    return (withoutScheme(url).split('/')[0] ?? '').toLowerCase();
  }
}

export function extractSubdomain(url: string) {
  const [label = '', ...rest] = withoutScheme(url).split('.');
  return (rest.length ? label : (label.split('/')[0] ?? '')).toLowerCase();
}

const findByLabel = (label: string) =>
  SCHOOL_ICONS.find((school) => school.subdomain === label) ??
  SCHOOL_ICONS.find((school) => school.alternativeSubdomains?.includes(label));

function findByUrl(url: string) {
  const label = extractSubdomain(url);
  if (!label) return undefined;
  return (
    findByLabel(label) ?? SCHOOL_ICONS.find(({ subdomain }) => subdomain.includes(label) || label.includes(subdomain))
  );
}

const iconOfHost = (url: string) => ICONS_BY_HOST[normalizeHost(url)];

export const getSchoolIconNameBySubdomain = (url: string) =>
  iconOfHost(url) ?? findByUrl(url)?.iconName ?? DEFAULT_ICON;

export const getSchoolIconName = (label: string) => findByLabel(label.toLowerCase())?.iconName ?? DEFAULT_ICON;

export const getSchoolDisplayNameBySubdomain = (url: string) =>
  (!iconOfHost(url) && findByUrl(url)?.displayName) || DEFAULT_SCHOOL_DISPLAY_NAME;

export const getSchoolDisplayName = (label: string) =>
  findByLabel(label.toLowerCase())?.displayName ?? DEFAULT_SCHOOL_DISPLAY_NAME;

export const isIconSwitchingSupported = () => !!iconSwitcher;

async function switchTo(launcherEntry: string) {
  try {
    await iconSwitcher?.changeIcon(launcherEntry);
    return !!iconSwitcher;
  } catch {
    return false;
  }
}

const switchToIcon = (iconName: string) => switchTo(LAUNCHER_ENTRIES[iconName] ?? APP_ENTRY);

/** Gives the app the icon of the school whose server this is; tells whether the icon was switched. */
export const changeAppIconBySubdomain = (url: string) => switchToIcon(getSchoolIconNameBySubdomain(url));

/** As `changeAppIconBySubdomain`, and also takes a school's label alone. */
export const changeAppIcon = (school: string) =>
  school.includes('.') || school.includes('://')
    ? changeAppIconBySubdomain(school)
    : switchToIcon(getSchoolIconName(school));

export const resetToDefaultIcon = () => switchTo(APP_ENTRY);
