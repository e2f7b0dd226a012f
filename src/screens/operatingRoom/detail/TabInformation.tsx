/*
 * Lays out a surgery's recorded data for reading and lets its acceptance be cancelled. Codes are
 * named with lists that arrive one by one, so captions can stand there before their values have
 * names. Cancelling asks the user first, then loads the surgery afresh and compares it with what
 * was seen before the deletion is sent; after that the surrounding screen is updated and reloaded.
 * Editing and accepting only point to the web application.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardColumns } from '@/components/clinical/cards/CardColumns';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { Button } from '@/components/widgets/basics/Button';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { InputContainer } from '@/components/widgets/layout/InputContainer';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { COMING, failedList } from '@/core/codeLists/choices';
import { type CodeLists, loadCodeLists } from '@/core/codeLists/loadCodeLists';
import { nativeAlert } from '@/core/device/alert';
import { useParams } from '@/core/navigation/screen';
import { codeName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { refuseOvertaken, sameBy } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { loadedId, save } from '@/core/service/save';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';
import { isAccepted, type Surgery } from '../surgery';
import { loadSurgery, useOpenSurgery } from './openSurgery';

/**
 * The lists that this tab reads. An arrival without any of them causes no new render. Each name
 * must also stand in LISTS, or it is never loaded.
 */
const SHOWN = ['AnesteziSekli', 'AsaSkoru', 'YaraTipi', 'IndikatorCerrahiAlanProfilaksiDozu'];

/** Those that aren't shown are brought onto the device for other screens. */
const LISTS = `AmeliyatSekli AmeliyatDurumu BirimGrubu DogumBildirimDogumSekli AnesteziSekli
  IndikatorCerrahiAlanProfilaksiDozu YaraTipi AmeliyatBeklenmeyenDonus SterilPaketSetTipi
  SterilSetKullanimDurumu HastaGelisKabulSekli DogumUygulamaSekli DisNo OdemeTuru SagSol Kesi
  KesiYontem FtrVucutBolgesi IstemTuru FaturaEngeli PuanEngeli MedulaEuroScore HivIstemNeden StokTuru
  RisRaporTuru TetkikIstemNedeni CekimKalitesi PanikTaniKriterleri UyumluUyumsuz PatRaporTuru
  FrozenHastayaEtkisi FrozenUyumsuzlukNedeni FrozenHataKaynagi PatKavanozDurum PatKavanozTipi
  EvrakDokumanTuru AsaSkoru`.split(/\s+/);

/** One after the other, so that a first visit doesn't flood the service. It goes on when the tab has closed. */
function useSurgeryLists(): CodeLists {
  const [lists, setLists] = useState<CodeLists>({});
  useEffect(() => {
    const take = (arrived: CodeLists) => {
      // Each call brings only what has just arrived, so it is merged into the earlier lists. The
      // updater form is needed because the effect runs once and would otherwise see only the empty
      // lists of the first render.
      if (SHOWN.some((name) => name in arrived)) setLists((earlier) => ({ ...earlier, ...arrived }));
    };
    // The names that have failed since the last attempt, shared by `load` and `askAgain`. It lives
    // in the effect, as changing it need not draw anything.
    let missed: string[] = [];
    const load = async (names: readonly string[]) => {
      for (const name of names)
        await loadCodeLists([name], 'ever', take, () => {
          missed.push(name);
          // The failure takes the list's place and carries the way to try again. For a list that
          // isn't shown, `take` drops it, but its name stays in `missed` and goes along with the
          // next attempt.
          take({ [name]: failedList(askAgain) });
        });
    };
    const askAgain = () => {
      // Emptied before loading starts, so that a list failing again is collected for the next
      // attempt, and a second press meanwhile asks for nothing. If AsaSkoru and YaraTipi have
      // failed, both turn to COMING at once and are then asked for in turn.
      const names = missed;
      missed = [];
      take(Object.fromEntries(names.map((name) => [name, COMING])));
      void load(names);
    };
    void load(LISTS);
  }, []);
  return lists;
}

/**
 * Takes 1 as a number or as text, and true. Null, undefined and 0 count as no.
 */
const isYes = (flag: unknown) => Number(flag) === 1;

/** Caption -> whether it applies. */
const marks: Readonly<Record<string, (surgery: Surgery) => boolean>> = {
  'Ameliyat Beklenmeyen Dönüş, (Evet/Hayır)': () => false,
  'Güvenli Cerrahi Kontrol Listesi:': ({ guvenliCerrahiKontrol }) => isYes(guvenliCerrahiKontrol),
  'Postoperatif Solunum Yetmeliği:': ({ posperatifSolunum }) => isYes(posperatifSolunum),
  'Güvenli Doğum Kontrol Listesi:': ({ guvenliDogumKontrol }) => isYes(guvenliDogumKontrol),
  'Anestezi Komplikasyonu Gelişti mi?:': ({ anesteziKomplikasyonKontrol }) =>
    isYes(anesteziKomplikasyonKontrol),
  'Robotik Güvenli Cerrahi mi?': ({ robotikCerrahiIslem }) => isYes(robotikCerrahiIslem),
  'C kolu skopi Cihazi kullanıldı mı?': ({ cKolluSkopiKullanim }) => isYes(cKolluSkopiKullanim),
};

/** What the operating room writes into the record while it works. */
const isSameSurgeryProgress = sameBy(({ id, ameliyatDurumu, ameliyatOzeti, anesteziNotu }: Surgery) => ({
  id,
  ameliyatDurumu,
  ameliyatOzeti,
  anesteziNotu,
}));

