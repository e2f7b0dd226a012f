/*
 * Shows a bottom sheet with a search field over rows that the form supplies, and hands back what
 * the user picks. The `kinds` table decides per `listType` how a row reads, how rows are told
 * apart and how many may be picked. A change of `opened` copies the applied rows into `picks`,
 * presses change that copy, and `apply` passes it on and closes the sheet. The sheet does not
 * filter: the text goes out through `onSearch`, and the form is expected to change `data`.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { EnumItem } from '@/core/records/person';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Button } from '../basics/Button';
import { Label } from '../basics/Label';
import { TextField } from '../inputs/TextField';
import { CustomBottomSheetNew, type SheetController } from '../layers/CustomBottomSheetNew';
import { EmptyList } from '../lists/EmptyList';
import { NoResultSearch } from '../lists/NoResultSearch';
import { VisibleRows } from '../lists/VisibleRows';
import { NoChoices } from './NoChoices';
import { PickRow } from './PickRow';
import { countedText, toggled } from './picks';

const { colors } = defaultTheme;

/** What the sheet reads of a row; which fields, the kind decides. */
export interface ServiceListRow {
  id?: number;
  kodu?: string | number;
  adi?: string;
  stokAdi?: string;
  etkenMaddeId?: number;
  hizmet?: { hizmetTuru?: EnumItem; gilPuan?: number | string };
  detayList?: { id?: number; koduAdi?: string; hizmetVar?: number };
}

/**
 * One entry of the table below. What a kind leaves out falls back to a single pick, no limit, no
 * arrow and no mark.
 */
interface ServiceListKind {
  text: (row: ServiceListRow) => string | undefined;
  /** Tells rows apart where several can be picked; without it a press picks the one row and closes the sheet. */
  identity?: (row: ServiceListRow) => unknown;
  most?: number;
  arrow?: boolean;
  /** Marks the rows for which a service is there already. */
  marksExisting?: boolean;
}

/**
 * Rows are compared by this value with ===, so two rows that both lack it would count as the same
 * pick.
 */
const byId = (row: ServiceListRow) => row.id;
const byDetail = (row: ServiceListRow) => row.detayList?.id;
/**
 * Drops a part that is undefined, null or empty together with its dash, but keeps a code of 0: 0
 * and "Birim" give "0 - Birim".
 */
const codeAndName = ({ kodu, adi }: ServiceListRow) =>
  [kodu, adi].filter((part) => (part ?? '') !== '').join(' - ');
const name = (row: ServiceListRow) => row.adi;
const detailName = (row: ServiceListRow) => row.detayList?.koduAdi;
/**
 * Unlike `codeAndName`, a missing part keeps its place as an empty string. Code 5 and name "X"
 * without a service give "5 X" followed by two spaces.
 */
export const macroText = ({ kodu, adi, hizmet }: ServiceListRow) =>
  [kodu, adi, hizmet?.hizmetTuru?.adi, hizmet?.gilPuan].map((part) => part ?? '').join(' ');

/**
 * `satisfies` checks each entry and still keeps the exact keys, from which the type of `listType`
 * is taken. A new key here is thereby a new allowed list type.
 */
const kinds = {
  Diagnosis: { text: codeAndName, identity: byId },
  Unit: { text: codeAndName, identity: byId, most: 5 },
  EtkenMadde: {
    text: (row) => [row.adi, row.stokAdi].filter(Boolean).join(' - '),
    identity: (row) => row.etkenMaddeId,
    arrow: true,
  },
  HizmetMakroTopluIstem: { text: macroText, identity: byId, arrow: true },
  Radiology: { text: detailName, identity: byDetail, arrow: true },
  Laboratory: { text: detailName, identity: byDetail, arrow: true },
  PanelAdi: { text: detailName, identity: byDetail, marksExisting: true },
  HizmetTuru: { text: macroText, arrow: true },
  GrupAdi: { text: name, arrow: true },
  GrupAdiFilter: { text: name, arrow: true },
  CalismaDepo: { text: name, marksExisting: true },
} satisfies Record<string, ServiceListKind>;

interface ServiceListBottomSheetProps<Row extends ServiceListRow> {
  /** Each change opens the sheet, unless to false, to which `onClose` sets it back. A count of presses needs no way back. */
  opened: boolean | number;
  onClose?: () => void;
  data?: readonly Row[] | null;
  appliedItemList?: readonly Row[] | null;
  onApplied: (rows: Row[]) => void;
  /** Gets the search text at the start and after every change; the form answers with new `data`. */
  onSearch: (text: string) => void;
  listType: keyof typeof kinds;
  placeholder?: string;
  header?: string;
  /** For lists that are whole before anything is searched for: what an empty one says. */
  emptyText?: string;
}

