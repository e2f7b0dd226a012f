/*
 * Turns typed, scanned or given text into a search and draws the rows it finds as patients, ticks,
 * drop-down choices or plain rows. `searchKinds` supplies the rules for each kind, and
 * `useRecordSearch` runs the requests and holds the rows together with the text that found them.
 * Typing goes through `type`, which may wait for a pause, whereas a newly given text, a retry and
 * a change of the patient number search at once. A press hands one row to the caller, except where
 * rows are ticked: there the picks gather until the button is pressed.
 */
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/core/navigation/navigate';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Button } from '../basics/Button';
import { Label } from '../basics/Label';
import { Spinner } from '../basics/Spinner';
import { Segments } from '../inputs/Segments';
import { TextField } from '../inputs/TextField';
import { AvatarItem } from '../lists/AvatarItem';
import { LoadFailure } from '../lists/LoadFailure';
import { NoResultSearch } from '../lists/NoResultSearch';
import { VisibleRows } from '../lists/VisibleRows';
import { ChoiceRow } from './ChoiceRow';
import { PickRow } from './PickRow';
import { countedText, toggled } from './picks';
import { dropdownSearch } from './SelectBottomSheet';
import { type SearchContext, type SearchKind, type SearchRow, searchKinds } from './searchKinds';
import { type Found, useRecordSearch } from './useRecordSearch';

const { colors } = defaultTheme;

const MOST_PICKS = 10;
const LIMIT_NOTICE = `En fazla ${MOST_PICKS} seçim yapabilirsiniz`;

interface UnitSearchProps {
  searchType: SearchKind;
  placeholder?: string;
  /** Gets the picked row. A caller that goes on to load covers the screen itself. */
  itemOnSelected?: (row: SearchRow) => void;
  /** Gets all picks of a kind whose rows are ticked. */
  itemsOnSelected?: (rows: SearchRow[]) => void;
  showBarcode?: boolean;
  /** Called just before the scanner opens. */
  beforeReadBarcode?: () => void;
  /** The caller brings the scanned text back as `initialSearchText`. */
  onReadBarcode?: (text: string) => void;
  /**
   * Read at the moment a search starts. A change of it alone starts none.
   */
  additionalParams?: SearchContext;
  initialSearchText?: string;
  /** Keeps the last search for the next opening. */
  memory?: RefObject<Found | undefined>;
  /** The row of this id is marked. */
  chosenId?: SearchRow['id'];
  /** Field and rows look as in the sheet of a drop-down. */
  isDropdown?: boolean;
}