const sendToWeb = () => nativeAlert('Uyarı', 'Web uygulama üzerinden işlem gerçekleştirebilirsiniz! ');

/** What is recorded of the surgery, to read only; here its acceptance can be taken back. */
export function TabInformation({ patientData }: RecordTabProps) {
  const { id: referralId = 0 } = useParams<{ id: number }>();
  // Without a separate `seen`, the surgery on the screen is what a cancellation is compared with.
  const { surgery, seen = surgery, onCancelled, reload } = useOpenSurgery();
  const lists = useSurgeryLists();

  const { birimSevk, istek, yatak, profilaksiDozu } = surgery;
  const record = {
    'Protokol No:': surgery.protokolNo,
    'Tarihi:': surgery.tarih,
    'Ameliyathane:': birimSevk?.birim?.adi,
    'Ameliyathane Şekli:': surgery.ameliyatSekli?.adi,
    'Anestezi Şekli:': codeName(lists.AnesteziSekli, surgery.anesteziSekli),
    'Ameliyat Notu:': surgery.ameliyatOzeti,
    'Anestezi Notu:': surgery.anesteziNotu,
  };
  // A missing dose and a dose of 0 both read as 'Yok', and neither is looked up in the code list.
  const findings = {
    'ASA Skor:': codeName(lists.AsaSkoru, surgery.asaSkoru),
    'Yara Tipi:': codeName(lists.YaraTipi, surgery.yaraTipi),
    'Profilaksi:': profilaksiDozu ? 'Var' : 'Yok',
    'Dozu:': codeName(lists.IndikatorCerrahiAlanProfilaksiDozu, profilaksiDozu || undefined),
    'Kabul Birimi:': birimSevk?.ustBirimSevk?.birim?.adi,
  };
  // Stays empty when no bed is recorded, and its rows are then left out altogether.
  const table = yatak && {
    'Servis:': yatak.oda?.birim?.adi,
    'Oda No:': yatak.oda?.odaNo,
    'Yatak No:': yatak.yatakNo,
  };
  // The position gives the number: if makro1 is missing, makro2 is still listed as 2, because gaps
  // are skipped only when drawing.
  const procedures = [istek?.makro1, istek?.makro2, istek?.makro3];

  /** The record goes as a whole, and with it whatever has been written since its user has asked for it. */
  const erase = async () => {
    // The deletion goes by the surgery's own id, the fresh load by that of the referral.
    const id = loadedId(surgery.id);
    // Has to come before the deletion, while there is still a record to compare. An anaesthesia
    // note that a colleague has added meanwhile makes the two differ, though the screen still
    // shows the old state.
    if (!isSameSurgeryProgress(await loadSurgery(referralId), seen)) refuseOvertaken();
    return HttpClient.Post(servicePath`surgery/delete/ameliyat/${id}`);
  };
  const cancel = () =>
    save(erase, {
      message: false,
      // onCancelled changes the loaded record first, so the screen follows without waiting; the
      // reload then fetches what the service holds. A refusal reloads as well, so that the user
      // sees the newer state before trying again.
      done: () => {
        onCancelled?.();
        showToast('success', 'Başarılı', 'İşlemi başarılı.');
        reload?.();
      },
      refused: reload,
    });
  const askToCancel = () => {
    // The question names the patient, so that a wrong surgery is noticed before it is deleted.
    // Without a name, trim removes the two line breaks left at the end.
    const { adiSoyadi = '' } = patientData?.hastaGelis?.hasta?.kimlik ?? {};
    nativeAlert('Uyarı', `Seçilen kaydı silmek istediğinizden emin misiniz?\n\n${adiSoyadi}`.trim(), [
      { text: 'Hayır' },
      { text: 'Evet', onPress: () => void cancel() },
    ]);
  };

  return (
    <>
      <MissingNames lists={Object.values(lists)} />
      <CardColumns>
        <InputContainer containerStyle={styles.frame}>
          <ListHeader text="Ameliyat Bilgileri" />
          <Rows values={record} />
        </InputContainer>
        <View>
          <Rows values={findings} />
          <InputContainer containerStyle={styles.frame}>
            <ListHeader text="Ameliyatlar" />
            {procedures.map(
              (procedure, index) =>
                procedure && (
                  <Label key={index} text={`${index + 1}. ${procedure.adi || '-'}`} type="normalMedium" />
                ),
            )}
          </InputContainer>
          <ListHeader text="Ameliyat Saat Bilgileri >" />
          <ListHeader text="Masa Seç >" />
          {table && <Rows values={table} />}
        </View>
      </CardColumns>
      {Object.entries(marks).map(([caption, applies]) => (
        <SelectableCard
          key={caption}
          type="row"
          hasCheckbox
          text={caption}
          selected={applies(surgery)}
          disabled
        />
      ))}
      <View style={styles.buttons}>
        {isAccepted(surgery) ? (
          <>
            <Button type="delete" text="Kabul İptal" onPress={askToCancel} style={styles.button} />
            <Button type="primary" text={t('Edit')} onPress={sendToWeb} style={styles.button} />
          </>
        ) : (
          <Button type="primary" text="Kabul" onPress={sendToWeb} style={styles.button} />
        )}
      </View>
    </>
  );
}

/**
 * The label is also the React key, which works because the keys of one object differ. A missing
 * value still gets its row.
 */
const Rows = ({ values }: { values: Readonly<Record<string, string | undefined>> }) =>
  Object.entries(values).map(([label, value]) => <DetailRow key={label} label={label} value={value} />);

const styles = StyleSheet.create({
  frame: { marginTop: 12, paddingTop: 0 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
  button: { flex: 1 },
});
