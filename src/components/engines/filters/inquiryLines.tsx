import { StyleSheet, View } from 'react-native';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SearchContext, SearchKind, SearchRow } from '@/components/widgets/pickers/searchKinds';
import { parseDate } from '@/core/records/dates';
import { asked, CORE_ENUM } from '@/core/service/query';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { ChoiceFilter } from './ChoiceFilter';
import { type FilterLine, type FilterValues, periodLines } from './filterLines';
import { SearchFilter } from './SearchFilter';

// Lines of the filters by which units look up their patients.

/** The number that a text begins with. A text without one finds nobody. */
const leadingNumber = (text: string) => {
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? null : number;
};

interface TypedLine extends Pick<FilterLine, 'half' | 'replaces'> {
  caption: string;
  property: string;
  isNumber?: boolean;
  /** Reads the text from a bracelet or card. */
  scan?: (take: (text: string) => void) => void;
}

export const typedLine = ({ caption, property, isNumber, scan, ...line }: TypedLine): FilterLine<string> => ({
  ...line,
  draw: ({ value, onChange }) => (
    <View style={styles.typed}>
      <TextField
        placeholder={caption}
        value={value ?? ''}
        onChangeText={(text) => onChange(text || undefined)}
        rightIcon={scan && Icons.Barcode}
        righIconPress={() => scan?.(onChange)}
      />
    </View>
  ),
  criterion: (text) =>
    isNumber ? asked(property, leadingNumber(text)) : asked(property, text.trim(), { type: 'string' }),
});

/** The numbers that name a patient, in lists of referrals: one at a time. */
export const patientNumberLines = {
  identityNumber: typedLine({
    caption: 'TC Kimlik No',
    property: 'hastaTcKimlikNo',
    replaces: ['processNumber', 'fileNumber'],
  }),
  processNumber: typedLine({
    caption: 'İşlem No',
    property: 'hastaGelisKodu',
    isNumber: true,
    half: true,
    replaces: ['identityNumber', 'fileNumber'],
  }),
  fileNumber: typedLine({
    caption: 'Dosya No',
    property: 'hastaKodu',
    isNumber: true,
    half: true,
    replaces: ['identityNumber', 'processNumber'],
  }),
};

interface SearchLine extends Pick<FilterLine<SearchRow>, 'criterion' | 'replaces'> {
  searchType: SearchKind;
  /** Text keys or finished texts: the line, the title of its sheet, its search field. */
  texts: readonly [caption: string, header: string, placeholder: string];
  nameOf?: (row: SearchRow) => string | undefined;
  context?: (values: FilterValues) => SearchContext;
}

export const searchLine = ({
  searchType,
  texts: [caption, header, placeholder],
  nameOf = ({ adi }) => adi,
  context,
  ...line
}: SearchLine): FilterLine<SearchRow> => ({
  ...line,
  draw: ({ value, onChange, values }) => (
    <SearchFilter
      searchType={searchType}
      caption={t(caption)}
      header={t(header)}
      placeholder={t(placeholder)}
      value={value && (nameOf(value) || '-')}
      context={context?.(values)}
      onPick={onChange}
    />
  ),
});

const ALL = 'ALL';
export const ACCEPTED = '1';

const acceptances = [
  { id: ALL, adi: 'TÜMÜ' },
  { id: ACCEPTED, adi: 'EDİLEN' },
  { id: '0', adi: 'EDİLMEYEN' },
];

/** Whether the unit has accepted the patient. Some lists want the code as a number. */
export const acceptanceLine = (sent: (code: string) => string | number = String): FilterLine<string> => ({
  draw: ({ value = ALL, onChange }) => (
    <ChoiceFilter
      always
      caption="Kabul"
      header="Kabul"
      choices={acceptances}
      picked={value}
      onPick={(id) => onChange(id === ALL ? undefined : id)}
    />
  ),
  criterion: (code) => asked('kabul', sent(code), { type: `${CORE_ENUM}VarYok`, isEnum: true }),
});

export const inquiredPeriod = (property: string, wholeDays = false) =>
  periodLines({
    property,
    wholeDays,
    ordered: true,
    extras: (value) => ({ active: true, date: parseDate(value)?.toISOString() }),
  });

/** As far from the lines around it as they are from each other. */
const styles = StyleSheet.create({ typed: { marginTop: -6, marginBottom: 9 } });
