/*
 * Lists the services of the open patient's stay, lets the user tick and delete them, and leads to
 * the screens for entering many at once. The number of pages wanted lives in a ref that the load
 * function reads, so it is set before each reload. Loaded rows feed the ticks, and the ticked rows
 * feed the deletion, which reads the list again before it sends anything. A finished or refused
 * deletion clears the ticks and returns to the first page.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';
import { Button } from '@/components/widgets/basics/Button';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { NoResultSearch } from '@/components/widgets/lists/NoResultSearch';
import { useTickedRows } from '@/components/widgets/lists/useTickedRows';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { useOwnNavigation } from '@/core/navigation/ownNavigation';
import type { RouteName } from '@/core/navigation/routes';
import { useFresh, useParams, useReloadOnFocus } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { HttpClient } from '@/core/service/client';
import { tellFailure } from '@/core/service/failures';
import { refuseOvertaken } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { sortBy } from '@/core/service/query';
import { confirmDelete, loadedId } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';
import { useSeen } from '@/core/service/useSeen';
import { isSwitchedOn } from '@/core/session/parameters';
import { usePatientIds, usePatientState } from '@/core/state/openPatient';
import { holdSecondPress } from '@/core/state/secondPress';
import { showToast } from '@/core/state/toasts';
import { Icons } from '@/core/theme/Icons';
import { ItemCard, type PatientServiceRow } from './ItemCard';

/**
 * More rows come from a larger limit, not a later page: with three pages wanted the request still
 * says page 1 and start 0, with a limit of 15. Each reply therefore replaces the whole list.
 */
const PAGE_SIZE = 5;
const GREEN_TRIAGE = 1;

/**
 * Button captions with the routes they open, in the order shown. `as const` keeps the routes as
 * literal types, so they can be passed on as a RouteName.
 */
const entries = { 'TOPLU GİRİŞ': 'AddTopluGiris', 'TOPLU PANEL': 'AddTopluPanel' } as const;

/** The newest services of a stay, as many as so many pages hold. */
const readRows = async (
  hastaGelisId: number | undefined,
  birimSevkId: number | undefined,
  pages: number,
): Promise<PatientServiceRow[]> =>
  (await dataOf(
    HttpClient.Post<PatientServiceRow[]>(
      servicePath`medical/list/patientServices/${hastaGelisId}/${birimSevkId}`,
      {
        hastaGelisId,
        birimSevkId,
        page: 1,
        start: 0,
        limit: PAGE_SIZE * pages,
        sort: sortBy('istemTarihi', 'DESC'),
      },
    ),
  )) ?? [];

