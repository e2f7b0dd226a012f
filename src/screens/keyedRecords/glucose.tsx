/*
 * Lists the glucose results of the open patient, shows one in detail and leads to the form for
 * entering or changing one. A pressed row hands its item to the detail screen, which loads the
 * result from the service; its edit button opens the common form with that result converted by
 * `glucoseItem`. The same form key without an item starts a new result.
 */
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { numberText } from '@/core/records/numbers';
import { userName } from '@/core/records/person';
import type { Glucose } from '@/core/records/rows';
import { servicePath } from '@/core/service/path';
import { type AddNewFormParams, KeyedRecordForm } from './AddNewForm';
import { completeGlucose, glucoseItem, updatePostData } from './forms/glucose';

interface GlucoseResult extends Glucose {
  /** "AÇ" or "TOK" */
  ekBilgi?: string;
  aciklama?: string;
}

const results: RecordListDef<Glucose> = {
  // Gives false instead of a path until both ids are known, so no request path is built with an
  // undefined part.
  path: ({ admissionId, referralId }) =>
    admissionId !== undefined &&
    referralId !== undefined &&
    servicePath`medical/list/glukoHizmetList/${admissionId}/${referralId}`,
  limit: 1000,
  keepsRows: true,
  columns: {
    Date: ({ istemTarihi }) => istemTarihi,
    // The measured value is in istemAciklama; the note that the detail shows is another field,
    // aciklama.
    Sonuç: ({ istemAciklama }) => numberText(istemAciklama),
  },
  alwaysTable: true,
  onRow: (item) => ['GlukometreDetail', { item }],
};

const result: RecordDetailDef<GlucoseResult> = {
  load: 'medical/get/glukoHizmetById',
  fields: {
    Tarih: 'istemTarihi',
    Sonuç: ({ istemAciklama }) => numberText(istemAciklama),
    'Kan Şekeri Alınma Durumu': 'ekBilgi',
    Açıklama: 'aciklama',
    'Değiştiren Kullanıcı': ({ dkul }) => userName(dkul),
  },
  shows: 'all',
  // A copy is handed over, so the conversion can't add or remove members of the result on display.
  // updatePostData travels in the route parameters as a function.
  edit: (item) => ['AddNewForm', { formKey: 'GLUKOMETRE', item: glucoseItem({ ...item }), updatePostData }],
  remove: 'medical/delete/glukoHizmetSil',
  list: 'GlukometreTabView',
};

const newResult = {
  text: 'NewGlukometreForm',
  onPress: () => navigate('AddNewForm', { formKey: 'GLUKOMETRE' }),
};

export const GlukometreTabView = () => <RecordTabView list={results} buttons={[newResult]} />;
export const GlukometreDetail = () => <RecordDetail detail={result} />;
export const NewGlukometreForm = () => (
  <KeyedRecordForm changesItem form={completeGlucose} params={useParams<AddNewFormParams>()} />
);
