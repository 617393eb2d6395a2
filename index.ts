import { registerRootComponent } from 'expo';
import { AppState } from 'react-native';
import { listenForPush } from '@/notifications/pushService';
import { registerFonts } from '@/platform/fonts';
import { App } from '@/shell/App';

try {
  // Android also starts the app without any screen, to hand over a message. Otherwise `App` sees to it, once its first
  // screen stands.
  if (AppState.currentState !== 'active') listenForPush();
} catch {
  // Without push the app still starts.
}

registerFonts();
registerRootComponent(App);
