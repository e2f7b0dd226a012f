/**
 * Generates the Android project as a hospital would, in a folder of its own, and checks what a package made from it
 * would be called and allowed. Needs neither the Android SDK nor the network.
 */
const assert = require('node:assert/strict');
const fs = require('node:fs');
const os = require('node:os');
const path = require('node:path');
/**
 * Loading this module also changes the working directory to the project's root, and the relative
 * paths below rely on that.
 */
const { EXPO_SETTINGS, runPackage } = require('./prepare');
const deployment = require('../deployment.json');

/**
 * Copied under the same relative names into each generated project. deployment.json is absent
 * because generate writes its own there, and node_modules because it is linked.
 */
const SOURCES = ['app.config.js', 'package.json', 'scripts/deploymentRules.js', 'src/assets/launcher'];

/**
 * Compared in order with the sorted result of permissionsOf, so this list must stay alphabetical.
 * A library that brings a new permission fails the check until the name is added here or removed
 * in the application's manifest.
 */
const NEEDED = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'ACCESS_WIFI_STATE',
  'CAMERA',
  'INTERNET',
];

/** Generates the project for a hospital whose sites all have this address. */
async function generate(baseUrl) {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'android-project-'));
  try {
    for (const name of SOURCES) fs.cpSync(name, path.join(folder, name), { recursive: true });
    // A link spares copying the packages, and the clean-up below deletes the link without touching
    // what it points to.
    fs.symlinkSync(path.resolve('node_modules'), path.join(folder, 'node_modules'));
    const sites = deployment.sites.map((site) => ({ ...site, baseUrl }));
    const own = { variant: 'PREP', applicationId: 'org.example.bedside', versionCode: 42, sites };
    fs.writeFileSync(path.join(folder, 'deployment.json'), JSON.stringify({ ...deployment, ...own }));
    const args = ['prebuild', '--platform', 'android', '--no-install'];
    const { ok, output } = await runPackage('expo', args, EXPO_SETTINGS, folder);
    // After a failed run the files may not exist, so empty texts stand in for them and the caller
    // can still judge ok and output.
    const read = (name) => (ok ? fs.readFileSync(path.join(folder, 'android/app', name), 'utf8') : '');
    return { ok, output, manifest: read('src/main/AndroidManifest.xml'), gradle: read('build.gradle') };
  } finally {
    fs.rmSync(folder, { recursive: true });
  }
}

/** What is left once Gradle has merged the manifests of the installed libraries into the application's. */
function permissionsOf(manifest) {
  const libraries = fs
    .readdirSync('node_modules')
    .map((name) => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
    .filter((file) => fs.existsSync(file))
    .map((file) => fs.readFileSync(file, 'utf8'));
  const entries = [manifest, ...libraries].join().match(/<uses-permission[^>]*>/g);
  // Takes the part after the last dot, so "android.permission.CAMERA" gives CAMERA.
  const nameOf = (entry) => entry.match(/android:name="[^"]*\.(\w+)"/)[1];
  // An entry marked for removal cancels its name wherever else it occurs: if a library asks for
  // CAMERA and the application's manifest removes it, CAMERA is not in the result.
  const removed = entries.filter((entry) => entry.includes('tools:node="remove"')).map(nameOf);
  return [...new Set(entries.map(nameOf))].filter((name) => !removed.includes(name)).sort();
}

async function check() {
  // The three runs can overlap because each has a temporary folder of its own. They differ in the
  // address alone: https, http, and one without a host, which must be refused.
  const [secure, plain, hostless] = await Promise.all(
    ['https://his.example.org/api/', 'http://his.example.org/api/', '/api/'].map(generate),
  );
  for (const { ok, output, manifest, gradle } of [secure, plain]) {
    assert.ok(ok, output);
    assert.match(gradle, /applicationId ['"]org\.example\.bedside['"]/);
    assert.match(gradle, /versionCode 42\b/);
    assert.match(manifest, /android:allowBackup="false"/);
    assert.match(
      manifest,
      /android:configChanges="[^"]*\bnavigation\b/,
      'A hand reader that wakes starts the screens anew.',
    );
    assert.deepEqual(permissionsOf(manifest), NEEDED);
  }
  assert.match(secure.manifest, /android:usesCleartextTraffic="false"/);
  assert.match(plain.manifest, /android:usesCleartextTraffic="true"/);
  assert.ok(!hostless.ok, 'An address without a host is let into a package.');
  // The message may stand on any line of the tool's output, hence the m flag. It must quote the
  // refused address, so that a failure for some other reason doesn't pass.
  assert.match(hostless.output, /^deployment\.json can't work in a package: .*"\/api\/"/m);
  console.log('✓ Android project');
}

// A failed assertion rejects this promise, which nothing catches, so Node.js prints it and ends
// with an error code.
check();
