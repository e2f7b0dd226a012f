/*
 * Shows the evaluations of a care plan in a table, from which one can be opened, added or deleted.
 * The whole plan is loaded, since AddDegerlendirme needs it beside the evaluation. Deleting goes
 * through saveEvaluations, then the ticks are cleared and the plan is loaded again.
 */
import { StyleSheet, View } from 'react-native';
import { FormFoot } from '@/components/engines/form/FormFoot';
import { RecordTable, type RecordTableDef } from '@/components/engines/records/RecordList';
import { Container } from '@/components/widgets/layout/Container';
import { useTickedRows } from '@/components/widgets/lists/useTickedRows';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams, useReloadOnFocus } from '@/core/navigation/screen';
import { codeName } from '@/core/records/person';
import { confirmDelete } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { type CarePlanRecord, type Evaluation, getCarePlan, saveEvaluations } from './carePlan';

/**
 * Built from the plan at each render, so that opening a row hands over the plan as last loaded.
 */
const tableOf = (plan: CarePlanRecord | undefined): RecordTableDef<Evaluation> => ({
  columns: {
    Değerlendirme: ({ sonuc }, results) => codeName(results, sonuc),
    Açıklama: ({ aciklama }) => aciklama,
  },
  codes: 'NandaSonuc',
  onRow: (selectedItem) => ['AddDegerlendirme', { item: plan, selectedItem }],
});

/** How a plan's aims have been met so far. */
export function DegerlendirmeList() {
  const { recordId } = useParams<{ recordId: number }>();
  const { data: plan, ...state } = useLoad(() => getCarePlan(recordId), [recordId], {
    ready: recordId !== undefined,
    overlay: true,
  });
  // Undefined while there is no plan, but an empty list for a plan without evaluations, which
  // keeps the two cases apart for the table.
  const evaluations = plan && (plan.hastaTaniDegerlendirmeList ?? []);
  const ticks = useTickedRows(evaluations);
  // Without clearing, a tick could outlast the row that has just been deleted.
  const refresh = () => {
    ticks.clear();
    state.reload();
  };
  useReloadOnFocus(ticks.clear);
  useFresh(state.reload);

  // Deletion takes one evaluation at a time, the first of the ticked rows.
  const [ticked] = ticks.rows;
  const erase = () => {
    if (!plan || !ticked) return;
    // The change ignores the evaluations that saveEvaluations offers it. The request therefore
    // names the id to delete, such as [22], and carries no list of evaluations.
    const removed = { silinecekHastaTaniDegerlendirmeIdList: [ticked.id] };
    confirmDelete(() => saveEvaluations(plan.hastaTani?.id, () => removed), {
      done: refresh,
      refused: refresh,
    });
  };

  return (
    <View style={styles.screen}>
      <Container useScrollView>
        <RecordTable
          list={tableOf(plan)}
          scope={{}}
          records={{ ...state, data: evaluations }}
          ticks={ticks.list}
        />
      </Container>
      <FormFoot
        rows={[
          [
            { type: 'delete', text: t('Delete'), disabled: !ticked, onPress: erase },
            {
              type: 'primary',
              text: 'Ekle',
              leftIcon: Icons.Add,
              disabled: !plan,
              onPress: () => navigate('AddDegerlendirme', { item: plan, selectedItem: undefined }),
            },
          ],
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
