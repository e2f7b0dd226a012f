/*
 * Shows where the nurse's watch stands and offers what fits: starting one, or ending it and
 * writing notes. The watch has three states: undefined before an answer, null for none, and a
 * record for an active one. It is loaded by HandoverList and shared with the patient rows, so a
 * change made here reaches them too. After a start or an end the watch is read again, not worked
 * out from the answer.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import type { Unit } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { servicePath } from '@/core/service/path';
import { save } from '@/core/service/save';
import type { Loaded } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { defaultTheme } from '@/core/theme';
import type { NurseWatch } from './handover';

const { colors } = defaultTheme;

interface WatchBannerProps {
  watch: Loaded<NurseWatch | null>;
  unit: Unit | undefined;
}

/** Starts and ends the nurse's watch, and leads to its notes. */
export function WatchBanner({ watch, unit }: WatchBannerProps) {
  const { data: active, failure, reload, setData } = watch;
  const personelId = useAppSelector((state) => state.appState.user.personelID);
  // Filled only while a watch is active, since the sheet is mounted in that branch alone; hence
  // the `?.` at each use.
  const noteSheet = useRef<SheetController>(null);

  // Takes a function and not a promise, so that the request starts inside `save`.
  const change = (request: () => Promise<Answer<unknown>>) =>
    save(request, {
      doneWhen: 'success',
      message: false,
      reload: () => {
        // Until the service has told what holds now, neither a second watch can start nor an ended one go on.
        setData(undefined);
        void reload();
      },
    });
  // A unit has to be chosen first, although the request itself names only the nurse.
  const startNurseHandover = () => {
    if (!unit) notice('Hata', 'Nöbet başlatabilmek için filtreden birim seçmelisiniz.');
    else void change(() => HttpClient.Post(servicePath`nurse/startNurseHandover/${personelId}`));
  };
  // Its button is drawn only for an active watch, so `active` is set by the time this runs.
  const endNurseHandover = () =>
    void change(() => HttpClient.Get(servicePath`nurse/update/finishWatch/${active?.id}`));

  // Both screens get the same params but use different ones: ServiceNote goes by the unit and
  // NobetNote by the watch. The unit is asked for in either case.
  const openNote = (route: 'ServiceNote' | 'NobetNote') => {
    if (!unit) {
      notice('Hata', 'Servis notu ekleyebilmek için filtreden birim seçmelisiniz.');
      return;
    }
    // Closed before leaving, or the sheet would still be open when the nurse comes back to the
    // list.
    noteSheet.current?.close();
    navigate(route, {
      birimId: unit.id,
      birimAdi: unit.adi,
      personelId,
      hemsireNobetId: active?.id,
    });
  };

  // The comparison is with undefined exactly, because null is an answer and belongs to the next
  // branch. A plain `!active` here would leave a nurse without a watch looking at a spinner.
  if (active === undefined) {
    return (
      <View style={styles.banner}>
        {failure === undefined ? <Spinner /> : <LoadFailure onRetry={reload} />}
      </View>
    );
  }
  // Only null is left here, so the service has said that there is no watch and a new one may be
  // started.
  if (!active) {
    return (
      <View style={styles.banner}>
        <Button
          rounded
          text="Nöbeti Başlat"
          onPress={startNurseHandover}
          style={styles.start}
          textStyle={styles.startText}
        />
      </View>
    );
  }
  return (
    <View style={styles.banner}>
      <Label text="Nöbet Aktif" type="descriptionBold" style={styles.active} />
      <View style={styles.buttons}>
        <Button
          type="delete"
          text="Nöbeti Bitir"
          textType="mediumBold"
          onPress={endNurseHandover}
          style={styles.button}
        />
        <Button
          type="secondary"
          text="Servis Not İşlemleri "
          textType="mediumBold"
          textStyle={styles.centred}
          onPress={() => noteSheet.current?.present()}
          style={styles.button}
        />
      </View>
      <CustomBottomSheetNew
        sheetRef={noteSheet}
        header="Servis Nöbet Notu Ekle"
        bottomSheetHeight="60%"
        renderContent={() => (
          <View style={styles.notes}>
            <Button
              type="primary"
              text="Servis Nöbet Devir Teslim Notu Ekle"
              onPress={() => openNote('ServiceNote')}
            />
            <Button type="primary" text="Nöbet Notu Ekle" onPress={() => openNote('NobetNote')} />
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { gap: 12, padding: 16, borderRadius: 14, backgroundColor: colors.LightBlue },
  start: { borderColor: colors.Green, backgroundColor: colors.Green },
  startText: { color: colors.White },
  active: { color: colors.Green },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  centred: { textAlign: 'center' },
  notes: { gap: 12 },
});
