import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { WebPage } from '@/core/device/webPage';
import { tellNotes } from '@/core/service/answers';
import { HttpClient } from '@/core/service/client';
import type { MedicationGuideItem } from '@/core/state/appState';
import { store, useAppSelector } from '@/core/state/store';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { answerGuide } from '@/core/treatment/guide';

const { colors } = defaultTheme;

/** An unanswered question counts as answered no after this time. */
const ANSWER_TIME = 24_000;

const interactionNames: Record<number, string> = {
  1: 'İlaç Uyarısı',
  2: 'İlaç Etkileşimi',
  3: 'Icd Tanı Etkileşimi',
  4: 'Besin Etkileşimi',
  5: 'Bulgu Etkileşimi',
  6: 'Hasta Özelliği Etkileşimi',
  7: 'En Yüksek Doz Bilgisi',
};

/** The name of an interaction type. */
const etkilesimTuru = (type: number | string | undefined): string =>
  interactionNames[Number(type)] ?? 'Etkileşim Uyarıları';

/** The service's question about drug interactions, on whatever screen the user is. */
export function MedicationGuideBottomSheet() {
  const sheet = useRef<SheetController>(null);
  const putAway = useRef(false);
  const open = useAppSelector((state) => state.appState.medicationGuideVisible);
  const interactions = useAppSelector((state) => state.appState.medicationGuideData);
  const page = useAppSelector((state) => state.appState.medicationData);

  useEffect(() => {
    if (!open) return;
    HttpClient.removeAnswerVademecumEtkilesimWarningClient();
    const timer = setTimeout(() => {
      const { holdsBack } = store.getState().appState;
      answerGuide(false);
      if (holdsBack && !putAway.current) tellNotes(['İlaç etkileşim sorusu yanıtlanmadı, “Hayır” sayıldı.']);
    }, ANSWER_TIME);
    return () => {
      clearTimeout(timer);
      sheet.current?.close();
    };
  }, [open]);

  // A further question, with other interactions or of another page, also brings back a sheet that was put away.
  useEffect(() => {
    if (!open) return;
    putAway.current = false;
    sheet.current?.present();
  }, [open, interactions, page]);

  return (
    <CustomBottomSheetNew
      sheetRef={sheet}
      header="İlaç Etkileşim Rehberi"
      bottomSheetHeight="90%"
      // A page that was put away stays a question until its time is over, or the next check starts.
      onClose={() => {
        putAway.current = true;
        if (interactions.length > 0) answerGuide(false);
      }}
      renderContent={() =>
        page ? (
          <WebPage html={page} />
        ) : (
          interactions.map((interaction, index) => <Interaction key={index} {...interaction} />)
        )
      }
      renderFooter={() => (
        <View style={styles.footer}>
          <Label text="Devam Etmek İstiyor Musunuz?" type="normalBold" containerStyle={styles.question} />
          <View style={styles.answers}>
            <Button
              type="secondary"
              text="Hayır"
              style={[styles.answer, { borderColor: colors.FormErrorRed }]}
              textStyle={{ color: colors.FormErrorRed }}
              onPress={() => answerGuide(false)}
            />
            <Button type="primary" text="Evet" style={styles.answer} onPress={() => answerGuide(true)} />
          </View>
        </View>
      )}
    />
  );
}

function Interaction({
  renkKodu,
  etkilesimTuru: type,
  ilac,
  etkilesimliIlac,
  aciklama,
}: MedicationGuideItem) {
  const severity = renkKodu || '#a9a9a9';
  const red = { color: colors.FormErrorRed };
  return (
    <View style={[styles.card, { borderColor: severity }]}>
      <View style={styles.band}>
        <View style={[styles.tint, { backgroundColor: severity }]} />
        <Icons.ModalInfoIcon width={20} height={20} fill={severity} />
        <Label text={etkilesimTuru(type)} type="normalBold" />
      </View>
      <View style={styles.values}>
        <Label text="İlaç:" type="smallMedium" />
        <Label text={ilac} type="medium" />
        <Label text="Etkileşimli İlaç:" type="smallMedium" />
        <Label text={etkilesimliIlac} type="mediumExtraBold" style={red} />
        <Label text="Açıklama:" type="smallMedium" />
        <Label text={aciklama} type="medium" style={red} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 10, marginBottom: 12, overflow: 'hidden' },
  band: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 10 },
  tint: { ...StyleSheet.absoluteFill, opacity: 0.2 },
  values: { padding: 12, gap: 4 },
  footer: { gap: 12, paddingVertical: 8 },
  question: { justifyContent: 'center' },
  answers: { flexDirection: 'row', gap: 12 },
  answer: { flex: 1 },
});
