/*
 * Shows a patient's antibiotic lines and lets the specialist approve or cancel the ticked ones.
 * Ticked lines share one state, and that state decides which of the two buttons applies. Each
 * button opens its own sheet, whose footer closes it and sends the decision. Before anything is
 * posted the lines are read again, and a single line that is gone or has changed state stops the
 * whole decision. Success leads to the patient list, a refusal reloads the lines.
 */
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DoseAccordion, type DoseSection } from '@/components/clinical/treatment/DoseAccordion';
import { LegendRow } from '@/components/clinical/treatment/DoseLegend';
import { useFormAbout } from '@/components/clinical/treatment/useFormAbout';
import { Button, fadedUnless } from '@/components/widgets/basics/Button';
import type { ColorMeaning } from '@/components/widgets/basics/Colored';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import {
  CustomBottomSheetNew,
  type SheetController,
  type SheetRef,
} from '@/components/widgets/layers/CustomBottomSheetNew';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { useCodeLists } from '@/core/codeLists';
import { navigate } from '@/core/navigation/navigate';
import { DAY, datePart, formatDateTime, parseDate } from '@/core/records/dates';
import { writtenDose } from '@/core/records/numbers';
import { codeName, type EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { reading } from '@/core/service/failures';
import { refuseOvertaken } from '@/core/service/overtaken';
import { loadedId, save } from '@/core/service/save';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { APPROVED, type EhuApprovalRecord, WAITING } from './antibiotics';

const { colors } = defaultTheme;
/**
 * Counts characters, spaces included: a cancellation reason of 8 is too short, one of 9 will do.
 */
const SHORTEST_REASON = 9;

/**
 * Stands apart from the legend because dotOf also falls back on it for a state the legend doesn't
 * have.
 */
const CANCELLED = { id: 3, label: 'İptal', color: '#FF5B4A' };
const REVISED = { id: 5, label: 'Revize Edilmiş', color: '#000' };

const legend = [
  { id: 1, label: 'Onaylı', color: '#7fd53e' },
  { id: 2, label: 'Red', color: '#e22122' },
  { id: 0, label: 'Onaylanmamış', color: '#5c76ff' },
  { id: 4, label: 'Hasta Order İstenilmemiş', color: 'gray' },
  CANCELLED,
  REVISED,
];

/** What has been revised is coloured as if cancelled. */
function dotOf(state: number | undefined): ColorMeaning {
  // State 5 keeps its own label but takes the colour of CANCELLED, so its dot differs from its
  // black legend entry. An unknown or missing state gets both label and colour of CANCELLED.
  const { label, color } = legend.find(({ id }) => id === state) ?? CANCELLED;
  return { label, color: state === REVISED.id ? CANCELLED.color : color };
}

const stateOf = (line: EhuApprovalRecord | undefined) => line?.ehuOnay?.id;

/** Whole days of treatment; nothing for less than one. */
export function daysOf({ eorderTarih, bitisTarihi }: EhuApprovalRecord): number | undefined {
  // From the 1st at 08:00 to the 4th at 07:00 is 2 days and 23 hours, which gives 2. Twenty hours
  // give 0, and the last step turns that into undefined, as it does a missing date, so sectionOf
  // leaves the row out.
  const [from, until] = [parseDate(eorderTarih), parseDate(bitisTarihi)];
  return (from && until && Math.trunc((until.getTime() - from.getTime()) / DAY)) || undefined;
}

function sectionOf(line: EhuApprovalRecord, kinds: readonly EnumItem[]): DoseSection {
  const { eorder, tarih } = line.eorderPlan ?? {};
  const state = stateOf(line);
  // These rows appear only when they have a value; the ones listed by name below are handed over
  // even when empty.
  const optional = {
    'Kullanım Süresi:': daysOf(line),
    'İptal Açıklama:': line.iptalAciklama,
    'Red Açıklama:': line.redAciklama,
    'Ehu Açıklama:': line.ehuAciklama,
  };
  // A section is fixed in every state but WAITING and APPROVED, the two from which a decision can
  // be made here.
  return {
    id: line.id,
    title: eorder?.stok?.adi,
    ground: { color: colors.White },
    dot: dotOf(state),
    fixed: state !== WAITING && state !== APPROVED,
    facts: [
      ['Order Tarihi:', datePart(tarih)],
      ['Antibiyotik Türü:', codeName(kinds, eorder?.stok?.ilacAntibiyotikTuru)],
      ['Doz:', writtenDose(eorder?.doz)],
      ['Durum:', eorder?.durum?.adi],
      ['Miktar:', eorder?.miktar],
    ],
    rows: [
      ['Order Tarihi:', datePart(tarih)],
      ['Tedavi Bas. Tar:', eorder?.baslangicTarihi],
      ['Tedavi Bit. Tar:', eorder?.bitisTarihi],
      ['Bitiş Tar:', line.bitisTarihi],
      ['Ehu Onay:', line.ehuOnay?.adi],
      ['Ehu Onay Tarihi:', line.onayTarihi],
      ['Ehu Onay Kul:', line.onayKullanici?.kimlik?.adiSoyadi],
      ...Object.entries(optional).filter(([, value]) => value),
    ],
  };
}

/**
 * A null end date means none has been picked. It is also what gets sent if the specialist leaves
 * the field alone.
 */
const undecided = { bitisTarihi: null as string | null, onayAciklama: '', iptalAciklama: '' };

interface MedicineListProps {
  data: readonly EhuApprovalRecord[];
  /** The lines as they are now. */
  newest: () => Promise<readonly EhuApprovalRecord[] | null | undefined>;
  /** After a decision that didn't go through, or may have, only the lines can tell. */
  reload: () => void;
}

/** The specialist's decision: lines that still wait are approved, approvals are cancelled, never both at once. */
export function MedicineList({ data: lines, newest, reload }: MedicineListProps) {
  const { StokIlacAntibiyotikTuru: kinds } = useCodeLists(['StokIlacAntibiyotikTuru'], {
    keep: 'never',
    overlay: true,
  });
  // The note fields are at least 15% of the window high: 120 in a window of 800.
  const noteSize = { minHeight: useWindowDimensions().height * 0.15 };
  const [selectedIds, setSelected] = useState<readonly number[]>([]);
  // Looked up anew in the current lines on each render, so a ticked id that is gone after a reload
  // drops out by itself. With 4 and 7 ticked and only 4 left, just 4 is selected.
  const selected = selectedIds.flatMap((id) => lines.find((line) => line.id === id) ?? []);
  const { values, edit, turnTo } = useFormAbout(undecided);
  const { bitisTarihi, onayAciklama, iptalAciklama } = values;
  // Worked out once, when the list is first shown, so it doesn't move with each render. The picker
  // merely starts there; the field stays empty until a moment is chosen.
  const [tomorrow] = useState(() => formatDateTime(Date.now() + DAY));
  const approval = useRef<SheetController>(null);
  const cancellation = useRef<SheetController>(null);
  // The first line speaks for all, as tick lets no second state in. With nothing ticked it is
  // undefined.
  const selectedState = stateOf(selected[0]);

  // A ticked line can always be unticked. Another joins only if none is ticked yet or its state is
  // the same: with a waiting line ticked, a press on an approved one changes nothing until the
  // first is unticked.
  const tick = (id: number) => {
    const line = lines.find((one) => one.id === id);
    const ids = selected.map((one) => one.id);
    if (ids.includes(id)) setSelected(ids.filter((one) => one !== id));
    else if (line && (ids.length === 0 || stateOf(line) === selectedState)) setSelected([...ids, id]);
  };

  // Returns the press handler for one sheet. The form is turned to the ticked ids before the sheet
  // appears, so that what is typed belongs to this selection.
  const open = (sheet: SheetRef) => () => {
    turnTo(selected.map(({ id }) => id));
    sheet.current?.present();
  };
  // Both decisions go through here and differ only in the path and in the fields that decide adds
  // for each line.
  const send = (path: string, decide: (line: EhuApprovalRecord) => object) =>
    save(
      async () => {
        const found = await reading(newest());
        // A colleague's decision isn't written over.
        const isAsShown = ({ id }: EhuApprovalRecord) =>
          found?.some((line) => line.id === id && stateOf(line) === selectedState);
        // All or nothing: if one of three lines is missing from the fresh answer or has another
        // state there, none of the three is posted. No answer at all counts the same way.
        if (!selected.every(isAsShown)) refuseOvertaken();
        return HttpClient.Post(path, {
          stokEhuOnayList: selected.map((line) => ({ id: loadedId(line.id), ...decide(line) })),
        });
      },
      {
        message: false,
        done: () => navigate('EhuOnayList'),
        refused: reload,
      },
    );
  // The note and the end date are the same for every ticked line, while the approved amount is
  // each line's own ordered amount, or null where there is none.
  const applyEhu = () => {
    approval.current?.close();
    void send('stock/update/ehuApproval', ({ eorderPlan }) => ({
      onayAciklama,
      bitisTarihi,
      ehuOnayMiktar: eorderPlan?.eorder?.miktar ?? null,
    }));
  };
  // Sends the one reason for all ticked lines. Its length is checked only by the sheet's footer
  // button, not here.
  const rejectEhu = () => {
    cancellation.current?.close();
    void send('stock/update/ehuReject', () => ({ iptalAciklama }));
  };

  return (
    <>
      <View style={styles.legend}>
        {legend.map((row) => (
          <LegendRow key={row.id} {...row} />
        ))}
      </View>
      <DoseAccordion
        sections={lines.map((line) => sectionOf(line, kinds))}
        ticked={selected.map(({ id }) => id)}
        onTick={tick}
      />
      <View style={styles.buttons}>
        <Button
          type="primary"
          text="Onayla"
          {...fadedUnless(selectedState === WAITING)}
          onPress={open(approval)}
        />
        <Button
          type="delete"
          text="Onay İptal"
          {...fadedUnless(selectedState === APPROVED)}
          onPress={open(cancellation)}
        />
      </View>

      <CustomBottomSheetNew
        sheetRef={approval}
        header="Onayla"
        bottomSheetHeight="60%"
        renderContent={() => (
          <>
            <DateTimeField
              face="field"
              label="Bitiş Tarihi"
              value={bitisTarihi ?? tomorrow}
              show={() => bitisTarihi ?? ''}
              minimum={formatDateTime()}
              onChange={(moment) => edit({ bitisTarihi: moment })}
            />
            <Label text="EHU Uzmanı Not" type="mediumBold" containerStyle={styles.caption} />
            <TextField
              multiline
              placeholder="Lütfen EHU açıklaması giriniz."
              value={onayAciklama}
              onChangeText={(text) => edit({ onayAciklama: text })}
              style={noteSize}
            />
          </>
        )}
        renderFooter={() => (
          <Button
            type="primary"
            text={t('Okay')}
            {...fadedUnless(selectedState === WAITING)}
            onPress={applyEhu}
          />
        )}
      />
      <CustomBottomSheetNew
        sheetRef={cancellation}
        header="Onay İptal"
        bottomSheetHeight="60%"
        renderContent={() => (
          <>
            <Label text="EHU Uzmanı Onay İptal" type="mediumBold" containerStyle={styles.caption} />
            <TextField
              multiline
              placeholder="Lütfen EHU onay iptal açıklaması giriniz."
              value={iptalAciklama}
              onChangeText={(text) => edit({ iptalAciklama: text })}
              style={noteSize}
            />
          </>
        )}
        renderFooter={() => (
          <Button
            type="primary"
            text={t('Okay')}
            {...fadedUnless(selectedState === APPROVED && iptalAciklama.length >= SHORTEST_REASON)}
            onPress={rejectEhu}
          />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 6, marginTop: 12 },
  buttons: { gap: 12, marginTop: 20 },
  caption: { marginTop: 12 },
});
