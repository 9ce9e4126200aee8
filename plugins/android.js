const {
  AndroidConfig: { Manifest, Styles },
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withDangerousMod,
  withGradleProperties,
} = require('expo/config-plugins');
const { readFileSync, writeFileSync } = require('node:fs');

/** Release builds die on the memory that the template leaves them. */
const memory = '-Xmx4096m -XX:MaxMetaspaceSize=1024m';

const withMemory = (config) =>
  withGradleProperties(config, (project) => {
    const key = 'org.gradle.jvmargs';
    project.modResults = [
      ...project.modResults.filter((entry) => entry.type !== 'property' || entry.key !== key),
      { type: 'property', key, value: memory },
    ];
    return project;
  });

/**
 * Other changes make the activity anew, and with it the app: home, with all that was typed gone. A hand scanner that
 * wakes up or falls asleep changes the "navigation".
 */
const survived = ['navigation', 'fontScale', 'density'];

/** The app stands upright until a table, a chart or a video turns it. */
const withActivity = (config) =>
  withAndroidManifest(config, (project) => {
    const { $ } = Manifest.getMainActivityOrThrow(project.modResults);
    $['android:screenOrientation'] = 'portrait';
    $['android:configChanges'] = [$['android:configChanges'], ...survived].join('|');
    return project;
  });

/** The dark mode of some makers paints over the colours of apps that have none of their own. */
const withOwnColours = (config) =>
  withAndroidStyles(config, (project) => {
    project.modResults = Styles.assignStylesValue(project.modResults, {
      add: true,
      parent: Styles.getAppThemeGroup(),
      name: 'android:forceDarkAllowed',
      value: 'false',
      targetApi: '29',
    });
    return project;
  });

const testKey = 'signingConfig signingConfigs.debug';
const ownKey = `
android {
    if (findProperty('releaseStoreFile')) {
        signingConfigs {
            release {
                storeFile file(findProperty('releaseStoreFile'))
                storePassword findProperty('releaseStorePassword')
                keyAlias findProperty('releaseKeyAlias')
                keyPassword findProperty('releaseStorePassword')
            }
        }
        buildTypes.release.signingConfig = signingConfigs.release
    } else {
        logger.warn('No releaseStoreFile: a release gets the key for tests, and no phone takes it as an update')
    }
}
`;
/** Gradle doesn't know that the scripts hold these, and would keep the old ones. */
const settings = `
tasks.withType(com.facebook.react.tasks.BundleHermesCTask).configureEach {
    inputs.properties(System.getenv().findAll { it.key.startsWith('EXPO_PUBLIC_') })
    inputs.files(new File(projectRoot).listFiles().findAll { it.name.startsWith('.env') })
}
`;

/** Each prebuild makes the Android project anew, so the maker's key and its name lie outside of it. */
const withRelease = (config) =>
  withAppBuildGradle(config, (project) => {
    if (!project.modResults.contents.includes(testKey)) throw new Error('The template signs in another way');
    project.modResults.contents += ownKey + settings;
    return project;
  });

const chromeClient =
  'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';
const handsOver = /(RESOURCE_(?:AUDIO|VIDEO)_CAPTURE\)\) \{\s*androidPermission = )[\w.]+;/g;

/**
 * The web view hands the camera and the microphone to any page that wants them, unasked, once the app has them
 * (react-native-webview/react-native-webview#2136). The maker's pages ask the app for photos and scans instead.
 */
const withBlindPages = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const file = require.resolve(chromeClient);
      const code = readFileSync(file, 'utf8');
      if (code.match(handsOver)?.length !== 2) throw new Error('The web view grants in another way');
      writeFileSync(file, code.replace(handsOver, '$1null;'));
      return project;
    },
  ]);

module.exports = (config) => withBlindPages(withRelease(withOwnColours(withActivity(withMemory(config)))));
