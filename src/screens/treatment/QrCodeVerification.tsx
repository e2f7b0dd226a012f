import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { useBackButton } from '@/components/widgets/layers/back';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import { datePart } from '@/core/records/dates';
import { userName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { loadedId, save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { type ParsedKarekod, parseKarekod } from '@/core/treatment/karekod';
import { loadCodes, type PackLine } from './packs';

const { colors } = defaultTheme;
const GREEN = '#21a049';

/** Reads the codes of a line's packs and ties them to the line. */
function CodeReading({ returnsTo }: { returnsTo: RouteName }) {
  const { item, selectedItems } = useParams<{ item: PackLine; selectedItems: unknown[] }>();
  const [allRead, setRead] = useState<readonly ParsedKarekod[]>([]);
  const { data, failure, reload } = useLoad(async () => (await loadCodes(item as PackLine)) ?? [], [item], {
    ready: item !== undefined,
    overlay: true,
  });
  const saved = (data ?? []).filter(({ qrcode }) => qrcode);
  // After a save whose answer got lost, only the service knows which ones it has.
  const read = allRead.filter(({ karekod }) => !saved.some(({ qrcode }) => qrcode === karekod));
  const wantsMore = data !== undefined && saved.length + read.length < Number(item?.miktar);

  /** A code that was read from the wrong pack gives way to the next one. */
  const scan = (before?: ParsedKarekod) =>
    navigate('BarcodeScanner', {
      onBarcodeRead: (text: string) => {
        if (!text) return;
        const code = parseKarekod(text);
        const known = [...saved.map(({ qrcode }) => qrcode), ...read.map(({ karekod }) => karekod)];
        if (!code) nativeAlert('Hata', 'Karekod doğrulama hatası');
        // The serial number stands for one pack: read twice, it would hide that another one hasn't been read.
        else if (known.includes(code.karekod)) nativeAlert('Hata', 'Bu karekod daha önce okutulmuş.');
        else setRead(before ? read.map((one) => (one === before ? code : one)) : [...read, code]);
      },
    });

  const send = () =>
    save(
      () =>
        HttpClient.Post('stock/update/stockQrCodes', {
          stokFaturaKarekodList: read.map(({ karekod }) => ({
            qrcode: karekod,
            stokCikisDetay: { id: loadedId(item?.id) },
          })),
        }),
      {
        doneWhen: ({ status }) => status === 200,
        done: () => navigate(returnsTo, { selectedItems }),
        lost: reload,
      },
    );

  const admission = item?.birimSevk?.hastaGelis;
  const field = (caption: string, value?: string | number) => (
    <View style={styles.field}>
      <TextField editable={false} placeholder={caption} value={value} clearIcon={false} />
    </View>
  );
  return (
    <Container useScrollView>
      <View style={styles.fields}>{field('Stok', item?.stok?.adi)}</View>
      <View style={styles.fields}>
        {field('Tarih', datePart(item?.etar))}
        {field('İşlem No', admission?.kodu)}
      </View>
      <View style={styles.fields}>{field('Hasta Adı Soyadı', admission?.hasta?.kimlik?.adiSoyadi)}</View>
      <View style={styles.fields}>
        {field('Stok Barkod No', item?.stok?.barkodNo)}
        {field('Miktar', item?.miktar)}
      </View>
      <View style={styles.fields}>{field('İşlem Yapan Kullanıcı', userName(item?.ekul))}</View>

      {failure !== undefined && <LoadFailure onRetry={reload} />}
      {saved.map((code, index) => (
        <CodeCard key={code.id ?? index} code={{ ...code, xd: datePart(code.xd) }} />
      ))}
      {read.map((code, index) => (
        <CodeCard
          key={`yeni-${index}`}
          code={code}
          foot={{ text: 'Karekod Başarıyla Okutuldu', done: true }}
          onPress={() => scan(code)}
        />
      ))}
      {wantsMore && <CodeCard foot={{ text: 'Karekod Okut' }} onPress={() => scan()} />}
      <Button
        type="primary"
        text={t('Save')}
        disabled={read.length === 0}
        onPress={send}
        style={styles.save}
      />
    </Container>
  );
}

interface CodeCardProps {
  /** The card waits for a code without one. */
  code?: Partial<Pick<ParsedKarekod, 'bn' | 'gtin' | 'xd' | 'sn'>>;
  foot?: { text: string; done?: boolean };
  onPress?: () => void;
}

function CodeCard({ code, foot, onPress }: CodeCardProps) {
  const values = [
    ['Parti No:', code?.bn],
    ['Barkod No:', code?.gtin],
    ['S.K.T.:', code?.xd],
    ['Seri No:', code?.sn],
  ] as const;
  const Mark = foot?.done ? Icons.Tick : Icons.NewBarcode;
  return (
    <View style={styles.card}>
      <View style={[styles.code, !code && styles.faded]}>
        <Icons.Barcode width={56} height={56} fill={code ? colors.Jaguar : colors.Silver} />
        <View style={styles.values}>
          {values.map(([caption, value]) => (
            <View key={caption} style={styles.line}>
              <Label text={caption} type="small" />
              <Label
                text={value}
                type="smallBold"
                style={{ color: colors.NeonBlue }}
                containerStyle={styles.value}
              />
            </View>
          ))}
        </View>
      </View>
      {foot && (
        <Pressable
          onPress={onPress}
          accessibilityRole="button"
          style={({ pressed }) => [
            styles.foot,
            { backgroundColor: foot.done ? GREEN : colors.NeonBlue },
            pressed && styles.pressed,
          ]}
        >
          <Mark width={20} height={20} fill={colors.White} />
          <Label text={foot.text} type="mediumBold" style={{ color: colors.White }} />
        </Pressable>
      )}
    </View>
  );
}

export const QrCodeVerification = () => <CodeReading returnsTo="QRCodeList" />;

export function TreatmentQrCodeVerification() {
  useBackButton(() => navigate('TreatmentVerificationAndAdministrationDetail'), useIsFocused());
  return <CodeReading returnsTo="TreatmentQRCodeList" />;
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: 12 },
  field: { flex: 1 },
  card: { marginTop: 14, borderWidth: 1, borderColor: colors.Melrose, borderRadius: 14, overflow: 'hidden' },
  code: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 14 },
  faded: { opacity: 0.4 },
  values: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', gap: 6 },
  value: { flexShrink: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 44 },
  pressed: { opacity: 0.7 },
  save: { marginTop: 24 },
});
