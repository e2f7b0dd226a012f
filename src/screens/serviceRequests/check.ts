import type { UnitReferral } from '@/core/records/patient';
import type { EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { Told } from '@/core/service/failures';
import { bodyOf } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';

/** What only the web application can ask for, in every kind of request. */
const webOnlyRuleFlags = [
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
  'mukerrerTetkikDurum',
  'kesiZorunlu',
  'selectList',
  'artroplasti',
  'profilaksiFormuZorunlu',
  'risRaporIstemiSorulsun',
  'hasKesiBoyutSayi',
  'ftrEklemHareketAciklikOlcumForm',
] as const;

const panelWebOnlyRuleFlags = [
  ...webOnlyRuleFlags,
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

type Rule = (typeof panelWebOnlyRuleFlags)[number] | 'hizmetEngelSebebi';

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

export const isWebOnly = (line: CheckedLine) => webOnlyRuleFlags.some((rule) => isSet(line[rule]));

const noRepeat: unknown[] = [undefined, false, 0, '0', ''];

export const isWebOnlyInPanel = (line: CheckedLine) =>
  panelWebOnlyRuleFlags.some((rule) => isSet(line[rule])) ||
  !noRepeat.includes(line.mukerrerTetkikDurum) ||
  Boolean(line.hizmetEngelSebebi);

/** Asks which rules hold for services that are about to be requested. An answer may come without lines. */
export async function askRules(services: object[]): Promise<CheckedLine[] | undefined> {
  const { success, data } = await bodyOf(
    HttpClient.Post<CheckedLine[]>('medical/add/patientService/', services),
  );
  if (success === false) throw new Error('The service refused the check');
  return Array.isArray(data) ? data : undefined;
}

/** For requests of many services, which go on only with the lines. */
export async function checkServices(services: object[]): Promise<CheckedLine[]> {
  const lines = await askRules(services);
  if (!lines) throw new Error('The check of the services brought no lines');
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
