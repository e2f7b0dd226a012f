/**
 * npm start: the application and the local hospital service at one address.
 *
 *   npm start -- [--port 4000] [--host 0.0.0.0]     or the settings PORT and HOST
 */
const { networkInterfaces } = require('node:os');
const { parseArgs } = require('node:util');
const { WEB, buildWeb, checkNode, fail, firstError, installPackages } = require('./prepare');

function readOptions() {
  // The settings are only defaults: with PORT=5000 and --port 4001 the port is 4001, because the
  // parsed options are spread last. An option that isn't declared makes parseArgs throw, which
  // ends in the usage line.
  const { PORT: port = '4000', HOST: host = '127.0.0.1' } = process.env;
  try {
    const { values } = parseArgs({ options: { port: { type: 'string' }, host: { type: 'string' } } });
    return { port, host, ...values };
  } catch {
    return fail('Usage: npm start -- [--port 4000] [--host 0.0.0.0]');
  }
}

/** Where other devices on the same network find this machine. */
const networkAddresses = () =>
  Object.values(networkInterfaces())
    .flat()
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .map(({ address }) => address);

async function start() {
  checkNode();
  const { port, host } = readOptions();
  // The pattern alone would let 99999 through, so the upper limit is checked as well.
  if (!/^\d{1,5}$/.test(port) || Number(port) > 65535) fail(`${port} is no port number.`);
  // Must come before the build and before the require of tsx, since both use what lies in
  // node_modules.
  await installPackages();
  const { ok, output } = await buildWeb();
  if (!ok) fail(`The application could not be built: ${firstError(output)}`);

  // Teaches require to load TypeScript, so it has to run before the three .ts files below are
  // required.
  require('tsx/cjs');
  const { PASSWORD } = require('../local-service/areas/session.ts');
  const { staffSeeds } = require('../local-service/data/staff.ts');
  const { startLocalService } = require('../local-service/server.ts');
  try {
    await startLocalService({ port: Number(port), host, web: WEB });
  } catch (error) {
    if (error.code === 'EADDRINUSE')
      fail(`Port ${port} is in use: choose another with npm start -- --port 4001`);
    if (error.code === 'EACCES') fail(`Port ${port} is not open to you: choose one above 1023.`);
    if (error.code === 'EADDRNOTAVAIL' || error.code === 'ENOTFOUND')
      fail(`This machine has no address ${host}.`);
    throw error;
  }

  // These two mean every network interface and are no address to open, so the loopback address and
  // the machine's own IPv4 addresses are printed instead.
  const everywhere = host === '0.0.0.0' || host === '::';
  const addresses = everywhere ? ['127.0.0.1', ...networkAddresses()] : [host];
  console.log('\nOpen in a browser:');
  for (const address of addresses)
    console.log(`  http://${address.includes(':') ? `[${address}]` : address}:${port}`);
  console.log('\nSign in as:');
  for (const role of ['nurse', 'physician', 'pharmacist']) {
    // The fourth element of a seed is the role and the last one the user name. Each role listed
    // above needs at least one seed, or this line throws.
    const userName = staffSeeds.find(([, , , kind]) => kind === role).at(-1);
    console.log(`  ${role.padEnd(12)} user name ${userName.padEnd(10)} password ${PASSWORD}`);
  }
  console.log('\nWhat to try, with which codes: "A first shift" in README.md. Ctrl-C ends it.');
}

start();
