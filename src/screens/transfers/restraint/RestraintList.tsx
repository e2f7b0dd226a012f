/*
 * Lists the restraints of a patient as panels, with buttons to delete one, open it, or go to its
 * agitation entries or drug treatments. The tab view passes its scope to the list, and the chosen
 * row travels on as `item` to the next screen.
 */
import { RecordArea } from '@/components/engines/records/RecordList';
import { RecordPanels } from '@/components/engines/records/RecordPanels';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { type ScopeQuery, useScopeRecords } from '@/components/engines/records/useScopeRecords';
import { navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { datePart, withoutSeconds } from '@/core/records/dates';
import { userName } from '@/core/records/person';
import { usePatientIds } from '@/core/state/openPatient';
import { eraseRestraint, type RestraintRow } from './restraint';

const query: ScopeQuery = { path: 'patient/list/hastaKisitlama', limit: 30, beside: { filterMap: {} } };

function PainLimitList({ requestInfo }: ScopeListProps) {
  const { referralId: birimSevkId } = usePatientIds();
  const records = useScopeRecords<RestraintRow>(query, requestInfo);
  // Takes the route first and the row later, so one function serves the three buttons that open a
  // screen. The receiving screens read the restraint's id from `item`, so the row has to go along.
  const opener = (route: RouteName) => (item: RestraintRow) => navigate(route, { item, birimSevkId });
  return (
    <RecordArea records={records}>
      {(rows) => (
        <RecordPanels
          key={records.round}
          rows={rows}
          columns={{
            // A missing start becomes an empty string before `withoutSeconds` gets it.
            Tarih: ({ etar }) => datePart(etar),
            'EK. Kullanıcı': ({ ekul }) => userName(ekul),
            'Uyg. Baş. Tar.': ({ uygBaslamaTarihi = '' }) => withoutSeconds(uygBaslamaTarihi),
          }}
          actions={[
            {
              text: 'Sil',
              look: 'delete',
              // The list's own `reload` is handed over, as the deletion happens outside this
              // component and the rows would otherwise stay as they were loaded.
              onPress: (row) => eraseRestraint(row, { reload: records.reload }),
            },
            { text: 'Detay', look: 'primary', onPress: opener('AddPatientLimit') },
            { text: 'Ajite Durumu', look: 'secondary', onPress: opener('AjiteListTabView') },
            { text: 'Farmakolojik Tedavi', look: 'secondary', onPress: opener('FarmaKolojikListTabView') },
          ]}
        />
      )}
    </RecordArea>
  );
}

export function PainLimitTabView() {
  const { referralId: birimSevkId } = usePatientIds();
  return (
    <ScopeTabView
      renderList={(scope) => <PainLimitList {...scope} />}
      buttons={[
        {
          text: 'Yeni Hasta Kısıtlama Ekle',
          // No `item` is passed: that is how `AddPatientLimit` tells a new restraint from a stored
          // one.
          onPress: () => navigate('AddPatientLimit', { birimSevkId }),
        },
      ]}
    />
  );
}
