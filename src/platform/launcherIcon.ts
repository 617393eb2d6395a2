import { requireOptionalNativeModule } from 'expo';

export type IconSwitcher = { changeIcon(launcherEntry: string): Promise<void> };

/** Switches the icon on the home screen. Absent outside our own Android build. */
export const iconSwitcher = requireOptionalNativeModule<IconSwitcher>('IconSwitcher');
