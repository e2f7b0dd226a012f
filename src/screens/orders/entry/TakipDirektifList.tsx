/*
 * Searches follow-up directives by name and collects orders of them, starting from a planned day
 * that can be changed at the top. Typed text goes through `useRowSearch` to the service and
 * returns as rows; choosing a row makes it the current item of `useEntry` and opens the detail
 * sheet. The sheet's button runs `add`, which checks the dose and puts the order with the others.
 * The collection then goes to the next screen along with `yeri` and `step`.
 */
import { text } from '@/components/engines/form/fields';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { codeName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { CORE_ENUM, criterion, listBody, panel, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { covered } from '@/core/state/busy';
import { Icons } from '@/core/theme/Icons';
import { followUpForms } from '../codes';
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
  sozelField,
  timeFields,
  treatmentField,
} from './OrderDetailSheet';
import { doseProblem } from './orderDetail';
import { PlanningDate } from './PlanningDate';
import { useEntry } from './useEntry';
import { useOrderDays } from './useOrderDays';
import { useRowSearch } from './useRowSearch';

/** Something that nurses are to watch, with the form that they record it in. */
export interface Directive {
  id: number;
  adi?: string;
  /**
   * A code of `followUpForms`. The row tests it with `typeof`, so that a code of 0 would still be
   * looked up and only a missing one is left without a name.
   */
  takipDirektifForm?: number;
  /**
   * The directive's own description. The note typed in the sheet has the same name but lives in
   * `detayForm`, so neither overwrites the other.
   */
  aciklama?: string;
  durum?: number;
}

/**
 * Asks for directives with `durum` 1 whose name matches, at most ten in order of id. The answer
 * may be null.
 */
const searchDirectives = (typed: string) =>
  dataOf(
    HttpClient.Post<Directive[] | null>(
      'stock/list/eorderMonitorDirective',
      listBody(
        [
          criterion('durum', 1, { type: `${CORE_ENUM}Durum`, isEnum: true }),
          criterion('adi', typed, { type: 'string', operator: 'LIKE', ...panel }),
        ],
        sortBy('id'),
        10,
      ),
    ),
  );

/** Searches follow-up directives and takes orders of them. */
export function TakipDirektifList() {
  // Neither value is used here; both are only passed on with the orders.
  const { yeri, step } = useParams<EntryParams>();
  const days = useOrderDays();
  // `typingGoesOn` goes with a search that runs while the user is still writing in the field.
  const search = useRowSearch((typed) => covered(() => searchDirectives(typed), { typingGoesOn: true }));
  const entry = useEntry<Directive>(days.planned);
  const { form, sheet, detayForm: detail } = entry;
  // With both dose fields empty the check is skipped and the order is added. With "2" and an empty
  // second field `doseProblem` reports the blank one, and nothing is added. A "0" counts as typed,
  // being a non-empty string.
  const add = () => {
    // A directive needs no dose, but half a dose is none.
    const problem = detail.doz1 || detail.doz2 ? doseProblem(detail) : undefined;
    if (problem) nativeAlert('Hata', problem);
    else entry.addOrderDetay();
  };
  return (
    <Container useKeyboardAware>
      <PlanningDate days={days} />
      <TextField
        placeholder="Takip Direktif Ara"
        leftIcon={Icons.Search}
        value={search.text}
        onChangeText={search.type}
      />
      <ListHeader text="Takip Direktif Listesi" />
      <EntryRows
        entry={entry}
        rows={search.found}
        onRetry={search.retry}
        title={({ adi = '' }) => ['Adı: ', adi]}
        lines={({ takipDirektifForm, aciklama }) => [
          [
            'Takip Direktif Formu: ',
            typeof takipDirektifForm === 'number' ? codeName(followUpForms, takipDirektifForm) : undefined,
          ],
          ['Açıklama: ', aciklama || undefined],
        ]}
        onOrder={(directive) => {
          // Comes before the sheet opens, because the sheet takes its heading from
          // `entry.lastSelectedItem` and its fields from the entry's form.
          entry.take(directive);
          sheet.current?.present();
        }}
      />
      <HandOver
        text="Eklenen Takip Direktif Listesi"
        count={entry.added.length}
        onPress={() => navigate('EklenenTakipDirektifListesi', { orders: entry.orders, yeri, step })}
      />
      <OrderDetailSheet
        sheetRef={sheet}
        name={entry.lastSelectedItem?.adi}
        height="80%"
        form={form}
        days={days}
        onAdd={add}
      >
        <Fields
          form={form}
          entries={[text('aciklama', 'Açıklama', { oneLine: true }), ...timeFields, luzumField]}
        />
        <DoseFields form={form} />
        <Fields form={form} entries={[treatmentField, durationField, sozelField, acilField, konturField]} />
      </OrderDetailSheet>
    </Container>
  );
}
