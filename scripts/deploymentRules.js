/** What `deployment.json` means for a package. Read by `app.config.js`, so it must bear any content. */

const APPLICATION_ID = /^[a-z][a-z\d]*(\.[a-z][a-z\d]*)+$/i;
const SERVICE_ADDRESS = /^https?:\/\/[^\s/:][^\s/]*\/(\S*\/)?$/;

const listOf = (value) => (Array.isArray(value) ? value : []);

/** The variant "DEV" builds http addresses from what the developer types. */
const needsPlainHttp = ({ variant, sites }) =>
  variant === 'DEV' || listOf(sites).some((site) => /^http:/.test(site?.baseUrl));

const addressFault = (what, address) =>
  SERVICE_ADDRESS.test(address)
    ? undefined
    : `${what} is "${address ?? ''}", and must be a whole address with its host and a closing slash, such as https://his.example.org/api/`;

/** The first reason why a package with these settings wouldn't work, if there is one. */
function faultOf({ applicationId, versionCode, variant, developmentService, sites, probes }) {
  if (!APPLICATION_ID.test(applicationId))
    return '"applicationId" must be words of letters and digits joined by dots, such as org.example.bedside';
  if (!Number.isInteger(versionCode) || versionCode < 1)
    return '"versionCode" must be a whole number from 1 up';
  if (listOf(sites).length === 0) return '"sites" names no site';

  const names = sites.map((site) => site?.name);
  for (const [index, name] of names.entries()) {
    if (!name || names.indexOf(name) < index) return `site ${index + 1} needs a "name" of its own`;
    const fault = addressFault(`the "baseUrl" of ${name}`, sites[index].baseUrl);
    if (fault) return fault;
  }

  if (!Array.isArray(probes)) return '"probes" must be a list, if only an empty one';
  for (const probe of probes) {
    if (!names.includes(probe?.site, 1))
      return `a probe names "${probe?.site ?? ''}", which is none of the sites after the first`;
  }

  return variant === 'DEV' ? addressFault('"developmentService"', developmentService) : undefined;
}

module.exports = { faultOf, needsPlainHttp };
