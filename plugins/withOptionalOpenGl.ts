import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const OPEN_GL_ES_3 = '0x00030000';

/** The free map needs OpenGL ES 3; stores would keep the whole app from phones without it. Those get a list instead. */
const withOptionalOpenGl: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(android.modResults);
    const features = manifest['uses-feature']?.filter(({ $ }) => $['android:glEsVersion'] !== OPEN_GL_ES_3) ?? [];
    const openGl = {
      'android:glEsVersion': OPEN_GL_ES_3,
      'android:required': 'false' as const,
      'tools:replace': 'android:required',
    };
    manifest['uses-feature'] = [...features, { $: openGl as never }];
    return android;
  });

export default withOptionalOpenGl;
