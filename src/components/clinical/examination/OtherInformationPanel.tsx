/*
 * Shows and edits the remaining facts of an examination: why it began late, height and weight,
 * alcohol, the airway and the referral to the emergency unit. Values come from `examined` and each
 * edit goes straight to `change` as a patch of one field. The two measures pass through a small
 * line component that also keeps the raw text while it is being typed.
 */
import { useState } from 'react';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import { numberText } from '@/core/records/numbers';
import { codeName } from '@/core/records/person';
import { isEmergencyUnit, type PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { typedMeasure } from './examination';
import { Lines, Panel, TextLine } from './Lines';
import { ListPick } from './PickLine';
import type { ExaminedProps } from './useExamined';

/**
 * The upper limits that go to `typedMeasure` with the typed text, in the units of the labels:
 * centimetres here, kilograms below.
 */
const TALLEST = 250;
const HEAVIEST = 500;

/** Measures, alcohol, the airway, and whether the patient is sent on to the emergency unit. */
export function OtherInformationPanel({
  record,
  examined,
  change,
  editing,
}: ExaminedProps & { record: PolyclinicRecordEnvelope }) {
  // Clearing the reason stores 0, not undefined. As 0 counts as no reason, the hint about missing
  // names goes away with it. A reason that is set has to be cleared by one press before another
  // can be picked.
  const { MuayeneGecBaslamaNedeni2: reasons } = useCodeLists(['MuayeneGecBaslamaNedeni2'], { keep: 'ever' });
  return (
    <Panel title="DİĞER BİLGİLER:">
      <ListPick
        label="Mua.Geç.Baş.Neden:"
        header="Mua.Geç.Baş.Neden Seçiniz"
        height="55%"
        value={codeName(reasons, examined.lateReason)}
        editing={editing}
        choices={reasons}
        onPick={({ id }) => change({ lateReason: id })}
        onClear={() => change({ lateReason: 0 })}
      />
      {Boolean(examined.lateReason) && <MissingNames lists={[reasons]} />}
      <Lines>
        <MeasureLine
          label="Boy(cm):"
          value={examined.boy}
          most={TALLEST}
          editing={editing}
          onChange={(boy) => change({ boy })}
        />
        <MeasureLine
          label="Kilo(Kg):"
          value={examined.kilo}
          most={HEAVIEST}
          editing={editing}
          onChange={(kilo) => change({ kilo })}
        />
        <DetailRow label="VKI:" value={numberText(examined.vki)} />
      </Lines>
      <TextLine
        label="Alkol Promil:"
        value={examined.alkol}
        editing={editing}
        keyboardType="numeric"
        onChangeText={(alkol) => change({ alkol })}
      />
      <SelectableCard
        type="row"
        hasCheckbox
        text="Zor Hava Yolu:"
        selected={examined.zorHavayolu}
        disabled={!editing}
        onPress={({ selected }) => change({ zorHavayolu: selected })}
      />
      {!isEmergencyUnit(record.birimSevk?.birim) && (
        <SelectableCard
          type="row"
          hasCheckbox
          text="Acil Ser. Yön. Hasta:"
          selected={examined.acilSevk}
          disabled={!editing}
          onPress={({ selected }) => change({ acilSevk: selected })}
        />
      )}
      {examined.acilSevk && (
        <TextLine
          label="Acil Sevk Sebebi:"
          value={examined.acilSevkSebebi}
          editing={editing}
          onChangeText={(acilSevkSebebi) => change({ acilSevkSebebi })}
        />
      )}
    </Panel>
  );
}

/**
 * `most` is the largest value the measure may take, and `onChange` gets the number, not the text.
 */
interface MeasureLineProps {
  label: string;
  value: number | string;
  most: number;
  editing: boolean;
  onChange: (value: number) => void;
}

/**
 * Shows what is typed until the field is left, and only then what has been taken of it: a comma that vanished at once
 * would make "72,5" a weight of 725.
 */
function MeasureLine({ value, most, onChange, ...line }: MeasureLineProps) {
  // Undefined means that nobody is typing, and the stored value shows. An emptied field holds ''
  // instead, which `??` keeps, so the old number doesn't jump back in while the user retypes it.
  const [typed, setTyped] = useState<string>();
  return (
    <TextLine
      {...line}
      value={typed ?? numberText(value)}
      keyboardType="numeric"
      onChangeText={(text) => {
        // Keeps the text exactly as typed: after "72," the comma stays in sight, and "72,5" can be
        // finished.
        setTyped(text);
        // The number goes out at each keystroke, not on leaving the field. Blur only drops the raw
        // text, so nothing typed is lost if the user saves before that.
        onChange(typedMeasure(text, most));
      }}
      onBlur={() => setTyped(undefined)}
    />
  );
}
