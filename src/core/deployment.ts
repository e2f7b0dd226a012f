import { servedFrom } from '@/core/device/servedFrom';
import settings from '../../deployment.json';

/**
 * What differs from one installation to the next, read from `deployment.json`. The application knows no service
 * beside the ones named there.
 */

/** One hospital's instance of the service. */
export interface HospitalSite {
  /** Shown to the user; unique, because a stored site is found again by it. */
  name: string;
  /** Ends in "/api/". */
  baseUrl: string;
  /** The server address that the service wants to hear at sign-in; need not be the one of `baseUrl`. */
  ip: string;
  port: string;
  latitude?: number;
  longitude?: number;
}

/** One step of the search for a site that answers. */
export interface SiteProbe {
  site: string;
  timeout: number;
  /** Covers the screen again, in case an earlier answer has uncovered it. */
  covers?: boolean;
}

/** "DEV" adds the server-address screen and a development tab, "PREP" looks for a newer version in the store. */
export const env: string = settings.variant;
export const APP_VERSION: string = settings.version;

/** The application's page in the store; without one no version is compared. */
export const storePage: string = settings.storePage;

const absolute = (address: string) => (address.startsWith('/') ? servedFrom() + address : address);

/** What the variant "DEV" talks to when no address was typed. */
export const developmentService = absolute(settings.developmentService);

const sites: HospitalSite[] = settings.sites.map((site) => ({ ...site, baseUrl: absolute(site.baseUrl) }));

/** Stands in when no hospital's service answers; never offered for choice. */
export const centralSite = sites[0] as HospitalSite;
export const hospitalSites = sites.slice(1);

/** In the order in which sites are tried. */
export const siteProbes: SiteProbe[] = settings.probes;

/** Sites, as the parameter SEHIRHASTANESI91 names them, that record pain as a diagnosis and not as an assessment. */
export const painDiagnosisFormSites: readonly string[] = settings.painDiagnosisFormSites;

/** The site that does without the anaesthesia safety check of a surgery, named in the same way. */
export const anesthesiaCheckHiddenSiteKey: string = settings.anesthesiaCheckHiddenSiteKey;

/** The organisation in which a surgery opens on its forms. */
export const formsFirstOrganisationId: number = settings.formsFirstOrganisationId;

/** A picture archive as the service names it, and the address at which devices reach it. */
export interface PacsHost {
  host: string;
  address: string;
}

/** The first one whose host stands in a viewer's address counts. */
export const pacsHostReplacements: readonly PacsHost[] = settings.pacsHostReplacements;
