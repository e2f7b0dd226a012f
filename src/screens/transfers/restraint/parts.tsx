/*
 * Shows the agitation entries and the drug treatments of one restraint, each on a screen of its
 * own. Both lists are parts of the restraint's record, so `useRestraint` loads the whole record
 * and picks one part. Adding a drug or deleting an entry goes through its `change`, which builds
 * the new list from the restraint and posts it to the shared update path.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { RecordArea } from '@/components/engines/records/RecordList';
import { RecordPanels } from '@/components/engines/records/RecordPanels';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Button } from '@/components/widgets/basics/Button';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { UnitSearch } from '@/components/widgets/pickers/UnitSearch';
import { goBack, navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { withoutSeconds } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import { staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { confirmDelete, save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { useOpenPatient } from '@/core/state/openPatient';
import { Icons } from '@/core/theme/Icons';
import {
  changedRestraint,
  type DrugEntry,
  type RestraintRecordEnvelope,
  type RestraintRow,
  readRestraint,
  UPDATE_RESTRAINT,
} from './restraint';

/** The restraint that the screen was opened for, with its entries and a way to change them. */
function useRestraint<Part extends 'ajiteDurumuList' | 'farmakolojikTedaviList'>(part: Part) {
  const { item, patientData } = useParams<{ item: RestraintRow; patientData: PatientPanel }>();
  const { sureId } = useOpenPatient();
  const id = item?.id ?? 0;
  const restraint = useLoad(() => readRestraint(id), [id]);
  useFresh(restraint.reload);
  // Before the load there is no data, while a loaded restraint without the list gives an empty
  // array. The list area can thus tell "not there yet" from "none".
  return {
    id,
    patientData,
    records: {
      ...restraint,
      data:
        restraint.data &&
        ((restraint.data[part] ?? []) as NonNullable<RestraintRecordEnvelope[Part]>[number][]),
    },
    // Returns a function and sends nothing yet. The callers give it to `confirmDelete` or `save`,
    // so the new list is worked out when the request is made, not when the button is pressed.
    change: (change: Parameters<typeof changedRestraint>[2]) => async () =>
      HttpClient.Post(UPDATE_RESTRAINT, await changedRestraint(id, sureId, change)),
  };
}

export function AjiteListTabView() {
  const { id, patientData, records, change } = useRestraint('ajiteDurumuList');
  // A deletion is told twice: the list goes without the entry, and the entry's id goes in a list
  // of its own. Erasing 5 from 3 and 5 sends the list with 3, and 5 as the id to delete.
  const erase = (entry: { id: number }) =>
    confirmDelete(
      change(({ ajiteDurumuList = [] }) => ({
        ajiteDurumuList: ajiteDurumuList.filter((other) => other.id !== entry.id),
        silinecekAjiteDurumuList: [entry.id],
      })),
      { doneWhen: 200, reload: records.reload },
    );
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <RecordArea
        records={records}
        add={{ text: 'Yeni Ajite Durumu Ekle', opens: ['AddAjiteStatus', { id, patientData }] }}
      >
        {(entries) => (
          <RecordPanels
            rows={entries}
            alwaysLit
            columns={{
              Tarih: ({ tarih = '' }) => withoutSeconds(tarih),
              Hemşire: ({ hemsire }) => staffName(hemsire),
            }}
            actions={[
              { text: 'Sil', look: 'delete', onPress: erase },
              {
                text: 'Detay',
                look: 'primary',
                // The `item` makes the form edit this entry; the add button above leaves it out
                // and so opens an empty one. `id` is the restraint's in both cases.
                onPress: (item) => navigate('AddAjiteStatus', { id, item, patientData }),
              },
            ]}
          />
        )}
      </RecordArea>
    </Container>
  );
}

/**
 * Cuts the drug down to its id before an entry is sent: a drug with id 4 and a name goes as id 4
 * alone. An entry without a drug keeps its empty value.
 */
const unnamed = (entry: DrugEntry) => ({ ...entry, ilac: entry.ilac && { id: entry.ilac.id } });

export function FarmaKolojikListTabView() {
  const sheetRef = useRef<SheetController>(null);
  const { patientData, records, change } = useRestraint('farmakolojikTedaviList');
  const navigation = useNavigation();
  const { reload } = records;
  // `addListener` returns the function that removes the listener, and the effect returns it in
  // turn as its clean-up. `reload` is taken out of `records` to be a dependency by itself, as
  // `records` is a new object on each render.
  useEffect(() => navigation.addListener('blur', reload), [navigation, reload]);
  // The new entry has no id, just the drug's. Stored entries go along with it, since the list is
  // sent as a whole.
  const add = (drug: { id: number }) => {
    sheetRef.current?.close();
    const request = change(({ farmakolojikTedaviList = [] }) => ({
      farmakolojikTedaviList: [...farmakolojikTedaviList.map(unnamed), { ilac: { id: drug.id } }],
    }));
    save(request, { doneWhen: 200, done: goBack, reload });
  };
  // As with agitation entries, both the remaining list and the deleted id are sent. Filtering goes
  // by the entry's id, not the drug's, so a second entry of the same drug stays.
  const erase = ({ id }: DrugEntry) =>
    confirmDelete(
      change(({ farmakolojikTedaviList = [] }) => ({
        farmakolojikTedaviList: farmakolojikTedaviList.filter((entry) => entry.id !== id).map(unnamed),
        silinecekFarmakolojikTedaviList: [id],
      })),
      { doneWhen: 200, reload: records.reload },
    );
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <RecordArea records={records}>
        {(drugs) => (
          <RecordPanels
            rows={drugs}
            alwaysLit
            columns={{ ID: ({ id }) => id, İlaç: ({ ilac }) => ilac?.adi }}
            widths={[1, 4]}
            actions={[{ text: 'Sil', look: 'delete', onPress: erase }]}
          />
        )}
      </RecordArea>
      <Button
        type="primary"
        text="Yeni Farmakolojik Ekle"
        leftIcon={Icons.Add}
        onPress={() => sheetRef.current?.present()}
        style={{ marginTop: 16 }}
      />
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header="Yeni Farmakolojik Ekle"
        renderContent={() => (
          <UnitSearch searchType="stok" placeholder="Yeni Farmakolojik Ekle" itemOnSelected={add} />
        )}
      />
    </Container>
  );
}
