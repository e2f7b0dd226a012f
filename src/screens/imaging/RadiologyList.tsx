import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import type { FilterLine, FilterValues } from '@/components/engines/filters/filterLines';
import { useInquiry } from '@/components/engines/filters/Inquiry';
import { inquiredPeriod, typedLine } from '@/components/engines/filters/inquiryLines';
import { ListFilter } from '@/components/engines/filters/ListFilter';
import { arrivals } from '@/components/engines/filters/period';
import { useFilter } from '@/components/engines/filters/useFilter';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';
import { Container } from '@/components/widgets/layout/Container';
import { useCodeLists } from '@/core/codeLists';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import type { EnumItem } from '@/core/records/person';
import {
  askedCode,
  dateCriterionLine,
  imagingCriteria,
  serviceLine,
  unitLine,
  useImagingUnits,
} from './filterLines';
import { ImagingPatients } from './ImagingPatients';
import { loadPatients, type RadiologyPatientItem } from './patients';

interface RadiologyListParams {
  /** 1 when it was opened from the shortcuts. */
  shortcut: number;
  patientData: PatientPanel;
}

const STATES = 'RisOrderIslemDurum';
const ALL_BUT_WARDS = { operator: 'NOT IN', value: [27, 28, 29, 30] } as const;
/** The state of an order by which the list opens. */
const FIRST_STATE = 2;

/** A patient with the filter that has found him: on a new day the list asks for another period than the rows on view. */
interface ListedPatient extends RadiologyPatientItem {
  asked: FilterValues;
}

/** A process number finds its patient whatever else is set: what is picked after it takes its place. */
const notOfOnePatient = { replaces: ['processNumber'] };

const stateLine = (states: readonly EnumItem[]): FilterLine<number> => ({
  draw: ({ value, onChange }) => (
    <ChoiceFilter
      caption="İşlem Durumu"
      header="İşlem Durumu Seç"
      choices={states}
      picked={value}
      onPick={onChange}
    />
  ),
  criterion: (id) => askedCode('risOrderIslemDurum', STATES, id),
  ...notOfOnePatient,
});

const numberLines = {
  identityNumber: typedLine({
    caption: 'TC Kimlik No',
    property: 'hastaGelis.hasta.kimlik.tcKimlikNo',
    replaces: ['processNumber'],
  }),
  processNumber: typedLine({
    caption: 'İşlem No',
    property: 'hastaGelis.kodu',
    isNumber: true,
    replaces: ['identityNumber'],
  }),
};

/** A process number finds its patient on whichever day and in whichever state; an identity number on any day. */
function narrowed({ start, end, ...values }: FilterValues): FilterValues {
  const { unit, processNumber, identityNumber } = values;
  if (processNumber) return { unit, processNumber };
  return identityNumber ? values : { ...values, start, end };
}

/** The patients of the radiology units. */
export function RadiologyList() {
  const { shortcut, patientData } = useParams<RadiologyListParams>();
  const units = useImagingUnits(ALL_BUT_WARDS);
  const states = useCodeLists([{ name: STATES, kind: 'radiologyEnumByType' }])[STATES];
  const lines = {
    unit: unitLine(units),
    state: stateLine(states),
    service: { ...serviceLine(), ...notOfOnePatient },
    ...numberLines,
    dateCriterion: dateCriterionLine,
    ...inquiredPeriod('tarih', true),
  };

  const filter = useFilter<FilterValues>(arrivals);
  const { edit, applied, turn } = filter;
  // biome-ignore lint/correctness/useExhaustiveDependencies: set once, when the states arrive
  useEffect(() => {
    const first = states.find(({ id }) => Number(id) === FIRST_STATE);
    if (first) edit({ state: first.id });
  }, [states]);

  const found = useInquiry({
    criteria: imagingCriteria(lines, narrowed(applied)),
    day: 'tarih',
    turn,
    load: async (criteria, page) => {
      const answer = await loadPatients(criteria, page);
      return { ...answer, rows: answer.rows.map((row) => ({ ...row, asked: applied })) };
    },
  });

  const open = ({ asked, ...data }: ListedPatient) => {
    // Orders are asked for by unit; of a patient found in all of them, only the unit's name is known.
    const unit = (asked.unit as EnumItem | undefined) ?? units?.find(({ adi }) => adi === data.yapanBirimAdi);
    navigate('RadiologyDetail', {
      hastaGelisId: data.hastaGelisId,
      birimSevkId: data.birimSevkId,
      data,
      filter: { startDate: asked.start, endDate: asked.end, yapanBirimId: unit?.id },
    });
  };

  return (
    <Container useScrollView>
      {shortcut === 1 && <ShortcutButtons params={2} selected={2} patientData={patientData} />}
      <View style={styles.tools}>
        <ListFilter asks lines={lines} filter={filter} />
      </View>
      <ImagingPatients inquiry={turn} found={found} onOpen={open} />
    </Container>
  );
}

const styles = StyleSheet.create({ tools: { flexDirection: 'row', marginBottom: 12 } });
