/**
 * What every command needs first: tools, packages, a browser, the built web application.
 * Runs before any package is installed, so it stands on Node.js alone.
 */
const { spawn } = require('node:child_process');
const { createHash } = require('node:crypto');
const fs = require('node:fs');
const path = require('node:path');
const { stripVTControlCharacters } = require('node:util');

const root = path.join(__dirname, '..');
process.chdir(root);

const WEB = 'dist/web';
const WEB_SOURCES = [
  'src',
  'public',
  'scripts/pdfPage.js',
  'app.config.js',
  'babel.config.js',
  'deployment.json',
  'metro.config.js',
  'package.json',
  'package-lock.json',
  'tsconfig.json',
];

/** Ends the command with one sentence for the person who started it. */
function fail(sentence) {
  console.error(sentence);
  process.exit(1);
}

const readJson = (file) => {
  try {
    return JSON.parse(fs.readFileSync(file, 'utf8'));
  } catch {
    return undefined;
  }
};

/** Runs a program to its end and keeps what it says. */
function run(program, args, env = {}, cwd = root) {
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(program, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const end = (code) =>
      resolve({
        ok: code === 0,
        output: stripVTControlCharacters(output),
        seconds: (Date.now() - started) / 1000,
      });
    const listen = (stream) => stream.setEncoding('utf8').on('data', (text) => (output += text));
    listen(child.stdout);
    listen(child.stderr);
    child.on('error', (error) => {
      output += error.message;
      end(1);
    });
    child.on('close', end);
  });
}

/** The line of a long output that says what went wrong. */
function firstError(output) {
  const lines = output.split('\n');
  const line =
    lines.find((text) => /error/i.test(text)) ?? lines.find((text) => text.trim()) ?? 'no reason given';
  return line.replace(/^\w*Error:\s*/, '').trim();
}

/** Runs a package's own command, such as "jest" or "expo". */
function runPackage(name, args, env, cwd) {
  const folder = path.join(root, 'node_modules', name);
  const { bin } = readJson(path.join(folder, 'package.json'));
  const file = typeof bin === 'string' ? bin : (bin[path.basename(name)] ?? Object.values(bin)[0]);
  return run(process.execPath, [path.join(folder, file), ...args], env, cwd);
}

function checkNode() {
  const { node } = process.versions;
  if (Number.parseInt(node, 10) < 20) fail(`Node.js 20 or later is needed; this is ${node}.`);
}

/** npm notes in node_modules what it has installed; what the lock file asks for must be there. */
function missingPackages() {
  const installed = readJson('node_modules/.package-lock.json')?.packages ?? {};
  const wanted = readJson('package-lock.json')?.packages ?? {};
  return Object.keys(wanted).filter(
    (name) => name && !wanted[name].optional && installed[name]?.version !== wanted[name].version,
  );
}

async function installPackages() {
  if (missingPackages().length === 0) return;
  console.log('Installing packages (a minute or two the first time) …');
  const what = fs.existsSync('node_modules') ? ['install', '--no-save'] : ['ci'];
  const args = [...what, '--no-audit', '--no-fund', '--fetch-retry-mintimeout=1000'];
  const npm = process.env.npm_execpath;
  const { ok, output } = await (npm ? run(process.execPath, [npm, ...args]) : run('npm', args));
  if (ok) return;
  if (/ENOENT/.test(output) && !npm) fail('npm is needed to install the packages, and it is not on PATH.');
  if (/ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ECONNRESET|ETIMEDOUT|ENETUNREACH|network/.test(output))
    fail(
      'The packages could not be installed: the npm registry does not answer. Check the network and try again.',
    );
  const reason = output.match(/^npm (?:error|ERR!) (?!code)(.+)/m)?.[1] ?? 'npm gave no reason';
  fail(`The packages could not be installed: ${reason}`);
}

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(path.delimiter)
    .map((folder) => path.join(folder, name))
    .find((file) => fs.existsSync(file));

/** What users have, and so what the bench measures in. */
const WHOLE_BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
/** The shell without windows takes a third of the processor time for each journey's start. */
const BROWSERS = ['chromium-headless-shell', ...WHOLE_BROWSERS];

/** The browser named by the setting CHROMIUM, else one of `names` on PATH, else the first of them, newly installed. */
async function installBrowser(names = BROWSERS) {
  const findBrowser = () => names.map(onPath).find(Boolean);
  const named = process.env.CHROMIUM;
  if (named && !fs.existsSync(named)) fail(`The setting CHROMIUM names ${named}, which is not there.`);
  let browser = named ?? findBrowser();
  if (!browser && onPath('apt-get') && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    await run('apt-get', ['update'], env);
    await run('apt-get', ['install', '-y', '--no-install-recommends', names[0]], env);
    browser = findBrowser();
  }
  return (
    browser ?? fail('The journeys need Chromium: install it, or name its program in the setting CHROMIUM.')
  );
}

/** Changes whenever a file does that the web application is built from; tests don't count. */
function fingerprint(sources) {
  const hash = createHash('sha256');
  const add = (name) => {
    if (!fs.existsSync(name) || /\.test\.tsx?$/.test(name)) return;
    if (fs.statSync(name).isDirectory()) {
      for (const entry of fs.readdirSync(name).sort()) add(`${name}/${entry}`);
    } else hash.update(name).update('\0').update(fs.readFileSync(name)).update('\0');
  };
  sources.forEach(add);
  return hash.digest('hex');
}

const isRunning = (pid) => {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
};

/** Builds that were broken off leave their folder, named after a process that is gone. */
function clearBrokenOff(folder) {
  const parent = path.dirname(folder);
  if (!fs.existsSync(parent)) return;
  for (const name of fs.readdirSync(parent)) {
    const pid = name.startsWith(`${path.basename(folder)}-`) && Number(name.split('-').at(-1));
    if (pid && !isRunning(pid)) fs.rmSync(path.join(parent, name), { recursive: true });
  }
}

const EXPO_SETTINGS = { EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };

/** Builds for the browser into `folder`, if anything has changed since. */
async function buildWeb({ project = root, sources = WEB_SOURCES, folder = WEB } = {}) {
  const stamp = path.join(folder, 'sources.txt');
  const wanted = fingerprint(sources);
  if (fs.existsSync(stamp) && fs.readFileSync(stamp, 'utf8') === wanted)
    return { ok: true, output: '', seconds: 0 };
  console.log('Building the web application …');
  clearBrokenOff(folder);
  // Built beside the folder and moved into place, so that nobody is served half a build.
  const fresh = `${folder}-${process.pid}`;
  const args = ['export', '--platform', 'web', '--output-dir', path.resolve(fresh)];
  const result = await runPackage('expo', args, EXPO_SETTINGS, project);
  if (result.ok) {
    fs.writeFileSync(path.join(fresh, 'sources.txt'), wanted);
    fs.rmSync(folder, { recursive: true, force: true });
    fs.renameSync(fresh, folder);
  } else fs.rmSync(fresh, { recursive: true, force: true });
  return result;
}

module.exports = {
  EXPO_SETTINGS,
  WEB,
  WHOLE_BROWSERS,
  buildWeb,
  checkNode,
  fail,
  firstError,
  installBrowser,
  installPackages,
  run,
  runPackage,
};
