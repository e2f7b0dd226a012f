import { servicePath } from '@/core/service/path';
import { criterion, listBody, sortBy } from '@/core/service/query';
import { panel, rowsOf } from '../queries';
import { FORM_TYPE, type IssueVoucher } from './vouchers';

/** What the issuing store holds of a material. */
export interface StockMaterialRow {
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

const searched = ['stokKodu', 'stokAdi', 'resmiKod', 'biyomedikalTur', 'barkodNo', 'detay'];
const RECEIVER = 7;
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
        ...(hedefDepo?.id ? [criterion('hedefDepoId', hedefDepo.id, { index: RECEIVER, ...panel })] : []),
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
const storeFields = [
  'imhaMiktar',
  'sonKullanmaTarihi',
  'vemrStokHareket',
  'imhaNedeni',
  'fiyat',
  'onay',
  'utsVermeNumarasi',
  'vemrMakbuzDetay',
  'kunyeNumarasi',
  'utsKullanimNumarasi',
  'kurumFiyat',
  'faturaEngeli',
  'faturaOzelDurum',
  'faturaCarpan',
  'girisDetay',
  'hastaFiyat',
  'odemeTuru',
  'alisFiyat',
  'resmiKodu',
  'allogreftNumarasi',
  'faturaMiktari',
  'faturaFiyat',
  'vemrMakbuz',
  'vezneOnay',
  'geciciId',
];

export const newLine = (
  voucher: Partial<IssueVoucher>,
  material: StockMaterialRow,
  miktar: string,
  aciklama: string,
) => ({
  ...Object.fromEntries(storeFields.map((field) => [field, null])),
  id: null,
  formType: FORM_TYPE,
  tarih: voucher.tarih,
  fis: { id: voucher.id },
  stok: { id: material.stokId },
  miktar,
  barkodNo: material.barkodNo,
  depo: { id: material.depoId },
  birim: { id: material.birimId },
  birimCarpani: material.birimCarpani,
  aciklama,
});
