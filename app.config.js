/** What a package is called and what it may do; a hospital's own values come from `deployment.json`. */
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');
const deployment = require('./deployment.json');
const { faultOf, needsPlainHttp } = require('./scripts/deploymentRules');

const BLUE = '#3E4DF9';
const MARK = './src/assets/launcher/mark.png';
const plainHttp = needsPlainHttp(deployment);

/** Acts only when a native project is generated: the browser and the Expo client do with the made-up hospital. */
function withDeploymentCheck(config) {
  const check = (project) => {
    const fault = faultOf(deployment);
    if (!fault) return project;
    // Thrown, the sentence would be buried in a stack trace.
    console.error(`\ndeployment.json can't work in a package: ${fault}.`);
    process.exit(1);
  };
  return withDangerousMod(withDangerousMod(config, ['android', check]), ['ios', check]);
}

/**
 * What the application follows by itself. For anything else Android ends the screens and starts anew, and what has been
 * typed is gone. A hand reader is a keyboard with arrows: it changes "navigation" when it connects, wakes or sleeps.
 */
const FOLLOWED = ['navigation', 'touchscreen', 'density', 'fontScale', 'locale', 'layoutDirection'];

const withLastingScreens = (config) =>
  withAndroidManifest(config, (project) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const already = activity.$['android:configChanges'].split('|');
    activity.$['android:configChanges'] = [...new Set([...already, ...FOLLOWED])].join('|');
    return project;
  });

module.exports = {
  name: 'zuvikmobile',
  slug: 'zuvikmobile',
  version: deployment.version,
  platforms: ['android', 'ios', 'web'],
  orientation: 'default',
  userInterfaceStyle: 'light',
  backgroundColor: '#FFFFFF',
  icon: './src/assets/launcher/icon.png',
  android: {
    package: deployment.applicationId,
    versionCode: deployment.versionCode,
    adaptiveIcon: { foregroundImage: MARK, monochromeImage: MARK, backgroundColor: BLUE },
    // What the application stores, the staff card's number among it, must not reach the phone owner's cloud.
    allowBackup: false,
    // The libraries ask for these; the application uses none of them.
    blockedPermissions: [
      'ACTIVITY_RECOGNITION',
      'READ_EXTERNAL_STORAGE',
      'RECORD_AUDIO',
      'SYSTEM_ALERT_WINDOW',
      'USE_BIOMETRIC',
      'USE_FINGERPRINT',
      'VIBRATE',
      'WRITE_EXTERNAL_STORAGE',
    ].map((name) => `android.permission.${name}`),
  },
  ios: {
    bundleIdentifier: deployment.applicationId,
    buildNumber: String(deployment.versionCode),
    supportsTablet: true,
    infoPlist: {
      CFBundleDevelopmentRegion: 'tr',
      NSAppTransportSecurity: { NSAllowsArbitraryLoads: plainHttp },
      NSLocalNetworkUsageDescription: 'Yerel ağ, hastanenin bilgi sistemine bağlanmak için kullanılır.',
    },
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-build-properties', { android: { usesCleartextTraffic: plainHttp } }],
    ['expo-splash-screen', { image: MARK, imageWidth: 200, backgroundColor: BLUE }],
    [
      'expo-camera',
      {
        cameraPermission: 'Kamera, barkod okumak ve hasta fotoğrafı çekmek için kullanılır.',
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Konumunuz, en yakın hastaneyi bulmak için kullanılır.',
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: false,
      },
    ],
    ['expo-secure-store', { faceIDPermission: false, configureAndroidBackup: false }],
    ['expo-sensors', { motionPermission: false }],
    withLastingScreens,
    withDeploymentCheck,
  ],
};
