/*
 * Draws a fixed four-step chart for judging the risk of a clot in pregnancy. The steps are plain
 * data, and the component turns each one into a box with the question and its signs on one side
 * and the risk and action on the other. It takes no props and reads no patient record, so nothing
 * is calculated here: the reader answers the questions. A change of wording or order is made in
 * the data alone, while the styles decide how the boxes wrap.
 */
import { StyleSheet, View } from 'react-native';
import { HospitalPicture } from '@/components/widgets/basics/HospitalPicture';
import { Label } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

interface Step {
  /**
   * Serves as the React key of its box too, so no two steps may share the same question.
   */
  question: string;
  signs: string;
  /** Risk and what follows from it. */
  answer: readonly [risk: string, action: string];
  /**
   * Colours only the border of the answer; the text beside it states the risk as well.
   */
  color: string;
}

/**
 * The order counts: boxes are drawn from first to last, and an arrow stands above each but the
 * first, so four steps give three arrows.
 */
const steps: readonly Step[] = [
  {
    question: 'Geçirilmiş VTE var mı?',
    signs: 'Büyük cerrahiye bağlı tek olay dışında kalan her VTE',
    answer: ['YÜKSEK RİSK', 'Gebelik boyunca profilaksi; uzman görüşü alın.'],
    color: colors.PinkRed,
  },
  {
    question: 'Tek başına yeterli bir risk var mı?',
    signs:
      'Hastaneye yatış, cerrahi girişim, cerrahiye bağlı tek VTE, yüksek riskli trombofili, kanser, kalp yetmezliği, aktif SLE, nefrotik sendrom, OHSS',
    answer: ['ORTA RİSK', 'Profilaksiyi değerlendirin.'],
    color: colors.YellowOrange,
  },
  {
    question: 'Kaç ek risk faktörü var?',
    signs:
      'VKİ 30 üstü, yaş 35 üstü, parite 3 ve üstü, sigara, belirgin varis, preeklampsi, immobilite, ailede VTE, düşük riskli trombofili, çoğul gebelik, IVF, dehidratasyon, enfeksiyon',
    answer: ['4 VE ÜSTÜ / 3', '4 ve üstü: ilk trimesterden, 3: 28. haftadan başlayarak profilaksi.'],
    color: colors.YellowOrange,
  },
  {
    question: '3’ten az risk faktörü',
    signs: 'Yukarıdakilerin hiçbiri yok',
    answer: ['DÜŞÜK RİSK', 'Erken mobilizasyon; dehidratasyondan kaçının.'],
    color: colors.Mantis,
  },
];

/** How the risk of a clot is judged in pregnancy, from the strongest sign down. */
export const VteRiskAlgorithm = () => (
  <HospitalPicture name="vteRiskAlgoritmasi">
    <Label
      text="Yalnızca gebelik dönemini kapsar; doğumu ve doğum sonrasını kapsamaz."
      type="smallBold"
      containerStyle={styles.scope}
    />
    {steps.map(({ question, signs, answer: [risk, action], color }, index) => (
      <View key={question}>
        {index > 0 && <View style={styles.arrow} />}
        <View style={styles.step}>
          <View style={styles.question}>
            <Label text={question} type="normalBold" />
            <Label text={signs} type="small" />
          </View>
          <View style={[styles.answer, { borderColor: color }]}>
            <Label text={risk} type="smallBold" />
            <Label text={action} type="small" />
          </View>
        </View>
      </View>
    ))}
  </HospitalPicture>
);

/**
 * Question and answer stand side by side while the inside of the box has 220 + 8 + 180 = 408
 * points; below that the answer wraps under the question.
 */
const styles = StyleSheet.create({
  scope: { marginBottom: 12 },
  arrow: {
    width: 2,
    height: 16,
    marginLeft: 24,
    backgroundColor: colors.Silver,
  },
  step: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.Silver,
    borderRadius: 10,
  },
  question: { flexGrow: 2, flexBasis: 220, gap: 4 },
  answer: { flexGrow: 1, flexBasis: 180, gap: 4, paddingLeft: 12, borderLeftWidth: 6 },
});
