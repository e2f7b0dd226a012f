/*
 * Shows recent sign-ins in a bottom sheet, each with its time, IP address and outcome, or a way to
 * retry in their place. The caller loads the rows and opens the sheet through `sheetRef`.
 */
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { CustomBottomSheetNew, type SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { LastLoginRow } from '@/core/session/lastSignIns';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

interface LastSignInsSheetProps {
  sheetRef: SheetRef;
  /**
   * Listed in the order given and without a limit, so the five that the header speaks of must be
   * seen to by the caller.
   */
  rows: LastLoginRow[];
  /** Given when the rows couldn't be loaded. */
  onRetry?: () => void;
}

/** Lets users notice sign-ins that weren't theirs. */
export function LastSignInsSheet({ sheetRef, rows, onRetry }: LastSignInsSheetProps) {
  // `onRetry` takes precedence over any rows. A missing time or address leaves its caption with
  // nothing after it, and an outcome other than 1, also a missing one, reads as successful. The
  // index keeps keys distinct where times are equal or missing.
  return (
    <CustomBottomSheetNew
      sheetRef={sheetRef}
      header="Son 5 Girişiniz"
      bottomSheetHeight="60%"
      renderContent={() =>
        onRetry ? (
          <LoadFailure onRetry={onRetry} />
        ) : (
          rows.map(({ girisTarihSaati, istemciIp, hata }, index) => (
            <View key={`${girisTarihSaati} ${index}`} style={styles.row}>
              <Label type="medium" text={`Açma Zamanı: ${girisTarihSaati ?? ''}`} />
              <Label type="medium" text={`İstemci IP: ${istemciIp ?? ''}`} />
              <View style={styles.line}>
                <Label type="medium" text="Durum: " />
                <Label
                  type="mediumBold"
                  text={hata === 1 ? 'Hatalı' : 'Başarılı'}
                  style={{ color: hata === 1 ? colors.FormErrorRed : colors.Black }}
                />
              </View>
            </View>
          ))
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  row: { gap: 4, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: colors.Solitude50 },
});
