/*
 * Shows a long form a page at a time over one shared `FormState`, with buttons to turn pages,
 * delete and submit. On each render the entries are reduced to the lines that show for the current
 * inputs, and a page is a slice of those, so an answer can change how many pages there are.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme, isTablet } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Button } from '../Button';
import { Container } from '../Container';
import { FormFields, useFormLists } from './FormFields';
import { type Entry, shownLines } from './fields';
import { isInOrder } from './sending';
import type { FormState } from './useFormState';

interface CustomFormProps {
  entries: readonly Entry[];
  /** Entries on a page; fields side by side count as one. */
  pageSize: number;
  form: FormState;
  /** The form changes an existing record. */
  editing?: boolean;
  /** Called once every field is in order, on all pages. */
  onSubmit: () => void;
  /** Asks before it deletes. */
  onDelete?: () => void;
}

/** A form in pages with buttons to turn them. */
export function CustomForm({ entries, pageSize, form, editing, onSubmit, onDelete }: CustomFormProps) {
  // Counted from 0. It is also the container's `key`, so a turned page is mounted anew instead of
  // taking over the scroll position of the one before.
  const [page, setPage] = useState(0);
  const lines = shownLines(entries, form.inputs);
  // Taken from all entries, hidden ones too, so the lists asked for don't vary with the answers.
  const lists = useFormLists(entries.flat());
  // Index of the last page: 7 lines at 3 a page give ceil(7 / 3) - 1 = 2. A single page gives 0
  // and no lines give -1, and either way the turning buttons are left out.
  const last = Math.ceil(lines.length / pageSize) - 1;

  const submit = () => {
    // Checks the lines of every page, not just the slice on screen, so a flaw on another page also
    // holds the submit back.
    if (isInOrder(lines.flat(), form.inputs)) onSubmit();
  };

  return (
    <View style={styles.screen}>
      <Container key={page} useKeyboardAware>
        <FormFields lines={lines.slice(page * pageSize, (page + 1) * pageSize)} form={form} lists={lists} />
      </Container>
      <View style={styles.foot}>
        {last > 0 && (
          <View style={styles.row}>
            <Button
              type="secondary"
              text="Geri Git"
              leftIcon={Icons.IndicatorLeft}
              disabled={page === 0}
              onPress={() => setPage(page - 1)}
              style={styles.button}
            />
            <Button
              type="secondary"
              text="İlerle"
              rightIcon={Icons.IndicatorRight}
              disabled={page >= last}
              onPress={() => setPage(page + 1)}
              style={styles.button}
            />
          </View>
        )}
        <View style={styles.row}>
          {onDelete && <Button type="delete" text={t('Delete')} onPress={onDelete} style={styles.button} />}
          <Button
            type="primary"
            text={editing ? 'Güncelle' : 'Bitir'}
            onPress={submit}
            style={styles.button}
          />
        </View>
      </View>
    </View>
  );
}

const { colors } = defaultTheme;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.White },
  foot: {
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: isTablet ? '15%' : 24,
    borderTopWidth: 1,
    borderTopColor: colors.Solitude50,
  },
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
