/*
 * Lists medicines that patients have brought along, the user's own or those in use, and takes
 * orders of them. Both the plain list and the search fill the same `search.found`, so the rows
 * below needn't know where they came from. A tick takes the medicine into the entry, runs the
 * substance checks and, if they pass, opens the sheet; adding there checks the details and puts
 * the order among the shared ones. Those are handed by reference to the screen that saves them.
 */
import { useEffect, useState } from 'react';
import { check, number, text, value } from '@/components/engines/form/fields';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { CORE_ENUM, criterion, type FilterItem, listBody, panel, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { covered } from '@/core/state/busy';
import { useOpenPatient } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { Icons } from '@/core/theme/Icons';
import { substanceChecks } from '../substanceChecks';
import { useChecks } from '../useChecks';
import { useQuestion } from '../useQuestion';
import { EntryRows, HandOver } from './EntryRows';
import type { EntryParams } from './IlacMalzemeList';
import {
  acilField,
  DoseFields,
  durationField,
  Fields,
  konturField,
  luzumField,
  OrderDetailSheet,
  routeField,
  sozelField,
  timeFields,
  treatmentField,
} from './OrderDetailSheet';
import { doseProblem } from './orderDetail';
import { PermittedPlanningDate } from './PlanningDate';
import { ReferralWarnings } from './ReferralWarnings';
import { useEntry } from './useEntry';
import { useOrderDays } from './useOrderDays';
import { useRowSearch } from './useRowSearch';

/** A medicine that a patient has brought along. */
export interface OwnMedicine {
  /**
   * Tells rows apart in the entry and is also sent to the substance checks as `ownMedicineId`.
   */
  id: number;
  adi?: string;
  aciklama?: string;
  barkodNo?: string | number;
  girisUyariMesaji?: string;
  /** 1: taken in partial doses, which can't be ordered here. */
  kismiDozDurumu?: number;
}

/**
 * Both ways of listing go through here, so they share the path, the order by id and the busy
 * cover, which lets typing go on. `beside` adds further parts to the body and may be left out.
 */
const list = (filter: FilterItem[], beside?: object) =>
  covered(
    () =>
      dataOf(
        HttpClient.Post<OwnMedicine[] | null>(
          'stock/list/eorderOwnMedicines',
          listBody(filter, sortBy('id'), 10, { ...beside }),
        ),
      ),
    { typingGoesOn: true },
  );

/** Those in use; of one user, where one is given. */
const medicinesOf = (userId: number | undefined) =>
  list([
    criterion('durum', 1, { type: `${CORE_ENUM}Durum`, isEnum: true }),
    ...(userId === undefined ? [] : [criterion('ekul.kullanici.id', userId, { index: 1, ...panel })]),
  ]);

/**
 * The position counts: each property gets the index of its place plus one, so 'id' is 1 and
 * 'girisUyariMesaji' is 5.
 */
const SEARCHED = ['id', 'adi', 'barkodNo', 'aciklama', 'girisUyariMesaji'];

const searchMedicines = (typed: string) => {
  // These numbers, 1 to 5, must be the same as the `index` of the criteria below, because the OR
  // group names its members by them. With that group a medicine matches when one of its properties
  // does; otherwise all five would have to.
  const indexes = SEARCHED.map((_, index) => index + 1);
  return list(
    SEARCHED.map((property, index) =>
      criterion(property, `%${typed}`, {
        index: index + 1,
        type: 'String',
        operator: 'LIKE',
        filterType: 'kriterPanel2',
      }),
    ),
    { filterMap: { parameterType: 'AND', params: [], groups: [{ parameterType: 'OR', params: indexes }] } },
  );
};

/** Searches the medicines that patients have brought along and takes orders of them. */
export function KendiIlaclariListesi() {
  // Not used for the list itself, just passed on to the screen of added orders.
  const { yeri, step } = useParams<EntryParams>();
  const { sureId } = useOpenPatient();
  const userId = useAppSelector(({ appState }) => appState.user.kullanici?.id);
  const days = useOrderDays();
  // Starts with the user's own medicines; the tick on the card switches to all that are in use.
  const [mine, setMine] = useState(true);
  const search = useRowSearch(searchMedicines);
  const entry = useEntry<OwnMedicine>(days.planned);
  const { form, sheet, detayForm: detail } = entry;
  // `ask` and `tell` go to the checks, while `dialog` has to be drawn at the end of the page, or a
  // question would wait unseen.
  const { dialog, ...asking } = useQuestion();
  const run = useChecks();

  // biome-ignore lint/correctness/useExhaustiveDependencies: `search` is made anew at each drawing
  useEffect(() => {
    // Runs at the start, when the tick changes and when the user's id becomes known. Going through
    // `search.show` puts the answer in the place of search results and gives the list their retry
    // as well.
    void search.show(() => medicinesOf(mine ? userId : undefined));
  }, [mine, userId]);

  const onSelectItem = async (medicine: OwnMedicine) => {
    // Turned away before the entry takes it, so the medicine chosen before stays as it was.
    if (medicine.kismiDozDurumu === 1) {
      nativeAlert('Hata', 'Kısmi doz tedavilerini web uygulama üzerinden gerçekleştirebilirsiniz.');
      return;
    }
    // Taken before the checks, so the sheet already has the name and a form for this medicine when
    // it opens. A no or a failure leaves the sheet closed, and nothing has been added by then.
    entry.take(medicine);
    if (
      await run(
        substanceChecks({ referralId: () => sureId('referralId'), ownMedicineId: medicine.id }, asking),
      )
    )
      sheet.current?.present();
  };
  const add = () => {
    // One problem is told at a time, the missing route first and then whatever doseProblem finds.
    // The route is compared with null because it is a chosen id, not a text.
    const problem =
      detail.ilacKullanimSekli === null ? 'Lütfen ilaç kullanım şekli seçin' : doseProblem(detail);
    // A problem leaves the sheet and its values as they are, so the user can correct them and
    // press again.
    if (problem) nativeAlert('Hata', problem);
    else entry.addOrderDetay();
  };

  return (
    <Container useKeyboardAware>
      <PermittedPlanningDate days={days} overlay />
      <SelectableCard
        type="row"
        hasCheckbox
        text="Benim Eklediklerim"
        selected={mine}
        onPress={() => {
          // The list that follows is none of the search's.
          search.type('');
          setMine(!mine);
        }}
      />
      <TextField
        placeholder="Kendi İlacı Ara"
        leftIcon={Icons.Search}
        value={search.text}
        onChangeText={search.type}
      />
      <ListHeader text="Kendi İlaçları Listesi" />
      <ReferralWarnings overlay />
      <EntryRows
        entry={entry}
        rows={search.found}
        onRetry={search.retry}
        title={({ adi = '' }) => ['Stok Adı: ', adi]}
        lines={({ aciklama, barkodNo, girisUyariMesaji }) => [
          ['Açıklama: ', aciklama ?? ''],
          ['Barkod: ', barkodNo ?? ''],
          ['Giriş Uyarı Mesajı: ', girisUyariMesaji || undefined],
        ]}
        onOrder={(medicine) => void onSelectItem(medicine)}
      />
      <HandOver
        text="Eklenen Kendi İlaçları Listesi"
        count={entry.added.length}
        onPress={() => navigate('EklenenKendiIlaclariListesi', { orders: entry.orders, yeri, step })}
      />
      <OrderDetailSheet
        sheetRef={sheet}
        name={entry.lastSelectedItem?.adi}
        form={form}
        days={days}
        onAdd={add}
      >
        <Fields form={form} entries={timeFields} />
        <DoseFields form={form} />
        <Fields
          form={form}
          entries={[
            routeField,
            treatmentField,
            durationField,
            text('aciklama', 'Açıklama', { oneLine: true }),
            number('serumCC', 'Serum CC'),
            value('damlaMiktari', 'Damla Miktarı'),
            luzumField,
            sozelField,
            acilField,
            check('dozArttırımı', 'Doz Artırımı'),
            konturField,
          ]}
        />
      </OrderDetailSheet>
      {dialog}
    </Container>
  );
}
