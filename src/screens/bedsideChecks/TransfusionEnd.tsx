/*
 * Shows the end of a started transfusion as a form and saves or deletes it, with a way to the
 * monitoring list. The inputs hold what has been entered; shown adds the running clock, the amount
 * and the visibility of the reasons. Before a save or a delete the transfusion is loaded again by
 * newest, which refuses when a colleague has ended it meanwhile. isOwnEnd tells such an end from
 * one that this screen has sent itself.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { FormFields } from '@/components/engines/form/FormFields';
import { check, date, label, pick, search, value } from '@/components/engines/form/fields';
import { any, type Inputs, idOf, isSet, replaceOr } from '@/components/engines/form/inputs';
import { useFormState } from '@/components/engines/form/useFormState';
import { Button } from '@/components/widgets/basics/Button';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { refuseOvertaken } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { save } from '@/core/service/save';
import { useNow } from '@/core/state/clock';
import { ask } from '@/core/state/dialogs';
import { buttonMoment, type IssuedProduct, newestOf, type Transfusion, unitOf } from './transfusion';

const reasons = [
  { id: '1', adi: 'HASTA TRANSFÜZYONDAN VAZGEÇTİ' },
  { id: '2', adi: 'İSTENMEYEN REAKSİYON GELİŞTİ' },
  { id: '3', adi: 'BİLEŞEN VE TRANSFÜZYON SETİ KAYNAKLI SEBEPTEN DOLAYI TRANSFÜZYON TAMAMLANAMADI' },
];

/**
 * isExplained is nothing the user enters: it exists only in shown, so the fields that depend on it
 * need shown and not the bare inputs to come into view.
 */
const isExplained = isSet('isExplained');

const fields = [
  search('sonlandiran', 'Transfüzyon Sonlandıran Personel', 'personel', 'sonlandiranAdi', { dropdown: true }),
  date('bitisTarihi', 'T. Bitiş Sonlandırma Saati:', {
    mode: 'datetime',
    seconds: false,
    picker: { title: 'Tarih Seç' },
  }),
  value('miktar', 'T. Edilen Bileşen Miktarı:'),
  check('tamamlandi', 'Transfüzyon Tamamlandı:'),
  pick('neden', 'Neden', reasons, {
    dropdown: 'withSearch',
    rule: replaceOr(''),
    visible: isExplained,
  }),
  check('reaksiyonGoruldu', 'İstenmeyen Olay / Reaksiyon Var', { visible: isExplained }),
  {
    ...label(
      'Transfüzyon kaydet sonrasında reaksiyon formunu web uygulaması üzerinden doldurmalısınız.',
      'smallMedium',
      true,
    ),
    visible: isSet('reaksiyonGoruldu'),
  },
];

/**
 * Serves twice: for the starting inputs and, at each save, for the freshly loaded record.
 */
const endOf = (transfusion: Transfusion): Inputs => ({
  // An empty record is nobody.
  sonlandiran: transfusion.sonlandiranKullanici?.id,
  sonlandiranAdi: staffName(transfusion.sonlandiranKullanici),
  bitisTarihi: transfusion.bitisTarihi,
  tamamlandi: transfusion.tamamlandi ?? 0,
  reaksiyonGoruldu: transfusion.reaksiyonGoruldu ?? 0,
  neden: transfusion.neden ?? '',
});

/** Who has ended it, when and how; a reaction can also be found later. */
const ENDING = ['sonlandiran', 'bitisTarihi', 'tamamlandi', 'neden'];

/** Tells that the transfusion is over. */
const isOver = any(isSet('tamamlandi'), isSet('neden'), isSet('reaksiyonGoruldu'));

interface TransfusionEndProps {
  /** As the list handed it over. */
  item: IssuedProduct;
  product: IssuedProduct;
  transfusion: Transfusion;
  reload: () => void;
}

