import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '@/components/widgets/layout/Container';
import type { Keep } from '@/core/codeLists';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { type ListLoading, PageFields, useFormLists } from './FormFields';
import { backButton, FormFoot, nextButton } from './FormFoot';
import { type Entry, shownFields, showsAny } from './fields';
import { isInOrder, openFields } from './sending';
import type { FormState } from './useFormState';

interface CustomFormProps {
  entries: readonly Entry[];
  /** Entries on a page; fields side by side count as one. Without it all stand on one page. */
  pageSize?: number;
  form: FormState;
  /** The form changes an existing record. */
  editing?: boolean;
  submitText?: string;
  /** Nothing can be pressed to send the form while a field lacks something; the fields then say what. */
  demanding?: boolean;
  /** Keeps the form from being sent. */
  disabled?: boolean;
  /** The fields show what the record holds and take nothing. */
  readOnly?: boolean;
  /** As for `FormFields`. */
  steady?: boolean;
  /** How long the device keeps the code lists. */
  keep?: Keep;
  listLoading?: ListLoading;
  /** Called once every field is in order, on all pages. */
  onSubmit: () => void;
  /** Asks before it deletes. */
  onDelete?: () => void;
}

/** A form in pages with buttons to turn them. */
export function CustomForm({
  entries,
  pageSize = entries.length,
  form,
  editing,
  submitText = editing ? 'Güncelle' : 'Bitir',
  demanding = false,
  disabled = false,
  readOnly,
  steady,
  keep,
  listLoading,
  onSubmit,
  onDelete,
}: CustomFormProps) {
  const [page, setPage] = useState(0);
  const { inputs, stored } = form;
  const lines = entries.filter((entry) => showsAny(entry, inputs));
  const fields = () => shownFields(lines, inputs);
  const lists = useFormLists(entries.flat(), keep, listLoading);
  const last = Math.ceil(lines.length / pageSize) - 1;

  const blocked = disabled || (demanding && openFields(fields(), inputs, stored).length > 0);

  const submit = () => {
    if (isInOrder(fields(), inputs, stored)) onSubmit();
  };

  return (
    <View style={styles.screen}>
      <Container key={page} useKeyboardAware keyboardAwareProps={{ enableResetScrollToCoords: false }}>
        <PageFields
          lines={lines.slice(page * pageSize, (page + 1) * pageSize)}
          form={form}
          lists={lists}
          demanding={demanding}
          readOnly={readOnly}
          steady={steady}
        />
      </Container>
      <FormFoot
        rows={[
          last > 0
            ? [
                { ...backButton, disabled: page === 0, onPress: () => setPage(page - 1) },
                { ...nextButton, disabled: page >= last, onPress: () => setPage(page + 1) },
              ]
            : [],
          [
            onDelete && { type: 'delete', text: t('Delete'), onPress: onDelete },
            { type: 'primary', text: submitText, disabled: blocked, onPress: submit },
          ],
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: defaultTheme.colors.White } });
