/*
 * Asks for the materials of a voucher's store and turns a chosen one into a voucher line. A search
 * joins its criteria with OR, and that group is joined with the receiving store by AND. The row
 * that `searchMaterials` finds goes to `newLine`, whose result is what `changeLines` sends.
 */
import { servicePath } from '@/core/service/path';
import { criterion, listBody, panel, sortBy } from '@/core/service/query';
import { rowsOf } from '../queries';
import { FORM_TYPE, type IssueVoucher } from './vouchers';

/** What the issuing store holds of a material. */
export interface StockMaterialRow {
  /**
   * Tells the rows of the list apart. A voucher line names its material by `stokId` instead.
   */
  id: number;
  stokId?: number;
  stokAdi?: string;
  stokKodu?: string;
  resmiKod?: string;
  barkodNo?: string;
  depoId?: number;
  birimId?: number;
  birimCarpani?: number;
}

/**
 * Each property gets its place plus one as index, so these six take 1 to 6, and the OR group
 * refers to them by the same numbers. A seventh would collide with `RECEIVER`.
 */
const searched = ['stokKodu', 'stokAdi', 'resmiKod', 'biyomedikalTur', 'barkodNo', 'detay'];
/**
 * Index of the receiving store's criterion, right after the six searched properties. It stays 7
 * without a search text, because the filter map names it by this number.
 */
const RECEIVER = 7;
/**
 * Ends the path: store 5 is asked for under `stock/list/equipments2/5/4`.
 */
const ISSUE = 4;

/** Materials whose name, code … holds the text. */
export const searchMaterials = ({ depo, hedefDepo }: Partial<IssueVoucher>, text: string) =>
  rowsOf<StockMaterialRow>(
    servicePath`stock/list/equipments2/${depo?.id}/${ISSUE}`,
    listBody(
      [
        ...(text ? searched : []).map((property, at) =>
          criterion(property, `%${text}`, {
            index: at + 1,
            type: 'String',
            operator: 'LIKE',
            filterType: 'kriterPanel2',
          }),
        ),
        ...(hedefDepo?.id === undefined
          ? []
          : [criterion('hedefDepoId', hedefDepo.id, { index: RECEIVER, ...panel })]),
      ],
      sortBy('kodu', 'DESC'),
      100,
      {
        filterMap: {
          parameterType: 'AND',
          params: [RECEIVER],
          ...(text && { groups: [{ parameterType: 'OR', params: searched.map((_, at) => at + 1) }] }),
        },
      },
    ),
  );

/** The service wants every field of a line, also those that the store fills in. */
export const newLine = (
  voucher: Partial<IssueVoucher>,
  material: StockMaterialRow,
  miktar: string,
  aciklama: string,
) => ({
  id: null,
  formType: FORM_TYPE,
  tarih: voucher.tarih ?? null,
  stok: { id: material.stokId ?? null },
  miktar,
  imhaMiktar: null,
  barkodNo: material.barkodNo ?? null,
  depo: { id: material.depoId ?? null },
  sonKullanmaTarihi: null,
  vemrStokHareket: null,
  birim: { id: material.birimId ?? null },
  birimCarpani: material.birimCarpani ?? null,
  imhaNedeni: null,
  fiyat: null,
  onay: null,
  utsVermeNumarasi: null,
  vemrMakbuzDetay: null,
  aciklama,
  kunyeNumarasi: null,
  utsKullanimNumarasi: null,
  kurumFiyat: null,
  faturaEngeli: null,
  faturaOzelDurum: null,
  faturaCarpan: null,
  girisDetay: null,
  fis: { id: voucher.id },
  hastaFiyat: null,
  odemeTuru: null,
  alisFiyat: null,
  resmiKodu: null,
  allogreftNumarasi: null,
  faturaMiktari: null,
  faturaFiyat: null,
  vemrMakbuz: null,
  vezneOnay: null,
  geciciId: null,
});
