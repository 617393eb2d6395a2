import { sanitizePhoneNumber } from '@/components/contactHelpers';
import { showAlert } from '@/platform/alert';
import { readBuildSettings } from '@/platform/buildSettings';
import { canOpenContact, openContact } from '@/platform/openUrl';

/** Calls the school's cashier. No page has a button for it yet. */
export async function handleContactCashier(): Promise<void> {
  const address = `tel:${sanitizePhoneNumber(String(readBuildSettings().CASHIER_PHONE ?? ''))}` as const;
  try {
    await openContact(address);
  } catch {
    if (await canOpenContact(address)) showAlert('Error', 'Failed to make phone call. Please try again.');
    else showAlert('Cannot Make Call', 'Your device does not support phone calls.');
  }
}
