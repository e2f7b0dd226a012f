/*
 * Draws one laboratory result as a row that unfolds to show earlier ones. The parent holds the
 * open state and gets a call on each press. Both the main row and the earlier rows go through
 * ResultContent, which sets captions over values in the colour of the result's range. When there
 * are more earlier results than fit here, a link hands the whole result to the chart screen.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { navigate } from '@/core/navigation/navigate';
import { withoutSeconds } from '@/core/records/dates';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { LevelIcon, rangeLooks } from './LevelMark';
import type { LabResultRow } from './labResultRows';

const { colors } = defaultTheme;

/**
 * With two earlier results both are shown and there is no link; with three, two are shown and the
 * link to the chart appears.
 */
const EARLIER_SHOWN = 2;

/**
 * The order of the keys is the order of the columns. A null or undefined value becomes empty text,
 * which the label replaces with "-", whereas a value of 0 is still shown as 0.
 */
interface ResultContentProps {
  /**
   * Its renk picks the text colour of the values, so an earlier result is coloured by its own
   * range and not by that of the newest.
   */
  result: LabResultRow;
  /** Field -> caption. */
  keys: Partial<Record<keyof LabResultRow, string>>;
  /**
   * Larger text for the main row; the earlier rows leave it out.
   */
  large?: boolean;
}

/** Captions over values, side by side. */
const ResultContent = ({ result, keys, large = false }: ResultContentProps) => (
  <View style={styles.values}>
    {Object.entries(keys).map(([field, caption]) => (
      <View key={field} style={[styles.column, field === 'tarih' && styles.date]}>
        <Label text={t(caption)} type="HeadingHeading2" style={styles.caption} />
        <Label
          text={String(result[field as keyof LabResultRow] ?? '')}
          emptyTextPlaceholder="-"
          type={large ? 'normalMedium' : 'smallMedium'}
          style={{ color: rangeLooks[result.renk].text }}
        />
      </View>
    ))}
  </View>
);

interface ResultAccordionProps {
  /**
   * Must carry its list of earlier results, even if empty, because the length is read without a
   * check.
   */
  result: LabResultRow;
  /**
   * Set from outside, so the row cannot open itself; the parent has to answer onPress with a new
   * value.
   */
  open: boolean;
  /**
   * Not called for a result without earlier ones, because the row is then disabled.
   */
  onPress: () => void;
}

/** One test's result, which opens onto the two results before it and the way to all of them. */
export function ResultAccordion({ result, open, onPress }: ResultAccordionProps) {
  const { baslik, renk, oncekiSonucList: earlier } = result;
  // Drawn only where there is something to open. Its column keeps a width of 40 either way, so the
  // texts of all rows line up. The earlier rows below show a copy whose tarih is replaced by the
  // fuller time without seconds, which leaves the original result unchanged for the chart.
  const Chevron = open ? Icons.IndicatorUpUnfilled : Icons.IndicatorDownUnfilled;
  return (
    <View style={styles.frame}>
      <Pressable
        style={({ pressed }) => [styles.result, pressed && styles.pressed]}
        disabled={earlier.length === 0}
        onPress={onPress}
        accessibilityRole="button"
        aria-expanded={open}
      >
        <View style={[styles.level, { backgroundColor: rangeLooks[renk].cell }]}>
          <LevelIcon result={result} />
        </View>
        <View style={styles.middle}>
          <Label text={baslik} type="mediumExtraBold" />
          <ResultContent large result={result} keys={{ sonuc: 'Result', referans: 'Reference' }} />
        </View>
        <View style={styles.chevron}>
          {earlier.length > 0 && <Chevron width={22} height={22} fill={colors.NeonBlue} />}
        </View>
      </Pressable>
      {open && (
        <>
          {earlier.slice(0, EARLIER_SHOWN).map((former, index) => (
            <View key={index} style={styles.earlier}>
              <LevelIcon result={former} />
              <ResultContent
                result={{ ...former, tarih: withoutSeconds(former.zaman ?? former.tarih) }}
                keys={{ sonuc: 'Result', referans: 'Reference', unite: 'Unite', tarih: 'Date' }}
              />
            </View>
          ))}
          {earlier.length > EARLIER_SHOWN && (
            <Label
              text="Grafikleri Gör"
              type="mediumBold"
              leftIcon={Icons.GraphIcon}
              iconProps={{ fill: colors.NeonBlue }}
              onPress={() => navigate('LabChart', { data: result })}
              style={styles.link}
              containerStyle={styles.chart}
            />
          )}
        </>
      )}
    </View>
  );
}

/**
 * Hidden overflow lets the frame's round corners clip the coloured level cell. The date column is
 * wider because it holds day and time: beside three columns of 1 it gets 1.25 of 4.25 parts, about
 * 29% of the row.
 */
const styles = StyleSheet.create({
  frame: {
    marginVertical: 4,
    borderWidth: 0.5,
    borderColor: colors.NeonBlue50,
    borderRadius: 14,
    backgroundColor: colors.White,
    overflow: 'hidden',
  },
  result: { flexDirection: 'row', minHeight: 64 },
  pressed: { opacity: 0.7 },
  level: { width: 40, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1, gap: 4, paddingVertical: 8, paddingLeft: 10 },
  chevron: { width: 40, alignItems: 'center', justifyContent: 'center' },
  values: { flex: 1, flexDirection: 'row' },
  column: { flex: 1, paddingRight: 4 },
  date: { flex: 1.25 },
  caption: { color: colors.SecondaryGray },
  earlier: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderColor: colors.Solitude50,
  },
  chart: {
    alignSelf: 'flex-end',
    minHeight: 44,
    paddingHorizontal: 12,
  },
  link: { color: colors.NeonBlue, textDecorationLine: 'underline' },
});
