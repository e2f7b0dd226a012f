/*
 * Draws the form in which the details of one drug order are filled in, inside the sheet that other
 * kinds of order use too. It keeps no state: the values live in the entry's form, and what the
 * checks found out about the drug, in `demands`, decides which extra fields appear. Pressing add
 * hands control back to the drug entry.
 */
import { StyleSheet, View } from 'react-native';
import { check, number, pick, text, value } from '@/components/engines/form/fields';
import { Button } from '@/components/widgets/basics/Button';
import { doseUnits, periods } from '../codes';
import { isPartialDose } from './drugChecks';
import {
  acilField,
  DoseFields,
  Fields,
  konturField,
  luzumField,
  OrderDetailSheet,
  routeField,
  sozelField,
  timeFields,
  treatmentField,
} from './OrderDetailSheet';
import type { DrugEntry } from './useDrugEntry';
import type { OrderDays } from './useOrderDays';

/**
 * Made per call because the title of the amount differs between screens. The amount and its unit
 * form one inner group, as neither says enough alone.
 */
const partialDoseFields = (amountTitle: string) =>
  [
    pick('doz1', 'Periyot', periods, { dropdown: true }),
    [
      number('doz2', amountTitle, { clearIcon: false }),
      pick('dozBirimi', 'Doz Birimi', doseUnits, { dropdown: true }),
    ],
  ] as const;

/**
 * The same on both screens, so they are built once and follow the duration fields that the caller
 * passes in.
 */
const noteFields = [
  text('aciklama', 'Açıklama', { oneLine: true }),
  number('serumCC', 'Serum CC'),
  value('damlaMiktari', 'Damla Miktarı'),
  luzumField,
  sozelField,
  acilField,
];

export interface DrugDetailSheetProps {
  /**
   * Must be the entry that the page's rows order into, since the name, the form and the demands
   * are read from it.
   */
  drugEntry: DrugEntry;
  days: OrderDays;
  /** Of the amount of a partial dose. */
  amountTitle: string;
  /** How long a dose runs is typed on one screen and picked on the other. */
  duration: Parameters<typeof Fields>[0]['entries'];
}

export function DrugDetailSheet({ drugEntry, days, amountTitle, duration }: DrugDetailSheetProps) {
  // An empty eReportList leaves out the row with the report number, and `stockInputQuestionAsked`
  // brings in the tick for a raised dose. Both belong to the drug chosen last, as does the choice
  // between partial and ordinary dose fields.
  const { entry, demands, openReports, add } = drugEntry;
  // Read here just to name the button: 'Düzenle' once a report number is there, 'Ekle' before.
  const { form, detayForm: detail } = entry;
  return (
    <OrderDetailSheet
      sheetRef={entry.sheet}
      name={entry.lastSelectedItem?.stokAdi}
      form={form}
      days={days}
      onAdd={() => void add()}
    >
      {demands.eReportList.length > 0 && (
        <View style={styles.report}>
          <View style={styles.number}>
            <Fields form={form} entries={[value('raporTakipNo', 'Rapor Takip No')]} />
          </View>
          <Button type="link" text={detail.raporTakipNo ? 'Düzenle' : 'Ekle'} onPress={openReports} />
        </View>
      )}
      <Fields form={form} entries={timeFields} />
      {isPartialDose(entry.lastSelectedItem) ? (
        <Fields form={form} entries={partialDoseFields(amountTitle)} />
      ) : (
        <DoseFields form={form} />
      )}
      <Fields form={form} entries={[routeField, treatmentField, ...duration, ...noteFields]} />
      {demands.stockInputQuestionAsked && (
        <Fields form={form} entries={[check('dozArtirimi', 'DOZ ARTIRIMI')]} />
      )}
      <Fields form={form} entries={[konturField]} />
    </OrderDetailSheet>
  );
}

const styles = StyleSheet.create({
  report: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  number: { flex: 1 },
});
