import { type ReactNode, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import {
  type BottomSheetProps,
  CustomBottomSheetNew,
  type SheetController,
} from '@/components/widgets/layers/CustomBottomSheetNew';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { NoChoices } from '@/components/widgets/pickers/NoChoices';
import { PickFace } from '@/components/widgets/pickers/PickFace';
import { PickRow } from '@/components/widgets/pickers/PickRow';
import type { SearchContext, SearchKind, SearchRow } from '@/components/widgets/pickers/searchKinds';
import { UnitSearch } from '@/components/widgets/pickers/UnitSearch';
import { defaultTheme } from '@/core/theme';

interface LineProps {
  label: string;
  value?: string;
  /** While false, the line only shows its value. */
  editing: boolean;
  /** The sheet's title, where it isn't the label. */
  header?: string;
  height?: BottomSheetProps['bottomSheetHeight'];
  /** With it, a press takes back the value that is there before another one can be picked. */
  onClear?: () => void;
  /** The sheet without its line, so that nothing opens it. */
  hidden?: boolean;
}

interface PickLineProps extends LineProps {
  /** Draws what can be picked. */
  children: (close: () => void) => ReactNode;
}

/** One value of an examination: to read, or to pick in a sheet. */
function PickLine({
  label,
  value = '',
  editing,
  header = label,
  height,
  onClear,
  hidden,
  children,
}: PickLineProps) {
  const sheetRef = useRef<SheetController>(null);
  if (!editing && !hidden) return <DetailRow label={label} value={value} />;
  return (
    <>
      {!hidden && (
        <PickFace
          label={label}
          text={value}
          onPress={() => (value && onClear ? onClear() : sheetRef.current?.present())}
        />
      )}
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header={header.replace(/ ?: *$/, '')}
        bottomSheetHeight={height}
        renderContent={() => children(() => sheetRef.current?.close())}
      />
    </>
  );
}

interface Named {
  id?: number | string;
  adi?: string;
}

interface ListPickProps<Row extends Named> extends LineProps {
  choices: readonly Row[] | undefined;
  textOf?: (row: Row) => string | undefined;
  onPick: (row: Row) => void;
}

/** A value of a list that is there as a whole, such as a code list. */
export const ListPick = <Row extends Named>({
  choices,
  textOf = ({ adi }) => adi,
  onPick,
  ...line
}: ListPickProps<Row>) => (
  <PickLine {...line}>
    {(close) => (
      <>
        <VisibleRows
          count={choices?.length ?? 0}
          renderRow={(index) => {
            const row = choices?.[index] as Row;
            return (
              <PickRow
                key={row.id}
                text={textOf(row)}
                onPress={() => {
                  onPick(row);
                  close();
                }}
                style={styles.row}
              />
            );
          }}
        />
        <NoChoices choices={choices} />
      </>
    )}
  </PickLine>
);

interface SearchPickProps extends LineProps {
  kind: SearchKind;
  placeholder: string;
  context?: SearchContext;
  onPick: (row: SearchRow) => void;
}

/** A value that is searched for by a part of its name. */
export const SearchPick = ({ kind, placeholder, context, onPick, ...line }: SearchPickProps) => (
  <PickLine {...line}>
    {(close) => (
      <UnitSearch
        searchType={kind}
        placeholder={placeholder}
        additionalParams={context}
        itemOnSelected={(row) => {
          onPick(row);
          close();
        }}
      />
    )}
  </PickLine>
);

const styles = StyleSheet.create({
  row: { borderBottomWidth: 0.5, borderColor: defaultTheme.colors.LightGray },
});
