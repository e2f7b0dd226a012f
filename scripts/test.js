/**
 * npm test: every check, after installing what they need.
 *
 *   npm test -- unit [name]       tests of logic and widgets only
 *   npm test -- journeys [name]   journeys in the browser only; see e2e/harness.ts
 */
const { WEB, buildWeb, checkNode, fail, installBrowser, installPackages, runPackage } = require('./prepare');

const [part = 'all', ...names] = process.argv.slice(2);
const total = { passed: 0, failed: 0 };
const failures = [];

/** Prints how a check went, its output only when it failed. A failed check counts even if it ran no test. */
function report(name, { ok, output = '', seconds, passed = 0, failed = 0 }) {
  const count = passed + failed > 0 ? `, ${passed} of ${passed + failed} passed` : '';
  console.log(`${ok ? '✓' : '✗'} ${name}${count}, ${seconds.toFixed(1)} s`);
  total.passed += passed;
  total.failed += ok ? failed : Math.max(failed, 1);
  if (ok) return;
  failures.push(name);
  if (output) console.log(output);
}

const check = async (name, command, ...args) => report(name, await runPackage(command, args));

async function unitTests() {
  const result = await runPackage('jest', ['--passWithNoTests', ...names]);
  const count = (word) => Number(result.output.match(new RegExp(`^Tests:.*?(\\d+) ${word}`, 'm'))?.[1] ?? 0);
  report('tests', { ...result, passed: count('passed'), failed: count('failed') });
}

async function build() {
  if (process.env.WEB) return true;
  const result = await buildWeb();
  report('web build', result);
  return result.ok;
}

async function journeys(browser) {
  require('tsx/cjs');
  const { runJourneys } = require('../e2e/run.ts');
  const started = Date.now();
  const counted = await runJourneys(names.join(' '), process.env.WEB ?? WEB, browser);
  report('journeys', {
    ...counted,
    ok: counted.passed > 0 && counted.failed === 0,
    seconds: (Date.now() - started) / 1000,
  });
}

async function test() {
  if (!['all', 'unit', 'journeys'].includes(part)) fail('Usage: npm test -- [unit | journeys] [name]');
  checkNode();
  await installPackages();
  const browser = part === 'unit' ? undefined : await installBrowser();
  if (part === 'unit') await unitTests();
  else if (part === 'journeys') (await build()) && (await journeys(browser));
  else {
    const [built] = await Promise.all([
      build(),
      unitTests(),
      check('format and lint', '@biomejs/biome', 'ci', '.'),
      check('types', 'typescript'),
    ]);
    if (built) await journeys(browser);
  }
  if (failures.length > 0) console.log(`\nFailed: ${failures.join(', ')}`);
  console.log(`\n${total.passed} passed, ${total.failed} failed`);
  process.exitCode = total.failed === 0 ? 0 : 1;
}

test();
