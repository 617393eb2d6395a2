import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * The free map asks for OpenGL ES 3, and stores keep an app from phones without it, also where it calls that optional. Those
 * phones get a list in place of the map.
 */
const withOptionalFeatures: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(android.modResults);
    const openGl = { 'android:glEsVersion': '0x00030000', 'tools:node': 'remove' };
    // Who has no camera, as on some tablets, chooses pictures.
    const camera = { 'android:name': 'android.hardware.camera', 'android:required': 'false' as const };
    manifest['uses-feature'] = [{ $: openGl as never }, { $: camera }];
    return android;
  });

export default withOptionalFeatures;
