import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { Container } from '@/components/widgets/layout/Container';
import { CustomList } from '@/components/widgets/lists/CustomList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useFresh } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { noteChange } from '@/core/service/outdated';
import { loadedId, saveInSteps } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { asQuiet } from '@/core/state/quiet';
import { t } from '@/core/texts';
import { useTreatmentCheck } from '@/core/treatment/applyCheck';
import type { DoseEntry } from './ApplyForms';
import { askForPacks, loadCodes, loadPacks, type PackLine } from './packs';

interface ListedLine extends PackLine {
  /** Whether a code of its packs has been read; unknown where the service hasn't said. */
  read?: boolean;
}

interface PackLinesProps {
  /** Says whose packs these are. */
  header: ReactNode;
  /** The doses that the packs are for. */
  doses: readonly DoseEntry[];
  /** The route that reads the codes of a line. */
  opens: RouteName;
  /** Only lines whose codes have been read can be ticked. */
  readFirst?: boolean;
  /** Runs once the codes are complete and the service allows the doses. */
  onAllowed: (answer: Answer<unknown>) => void | Promise<void>;
  children?: ReactNode;
}

const HINT = 'Karekod doğrulaması yapılmış ilaçlar bu listede seçim yapılarak uygulanmalıdır.';

/** The packs given out for some doses: their codes are read one after the other, then the doses are given. */
export function PackLines({ header, doses, opens, readFirst = false, onAllowed, children }: PackLinesProps) {
  const doseIds = doses.map(({ id }) => id);
  // The doses stand on the screen before: it reads them anew.
  const checkTreatment = useTreatmentCheck(noteChange);
  const load = async (): Promise<ListedLine[]> => {
    const codesOf = asQuiet(loadCodes);
    const lines = await loadPacks(doseIds);
    if (!readFirst) return lines;
    // Lines whose codes are unknown can be ticked: the service is asked whether they are complete in any case.
    const codes = await Promise.all(lines.map(codesOf)).catch(() => []);
    return lines.map((line, index) => ({
      ...line,
      read: codes[index]?.some((code) => 'stokCikisDetay' in code),
    }));
  };
  const { data, failure, reload } = useLoad(load, [doseIds, readFirst], { overlay: true });
  useFresh(reload, 'changed');
  const lines = data ?? [];
  // A line ticks itself once a code has been read, until the user has said otherwise.
  const [ticks, setTicks] = useState<Record<number, boolean>>({});
  const checkedList = lines.flatMap(({ id, read }, index) => ((ticks[id] ?? read) ? [index] : []));
  // All doses are given together, and a line doesn't tell which one it is for.
  const allTicked = lines.length > 0 && checkedList.length === lines.length;

  const apply = () =>
    saveInSteps(async () => {
      const { data: complete } = await HttpClient.Post('stock/get/isQrCodeCompleted', {
        idList: lines.map(({ id }) => loadedId(id)),
      });
      if (complete?.success !== true) {
        if (!complete?.messages?.length) notice('Uyarı', HINT);
        return;
      }
      await checkTreatment(doseIds, {
        async allowed({ answer }) {
          await askForPacks(doseIds);
          await onAllowed(answer);
        },
      });
    });

  return (
    <Container useScrollView>
      {header}
      <Label text="Karekod Listesi" type="normalBold" containerStyle={styles.title} />
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      {lines.length > 0 && (
        <CustomList
          data={lines.map((line) => ({ ...line, adi: line.stok?.adi }))}
          header={{ etar: 'Date', adi: 'Stok' }}
          isDetail
          isCheckBox
          checkedList={checkedList}
          onCheckboxValueChange={({ index, newValue }) =>
            setTicks({ ...ticks, [lines[index]!.id]: newValue })
          }
          isCheckboxDisabled={(index) => lines[index]?.read === false}
          onItemPress={(_, index) => navigate(opens, { item: lines[index], selectedItems: doses })}
        />
      )}
      <Label text={HINT} type="small" containerStyle={styles.hint} />
      <Button type="primary" text={t('Apply')} disabled={!allTicked} onPress={apply} />
      {children}
    </Container>
  );
}

const styles = StyleSheet.create({
  title: { marginVertical: 8 },
  hint: { marginVertical: 16 },
});
