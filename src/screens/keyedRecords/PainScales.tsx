/*
 * Shows a card for each pain scale in use and opens the entry form of the one pressed. The
 * switches and, when there is a record, the record itself are loaded before any card appears. The
 * marks set in the record tell which scales it holds, and that one list decides how a card is
 * drawn, whether a press is turned down and what the form starts with. The opened form may hand
 * its inputs on to the form of interventions instead of saving them.
 */
import { StyleSheet, View } from 'react-native';
import type { Inputs } from '@/components/engines/form/inputs';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { FormKey } from '@/core/codes';
import { navigate } from '@/core/navigation/navigate';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { useLoad } from '@/core/service/useLoad';
import { isSwitchedOn } from '@/core/session/parameters';
import { notice } from '@/core/state/dialogs';
import { defaultTheme } from '@/core/theme';
import type { BegunChange } from './AddNewForm';
import { methodsWithoutDrugs } from './forms/painScales';

interface Scale {
  key: FormKey;
  title: string;
  /** A record holds the scale when one of these fields is set. */
  marks: readonly string[];
  /** Hospitals that have this switched on do without the scale. */
  hiddenBy?: string;
}

/**
 * Cards appear in the order of this table. One switch may hide several scales: `HEMSIRELIK15`
 * takes away FLACC, NIPS and NRS together.
 */
const scales: readonly Scale[] = [
  { key: 'DAVRANISSAL', title: 'Davranışsal', marks: ['davranissalTarih', 'davranissalTarih2'] },
  { key: 'VIZUEL', title: 'Vizüel Skala', marks: ['tarihVizuel'] },
  { key: 'FLACC', title: 'Flacc', marks: ['flaccTarih'], hiddenBy: 'HEMSIRELIK15' },
  { key: 'YUZSKALA', title: 'Yüz Skala', marks: ['tarihYuz'], hiddenBy: 'HEMSIRELIK18' },
  { key: 'PIPP', title: 'Pipp Neonatal', marks: ['pippTarih'] },
  { key: 'NPASS', title: 'N-Pass Skala', marks: ['npassTarih'] },
  { key: 'CRIES', title: 'Cries Neonatal', marks: ['criesTarih'] },
  { key: 'NIPS', title: 'NIPS Skala', marks: ['nippsTarih'], hiddenBy: 'HEMSIRELIK15' },
  { key: 'PSIKIYATRI', title: 'Psikiyatri', marks: ['psiTarih'] },
  { key: 'NRS', title: 'NRS Skala', marks: ['tarihNrs'], hiddenBy: 'HEMSIRELIK15' },
  { key: 'NONFARMO', title: 'Nonfarmokolojik Tedavi', marks: methodsWithoutDrugs },
];

async function usedScales(): Promise<Scale[]> {
  // `Promise.all` keeps the order of `scales`, so the filter can match each answer by index. A
  // scale without `hiddenBy` yields undefined and stays.
  const hidden = await Promise.all(scales.map(({ hiddenBy }) => hiddenBy && isSwitchedOn(hiddenBy)));
  return scales.filter((_, index) => !hidden[index]);
}

/**
 * Runs as the `onSubmit` of the scale's form. Spreading `begun` passes on the state the record was
 * opened in and the first form's `derive`, which the second form needs once it holds the inputs of
 * both.
 */
const askForInterventions = (item: Inputs, begun: BegunChange) =>
  navigate('AddNewForm', { formKey: 'AGRIMUDAHALELERI', title: 'Ağrı Müdahaleleri', item, ...begun });

interface PainScalesProps {
  /** The record to change; without it a new one is entered. */
  recordId?: number;
  /** Called when a form opens. */
  onOpen: () => void;
}

/**
 * Leads to the form of one pain scale. A record holds one scale, and treatment without drugs beside it. Nothing can
 * be chosen before the record is there: its change would become a new record.
 */
export function PainScales({ recordId, onOpen }: PainScalesProps) {
  const { data, failure, reload } = useLoad(async () => {
    const cards = await usedScales();
    // Only undefined means a new record; an id of 0 would still be fetched.
    if (recordId === undefined) return { cards };
    const record = await recordOf(
      HttpClient.Get<Inputs>(servicePath`nurse/get/nursePainDiagnosis/${recordId}`),
    );
    return { cards, record };
  }, [recordId]);
  if (!data) return failure ? <LoadFailure onRetry={reload} /> : <Spinner size="large" />;

  const { cards, record } = data;
  // Goes through all scales, not just the visible cards, so a hidden scale still counts. With
  // `flaccTarih` set and FLACC switched off, `held` is ['FLACC'] and VIZUEL does not fit, though
  // no card shows as held.
  const held = scales.filter(({ marks }) => marks.some((mark) => record?.[mark])).map(({ key }) => key);
  const fits = (key: FormKey) => key === 'NONFARMO' || held.length === 0 || held.includes(key);

  const press = ({ key, title }: Scale) => {
    // A record with nothing but treatment without drugs can still take a scale: `held` is
    // ['NONFARMO'], VIZUEL does not fit and is drawn thin, yet its form opens.
    if (!fits(key) && !held.includes('NONFARMO')) {
      notice('Uyarı', 'Daha önce eklenmiş skala olduğundan diğer skala türleri için giriş yapılamaz.');
      return;
    }
    onOpen();
    navigate('AddNewForm', { formKey: key, title, item: record, onSubmit: askForInterventions });
  };

  return (
    <View style={styles.cards}>
      {cards.map((scale) => (
        <View key={scale.key} style={styles.card}>
          <SelectableCard
            type="row"
            text={scale.title}
            selected={held.includes(scale.key)}
            onPress={() => press(scale)}
            containerStyle={[fits(scale.key) && styles.strong, held.includes(scale.key) && styles.held]}
            labelStyle={[
              { fontWeight: fits(scale.key) ? '500' : '300' },
              held.includes(scale.key) && styles.heldText,
            ]}
          />
        </View>
      ))}
    </View>
  );
}

const { colors } = defaultTheme;

/**
 * Two cards of 46% and the gap share a row; a third would need 138% and wraps. `flexGrow` lets a
 * card left alone fill its row.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  card: { flexGrow: 1, flexBasis: '46%' },
  strong: { borderWidth: 2 },
  held: { borderColor: colors.Green, backgroundColor: colors.Green },
  heldText: { color: colors.White },
});
