import type { UnitReferral } from '@/core/records/patient';
import type { EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { Told } from '@/core/service/failures';
import { dataOf } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';

/** What only the web application can ask for, in every kind of request. */
const webOnlyRules = [
  'patolojiTalepFormuYok',
  'dogumRaporu',
  'sagSolZorunlu',
  'molekulerTetkikCokluOzelDurum',
  'ozellikliIzlemFormZorunlu',
  'tekrarGirisSebepZorunlu',
  'hizmetMakroStokDusumuYapilacak',
  'fromTopluPanel',
  'hivIstemNedeni',
  'disBolge',
  'birimZorunlu',
  'ftrKasKuvvetUzunlukOlcumForm',
  'sutKontrolSagSol',
  'getatBildirimForm',
  'bolgeSecimiZorunlu',
  'etanolForm',
  'kesiZorunlu',
  'selectList',
  'artroplasti',
  'profilaksiFormuZorunlu',
  'risRaporIstemiSorulsun',
  'hasKesiBoyutSayi',
  'ftrEklemHareketAciklikOlcumForm',
] as const;

const panelRules = [
  'ambulansYolUcretForm',
  'gebelikSonucuBildirimFormu',
  'genetikOnamForm',
  'htsUshasHizmetKoduKontrolListesiForm',
  'kardiyoverterDefibrilator',
  'otomatikIstekKabul',
  'taviKayitForm',
  'tibbiGerekceRaporu',
  'triyajKoduYesilHastalaraGirilsin',
  'ucretliHizmetOnamFormuUyari',
  'uygulamaSekliZorunlu',
] as const;

type Rule = (typeof webOnlyRules | typeof panelRules)[number] | 'mukerrerTetkikDurum' | 'hizmetEngelSebebi';

/** One of the lines that a service expands to, with what the hospital's rules ask for it. */
export interface CheckedLine extends Partial<Record<Rule, unknown>> {
  makroKodu?: string;
  makroAdi?: string;
  hizmetTurGrubu?: number;
  selectListName?: string;
  hizmetAciklamaGirisiZorunlu?: boolean | number;
  hizmetAciklamaMinKarakterSayisi?: number | string;
  /** The line as the service proposes it. */
  hastaHizmet?: { birimSevk?: UnitReferral; yapanBirim?: Partial<EnumItem> };
}

/** Rules come as flags, numbers or digits. */
export const isSet = (value: unknown) => value === true || value === 1 || value === '1';

export const isWebOnly = (line: CheckedLine) =>
  webOnlyRules.some((rule) => isSet(line[rule])) || isSet(line.mukerrerTetkikDurum);

const noRepeat: unknown[] = [undefined, null, false, 0, '0', ''];

export const isWebOnlyInPanel = (line: CheckedLine) =>
  [...webOnlyRules, ...panelRules].some((rule) => isSet(line[rule])) ||
  !noRepeat.includes(line.mukerrerTetkikDurum) ||
  Boolean(line.hizmetEngelSebebi);

/** Asks which rules hold for services that are about to be requested. */
export async function checkServices(services: object[]): Promise<CheckedLine[]> {
  const lines = await dataOf(HttpClient.Post<CheckedLine[] | null>('medical/add/patientService/', services));
  if (!Array.isArray(lines)) throw new Error('The check of the services brought no lines');
  return lines;
}

/** Ends a save, with a word to the user, when one of the lines can't be asked for here. */
export function stopAt(
  lines: readonly CheckedLine[],
  isReserved: (line: CheckedLine) => boolean,
  text = 'Güncelleme işlemlerini geçici süre ile web uygulama üzerinden gerçekleştirebilirsiniz.',
): void {
  if (!lines.some(isReserved)) return;
  notice('Uyarı', text);
  throw new Told('The web application has to ask for one of the services');
}
