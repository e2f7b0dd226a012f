import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { ProgressBar } from '@/components/widgets/basics/ProgressBar';
import { Container } from '@/components/widgets/layout/Container';
import { useSwipe } from '@/components/widgets/layout/useSwipe';
import type { Keep } from '@/core/codeLists';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { type ListLoading, PageFields, useFormLists } from './FormFields';
import { backButton, FormFoot, nextButton } from './FormFoot';
import { type Entry, shownFields } from './fields';
import type { Inputs } from './inputs';
import { isInOrder, openFields } from './sending';
import type { FormState } from './useFormState';

/** `{ title: 'Hemşirelik Hasta Tanımları', entries: [check('adliVaka', 'Adli Vaka')] }` */
export interface FormPage {
  /** Follows "Sayfa 2/4" above the fields; without it there is no heading. */
  title?: string;
  entries: readonly Entry[];
  /** What is still missing here: said to the user instead of going on to the next page, or instead of a save. */
  refusal?(inputs: Inputs): string | undefined;
  /** Whether the form can be saved from here, where that differs from the form's other pages. */
  saves?: boolean;
  /** Shows what the record holds and takes nothing. */
  readOnly?: boolean;
}

interface FormPagesProps {
  /** Which pages there are may depend on the patient, and on what is filled in. */
  pages: readonly FormPage[];
  form: FormState;
  /** The form changes an existing record. */
  editing?: boolean;
  /** For checklists: buttons alone turn the pages, and only the last page can be saved from. */
  stepwise?: boolean;
  /** No bar, and no heading that counts the pages unless they are `numbered`. */
  withoutProgress?: boolean;
  /** The page's number stands beside its title. */
  numbered?: boolean;
  submitText?: string;
  /** How long the device keeps the code lists. */
  keep?: Keep;
  listLoading?: ListLoading;
  /** Called once every page is in order. */
  onSubmit: () => void;
  /** Asks before it deletes. Can be pressed wherever the form can be saved from. */
  onDelete?: () => void;
}

/**
 * A form whose pages are turned by buttons or by a swipe, with a bar that tells how far the user has come. All pages
 * write into the one record of `form`; only the page on view exists.
 */
export function FormPages({
  pages,
  form,
  editing,
  stepwise = false,
  withoutProgress = false,
  numbered = false,
  submitText = stepwise ? t('Save') : editing ? 'Güncelle' : 'Bitir',
  keep,
  listLoading,
  onSubmit,
  onDelete,
}: FormPagesProps) {
  const { inputs, stored } = form;
  const [chosen, setPage] = useState(0);
  const page = Math.min(chosen, pages.length - 1);
  const lists = useFormLists(
    pages.flatMap(({ entries }) => entries.flat()),
    keep,
    listLoading,
  );
  const shown = pages.map(({ entries }) => shownFields(entries, inputs));

  const refuses = (index: number) => {
    const refusal = pages[index]?.refusal?.(inputs);
    if (refusal) notice('Uyarı', refusal);
    return refusal !== undefined;
  };
  const turn = (by: 1 | -1) => {
    const next = page + by;
    if (next < 0 || next >= pages.length || (by > 0 && refuses(page))) return;
    setPage(next);
  };
  const submit = () => {
    const refusing = pages.findIndex((_page, index) => refuses(index));
    if (refusing >= 0) setPage(refusing);
    else if (isInOrder(shown.flat(), inputs, stored)) onSubmit();
    else setPage(shown.findIndex((fields) => openFields(fields, inputs, stored).length > 0));
  };

  const swipe = useSwipe(turn);
  const isLast = page === pages.length - 1;
  const { title, entries, readOnly, saves = !stepwise || isLast } = pages[page] ?? { entries: [] };
  // All pages have the same buttons: no press too many on one of them ever hits another.
  const back = {
    ...backButton,
    ...(stepwise && { text: 'Geri' }),
    disabled: page === 0,
    onPress: () => turn(-1),
  };
  const next = { ...nextButton, type: 'primary', disabled: isLast, onPress: () => turn(1) };
  const save = {
    type: stepwise ? 'primary' : 'secondary',
    text: submitText,
    disabled: !saves,
    onPress: submit,
  };
  const erase = onDelete && { type: 'delete', text: t('Delete'), disabled: !saves, onPress: onDelete };
  return (
    <View style={styles.screen}>
      {!withoutProgress && <ProgressBar currentProgress={page + 1} allProgress={pages.length} />}
      <Animated.View {...(!stepwise && swipe)} style={[styles.page, swipe.style]}>
        <Container key={page} useKeyboardAware>
          {numbered && (
            <View style={[styles.title, styles.numbered]}>
              <Label text={t(title ?? '')} type="descriptionBold" containerStyle={styles.page} />
              <Label text={`${page + 1}/${pages.length}`} type="normalBold" style={styles.number} />
            </View>
          )}
          {!numbered && !withoutProgress && title !== undefined && (
            <Label
              text={`${t('Page')} ${page + 1}/${pages.length} ${t(title)}`}
              type="descriptionBold"
              containerStyle={styles.title}
            />
          )}
          <PageFields lines={entries} form={form} lists={lists} readOnly={readOnly} />
        </Container>
      </Animated.View>
      <FormFoot rows={[pages.length > 1 ? [back, next] : [], stepwise ? [save, erase] : [erase, save]]} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: defaultTheme.colors.White, overflow: 'hidden' },
  page: { flex: 1 },
  title: { marginBottom: 8 },
  numbered: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  number: { color: defaultTheme.colors.NeonBlue },
});
