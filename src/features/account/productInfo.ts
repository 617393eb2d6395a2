import { readBuildSettings } from '@/platform/buildSettings';

/** Whom users reach for help and who made the app, as the build says; "" for what it leaves out. */
export function readProductInfo() {
  const settings = readBuildSettings();
  const read = (name: string) => String(settings[name] ?? '').trim();
  return {
    supportEmail: read('SUPPORT_EMAIL'),
    supportPhone: read('SUPPORT_PHONE'),
    developerName: read('DEVELOPER_NAME'),
    websiteUrl: read('WEBSITE_URL'),
  };
}