/** Monitors, ends and deletes a started transfusion. */
export function TransfusionEnd({ item, product, transfusion, reload }: TransfusionEndProps) {
  const now = useNow();
  const miktar = product.kanMerkeziStok?.kanMerkeziUrun?.hacimBilgi;
  const form = useFormState(() => endOf(transfusion));
  const { inputs } = form;
  // A ref and not state: closures made in an earlier render read its latest value, and a change
  // needs no redraw.
  const isOwnEnd = useRef(false);
  // A transfusion runs for hours: until a time is picked it ends now, not when the screen was opened.
  const endingNow = (end: Inputs): Inputs => ({ ...end, bitisTarihi: end.bitisTarihi ?? now });
  // A reaction can be true of a completed transfusion, too: once entered, it and the reason stay in view.
  const isEntered = (key: string) => form.touched.has(key) || isSet(key)(inputs);
  // With tamamlandi at 1 and neither a reason nor a reaction entered, isExplained is false and
  // both fields are hidden; with tamamlandi at 0 it is true. touched keeps them in view even after
  // a value has been cleared.
  const shown: Inputs = {
    ...endingNow(inputs),
    miktar,
    isExplained: !inputs.tamamlandi || isEntered('neden') || isEntered('reaksiyonGoruldu'),
  };

  /** As it is by now. An end that a colleague has entered since is neither written over nor deleted unseen. */
  const newest = async (touchesEnd: boolean) => {
    const found = await newestOf(product.id, (by) => (by.id === transfusion.id ? by : undefined));
    // All four must hold: the call changes the end, the service has one, none was there when this
    // transfusion was loaded, and this screen hasn't sent one. Adding only a reaction passes
    // touchesEnd as false and goes through.
    if (touchesEnd && found.bitisTarihi && !transfusion.bitisTarihi && !isOwnEnd.current)
      refuseOvertaken(reload);
    return found;
  };

  const saveEnd = (touchesEnd: boolean) => {
    // Keeps what is really sent, as done must fill the form with that and not with the inputs at
    // the press.
    let end = shown;
    return save(
      async () => {
        // A missing bitisTarihi is filled in last. Put among the inputs earlier, the clock could
        // take the place of an end already recorded.
        end = endingNow(form.over(endOf(await newest(touchesEnd))));
        return HttpClient.Post('bloodcenter/transfusion/create/transfusion2', {
          kanMerkeziTransfuzyon: {
            talepDetayStok: { id: product.id },
            id: transfusion.id,
            sonlandiranKullanici: { id: idOf(end.sonlandiran) },
            bitisTarihi: end.bitisTarihi,
            miktar: miktar ?? null,
            neden: String(end.neden ?? ''),
            tamamlandi: end.tamamlandi,
            reaksiyonGoruldu: end.reaksiyonGoruldu,
          },
        });
      },
      {
        form,
        doneWhen: 'success',
        done: () => {
          isOwnEnd.current = true;
          // What is added later must not move the end.
          form.fill(end);
        },
        // The end may have been recorded although no answer came, and the next try must not take
        // it for a colleague's.
        lost: () => {
          isOwnEnd.current = true;
        },
      },
    );
  };

  const onSave = () => {
    // No question is needed once this screen has sent an end or a sign of one is entered. If just
    // reaksiyonGoruldu was changed, no key of ENDING was, so touchesEnd is false.
    if (isOwnEnd.current || isOver(inputs)) return saveEnd(ENDING.some((key) => form.isChanged(key)));
    // The button comes to view below the checks that have just been saved, while the blood runs.
    ask(
      'Uyarı',
      `Transfüzyon ${buttonMoment(String(shown.bitisTarihi))} itibarıyla tamamlanmadan sonlandırılacak. Devam edilsin mi?`,
      [
        { text: 'Evet', onPress: () => void saveEnd(true) },
        { text: 'Hayır', type: 'Cancel' },
      ],
    );
  };

  const onDelete = () =>
    nativeAlert('Transfuzyon bilgi formunu sil', unitOf(product), [
      { text: 'Vazgeç' },
      {
        text: 'Sil',
        style: 'destructive',
        onPress: () =>
          void save(
            async () => {
              // Deleting removes the end as well, hence true: one that a colleague has entered
              // since stops the delete before the post.
              const { id } = await newest(true);
              return HttpClient.Post(servicePath`bloodcenter/transfusion/delete/transfusion/${id}`);
            },
            { done: () => navigate('BloodTransfusionList') },
          ),
      },
    ]);

  // FormFields draws shown while form keeps the plain inputs, so the clock is displayed without
  // becoming an entry. The save button goes by the loaded record: an end just saved here leaves it
  // enabled, and a reaction can still be added until the next load.
  return (
    <View style={{ marginTop: 20, gap: 4 }}>
      <Button
        type="primary"
        text="Transfuzyon İzlem Listesi"
        onPress={() =>
          navigate('TransfusionMonitoringList', { item: { ...item, transfuzyonId: transfusion.id } })
        }
      />
      <FormFields lines={fields} form={{ ...form, inputs: shown }} lists={{}} />
      <Button
        type="primary"
        text="Transfüzyon Kaydet"
        disabled={Boolean(transfusion.bitisTarihi)}
        onPress={onSave}
        style={{ marginTop: 16 }}
      />
      <Button type="delete" text="Transfüzyon Sil" onPress={onDelete} style={{ marginTop: 12 }} />
    </View>
  );
}
