import { showAlert } from '@/platform/alert';
import { readBuildSettings } from '@/platform/buildSettings';
import { copyText } from '@/platform/clipboard';
import { openContact, openWebAddress } from '@/platform/openUrl';

export const USER_MANUAL_GUIDE_URL = String(readBuildSettings().USER_MANUAL_GUIDE_URL ?? '');

export const sanitizePhoneNumber = (phoneNumber: string) => phoneNumber.replace(/[^\d+]/g, '');

async function copyPhoneNumber(phoneNumber: string) {
  const isCopied = await copyText(phoneNumber).catch(() => false);
  if (isCopied) showAlert('Copied', 'Phone number copied to clipboard.');
}

export async function openPhoneDialer(phoneNumber: string): Promise<void> {
  const number = sanitizePhoneNumber(phoneNumber);
  if (!number) {
    showAlert('Invalid Number', 'This phone number cannot be dialed.');
    return;
  }
  // Some dialers only take a national number with its country code.
  const attempts = number.startsWith('0') ? [number, `+95${number.slice(1)}`] : [number];
  for (const attempt of attempts) {
    try {
      await openContact(`tel:${attempt}`);
      return;
    } catch {}
  }
  showAlert(
    'Unable to Call',
    `Could not open the phone dialer for ${phoneNumber}. Copy the number and dial manually?`,
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Copy Number', onPress: () => void copyPhoneNumber(phoneNumber) },
    ],
  );
}

export async function openEmailComposer(address: string): Promise<void> {
  const recipient = address.trim();
  if (!recipient) return;
  try {
    await openContact(`mailto:${recipient}`);
  } catch {
    showAlert('Error', 'Failed to open email app. Please try again.');
  }
}

export async function openUserManualGuide(): Promise<void> {
  try {
    await openWebAddress(USER_MANUAL_GUIDE_URL);
  } catch {
    showAlert('Unable to open link', USER_MANUAL_GUIDE_URL);
  }
}
