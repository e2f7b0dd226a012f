import { Pressable, StyleSheet, View } from 'react-native';
import { doseDots, OWN_MEDICINE } from '@/components/clinical/treatment/DoseLegend';
import { Colored, type ColorMeaning } from '@/components/widgets/basics/Colored';
import { Label } from '@/components/widgets/basics/Label';
import { TickBox } from '@/components/widgets/basics/Tick';
import { datePart, timePart } from '@/core/records/dates';
import { writtenDose } from '@/core/records/numbers';
import { doseName, isApplied, isApproved, type PlannedDose } from '@/core/records/plannedDose';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { type Choice, canTick, type DoseState, needsCode, notesOf, stateOf, titleOf } from './doseState';
import type { PlannedDoseGroup } from './practiceFilter';

const { colors } = defaultTheme;

function dotOf(state: DoseState): ColorMeaning {
  const { applied, stopped, planned, unapproved } = doseDots();
  return { applied, stopped, notApplied: planned, notApproved: unapproved, other: { color: 'pink' } }[state];
}

interface PracticeGroupCardProps {
  group: PlannedDoseGroup;
  opening: { open: boolean; toggle: () => void };
  choice: Choice;
  onTick: (dose: PlannedDose) => void;
  routeName: (id: unknown) => string;
}

/** One order: what it is and when it is due, and when opened, each of its doses. */
export function PracticeGroupCard({
  group,
  opening: { open, toggle },
  choice,
  onTick,
  routeName,
}: PracticeGroupCardProps) {
  const order = group.eorderPlan?.eorder;
  const doses = group.childs ?? [];
  const [count = '', amount = ''] = writtenDose(order?.doz).split('x');
  const notes = doses.flatMap((dose) => {
    if (isApplied(dose)) return [];
    const hour = doses.length > 1 ? `${timePart(dose.planlananUygulamaSaati)}, ` : '';
    return notesOf(dose).map(([caption, note]) => `${hour}${caption} ${note}`);
  });
  if (order?.durum === 2) notes.unshift(`Durum: ${doseDots().stopped.label}`);
  const Arrow = open ? Icons.IndicatorUp : Icons.IndicatorDown;
  return (
    <View style={styles.card}>
      <Pressable
        style={({ pressed }) => [styles.header, pressed && styles.pressed]}
        onPress={toggle}
        accessibilityRole="button"
        aria-expanded={open}
      >
        <Arrow width={14} height={14} fill={colors.NeonBlue} />
        <View style={styles.texts}>
          <Label text={doseName(group)} emptyTextPlaceholder="-" type="mediumExtraBold" />
          <Label text="Planlanan Uygulama Saatleri:" type="small" style={styles.caption} />
          <Label
            text={doses.map((dose) => timePart(dose.planlananUygulamaSaati)).join(' - ')}
            type="smallMedium"
          />
          {[...new Set(notes)].map((note) => (
            <Label key={note} text={note} type="smallMedium" />
          ))}
        </View>
        <View style={styles.marks}>
          {group.statu?.alarm ? (
            <Icons.OrderNotification width={20} height={20} fill={colors.PinkRed} />
          ) : null}
          {needsCode(group) && isApproved(group) && (
            <Icons.QrCode width={20} height={20} fill={colors.Jaguar} />
          )}
          {!!order?.eorderKendiIlaclari?.id && (
            <Label text="K.İ" type="mediumExtraBold" style={{ color: OWN_MEDICINE.color }} />
          )}
        </View>
        <View style={styles.dose}>
          <Label text="Doz" type="HeadingHeading5" style={styles.caption} />
          <Label text={`${count} X ${amount}`} type="smallBold" />
        </View>
      </Pressable>
      {open &&
        doses.map((dose, index) => (
          <DoseRow
            key={dose.id}
            dose={dose}
            first={index === 0}
            ticked={choice.ticked.includes(dose)}
            enabled={choice.ticked.includes(dose) || canTick(dose, choice)}
            onTick={() => onTick(dose)}
            routeName={routeName}
          />
        ))}
    </View>
  );
}

interface DoseRowProps {
  dose: PlannedDose;
  /** Also tells what holds for the whole order. */
  first: boolean;
  ticked: boolean;
  enabled: boolean;
  onTick: () => void;
  routeName: (id: unknown) => string;
}

function DoseRow({ dose, first, ticked, enabled, onTick, routeName }: DoseRowProps) {
  const order = dose.eorderPlan?.eorder;
  const delayed = Boolean(dose.ertelemeNotu);
  const rows: [caption: string, value: string | null | undefined, shown: boolean][] = [
    ['Order İstem Tarih:', dose.etar, first],
    ['Planlanan Uygulama Tarihi:', datePart(dose.tarih), true],
    ['Planlanan Uygulama Saati:', timePart(dose.planlananUygulamaSaati), true],
    ['Uygulama Yolu:', routeName(order?.ilacKullanimSekli), first],
    ['Lüzum Hali:', 'Evet', first && order?.luzumHalinde === 1],
    ['Açıklama:', order?.aciklama, first],
    ['Order Uygulama Saati:', timePart(dose.uygulamaSaati), true],
    ['Erteleme Açıklama:', dose.ertelemeNotu, true],
    ['Erteleme:', 'Evet', delayed],
  ];
  const dot = dotOf(stateOf(dose));
  return (
    <View style={styles.row}>
      <View style={styles.tick}>
        {isApproved(dose) && (
          <TickBox
            style={styles.tickPress}
            onPress={onTick}
            label={titleOf(dose)}
            checked={ticked}
            disabled={!enabled}
            color={dot.color}
          />
        )}
      </View>
      <Colored {...dot} style={styles.dot} />
      <View style={styles.texts}>
        {rows
          .filter(([, , shown]) => shown)
          .map(([caption, value]) => (
            <View key={caption} style={!caption.endsWith('Açıklama:') && styles.line}>
              <Label text={caption} type="small" style={styles.caption} />
              <Label text={value} emptyTextPlaceholder="-" type="smallMedium" containerStyle={styles.value} />
            </View>
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: 10,
    borderWidth: 0.5,
    borderColor: colors.NeonBlue50,
    borderRadius: 14,
    backgroundColor: colors.White,
    overflow: 'hidden',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    backgroundColor: colors.LightBlue,
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 2 },
  caption: { color: colors.DimGray },
  marks: { alignItems: 'center', gap: 4 },
  dose: {
    alignItems: 'center',
    minWidth: 56,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 10,
    backgroundColor: colors.White,
  },
  row: {
    flexDirection: 'row',
    gap: 8,
    paddingRight: 12,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: colors.Solitude50,
  },
  tick: { width: 44 },
  tickPress: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 20, height: 20, marginTop: 12, borderRadius: 10 },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6 },
  value: { flexShrink: 1 },
});
