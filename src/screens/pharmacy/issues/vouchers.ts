import type { Choice } from '@/components/engines/filters/RecordFilter';
import type { AuditFields } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { reading } from '@/core/service/failures';
import { refuseOvertaken } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { criterion, dayRange, listBody, panel, sortBy, ZUVIK_ENUM } from '@/core/service/query';
import type { DoneWhen } from '@/core/service/save';
import { loadedId } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';
import { allRowsOf, loadStores, numbered, rowsOf, storeKind } from '../queries';

/** The record with which a ward store sends goods back to a main store. */
export interface IssueVoucher extends AuditFields {
  id: number;
  kodu?: string | number;
  /** The last two digits. */
  yil?: string;
  formType?: number;
  tasinirNo?: string;
  tarih?: string;
  depo?: Partial<Choice>;
  hedefDepo?: Partial<Choice> | null;
  aciklama?: string;
  vemrHareketTuru?: number | null;
  vemrGonderimDurumu?: boolean;
  khGrupNo?: number | string | null;
  cikisKurum?: string;
  cikisKurumBirlikIci?: string;
  faturaNo?: string;
  cikisTdmsKayitNo?: string;
  tutar?: number;
  porterAlmaETar?: string;
  teslimEtOnayTarihi?: string;
  klinikTeslimEtYapan?: string;
  eczaneKabulETar?: string;
  eczaneKabulYapan?: string;
}

/** The kind of stock exit that these vouchers are. */
export const FORM_TYPE = 10;
const WARD_STORE = 4;

export const loadWardStores = () =>
  loadStores([
    criterion('depoHareketTuru', 1, {
      index: 1,
      type: `${ZUVIK_ENUM}StokDepoHareketTuru`,
      isEnum: true,
      ...panel,
    }),
    storeKind(WARD_STORE, 2),
  ]);

export interface VoucherFilter {
  tarih: string;
  tarih2: string;
  depoId: number;
  /** 0 all, 1 not yet sent, 2 sent. */
  tahakkukDurumu: number;
  islemNo: string;
}

export const loadVouchers = ({ tarih, tarih2, depoId, tahakkukDurumu, islemNo }: VoucherFilter) =>
  allRowsOf<IssueVoucher>(
    'stock/get/StokCikisServisDepoAnaDepoTransfer/getKayitList',
    listBody(
      numbered(
        [
          ...dayRange('tarih', tarih, tarih2, panel),
          criterion('formType', String(FORM_TYPE), {
            type: `${ZUVIK_ENUM}StokCikisFormType`,
            isEnum: true,
            ...panel,
          }),
          criterion('depo.id', depoId, { isEnum: false, ...panel }),
          islemNo !== '' &&
            criterion('birimSevk.hastaGelis.kodu', `%${islemNo}`, {
              type: 'String',
              operator: 'LIKE',
              ...panel,
            }),
          criterion('tahakkukDurumu', tahakkukDurumu, { type: 'String', ...panel }),
        ],
        true,
      ),
      sortBy('kodu', 'DESC'),
      50,
    ),
  );

export const loadVoucher = (id: number | undefined) =>
  dataOf(HttpClient.Post<IssueVoucher>(servicePath`stock/get/StokCikisServisDepoAnaDepoTransfer/${id}`));

/** Where a voucher tells that its goods are on their way. */
export const ON_ITS_WAY = ['porterAlmaETar', 'teslimEtOnayTarihi', 'eczaneKabulETar'] as const;

/** Ends a change of a voucher that a colleague has sent on its way since it was `seen`; `tell` gets what it is by now. */
export async function refuseSent(
  seen: Partial<IssueVoucher> | undefined,
  signs: readonly (keyof IssueVoucher)[] = ON_ITS_WAY,
  tell?: (now: IssueVoucher) => void,
) {
  const now = await reading(loadVoucher(seen?.id));
  if (signs.some((sign) => now[sign] && !seen?.[sign])) refuseOvertaken(() => tell?.(now));
}

/** The same, where a number that it has got since counts, too. */
export const refuseGrouped = (seen: Partial<IssueVoucher> | undefined) =>
  refuseSent(seen, ['khGrupNo', ...ON_ITS_WAY]);

/** The store that the user works in from now on. */
export const setWorkingStore = (depoId: number) =>
  HttpClient.Post('stock/set/depoAmbar/calismaDepo', { depoId, tur: 'ServisCalismaDepo' });

interface LineChange {
  /** Ids of lines to delete. */
  gone?: readonly number[];
  added?: readonly object[];
}

/** A voucher's lines are added and deleted by one and the same request. */
export const changeLines = ({ gone = [], added = [] }: LineChange) =>
  HttpClient.Post('stock/update/StokCikisServisDepoAnaDepoTransfer', {
    silinecekStokCikisDetayIdList: gone.map(loadedId),
    stokCikisDetayList: added,
    cikisYapilabilecekStokGirisDetayInfoList: [],
  });

export const linesChanged: DoneWhen = ({ status }) => status === 200;

/** The main stores that can receive goods. */
export const loadReceivingStores = () =>
  rowsOf<Choice>(
    'system/list/stockStorageUnauthorized2',
    listBody(
      [
        criterion('depoTuru', [1, 2], {
          operator: 'IN',
          type: `${ZUVIK_ENUM}StokDepoTuru`,
          isEnum: true,
        }),
      ],
      sortBy('id'),
      500,
    ),
  );

/** One item that goes back to the main store. */
export interface IssueLine extends AuditFields {
  id: number;
  /** 0 until the line has been approved. */
  miktar?: number;
  tarih?: string;
  birim?: { birimDonusum?: { olcuBirimi?: { adi?: string } } } | null;
  stok?: { adi?: string };
  barkodNo?: string;
  sonKullanmaTarihi?: string;
  vemrStokHareket?: string | number;
  iadeNedeni?: string | number;
  fiyat?: number;
  birimFiyat?: number;
  tutar?: number;
  aciklama?: string;
  kunye?: string | number;
  ust?: string | number;
  kurumFiyat?: number;
  faturaEngeli?: string | number;
  faturaOzelDurum?: string | number;
  faturaCarpan?: number;
  girisDetay?: { id?: number } | null;
}
