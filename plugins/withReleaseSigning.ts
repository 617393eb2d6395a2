import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/** Read when the app is built, so that no password lies in a generated file. */
const SETTINGS = {
  storeFile: 'ANDROID_KEYSTORE',
  storePassword: 'ANDROID_KEYSTORE_PASSWORD',
  keyAlias: 'ANDROID_KEY_ALIAS',
};

const releaseConfig = `
        release {
            if (System.getenv('${SETTINGS.storeFile}')) storeFile file(System.getenv('${SETTINGS.storeFile}'))
            storePassword System.getenv('${SETTINGS.storePassword}')
            keyAlias System.getenv('${SETTINGS.keyAlias}')
            // keytool gives both the same one.
            keyPassword System.getenv('ANDROID_KEY_PASSWORD') ?: System.getenv('${SETTINGS.storePassword}')
        }`;

const check = `
gradle.taskGraph.whenReady { tasks ->
    def missing = [${[...Object.values(SETTINGS), 'API_BASE_URL']
      .map((name) => `'${name}'`)
      .join(', ')}].findAll { !System.getenv(it) }
    if (missing && tasks.hasTask("\${project.path}:preReleaseBuild")) {
        throw new GradleException("A release needs a key of its own and the address of its servers. Missing in the environment: \${missing.join(', ')}")
    }
}
`;

/**
 * Signs releases with the owner's key. The debug key, which comes with every new project, is everybody's: stores refuse it,
 * and anybody could sign an "update".
 */
function signReleases(buildGradle: string): string {
  if (buildGradle.includes('signingConfigs.release')) return buildGradle;
  const signed = buildGradle.replace(/(buildTypes \{[\s\S]*? release \{[\s\S]*?signingConfigs\.)debug/, '$1release');
  if (signed === buildGradle || !signed.includes('signingConfigs {')) {
    throw new Error('The generated build.gradle has another shape than withReleaseSigning knows.');
  }
  return signed.replace('signingConfigs {', `signingConfigs {${releaseConfig}`) + check;
}

const withReleaseSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (android) => {
    android.modResults.contents = signReleases(android.modResults.contents);
    return android;
  });

export default withReleaseSigning;
