import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { PickCount } from '@/components/widgets/pickers/PickedRows';
import {
  ServiceListBottomSheet,
  type ServiceListRow,
} from '@/components/widgets/pickers/ServiceListBottomSheet';
import { choicesOf } from '@/core/codeLists';
import { INPUT_VALIDATORS } from '@/core/codes';
import type { Loaded } from '@/core/service/useLoad';
import { isFoundBy, t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

interface ServicePickProps<Row extends ServiceListRow> {
  label: string;
  text?: string;
  listType: ComponentProps<typeof ServiceListBottomSheet>['listType'];
  list: Omit<Loaded<readonly Row[]>, 'setData'>;
  /** Where several can be picked: the picks so far, of which the sheet works on a copy. */
  picked?: readonly Row[];
  onPick: (rows: Row[]) => void;
  /** How many picks it takes for their number to show. */
  countsFrom?: number;
  /** The service searches; otherwise the list is narrowed here. */
  onSearch?: (text: string) => void;
  /** How many letters it takes for the list to be narrowed here. */
  searchesFrom?: number;
  /** Hears of each change of the text by which it is. */
  onType?: () => void;
  placeholder?: string;
  disabled?: boolean;
  /** Something has to be picked. */
  missing?: boolean;
}

const nameOf = ({ detayList, adi = '' }: ServiceListRow) => detayList?.koduAdi ?? adi;

/** A field for services, or for what they are listed under. Pressing it also asks again for a list that failed. */
export function ServicePick<Row extends ServiceListRow>({
  label,
  text = '',
  listType,
  list,
  picked = [],
  countsFrom = 2,
  onPick,
  onSearch,
  placeholder,
  disabled = false,
  missing = false,
  searchesFrom = 1,
  onType,
}: ServicePickProps<Row>) {
  const counts = picked.length >= countsFrom;
  const [opened, setOpened] = useState(false);
  const [search, setSearch] = useState('');
  const narrow = (typed: string) => {
    if (typed !== search) onType?.();
    setSearch(typed);
  };
  const asItIs = onSearch !== undefined || search.length < searchesFrom;
  const open = () => {
    setOpened(true);
    if (list.failure) void list.retry();
  };
  return (
    <View>
      <TextField
        editable={false}
        name="service"
        errors={missing ? { service: { type: 'required' } } : undefined}
        label={t(label)}
        value={text}
        disabled={disabled}
        onPress={disabled ? undefined : open}
        rightIcon={counts ? undefined : Icons.IndicatorDown}
        outlineColor={text ? colors.NeonBlue : colors.Silver}
        style={[styles.field, counts && styles.besideCount]}
      />
      <PickCount count={picked.length} least={countsFrom} />
      {missing && (
        <Label text={INPUT_VALIDATORS.required.required.message} type="small" style={styles.error} />
      )}
      <ServiceListBottomSheet
        opened={opened}
        onClose={() => setOpened(false)}
        listType={listType}
        header={label}
        placeholder={placeholder}
        data={
          asItIs || !list.data ? choicesOf(list) : list.data.filter((row) => isFoundBy(nameOf(row), search))
        }
        appliedItemList={picked}
        onApplied={onPick}
        onSearch={onSearch ?? narrow}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { backgroundColor: colors.White },
  error: { color: colors.FormErrorRed },
  besideCount: { paddingRight: 44 },
});