/** The services asked for during the open patient's stay, and the ways to ask for many at once. */
export function ServiceList() {
  const { patientData, shortcut } = useParams<{ patientData: PatientPanel; shortcut: number }>();
  const record = usePatientState((state) => state.polyclinicRecord);
  const ids = usePatientIds();
  // The ids in the polyclinic record go first; those of the open patient fill in when the record
  // lacks them.
  const hastaGelisId = record?.birimSevk?.hastaGelis?.id ?? ids.admissionId;
  const birimSevkId = record?.birimSevk?.id ?? ids.referralId;
  // Compares with undefined rather than testing for truth, so an id of 0 would count as known.
  const isKnown = hastaGelisId !== undefined && birimSevkId !== undefined;

  // A ref, not state: load() changes it and calls reload() at once, and a state value would still
  // be the old one in that call.
  const wanted = useRef(1);
  const { data, round, loading, failure, reload, retry } = usePatientLoad(
    async () => {
      // Copied before the wait, because another press may change the ref while the request runs.
      // The page returned with the rows is then the one they were asked for.
      const page = wanted.current;
      const rows = await readRows(hastaGelisId, birimSevkId, page);
      // The new rows come to stand where the button was.
      if (page > 1) holdSecondPress();
      return { page, rows };
    },
    [hastaGelisId, birimSevkId],
    isKnown,
    { overlay: true },
  );
  const { navigate } = useOwnNavigation();
  const ticks = useTickedRows(data?.rows, { several: true });
  const seen = useSeen(ticks.rows, round);
  const load = (page: number) => {
    wanted.current = page;
    void reload();
  };
  // Ticks are matched to rows by index, so they go before the list changes. Otherwise, after
  // deleting row 0, a tick left on 0 would mark the service that moved up.
  const startAgain = () => {
    ticks.clear();
    load(1);
  };
  // Only resets the ticks and the page; unlike startAgain it calls no reload itself.
  useReloadOnFocus(() => {
    ticks.clear();
    wanted.current = 1;
  });
  useFresh(reload);

  // The parameter is looked up only for a green triage, since && stops at the first false part.
  // Number() lets a triaj of '1' match as well as 1. If the lookup fails, nothing opens and the
  // button's catch passes the error to tellFailure.
  const enter = async (route: RouteName) => {
    if (Number(record?.triaj) === GREEN_TRIAGE && !(await isSwitchedOn('POLIKLINIK18'))) {
      showToast('warning', 'Uyarı', 'Triaj bilgisi Yeşil hizmet girişi yapılamaz!');
      return;
    }
    navigate(route, { shortcut: 1, patientData });
  };

  const removeTicked = () => {
    /** A service that has been approved since it was ticked isn't deleted unseen. */
    const erase = async () => {
      // Asks for as many pages as the list now wants, so that ticked rows beyond the first five
      // can be found too.
      const newest = await readRows(hastaGelisId, birimSevkId, wanted.current);
      // Both sides become booleans, so a missing onay equals false and only a real change counts,
      // in either direction. A ticked service that is absent from the new rows is not counted as
      // changed.
      const isOvertaken = ({ id, onay }: PatientServiceRow) =>
        newest.some((row) => row.id === id && Boolean(row.onay) !== Boolean(onay));
      // There is no return here, so the deletion below is held back only by this call throwing.
      if (seen.some(isOvertaken)) refuseOvertaken(reload);
      return HttpClient.Post('medical/delete/patientServices', {
        hastaHizmetList: seen.map(({ id }) => loadedId(id)),
      });
    };
    // The question counts the rows ticked at the press, while erase works on `seen`.
    confirmDelete(erase, {
      question: `Seçilen ${ticks.rows.length} hizmeti silmek istediğinizden emin misiniz?`,
      doneWhen: 'success',
      message: false,
      done: () => showToast('success', 'Başarılı', 'Kaydınız silinmiştir'),
      reload: startAgain,
      // A refusal also starts again from the first page, so the user sees the list as the service
      // now holds it.
      tellRefusal: () => {
        showToast('error', 'Uyarı', 'Kaydınız silinememiştir');
        startAgain();
      },
    });
  };

  return (
    <Container useScrollView>
      {shortcut === 1 && <ShortcutButtons params={2} selected={3} patientData={patientData} />}
      <PatientInfo data={patientData} />
      <View style={styles.entries}>
        {Object.entries(entries).map(([text, route]) => (
          <Button
            key={route}
            type="primary"
            text={text}
            textType="normalMedium"
            onPress={() => void enter(route).catch(tellFailure)}
            style={styles.entry}
          />
        ))}
      </View>
      {failure !== undefined && <LoadFailure onRetry={retry} above={data} />}
      {data && data.rows.length > 0 && (
        // There from the start: with the first tick it would push the rows away from under the finger.
        <Button
          type="primary"
          text="Seçilenleri Sil"
          disabled={ticks.rows.length === 0}
          leftIcon={Icons.TrashWhite}
          onPress={removeTicked}
          style={styles.remove}
        />
      )}
      <VisibleRows
        count={data?.rows.length ?? 0}
        renderRow={(index) => {
          // The index stays below `count`, which is the length of these same rows; the cast tells
          // the compiler so.
          const service = data?.rows[index] as PatientServiceRow;
          const checked = ticks.list.checkedList.includes(index);
          return (
            <ItemCard
              key={service.id}
              service={service}
              checked={checked}
              onCheck={() => ticks.list.onCheckboxValueChange({ index, newValue: !checked })}
            />
          );
        }}
      />
      {data && data.rows.length >= PAGE_SIZE * data.page - 1 && (
        <Button type="primary" text="Daha fazla" onPress={() => load(data.page + 1)} />
      )}
      {data?.rows.length === 0 && <NoResultSearch />}
      {loading && !isKnown && <Spinner />}
    </Container>
  );
}

const styles = StyleSheet.create({
  entries: { flexDirection: 'row', gap: 12, marginBottom: 8 },
  entry: { flex: 1 },
  remove: { marginVertical: 8 },
});
