/*
 * Shows a patient's pain records with the totals of the scales that were filled in, and lets them
 * be deleted or opened. The list loads its records by the query and draws a panel for each. Adding
 * and opening both go through one bottom sheet owned by PainDiagnosisTabView, which keeps the id
 * of the chosen record in its state. PainScales reads that id, and the sheet closes once a scale
 * is opened.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordArea } from '@/components/engines/records/RecordList';
import { RecordPanels } from '@/components/engines/records/RecordPanels';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { type ScopeQuery, useScopeRecords } from '@/components/engines/records/useScopeRecords';
import { Label } from '@/components/widgets/basics/Label';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import { withoutSeconds } from '@/core/records/dates';
import { codeName, type EnumItem, userName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { sortBy } from '@/core/service/query';
import { confirmDelete } from '@/core/service/save';
import { t } from '@/core/texts';
import { PainScales } from './PainScales';

type PainRecord = PatientRecord & Inputs;

const query: ScopeQuery = {
  path: 'nurse/list/nursePainDiagnosis',
  sort: sortBy('tarih', 'DESC'),
  limit: 20,
  keepsRows: true,
};

/** With the switch for ventilated patients the behavioural scale has a total of its own. */
const SkalaArrayList: Record<string, string[]> = {
  Davranışsal: ['davranissalToplam', 'davranissalToplam2'],
  Flacc: ['flaccToplam'],
  'Pipp Neonatal': ['pippToplam'],
  'Cries Neonatal': ['criesToplam'],
  'Vizüel Skala': ['vizuelToplam'],
  Yüz: ['yuzToplam'],
  'N-Pass': ['npassToplam'],
  NIPS: ['nippsToplam'],
};

/** Their total is the severity that was picked. */
const named = ['Vizüel Skala', 'Yüz'];

/**
 * For the scales in named, the total is a code that is looked up in the severities, with '-' if no
 * name comes back. The other scales show the number itself.
 */
const Totals = ({ record, severities }: { record: PainRecord; severities: readonly EnumItem[] }) => (
  <View style={styles.totals}>
    {Object.entries(SkalaArrayList).map(([scale, fields]) => {
      // Number makes NaN of a missing field and 0 of null, and find(Boolean) skips both. With
      // davranissalToplam at 0 and davranissalToplam2 at 5 the total is 5. If nothing is left the
      // result is undefined, not 0, so the scale drops out and React Native never meets a bare 0
      // outside a text.
      const total = fields.map((field) => Number(record[field])).find(Boolean);
      return (
        total && (
          <View key={scale} style={styles.total}>
            <Label text={`${scale}: `} type="normalBold" />
            <Label
              text={named.includes(scale) ? codeName(severities, total) || '-' : total}
              type="normalMedium"
            />
          </View>
        )
      );
    })}
  </View>
);

interface PainDiagnosisListProps extends ScopeListProps {
  /**
   * Called with the record whose Detay button was pressed. The sheet belongs to the parent, so the
   * list only reports the choice.
   */
  openBSheet: (record: PainRecord) => void;
}

/**
 * The code names load apart from the records, so MissingNames is given the severities, but only
 * when there are rows that could need them. The panels take records.round as their key: a new
 * round mounts them afresh and drops any state they held.
 */
function PainDiagnosisList({ requestInfo, openBSheet }: PainDiagnosisListProps) {
  const records = useScopeRecords<PainRecord>(query, requestInfo);
  const { HemsireAgriTanilamaAgriSiddeti: severities } = useCodeLists(['HemsireAgriTanilamaAgriSiddeti']);
  // The request is wrapped in a function, so calling onDelete sends nothing by itself;
  // confirmDelete decides when to run it. The trim takes away the leading line breaks if there is
  // no date to put before the question.
  const onDelete = ({ id, tarih = '' }: PainRecord) =>
    confirmDelete(() => HttpClient.Post(servicePath`nurse/delete/nursePainDiagnosis/${id}`), {
      question: `${withoutSeconds(tarih)}\n\nKaydı silmek istediğinizden emin misiniz?`.trim(),
      doneWhen: 'success',
      reload: records.reload,
    });
  return (
    <RecordArea records={records}>
      {(rows) => (
        <>
          {rows.length > 0 && <MissingNames lists={[severities]} />}
          <RecordPanels
            key={records.round}
            rows={rows}
            columns={{
              'Eklenme Tarihi': ({ tarih = '' }) => withoutSeconds(tarih),
              'Ekleyen Kullanıcı': ({ ekul }) => userName(ekul),
            }}
            actions={[
              { text: 'Delete', look: 'delete', onPress: onDelete },
              { text: 'Detay', look: 'primary', onPress: openBSheet },
            ]}
          >
            {(record) => <Totals record={record} severities={severities} />}
          </RecordPanels>
        </>
      )}
    </RecordArea>
  );
}

/** Pain records are entered and changed scale by scale: everything leads through the choice of a scale. */
export function PainDiagnosisTabView() {
  const sheetRef = useRef<SheetController>(null);
  const [recordId, setRecordId] = useState<number>();
  // Called without a record for a new entry, which sets the id back to undefined; otherwise the
  // sheet would still point at the record opened before. The button wraps the call in its own
  // function so that no press event arrives as the record.
  const choose = (record?: PainRecord) => {
    setRecordId(record?.id);
    sheetRef.current?.present();
  };
  return (
    <>
      <ScopeTabView
        renderList={(scope) => <PainDiagnosisList {...scope} openBSheet={choose} />}
        buttons={[{ text: 'AddNewPainDiagnosis', onPress: () => choose() }]}
      />
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header={t('PainDiagnosis')}
        renderContent={() => <PainScales recordId={recordId} onOpen={() => sheetRef.current?.close()} />}
      />
    </>
  );
}

const styles = StyleSheet.create({
  totals: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
  total: { flexDirection: 'row', minWidth: '50%' },
});
