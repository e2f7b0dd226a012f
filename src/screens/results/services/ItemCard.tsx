/*
 * Draws one requested service as a card: a tick box, an approval sign and the title on top, the
 * request time below, then the facts that have a value. The card keeps no state of its own. The
 * parent passes `checked` and changes it when onCheck is called, so a press shows only after the
 * parent renders again.
 */
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { TickBox } from '@/components/widgets/basics/Tick';
import { type AuditFields, userName } from '@/core/records/person';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

/** One service asked for during a stay. */
export interface PatientServiceRow extends AuditFields {
  id: number;
  /**
   * A missing value is shown as not approved, since the card turns it into a boolean.
   */
  onay?: boolean;
  makroKoduAdi?: string;
  istemTarihi?: string;
  isteyenBirim?: string;
  isteyenPersonel?: string;
  yapanBirim?: string;
  yapanPersonel?: string;
  miktar?: number;
  onayTarihi?: string;
}

interface ItemCardProps {
  service: PatientServiceRow;
  checked: boolean;
  onCheck: () => void;
}

export function ItemCard({ service, checked, onCheck }: ItemCardProps) {
  const { onay, makroKoduAdi, istemTarihi } = service;
  // The order of the keys is the order on the card, and each key serves as caption and as React
  // key, so it must be unique. An empty value drops its line, caption included; a Miktar of 0 is
  // dropped in the same way.
  const facts = {
    'İsteyen Birim': service.isteyenBirim,
    'İsteyen Personel': service.isteyenPersonel,
    'Yapan Birim': service.yapanBirim,
    'Yapan Personel': service.yapanPersonel,
    'Ekleyen Personel': userName(service.ekul),
    Miktar: service.miktar,
    'Onay Tarihi': service.onayTarihi,
  };
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <TickBox style={styles.tick} onPress={onCheck} label={makroKoduAdi} checked={checked} />
        <Approval given={Boolean(onay)} />
        <Label text={makroKoduAdi} type="mediumExtraBold" containerStyle={styles.title} />
      </View>
      <Label text={`İstem Tarihi: ${istemTarihi ?? ''}`} type="smallMedium" containerStyle={styles.time} />
      <View style={styles.facts}>
        {Object.entries(facts).map(([caption, value]) =>
          value ? (
            <Label key={caption} text={`${caption}: `} type="small" style={styles.caption}>
              <Label text={value} type="smallMedium" />
            </Label>
          ) : null,
        )}
      </View>
    </View>
  );
}

/** Green with a tick or red with a cross. */
const Approval = ({ given }: { given: boolean }) => (
  <View
    accessible
    accessibilityRole="image"
    accessibilityLabel={given ? 'Onaylı' : 'Onaylı değil'}
    style={[styles.ring, { borderColor: given ? '#7fd53e' : '#e22122' }]}
  >
    <View style={[styles.dot, { backgroundColor: given ? '#7fd53e' : '#e22122' }]}>
      <Label text={given ? '✓' : '×'} type="smallBold" style={styles.sign} />
    </View>
  </View>
);

/**
 * Some sizes depend on each other. The ring's 24 less 2 of padding and 1 of border on both sides
 * leaves a dot of 18, which its radius of 9 makes round. The time starts at 80 to stand under the
 * title: 44 for the tick box, 24 for the ring and two gaps of 6.
 */
const styles = StyleSheet.create({
  card: {
    marginVertical: 6,
    paddingRight: 12,
    paddingBottom: 10,
    borderWidth: 0.5,
    borderColor: colors.NeonBlue50,
    borderRadius: 14,
    backgroundColor: colors.White,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tick: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  ring: { width: 24, height: 24, padding: 2, borderWidth: 1, borderRadius: 12 },
  dot: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 9 },
  sign: { color: colors.White, lineHeight: 16 },
  title: { flex: 1, paddingTop: 4 },
  time: { marginLeft: 80 },
  facts: {
    gap: 2,
    marginLeft: 12,
    marginTop: 8,
    paddingTop: 8,
    borderTopWidth: 1,
    borderColor: colors.Solitude50,
  },
  caption: { color: colors.SecondaryGray },
});
