/**
 * Checks the rules that a deployment's settings must meet before a package is made, and when a
 * package needs plain http. Each row replaces whole top-level settings of `sound`, so a changed
 * `sites` must also suit the `probes` that stay.
 */
const { faultOf, needsPlainHttp } = require('../../scripts/deploymentRules');

const site = (name: string, baseUrl = 'https://his.example.org/api/') => ({ name, baseUrl });
/**
 * Merkez stands first, which makes it the central site; a probe may name Ova but not Merkez.
 */
const sound = {
  applicationId: 'org.example.bedside',
  versionCode: 3,
  variant: 'PREP',
  developmentService: '/api/',
  sites: [site('Merkez'), site('Ova')],
  probes: [{ site: 'Ova' }],
};

test.each([
  [{ applicationId: undefined }, 'applicationId'],
  [{ versionCode: '3' }, 'versionCode'],
  [{ sites: [] }, 'no site'],
  [{ sites: undefined }, 'no site'],
  [{ sites: [site('Ova'), site('Ova')] }, 'site 2 needs a "name"'],
  [{ sites: [site('Merkez'), site('Ova', '/api/')] }, 'of Ova is "/api/"'],
  [{ sites: [site('Merkez', 'http://:80/api/')] }, 'of Merkez'],
  [{ sites: [site('Merkez', 'https://his.example.org/api')] }, 'of Merkez'],
  [{ probes: [{ site: 'Yayla' }] }, 'names "Yayla"'],
  [{ probes: [{ site: 'Merkez' }] }, 'names "Merkez"'],
  [{ variant: 'DEV' }, 'developmentService'],
])('no package is made with %j', (change, reason) => {
  expect(faultOf({ ...sound, ...change })).toContain(reason);
});

// The last row has only https addresses and still expects true: the variant "DEV" is enough.
test.each([
  [{}, false],
  [{ sites: [site('Merkez')], probes: [] }, false],
  [{ sites: [site('Merkez'), site('Ova', 'http://10.0.0.5:8080/api/')] }, true],
  [{ variant: 'DEV', developmentService: 'https://test.example.org/api/' }, true],
])('a package with %j speaks plain http: %s', (change, plain) => {
  expect(faultOf({ ...sound, ...change })).toBeUndefined();
  expect(needsPlainHttp({ ...sound, ...change })).toBe(plain);
});
