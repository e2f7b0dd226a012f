/*
 * Supplies the field definitions and the bottom sheet with which the details of a single order are
 * entered. The caller owns the form and passes it both to the sheet and to the fields it places
 * inside as children, so dates, dose and marks end up in the same values. The sheet checks nothing
 * itself: its button just calls `onAdd`, where the caller validates and adds. The plain fields are
 * built once for the module, whereas the date fields are built on rendering because their limits
 * come from `days`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFields } from '@/components/engines/form/FormFields';
import { check, date, type Entry as FieldEntry, number, pick } from '@/components/engines/form/fields';
import type { FormState } from '@/components/engines/form/useFormState';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { CustomBottomSheetNew, type SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { t } from '@/core/texts';
import { quarterHours, StokIlacKullanimSekli, treatmentKinds } from '../codes';
import type { OrderDays } from './useOrderDays';

// What the sheets of all kinds of order are made of.

export const timeFields = [
  pick('baslangicSaati', 'Başlangıç Saati', quarterHours, { dropdown: true }),
  pick('saatAraligi', 'Saat Aralığı', quarterHours, { dropdown: true }),
];
/**
 * The first argument of each field is the member of `OrderDetail` that it fills, so renaming one
 * means renaming the other.
 */
export const routeField = pick('ilacKullanimSekli', 'İlaç Kullanım Şekli', StokIlacKullanimSekli, {
  dropdown: true,
});
export const treatmentField = pick('tedaviTuru', 'Tedavi Türü', treatmentKinds, { dropdown: true });
/**
 * Yields a time and not a number: `durationTime` returns "0:45" as it stands, but would convert a
 * bare "45" by the unit in `uygulamaVerilisSuresiVeri`.
 */
export const durationField = pick('uygulamaVerilisSuresi', 'Uygulama Veriliş Süresi', quarterHours, {
  dropdown: true,
});
export const luzumField = check('luzumHalinde', 'Luzum Halinde');
export const sozelField = check('sozelOrder', 'Sözel Order');
export const acilField = check('acilOrder', 'Acil Order');
export const konturField = check('konturVisit', 'Kontur Visit');

/**
 * `lists` stays empty because the picks above are given their choices when they are built.
 */
export const Fields = ({ entries, form }: { entries: readonly FieldEntry[]; form: FormState }) => (
  <FormFields lines={entries} form={form} lists={{}} />
);

/**
 * Kept as a pair so that `DoseFields` can put each into its own half of the row. `doseText` later
 * joins them: "2" and "0,5" become "2x0.5".
 */
const doseFields = [
  number('doz1', 'Periyot', { clearIcon: false }),
  number('doz2', 'Doz', { clearIcon: false }),
] as const;

/** How often and how much, written "2x1". */
export const DoseFields = ({ form }: { form: FormState }) => (
  <>
    <Label text="Doz (Adet)" type="normalBold" containerStyle={styles.caption} />
    <View style={styles.dose}>
      <View style={styles.half}>
        <Fields entries={[doseFields[0]]} form={form} />
      </View>
      <Label text="x" type="normalBold" containerStyle={styles.times} />
      <View style={styles.half}>
        <Fields entries={[doseFields[1]]} form={form} />
      </View>
    </View>
  </>
);

interface OrderDetailSheetProps {
  /**
   * Opening is up to the caller, through this ref.
   */
  sheetRef: SheetRef;
  /** What the details are for: the sheet covers its row. */
  name: string | undefined;
  height?: '80%' | '90%';
  form: FormState;
  days: OrderDays;
  /**
   * Runs on every press of the button, including one with incomplete details.
   */
  onAdd: () => void;
  children: ReactNode;
}

/** From when until when. Without the service's limit an order could be entered for today alone, which nobody may take for the rule. */
function Days({ days: { minimum, maximum, retry }, form }: Pick<OrderDetailSheetProps, 'days' | 'form'>) {
  // Both dates get the same limits, so the pickers alone would allow an end before the start.
  // `changed` in orderDetail settles that: with a start on the 10th and an end picked on the 8th,
  // the order ends on the 10th.
  const options = { minimum, maximum, dayOnly: true, picker: { title: t('SelectDate') } };
  // The presence of `retry` is what brings up the message below the dates; the date fields stay
  // usable meanwhile.
  return (
    <>
      <Fields
        form={form}
        entries={[date('basTarih', 'Başlangıç Tarihi', options), date('bitisTarih', 'Bitiş Tarihi', options)]}
      />
      {retry && (
        <View style={styles.noLimit}>
          <Label text="Sonraki günler okunamadı." type="small" />
          <Button type="link" text={t('TryAgain')} onPress={() => void retry()} />
        </View>
      )}
    </>
  );
}

/** Takes the details of one order before it joins the others. */
export const OrderDetailSheet = ({
  sheetRef,
  name,
  height = '90%',
  form,
  days,
  onAdd,
  children,
}: OrderDetailSheetProps) => (
  <CustomBottomSheetNew
    sheetRef={sheetRef}
    header="Order Detay Giriş Formu"
    bottomSheetHeight={height}
    renderContent={() => (
      <>
        <Label text={name} type="mediumExtraBold" containerStyle={styles.name} />
        <Days days={days} form={form} />
        {children}
      </>
    )}
    renderFooter={() => <Button type="primary" text="Listeye Ekle" onPress={onAdd} />}
  />
);

/**
 * The dose row aligns its parts at the top, so the "x" is centred only within its own box of 66.
 */
const styles = StyleSheet.create({
  name: { marginBottom: 6 },
  noLimit: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  caption: { marginTop: 12 },
  dose: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  half: { flex: 1 },
  times: { height: 66, justifyContent: 'center' },
});
