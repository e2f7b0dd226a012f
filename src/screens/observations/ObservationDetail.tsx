/*
 * Draws the detail that different kinds of observation share, with a foldable line for each row
 * given. A caller supplies the rows, which read their values from the loaded answer and say which
 * lines start open; the component itself keeps just the titles that were pressed. Whether a line
 * is open follows from those two together, and `Finding` decides how its value is written and
 * placed.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useClosesWithForm } from '@/components/engines/records/returnToList';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { ResultDetail } from '@/components/widgets/lists/ResultDetail';
import { numberText } from '@/core/records/numbers';
import type { PatientPanel } from '@/core/records/patient';
import type { Loaded } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { defaultTheme, isTablet } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import type { ListedObservation, Measured } from './observation';

/** One line of a detail. */
export interface FindingRow<Answer> {
  /** A text key or a finished text. */
  title: string;
  /**
   * Taken from a method signature because TypeScript compares method parameters bivariantly, even
   * under `strictFunctionTypes`; a plain function property would be checked more strictly when
   * rows of related answer types are assigned.
   */
  read: { read(answer: Answer): Measured | undefined }['read'];
  /** Typed freely: "0" is then something that somebody wrote. */
  isText?: boolean;
  /** Whether the value shows before anybody has pressed it. */
  opens: { opens(answer: Answer): boolean }['opens'];
}

/** 0 is what the service keeps for a value that nobody has measured. */
export const isMeasured = (value: unknown) => value !== undefined && Number(value) !== 0;

/** What is longer, title and value together, takes two lines. */
const ONE_LINE = 34;

/**
 * `title` is the translated text here, since its length decides the layout.
 */
interface FindingProps {
  title: string;
  value: Measured | undefined;
  isText?: boolean;
  open: boolean;
  onPress: () => void;
}

/** A title with its value, which a press hides and shows. */
function Finding({ title, value, isText, open, onPress }: FindingProps) {
  // For a measured value, 0, "0", null and an empty text all convert to 0 and show as a dash. Free
  // text shows a dash just when it is falsy, so a written "0" stays "0".
  const text = (isText ? value : isMeasured(value))
    ? String(typeof value === 'number' ? numberText(value) : value)
    : '-';
  const Arrow = open ? Icons.IndicatorUp : Icons.IndicatorDown;
  // With a title of 20 characters, a value of 14 fits beside it (34) and one of 15 goes below
  // (35).
  const short = title.length + text.length <= ONE_LINE;
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={open ? `${title}, ${text}` : title}
      aria-expanded={open}
      style={({ pressed }) => [styles.finding, open && styles.open, pressed && styles.pressed]}
    >
      <View style={styles.line}>
        <Label text={title} type="small" containerStyle={styles.title} style={open && styles.titleOfOpen} />
        {open && short && <Label text={text} type="normalBold" containerStyle={styles.value} />}
        <Arrow width={16} height={16} fill={colors.Grey} style={styles.arrow} />
      </View>
      {open && !short && <Label text={text} type="normalMedium" />}
    </Pressable>
  );
}

interface ObservationDetailProps<Answer> {
  listed: Partial<ListedObservation>;
  patientData?: PatientPanel;
  rows: readonly FindingRow<Answer>[];
  answer: Loaded<Answer>;
  /** Stands below the values. */
  children?: ReactNode;
}

/** The frame of an observation's detail: whose and when, then each value. */
export function ObservationDetail<Answer>({
  listed,
  patientData,
  rows,
  answer: { data, failure, reload },
  children,
}: ObservationDetailProps<Answer>) {
  useClosesWithForm();
  // Holds titles and not open states, so pressed lines stay reversed when the answer is loaded
  // again. Titles must differ within `rows`, as they serve as the React key too.
  const [pressed, setPressed] = useState<readonly string[]>([]);
  // A second press takes the title out again, which brings the line back to how it started.
  const press = (title: string) =>
    setPressed((now) => (now.includes(title) ? now.filter((other) => other !== title) : [...now, title]));

  // A line is open when `opens` and pressed differ: one that starts open closes on a press, one
  // that starts closed opens. A failure can show together with data that is still held.
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text={t('ResultDetail')} />
      <ResultDetail.Item data={listed} headerData={{ tarih: t('Date'), adiSoyadi: t('AddedUser') }} />
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      <View style={styles.findings}>
        {data &&
          rows.map(({ title, read, opens, isText }) => (
            <Finding
              key={title}
              title={t(title)}
              value={read(data)}
              isText={isText}
              open={opens(data) !== pressed.includes(title)}
              onPress={() => press(title)}
            />
          ))}
      </View>
      {children}
    </Container>
  );
}

/**
 * Stands before `styles`, which reads it as the module loads; `Finding` reads it later, when
 * rendered.
 */
const { colors } = defaultTheme;

const styles = StyleSheet.create({
  findings: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 6,
    marginVertical: 12,
  },
  finding: {
    width: isTablet ? '49%' : '100%',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 0.5,
    borderRadius: 12,
    borderColor: colors.Silver,
  },
  open: { borderColor: colors.NeonBlue50, backgroundColor: colors.LightBlue },
  pressed: { opacity: 0.7 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
  title: { flexGrow: 1, flexShrink: 1 },
  titleOfOpen: { color: colors.DimGray },
  value: { maxWidth: '70%' },
  arrow: { flexShrink: 0 },
});
