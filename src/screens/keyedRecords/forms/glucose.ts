import { date, number, pick, text } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { acTok } from '@/core/codes';
import { Told } from '@/core/service/failures';
import { noticeRefusal } from '@/core/service/save';
import { getValueParam } from '@/core/session/parameters';
import type { KeyedForm } from '../keyedForm';

/** Once a result is filed it has other names. */
export const updatePostData = ({ aciklama = null, ekBilgi, sonuc, tarih }: Inputs): Inputs => ({
  aciklama,
  ekBilgi,
  istemAciklama: String(sonuc ?? ''),
  istemTarihi: tarih,
});

/** Without the code of its test a result would be filed as nothing. */
async function asDeviceResult(inputs: Inputs): Promise<Inputs> {
  const [lisCihazId, gelenKod] = await Promise.all([getValueParam('MAKRO69'), getValueParam('MAKRO70')]);
  if (gelenKod) return { ...inputs, lisCihazId, gelenKod };
  noticeRefusal('Glukometre test kodu tanımlı değil.');
  throw new Told('The organisation has no test code');
}

/** A new result is filed as one of a laboratory device. */
export const glucose: KeyedForm = {
  title: 'NewGlukometreForm',
  pageSize: 4,
  entries: [
    date('tarih', 'İstem Tarihi'),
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
  paths: { create: 'medical/insert/saveLisCihazSonucBeforeHizmet', update: 'medical/set/glukoHizmet' },
  list: 'GlukometreTabView',
};

/** Leaves only the note to choice. */
export const completeGlucose: KeyedForm = {
  ...glucose,
  entries: glucose.entries.flat().map((field) => ({ ...field, required: field.key !== 'aciklama' })),
  body: (inputs, editing) => (editing ? updatePostData(inputs) : asDeviceResult(inputs)),
};
