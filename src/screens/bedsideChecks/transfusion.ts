import { withDashes, withoutSeconds } from '@/core/records/dates';
import type { PatientPanel, UnitReferral } from '@/core/records/patient';
import type { EnumItem, Staff } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { refuseOvertaken, sameBy } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { useLoad } from '@/core/service/useLoad';

/** The bag that the blood centre has issued. */
interface Bag {
  kanNo?: string;
  /** ISBT 128: unit number and component code. */
  isbtUniteNo?: string;
  isbtBilesenNo?: string;
  kanGrubu?: EnumItem;
  sonKullanmaTarihi?: string;
  kanMerkeziUrun?: EnumItem & { hacimBilgi?: string | number };
  ayirma?: unknown;
  bcUzaklastirma?: unknown;
  filtreleme?: unknown;
  havuzlama?: unknown;
  isinlama?: unknown;
  bolme?: unknown;
}

/** One observation of the patient during a transfusion. */
export interface TransfusionMonitorRecord {
  id: number | null;
  izlemZamani?: string;
  sure?: string;
  tansiyon?: string;
  nabiz?: number | null;
  ates?: number | null;
  saturasyon?: number | null;
  solunum?: number | null;
  mudahale?: string;
  mean?: string;
  izleyen?: string;
  aciklama?: string;
}

export interface Transfusion {
  id: number;
  baslangicTarihi?: string;
  /** Once it has ended. */
  bitisTarihi?: string;
  sonlandiranKullanici?: Staff;
  tamamlandi?: number;
  reaksiyonGoruldu?: number;
  neden?: string | number | null;
  transfuzyonDetaylist?: { transfuzyonEnumId: number; deger?: string | number | null }[];
  transfuzyonIzlemlist?: TransfusionMonitorRecord[];
}

/** One blood product issued to an admission: `talepDetayStok`. */
export interface IssuedProduct {
  id: number;
  cikisTarihi?: string;
  servisTeslimAlmaTarihi?: string | null;
  transfuzyon?: Transfusion | null;
  kanMerkeziStok?: Bag;
  kanMerkeziTalepDetay?: {
    talepDurum?: EnumItem;
    kanMerkeziTalep?: {
      hastaBirimSevk?: UnitReferral & { hastaGelis?: { hasta?: { kimlik?: { kanGrubu?: EnumItem } } } };
    };
  };
}

export interface BagInfo {
  talepDetayStok?: IssuedProduct;
  /** The cross-match was found compatible. */
  cross?: unknown;
  urunTemin?: string;
  planlanaTransfuzyonSure?: string;
}

/** What the screens of one product are opened with. */
export interface ProductParams {
  item: IssuedProduct & { transfuzyonId?: number };
  /** The patient, when it isn't the open one. */
  parentPatientData: PatientPanel;
}

export const getBagInfo = (productId: number | undefined) =>
  HttpClient.Get<BagInfo>(servicePath`bloodcenter/transfusion/get/bagInfo/${productId}`);

/** What is known of a product now, its transfusion included. */
export const useBagInfo = (product: IssuedProduct | undefined) =>
  useLoad(() => recordOf(getBagInfo(product?.id), 'talepDetayStok'), [product?.id], {
    ready: product !== undefined,
    overlay: true,
  });

/** A part of what is known of a product, as it is by now: for changes, which never bring back what has been deleted. */
export async function newestOf<Part extends object>(
  productId: number | undefined,
  find: (transfusion: Transfusion) => Part | undefined,
): Promise<Part> {
  const part = ({ talepDetayStok }: BagInfo) =>
    talepDetayStok?.transfuzyon ? find(talepDetayStok.transfuzyon) : undefined;
  return part(await recordOf(getBagInfo(productId), part)) as Part;
}

const isSameProgress = sameBy(({ servisTeslimAlmaTarihi, transfuzyon }: IssuedProduct) => ({
  servisTeslimAlmaTarihi,
  begun: transfuzyon?.id,
  ended: transfuzyon?.bitisTarihi,
}));

/** For a step that a colleague may have taken on another phone: it is neither taken twice nor written over. */
export function unlessOvertaken(seen: IssuedProduct, now: IssuedProduct | undefined): IssuedProduct {
  return now && isSameProgress(now, seen) ? now : refuseOvertaken();
}

export const UNIT_NUMBER = 'Isbt Ünite No:';

/** Names a bag where something is asked about it. */
export const unitOf = ({ kanMerkeziStok }: IssuedProduct) =>
  `${UNIT_NUMBER} ${kanMerkeziStok?.isbtUniteNo ?? ''}`;

/** "DD-MM-YYYY HH:mm" */
export const buttonMoment = (moment: string) => withDashes(withoutSeconds(moment));

const features = {
  ayirma: 'Ayırma',
  bcUzaklastirma: 'BC Uzaklaştırma',
  filtreleme: 'Filtre',
  havuzlama: 'Havuzlama',
  isinlama: 'Işınlama',
  bolme: 'Bölme',
} as const;

/** What is to be compared with the bag before it is given. */
export function productFacts({
  talepDetayStok,
  cross,
  urunTemin,
}: BagInfo): Record<string, string | undefined> {
  const bag = talepDetayStok?.kanMerkeziStok ?? {};
  const processed = (Object.keys(features) as (keyof typeof features)[]).filter((key) => bag[key]);
  return {
    'Ürün Adı: ': bag.kanMerkeziUrun?.adi,
    'Torba No: ': bag.kanNo,
    'ISBT No: ': `${bag.isbtUniteNo ?? ''}${bag.isbtBilesenNo ?? ''}`,
    'Kan Grubu: ': bag.kanGrubu?.adi,
    'Torba SKT: ': bag.sonKullanmaTarihi,
    'Temin: ': urunTemin,
    'Bileşen Özellikleri: ': [
      ...(cross ? ['Cross: Uygun'] : []),
      ...processed.map((key) => features[key]),
    ].join(' - '),
  };
}
