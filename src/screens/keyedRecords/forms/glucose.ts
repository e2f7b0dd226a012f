import { date, number, pick, text } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import type { StartingRecord } from '@/components/engines/form/RecordForm';
import { acTok } from '@/core/codes';
import { sentBack } from '@/core/service/nulls';
import { getValueParam } from '@/core/session/parameters';
import { type KeyedForm, readById } from '../keyedForm';

/** A filed result as the form takes it. */
export const glucoseItem = (result: StartingRecord): StartingRecord => ({
  ...sentBack(result, 'id', 'birimSevk', 'ekBilgi', 'aciklama'),
  tarih: sentBack(result, 'istemTarihi').istemTarihi,
  sonuc: result.istemAciklama,
});

/** Once a result is filed it has other names. */
export const updatePostData = ({ aciklama = null, ekBilgi, sonuc, tarih }: Inputs): Inputs => ({
  aciklama,
  ekBilgi,
  istemAciklama: String(sonuc ?? ''),
  istemTarihi: tarih,
});

/** The service files a result by the codes that the hospital has given its device and the test. */
async function asDeviceResult(inputs: Inputs): Promise<Inputs> {
  const [lisCihazId, gelenKod] = await Promise.all([getValueParam('MAKRO69'), getValueParam('MAKRO70')]);
  return { ...inputs, lisCihazId, gelenKod };
}

/** A new result is filed as one of a laboratory device. */
export const glucose: KeyedForm = {
  title: 'NewGlukometreForm',
  pageSize: 4,
  entries: [
    date('tarih', 'İstem Tarihi', { mode: 'datetime' }),
    number('sonuc', 'Sonuç'),
    pick('ekBilgi', 'Kan Şekeri Alınma Durumu', acTok, { required: true }),
    text('aciklama', 'Açıklama'),
  ],
  // Only the laboratory gives a result its id.
  newWithoutId: true,
  empty: { aciklama: '', ekBilgi: '', gelenKod: '', lisCihazId: '', sonuc: '', tarih: '' },
  ties: async (sureId) => ({
    birimSevkId: await sureId('referralId'),
    islemNo: await sureId('admissionId'),
  }),
  stamped: ['tarih'],
  body: (inputs, editing) => (editing ? inputs : asDeviceResult(inputs)),
  newest: readById('medical/get/glukoHizmetById', glucoseItem),
  paths: { create: 'medical/insert/saveLisCihazSonucBeforeHizmet', update: 'medical/set/glukoHizmet' },
  list: 'GlukometreTabView',
};

/** Leaves only the note to choice. */
export const completeGlucose: KeyedForm = {
  ...glucose,
  entries: glucose.entries.flat().map((field) => ({ ...field, required: field.key !== 'aciklama' })),
  body: (inputs, editing) => (editing ? updatePostData(inputs) : asDeviceResult(inputs)),
};
