/*
 * Shows an issued blood product, takes the checks made at the bedside and records the start of its
 * transfusion, after which TransfusionEnd takes over. The bag loaded by useBagInfo decides what is
 * seen: without a recorded transfusion the fields come from entered and ticked, with one they come
 * from the record. Saving asks the service for the bag once more, sets it against the one on
 * screen, posts the checks and reloads. Both a successful start and a recorded one close the
 * checks and take the save button away.
 */
import { useState } from 'react';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Explanation } from '@/components/widgets/layers/Explanation';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { toggled } from '@/components/widgets/pickers/picks';
import { useParams } from '@/core/navigation/screen';
import { timePart } from '@/core/records/dates';
import { staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { recordOf } from '@/core/service/recordOf';
import { save } from '@/core/service/save';
import { useNow } from '@/core/state/clock';
import { usePatientState } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { CheckTable } from './CheckTable';
import { allBoxes, checkTables, type PreTransfusion, recordedChecks, startBody } from './preTransfusion';
import { TransfusionEnd } from './TransfusionEnd';
import {
  buttonMoment,
  getBagInfo,
  type IssuedProduct,
  type ProductParams,
  productFacts,
  unlessOvertaken,
  useBagInfo,
} from './transfusion';

const SUSPICION = 'Transfüzyon Reaksiyonu Süphesi Oldu Ise;';
const WHAT_TO_DO =
  '• Transfüzyonu durdur, ilgili hekime haber ver. • Hastanin damar yolunu serum fizyolojik ile açik tut.  • Hastadan yeni kan örnegi al, hastaya verilen kan ve kan bileseni ile birlikte kan merkezine  gönder.  • Kan merkezini ve Hemovijilans hemsiresini haberdar et  • Istenmeyen Olay Bildirimi ile bildirim yap ';

/** What is ticked and typed belongs to one product, and is gone with it. */
export function NewBloodTransfusionForm() {
  const { item } = useParams<ProductParams>();
  // The key also clears isStarted, so a product that was just started doesn't lock the checks of
  // the next one.
  return <NewTransfusionForm key={item?.id} />;
}

/** The checks before a product is given, then the end of its transfusion. */
function NewTransfusionForm() {
  const { item, parentPatientData } = useParams<ProductParams>();
  const { data: bag, failure, reload } = useBagInfo(item);
  const user = useAppSelector((state) => state.appState.user);
  const stay = usePatientState((state) => state.clinicRecord.klinik?.birimSevk);
  // The save button compares just the length of this list with that of allBoxes, so a box may
  // stand in it only once.
  const [ticked, setTicked] = useState<readonly string[]>([]);
  // Closes the checks between a successful save and the arrival of the record, and keeps them
  // closed when that reload fails. Nothing sets it back; only a new key does.
  const [isStarted, setIsStarted] = useState(false);
  // An empty baslangic means that no time has been picked. kalpAkciger is 0 or 1: a ticked card
  // gives Number(true), which is 1, and only 1 shows as selected.
  const [entered, setEntered] = useState<Omit<PreTransfusion, 'kisi3'>>(() => ({
    kalpAkciger: 0,
    kisi1: staffName(user.kullanici),
    kisi2: '',
    sure: '60 Dakika',
    baslangic: '',
  }));
  const now = useNow();

  const product = bag?.talepDetayStok;
  const recorded = product?.transfuzyon;
  const closed = Boolean(recorded) || isStarted;
  // The stay, which names the physician, can arrive after the bag.
  const kisi3 = staffName((parentPatientData?.hastaBirimSevk ?? stay)?.personel);
  // A record wins over what was entered, so a reopened product shows what was saved. Otherwise the
  // start follows the clock until a time is picked: '' falls back to now, a picked time stays.
  const checks =
    bag && recorded
      ? recordedChecks(bag, recorded)
      : { ...entered, kisi3, baslangic: entered.baslangic || now };
  // Inside the updater now is the previous state, not the clock. Merging into it keeps both of two
  // changes that come before the next render.
  const change = (patch: Partial<PreTransfusion>) => setEntered((now) => ({ ...now, ...patch }));

  // Takes the product as it was on screen at the press. checks belongs to the same render, so the
  // start that is posted doesn't move while the bag is being loaded.
  const saveTransfusion = (seen: IssuedProduct) =>
    save(
      async () => {
        const { talepDetayStok } = await recordOf(getBagInfo(seen.id), 'talepDetayStok');
        // The id is used only after unlessOvertaken has been given the product as seen and as it
        // is now, so the post has to come last.
        const { id } = unlessOvertaken(seen, talepDetayStok);
        return HttpClient.Post('bloodcenter/transfusion/create/transfusion', startBody(id, checks));
      },
      {
        doneWhen: 'success',
        done: () => {
          setIsStarted(true);
          void reload();
        },
        // Without an answer the transfusion may have been recorded all the same, and a colleague may have recorded it.
        refused: () => void reload(),
      },
    );

  // The first heading and the advice on reactions are shown even without a bag. TransfusionEnd
  // waits for the record itself, since isStarted alone gives it no transfusion to work with.
  return (
    <Container useKeyboardAware>
      <ListHeader text="Kan Bileşen Ürün Bilgileri" />
      {bag && product && (
        <>
          {Object.entries(productFacts(bag)).map(([label, value]) => (
            <Fact key={label} label={label} value={value} />
          ))}
          <ListHeader text="Transfüzyon Öncesi Kontrol / Onay" />
          {checkTables.map((table) => (
            <CheckTable
              key={table.heading}
              {...table}
              ticked={closed ? allBoxes : ticked}
              onTick={closed ? undefined : (box) => setTicked(toggled(ticked, box, String))}
            />
          ))}
          <SelectableCard
            type="row"
            hasCheckbox
            text="Hasta Kalp - Akciğer Makinesine Bağlı"
            selected={checks.kalpAkciger === 1}
            disabled={closed}
            onPress={({ selected }) => change({ kalpAkciger: Number(selected) })}
          />
          <ListHeader text="Kontrol Edenler" />
          <TextField editable={false} placeholder="1.Kişi(Sağlık Çalışanı)" value={checks.kisi1} />
          <TextField
            editable={!closed}
            placeholder="2.Kişi(Sağlık Çalışanı)"
            value={checks.kisi2}
            onChangeText={(kisi2) => change({ kisi2 })}
          />
          <TextField editable={false} placeholder="3.Kişi(Hekim)" value={checks.kisi3} />
          <ListHeader text="Transfüzyon Planı" />
          <TextField
            editable={false}
            placeholder="Transfüzyon Başlangıç Saati"
            value={timePart(checks.baslangic)}
          />
          <TextField
            editable={!closed}
            placeholder="Planlanan Transfüzyon Süresi"
            value={checks.sure}
            onChangeText={(sure) => change({ sure })}
          />
          <ListHeader text="Transfüzyon" />
          <DateTimeField
            label="Başlangıç Tarih Saati"
            value={checks.baslangic}
            show={buttonMoment}
            disabled={closed}
            onChange={(baslangic) => change({ baslangic })}
          />
          {!closed && ticked.length === allBoxes.length && (
            <Button
              type="primary"
              text="Transfuzyon Kontrol Kaydet"
              onPress={() => saveTransfusion(product)}
              style={{ marginTop: 20 }}
            />
          )}
          {recorded && item && (
            // Once a colleague has ended it, the end is his.
            <TransfusionEnd
              key={recorded.bitisTarihi}
              item={item}
              product={product}
              transfusion={recorded}
              reload={reload}
            />
          )}
        </>
      )}
      {/* Also when a started transfusion can't be loaded: it must not be started again. */}
      {failure !== undefined && !recorded && <LoadFailure onRetry={reload} />}
      <Explanation text={SUSPICION} header={SUSPICION} style={{ marginTop: 16 }}>
        {WHAT_TO_DO}
      </Explanation>
    </Container>
  );
}