/** Finds a record of the service by a part of its name or number, and lets the user pick it. */
export function UnitSearch({
  searchType,
  placeholder,
  itemOnSelected,
  itemsOnSelected,
  showBarcode = false,
  beforeReadBarcode,
  onReadBarcode,
  additionalParams = {},
  initialSearchText = '',
  memory,
  chosenId,
  isDropdown = false,
}: UnitSearchProps) {
  // A kind that says nothing about it needs three characters and hands its rows over unchanged.
  const {
    look,
    label,
    listsUntyped,
    shortest = 3,
    noPause,
    handOver = (row) => row,
  } = searchKinds[searchType];
  const [text, setText] = useState(initialSearchText);
  const [patientNumber, setPatientNumber] = useState<PatientNumber>('process');
  const [picks, setPicks] = useState<SearchRow[]>([]);
  const [isFull, setIsFull] = useState(false);
  const found = useRecordSearch(searchType, memory);

  // `by` can be passed in because a state just set is not readable until the next render. The text
  // is trimmed here, so `found.text` must be compared with trimmed text later on.
  const search = (next: string, by = patientNumber) =>
    found.now({ text: next.trim(), context: additionalParams, byIdentity: by === 'identity' });
  // The delayed search and the effect call through this ref. A search that starts after the pause
  // thus uses the patient number and the parameters of that moment, not those of the keystroke.
  const latestSearch = useRef(search);
  latestSearch.current = search;

  const isFirst = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new given text may replace what the user typed
  useEffect(() => {
    // A given text wins over the remembered one. `||` is needed instead of `??`, since a missing
    // text arrives as an empty string.
    setText(initialSearchText || memory?.current?.text || '');
    // A text that is long enough is searched without a pause. Otherwise the untyped list is
    // fetched, but only on the first run and only if no rows or text are held yet, so a remembered
    // search is not overwritten.
    if (initialSearchText.length >= shortest) latestSearch.current(initialSearchText);
    else if (isFirst.current && listsUntyped && found.rows.length === 0 && !found.text)
      latestSearch.current('');
    isFirst.current = false;
  }, [initialSearchText]);

  const type = (next: string) => {
    setText(next);
    // Blank text searches only for kinds that list untyped "again"; other text must reach the
    // shortest length. Returning here leaves a search that already waits as it is: after "kalp",
    // going back to "ka" still searches for "kalp".
    if (next.trim() ? next.length < shortest : listsUntyped !== 'again') return;
    // The delayed call keeps the text of this stroke, and the next long enough stroke replaces it.
    if (noPause) search(next);
    else found.afterPause(() => latestSearch.current(next));
  };

  // The code is not put into the field here. It goes to the caller and comes back as
  // `initialSearchText`, whose effect fills the field and searches.
  const scan = () => {
    beforeReadBarcode?.();
    navigate('BarcodeScanner', { onBarcodeRead: (code: string) => onReadBarcode?.(code) });
  };

  // Rows are compared by id, so a row that a later search brings as a new object still counts as
  // ticked. Only lists within the limit are stored, so `picks` holds ten at most: an eleventh row
  // makes `next` eleven long, and it is dropped with a notice.
  const tick = (row: SearchRow) => {
    const next = toggled(picks, row, ({ id }) => id);
    const tooMany = next.length > MOST_PICKS;
    setIsFull(tooMany);
    if (tooMany) notice('Uyarı', LIMIT_NOTICE);
    else setPicks(next);
  };

  const hand = (row: SearchRow) => itemOnSelected?.(handOver(row));

  // Below another number than its own a patient's row would be taken for somebody else.
  const belongs =
    look !== 'patient' || (found.text === text.trim() && found.byIdentity === (patientNumber === 'identity'));
  // For patients both the trimmed text and the kind of number must match the search, so "123"
  // found as a process number shows nothing once the other tab is chosen. Other kinds keep their
  // rows while the user types on.
  const rows = belongs ? found.rows : [];

  // The order of the checks matters: a patient's row keeps its own look even in a drop-down, and
  // `isDropdown` goes before ticks and arrows.
  const drawRow = (index: number): ReactNode => {
    const row = rows[index] as SearchRow;
    if (look === 'patient') {
      return <PatientRow key={index} row={row} onPress={() => hand(row)} />;
    }
    if (isDropdown) {
      const choice = { text: label?.(row), chosen: row.id === chosenId, onPress: () => hand(row) };
      return <ChoiceRow key={index} type="mediumBold" {...choice} />;
    }
    // Ticks call `tick` and leave the search open to more picks, while the other rows are handed
    // over at once. The check of `chosenId` against undefined keeps rows without an id from being
    // marked when nothing is chosen.
    return look === 'tick' ? (
      <PickRow
        key={index}
        text={label?.(row)}
        checked={picks.some(({ id }) => id === row.id)}
        onPress={() => tick(row)}
      />
    ) : (
      <PickRow
        key={index}
        text={label?.(row)}
        arrow={look === 'arrow'}
        onPress={() => hand(row)}
        style={[styles.framed, chosenId !== undefined && row.id === chosenId && styles.chosen]}
      />
    );
  };

  // The states exclude each other in this order: the spinner hides old rows, rows hide a failure,
  // and a failure hides the empty picture. A failed search is thus offered again only when no rows
  // can be shown and the field still holds the text that failed. The picture needs an answer that
  // belongs to the field and a text that was not empty.
  return (
    <View>
      {look === 'patient' && (
        <Segments
          segments={{ process: t('ProcessNo'), identity: t('Tckn') }}
          selected={patientNumber}
          onSelect={(next) => {
            // `patientNumber` is still the old one in this handler, so `next` is passed to the
            // search directly. A text that is too short only switches the tab.
            setPatientNumber(next);
            if (text.length >= shortest) search(text, next);
          }}
        />
      )}
      <TextField
        {...(isDropdown ? dropdownSearch : { placeholder, leftIcon: Icons.Search })}
        value={text}
        onChangeText={type}
        {...(showBarcode && { rightIcon: Icons.Barcode, righIconPress: scan, codesFollow: true })}
      />
      {found.searching ? (
        <Spinner size="large" style={styles.wait} />
      ) : rows.length > 0 ? (
        <>
          {!isDropdown && (
            <Label
              text={`(${rows.length}) Bulunan Sonuclar`}
              type="normalBold"
              containerStyle={styles.header}
            />
          )}
          <VisibleRows count={rows.length} renderRow={drawRow} />
          {look === 'tick' && (
            <View style={styles.foot}>
              {isFull && <Label text={LIMIT_NOTICE} type="smallMedium" style={styles.notice} />}
              <Button
                type="primary"
                text={countedText('Inquire', picks.length)}
                onPress={() => itemsOnSelected?.(picks)}
              />
            </View>
          )}
        </>
      ) : found.failedText === text.trim() ? (
        <LoadFailure onRetry={() => search(text)} />
      ) : (
        belongs && found.text !== '' && <NoResultSearch />
      )}
    </View>
  );
}

type PatientNumber = 'process' | 'identity';

/**
 * Takes rows in two forms: the visit lies under `hastaGelis`, or the row is the visit itself. Name
 * and process number are looked for in the first and then in the second.
 */
function PatientRow({ row, onPress }: { row: SearchRow; onPress: () => void }) {
  // An arrival date is shown if the row has one, otherwise the room number, or "-" when some step
  // on the way to it is missing.
  const [caption, value] = row.muracaatTarihi
    ? ['Mühracat Tarihi', row.muracaatTarihi]
    : [t('RoomNo'), row.klinik?.yatak?.oda?.odaNo ?? '-'];
  return (
    <AvatarItem
      title={row.hastaGelis?.hasta?.kimlik?.adiSoyadi ?? row.hasta?.kimlik?.adiSoyadi}
      subtitle={`${t('ProcessNo')}: ${(row.hastaGelis ?? row).kodu ?? '-'}\n${caption}: ${value}`}
      buttonText={t('Select')}
      buttonOnPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  header: { paddingVertical: 12, borderBottomWidth: 1, borderColor: colors.Solitude50 },
  framed: {
    minHeight: 50,
    marginTop: 8,
    paddingHorizontal: 12,
    borderWidth: 0.5,
    borderColor: colors.NeonBlue50,
    borderRadius: 10,
  },
  chosen: { borderColor: colors.NeonBlue, backgroundColor: colors.Solitude50 },
  wait: { marginTop: 32 },
  foot: { gap: 8, marginTop: 16 },
  notice: { color: colors.FormErrorRed },
});
