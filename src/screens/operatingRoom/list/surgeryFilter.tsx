/*
 * Defines the filter lines of the surgery list and turns their values into criteria for the
 * service. surgeryLines gives each value its control, its criterion and the values that it
 * replaces; the list draws these lines, and surgeryCriteria reads them again to build the request.
 * The keys tie it all together: a line's name is also the name of its value and its word in SENT.
 * A line missing from SENT would be shown but never asked for.
 */
import { StyleSheet, View } from 'react-native';
import { criteriaOf, type FilterLine, type FilterValues } from '@/components/engines/filters/filterLines';
import {
  acceptanceLine,
  inquiredPeriod,
  searchLine,
  typedLine,
} from '@/components/engines/filters/inquiryLines';
import type { useFilterSheet } from '@/components/engines/filters/useFilterSheet';
import { type Id, toggle } from '@/components/engines/form/inputs';
import { SelectBottomSheet } from '@/components/widgets/pickers/SelectBottomSheet';
import { choicesOf } from '@/core/codeLists';
import { type EnumItem, staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { asked, criterion, type FilterItem, listBody, sortBy } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';

/** A patient's number counts alone, so whatever else is looked for takes its place. */
const NUMBERS = ['processNumber', 'identityNumber'];

/**
 * The pattern '%' matches a name of any length, so rooms are found whatever they are called.
 */
const loadRooms = () =>
  dataOf(
    HttpClient.Post<EnumItem[] | null>(
      'system/list/operatingRooms',
      listBody([criterion('adi', '%', { type: 'String', operator: 'LIKE' })], sortBy('id'), 50),
    ),
  );

/** Asked for once, when the list opens. */
export const useOperatingRooms = () => choicesOf(useLoad(loadRooms, []));

type Rooms = ReturnType<typeof useOperatingRooms>;
type RoomsLine = FilterLine<readonly Id[]>;

function OperatingRooms({
  rooms,
  value = [],
  onChange,
}: Parameters<RoomsLine['draw']>[0] & { rooms?: Rooms }) {
  const press = (id: Id) => {
    const ids = toggle(value, id) as Id[];
    // Unticking the last room must give undefined: an empty array is truthy, so surgeryCriteria
    // would take it for a chosen room and ask without one.
    onChange(ids.length > 0 ? ids : undefined);
  };
  return (
    <View style={styles.rooms}>
      <SelectBottomSheet
        multiple
        labelText="Ameliyathane"
        placeholder="Ameliyathane"
        answerList={rooms}
        chosenIds={value}
        onChange={press}
      />
    </View>
  );
}

const operatingRooms = (rooms?: Rooms): RoomsLine => ({
  draw: (line) => <OperatingRooms {...line} rooms={rooms} />,
  replaces: NUMBERS,
  // Rooms 3 and 4 go out as one criterion, birim.id IN 3,4, which finds the surgeries of either.
  criterion: (ids) => asked('birim.id', ids.map(String), { operator: 'IN' }),
});

const doctor = (caption: string, property: string) =>
  searchLine({
    searchType: 'doctor',
    texts: [caption, 'SelectDoctor', 'SearchDoctor'],
    nameOf: staffName,
    criterion: ({ id }) => asked(property, id),
    replaces: NUMBERS,
  });

/**
 * These two lines only narrow a search down. surgeryCriteria still wants a room, a doctor or a
 * patient's number beside them.
 */
const ofTeam = {
  tableRoom: searchLine({
    searchType: 'unitroom',
    texts: ['Oda', 'Oda Seçim', 'Oda Ara'],
    nameOf: ({ odaNo }) => odaNo,
    // Asks by the room's number and not by the id of the picked row: { id: 1, odaNo: 'A-12' }
    // looks for 'A-12'.
    criterion: ({ odaNo }) => asked('ameliyat.yatak.oda.odaNo', odaNo, { type: 'String' }),
    replaces: NUMBERS,
  }),
  teamDoctor: doctor('Ekip Doktor', 'ameliyatPersonel.id'),
};

const PERSON = 'hastaGelis.hasta.kimlik';
const NAMES = ['firstName', 'surname'];

interface Setting {
  rooms?: Rooms;
  scan?: ReturnType<typeof useFilterSheet>['scan'];
  /** Whether surgeries are also looked for by their team and its room. */
  byTeam?: boolean;
}

/**
 * Called without settings it still gives every line, since byTeam is true by default.
 */
export const surgeryLines = ({ rooms, scan, byTeam = true }: Setting = {}) => ({
  rooms: operatingRooms(rooms),
  doctor: doctor('Doctor', 'personel.id'),
  ...(byTeam && ofTeam),
  processNumber: typedLine({
    caption: 'İşlem No',
    property: 'hastaGelis.kodu',
    isNumber: true,
    scan,
    replaces: ['identityNumber', ...NAMES],
  }),
  identityNumber: typedLine({
    caption: 'TC Kimlik No',
    property: `${PERSON}.tcKimlikNo`,
    scan,
    replaces: ['processNumber', ...NAMES],
  }),
  firstName: typedLine({ caption: 'Adı', property: `${PERSON}.adi`, half: true, replaces: NUMBERS }),
  surname: typedLine({ caption: 'Soyadı', property: `${PERSON}.soyadi`, half: true, replaces: NUMBERS }),
  ...inquiredPeriod('sevkTarihi'),
  accepted: acceptanceLine(Number),
});

/** In the order in which the service is told of them. */
const SENT =
  'accepted rooms doctor tableRoom teamDoctor identityNumber firstName surname processNumber start end';

/**
 * What is asked of the list. A patient's number finds the surgeries of every day; names and days alone would bring half
 * of the hospital, and ask nothing.
 */
export function surgeryCriteria(values: FilterValues): FilterItem[] | undefined {
  const { processNumber, identityNumber, accepted, rooms, doctor } = values;
  const ofPatient = processNumber || identityNumber;
  if (!ofPatient && !rooms && !doctor) return undefined;
  // A patient's number leaves only the acceptance beside it. With process number 24000016,
  // acceptance 0, room 3 and today's dates, just kabul = 0 and hastaGelis.kodu = 24000016 are
  // asked.
  const counted: FilterValues = ofPatient ? { processNumber, identityNumber, accepted } : values;
  // No settings are needed here: the rooms serve the drawing alone, and the team's lines have to
  // be there in case one of their values is set.
  const lines = surgeryLines();
  // Handing over one value at a time fixes the order of the criteria to that of SENT, whatever
  // order the values were set in.
  return SENT.split(' ').flatMap((name) => criteriaOf(lines, { [name]: counted[name] }));
}

const styles = StyleSheet.create({ rooms: { marginBottom: 9 } });