/** Picks from a list that the form supplies. Picks are a copy until they are applied. */
export function ServiceListBottomSheet<Row extends ServiceListRow>({
  opened,
  onClose,
  data,
  appliedItemList,
  onApplied,
  onSearch,
  listType,
  placeholder = 'SearchService',
  header = 'ServiceList',
  emptyText,
}: ServiceListBottomSheetProps<Row>) {
  // The annotation widens the entry to the general shape; without it, fields that some entries
  // lack could not be read here. A kind without `most` gets infinity, which no count exceeds.
  const {
    text,
    identity,
    most = Number.POSITIVE_INFINITY,
    arrow,
    marksExisting,
  }: ServiceListKind = kinds[listType];
  const sheetRef = useRef<SheetController>(null);
  const [picks, setPicks] = useState<readonly Row[]>([]);
  const [isFull, setIsFull] = useState(false);
  const [searched, setSearched] = useState('');

  // The effects below read the props through this ref, so a form that passes a new array or
  // function on every render neither reopens the sheet nor repeats a search. It is written during
  // render, before the effects run.
  const latest = useRef({ appliedItemList, onSearch });
  latest.current = { appliedItemList, onSearch };

  useEffect(() => {
    // A count of 0 opens nothing, while 1, 2 and so on each do. A value that stays true does not
    // open the sheet a second time.
    if (!opened) return;
    // Replaces picks that were left unapplied at the last closing, so the user starts from what
    // the form holds.
    setPicks(latest.current.appliedItemList ?? []);
    setIsFull(false);
    sheetRef.current?.present();
  }, [opened]);

  useEffect(() => {
    // An asynchronous search returns a promise, which is no clean-up.
    latest.current.onSearch(searched);
  }, [searched]);

  // Hands over a copy, so the form may change its array without touching `picks`. The form hears
  // of the rows before the sheet starts to close.
  const apply = (rows: readonly Row[]) => {
    onApplied([...rows]);
    sheetRef.current?.close();
  };

  const press = (row: Row) => {
    if (!identity) {
      apply([row]);
      return;
    }
    const next = toggled(picks, row, identity);
    // The second condition lets a list that is already too long shrink. With seven units applied
    // and a limit of five, unticking one gives six, which is still above five but fewer than
    // before, so it is accepted.
    const tooMany = next.length > most && next.length > picks.length;
    // Set on every press, so the notice stands only until the next accepted one brings the button
    // back.
    setIsFull(tooMany);
    if (!tooMany) setPicks(next);
  };

  // Picks are whole rows and not positions, so a tick survives a search that moves its row or
  // leaves it out. For kinds without an identity `checked` is undefined instead of false.
  const drawRow = (index: number) => {
    const row = (data ?? [])[index] as Row;
    return (
      <PickRow
        key={index}
        text={text(row)}
        checked={identity && picks.some((pick) => identity(pick) === identity(row))}
        arrow={arrow}
        onPress={() => press(row)}
        style={styles.row}
        textStyle={[styles.text, marksExisting && row.detayList?.hizmetVar === 1 && styles.existing]}
      />
    );
  };

  // Above an empty list the search text decides what is said: three or more characters show the
  // missing result, no text shows `emptyText` if given, and one or two characters show neither.
  return (
    <CustomBottomSheetNew
      sheetRef={sheetRef}
      header={t(header)}
      bottomSheetHeight="70%"
      onClose={() => {
        // Emptying the field makes the search effect ask for the unfiltered list again, so the
        // next opening does not start with the old search. If the field was empty already, no
        // search follows.
        setSearched('');
        onClose?.();
      }}
      renderContent={() => (
        <>
          <TextField
            name="search"
            placeholder={t(placeholder)}
            value={searched}
            onChangeText={setSearched}
            leftIcon={Icons.Search}
            outlineColor={colors.Transparent}
            style={styles.search}
          />
          <VisibleRows count={data?.length ?? 0} renderRow={drawRow} />
          <NoChoices choices={data}>
            {data?.length === 0 && searched.length > 2 && <NoResultSearch height={300} />}
            {data?.length === 0 && searched === '' && emptyText && <EmptyList text={emptyText} />}
          </NoChoices>
        </>
      )}
      renderFooter={
        identity &&
        (() =>
          isFull ? (
            <Label text={`En fazla ${most} seçim yapabilirsiniz`} containerStyle={styles.notice} />
          ) : (
            <Button type="primary" text={countedText('Apply', picks.length)} onPress={() => apply(picks)} />
          ))
      }
    />
  );
}

const styles = StyleSheet.create({
  search: { backgroundColor: colors.Solitude50 },
  row: { paddingVertical: 10, borderBottomWidth: 0.5, borderColor: '#DEDEDE' },
  text: { fontSize: 12 },
  existing: { color: '#c71585' },
  notice: { height: 50, justifyContent: 'center' },
});
