/** npm run bench: how long a user waits, as ratios measured in one run in the browser. */
const { WEB, buildWeb, checkNode, fail, firstError, installBrowser, installPackages } = require('./prepare');

const EMPTY = 'dist/empty';

async function bench() {
  checkNode();
  await installPackages();
  const browser = await installBrowser();
  const empty = { project: 'scripts/bench/empty', sources: ['scripts/bench/empty', 'package-lock.json'] };
  for (const build of [{}, { ...empty, folder: EMPTY }]) {
    const { ok, output } = await buildWeb(build);
    if (!ok) fail(`The web application could not be built: ${firstError(output)}`);
  }
  require('tsx/cjs');
  await require('./bench/measure.ts').measure(process.env.WEB ?? WEB, EMPTY, browser);
}

bench();
