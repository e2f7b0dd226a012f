/*
 * Holds the colours and labels of dose headers and dots, and explains them in legends that open
 * from links. The header colours are fixed, while doseDots and orderStates build their rows on
 * each call and so ask t for the labels anew. DoseLegend combines both kinds into named lists, and
 * Legends shows the list whose link was pressed in a dialog, one LegendRow for each entry.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Colored } from '@/components/widgets/basics/Colored';
import { Label } from '@/components/widgets/basics/Label';
import { DialogFrame } from '@/components/widgets/layers/DialogFrame';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

/** A colour and what it stands for. */
export function LegendRow({ color, label }: { color: string; label: string }) {
  // The label is trimmed for display only; Legends uses it untrimmed as the key of the row, so
  // labels must differ within one legend.
  return (
    <View style={styles.row}>
      <Colored color={color} style={styles.dot} />
      <Label text={label.trim()} type="smallMedium" />
    </View>
  );
}

/** Headers of doses: given, verified, neither. */
export const doseGrounds = {
  applied: { color: '#009F00', label: 'Uygulandı' },
  verified: { color: '#1294E2', label: 'Doğrulandı' },
  ownVerified: { color: '#0096FF', label: 'Doğrulandı' },
  open: { color: colors.White, label: 'Doğrulanmadı' },
};

/** How far the order of a dose is, shown as a dot. */
export const doseDots = () => ({
  applied: { color: '#7fd53e', label: t('TreatmentApplied') },
  stopped: { color: '#e22122', label: t('TreatmentStopped') },
  planned: { color: '#5c76ff', label: t('ProcessNotApplied') },
  unapproved: { color: 'gray', label: t('NotApproved') },
});

/**
 * Kept out of doseDots because it tells whose medicine it is, not how far the order is;
 * orderStates puts it last.
 */
export const OWN_MEDICINE = { color: '#FF5B4A', label: 'K.İ : Kendi İlacı' };

/** Some lists show two of the states in colours of their own. */
export function orderStates(own: { applied?: string; planned?: string } = {}) {
  // Own colours replace the colour alone, never the label. With applied '#009F00' and no planned,
  // the first row changes from '#7fd53e' to '#009F00' and the planned row keeps '#5c76ff'.
  const { applied, stopped, planned, unapproved } = doseDots();
  return [
    { ...applied, color: own.applied ?? applied.color },
    stopped,
    { ...planned, color: own.planned ?? planned.color },
    unapproved,
    OWN_MEDICINE,
  ];
}

/** Two links that explain the colours of a list of doses. */
export const DoseLegend = ({ verified }: { verified: { color: string; label: string } }) => (
  <Legends
    legends={{
      'Uygulama Durumları': orderStates({ applied: doseGrounds.applied.color, planned: verified.color }),
      'Doğrulama Durumları': [verified, doseGrounds.applied, doseGrounds.open],
    }}
  />
);

/** A link for each legend, by its name. */
export function Legends({ legends }: { legends: Record<string, { color: string; label: string }[]> }) {
  // Holds the name of the open legend, undefined while none is open, so two can't be open at once.
  // The rows are looked up by that name on each render and thus follow changed props; if the name
  // is no longer there, the panel has a heading but no rows.
  const [shown, setShown] = useState<string>();
  return (
    <View style={styles.links}>
      {Object.keys(legends).map((name) => (
        <Label
          key={name}
          text={name}
          type="smallMedium"
          rightIcon={Icons.IndicatorDown}
          iconSize={12}
          iconProps={{ fill: colors.NeonBlue }}
          style={styles.link}
          containerStyle={styles.linkPlace}
          onPress={() => setShown(name)}
        />
      ))}
      {shown && (
        <DialogFrame
          name={shown}
          onPressOutside={() => setShown(undefined)}
          style={styles.panel}
          contentStyle={styles.rows}
        >
          <Label text={shown} type="normalBold" />
          {legends[shown]?.map((row) => (
            <LegendRow key={row.label} {...row} />
          ))}
          <Button type="link" text={t('Close')} onPress={() => setShown(undefined)} style={styles.close} />
        </DialogFrame>
      )}
    </View>
  );
}

/**
 * A radius of 8 is more than half of the 15 wide dot, which makes it a full circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 15, height: 15, borderRadius: 8, borderWidth: 1, borderColor: colors.Black },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
  linkPlace: { minHeight: 44 },
  link: { color: colors.NeonBlue, textDecorationLine: 'underline' },
  panel: { width: '70%', maxWidth: 400 },
  rows: { alignItems: 'flex-start', gap: 14 },
  close: { alignSelf: 'center' },
});
