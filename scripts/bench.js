/**
 * npm run bench           how long a user waits, as ratios measured in one run in the browser
 * npm run bench presses   one group alone: start, ward, presses, growth or waits
 */
const fs = require('node:fs');
const path = require('node:path');
const {
  WEB,
  WHOLE_BROWSERS,
  buildWeb,
  checkNode,
  fail,
  firstError,
  installBrowser,
  installPackages,
} = require('./prepare');

async function build(options) {
  const { ok, output } = await buildWeb(options);
  if (!ok) fail(`The web application could not be built: ${firstError(output)}`);
}

/** Builds an application of one file, scripts/bench/<name>.tsx, with the settings that the toolkit starts with. */
async function buildSmall(name) {
  const project = path.resolve('dist/bench', name);
  const source = `scripts/bench/${name}.tsx`;
  const expo = { name, slug: name, platforms: ['web'], web: { bundler: 'metro', output: 'single' } };
  const settings = `const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.watchFolders = [${JSON.stringify(path.resolve('node_modules'))}];
module.exports = config;`;
  fs.mkdirSync(project, { recursive: true });
  fs.copyFileSync(source, path.join(project, 'index.tsx'));
  fs.writeFileSync(path.join(project, 'package.json'), JSON.stringify({ name, main: 'index.tsx' }));
  fs.writeFileSync(path.join(project, 'app.json'), JSON.stringify({ expo }));
  fs.writeFileSync(path.join(project, 'metro.config.js'), settings);
  const folder = `${project}-web`;
  await build({ project, folder, sources: [source, 'package-lock.json'] });
  return folder;
}

async function bench() {
  checkNode();
  await installPackages();
  const browser = await installBrowser(WHOLE_BROWSERS);
  require('tsx/cjs');
  const { groups, measure } = require('./bench/measure.ts');
  const known = Object.keys(groups);
  const names = process.argv.length > 2 ? process.argv.slice(2) : known;
  if (!names.every((name) => known.includes(name))) fail(`The groups are: ${known.join(', ')}.`);
  if (!process.env.WEB) await build();
  await measure(names, { web: process.env.WEB ?? WEB, buildSmall }, browser);
}

bench();
