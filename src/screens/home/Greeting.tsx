/*
 * Greets the signed-in user by the name in the store and offers three ways on. The round button
 * leads to the user's own profile. The field can't be typed in: pressing it opens the patient
 * search, while its barcode icon opens the scanner first, whose callback then opens the same
 * search with the text that was read.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { navigate } from '@/core/navigation/navigate';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

/**
 * The Turkish locale keeps dotted and dotless i apart: 'IŞIL' becomes 'Işıl' and 'İLKER' becomes
 * 'İlker'. An undefined name gives an empty string.
 */
const capitalised = (name = '') =>
  name.charAt(0).toLocaleUpperCase('tr') + name.slice(1).toLocaleLowerCase('tr');

const scanPatient = () =>
  navigate('BarcodeScanner', {
    navigationBack: false,
    onBarcodeRead: (searchText: string) => navigate('SearchPatient', { searchText }),
  });

/** Who is signed in, and the shortest way to a patient. */
export function Greeting() {
  const identity = useAppSelector((state) => state.appState.user.kullanici?.kimlik);
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.names}>
          <Label text={`${t('Welcome')},`} type="description" />
          <Label text={`${capitalised(identity?.adi)} ${capitalised(identity?.soyadi)}`} type="subHeader" />
        </View>
        <Pressable
          style={styles.profile}
          onPress={() => navigate('OwnProfileScreen')}
          accessibilityRole="button"
          accessibilityLabel="Profil"
        >
          <Icons.Profile width={22} height={22} fill={colors.NeonBlue} />
        </Pressable>
      </View>
      <TextField
        editable={false}
        placeholder={`${t('TcknProcessId')} (KLİNİK)`}
        leftIcon={Icons.Search}
        rightIcon={Icons.Barcode}
        righIconPress={scanPatient}
        onPress={() => navigate('SearchPatient')}
      />
    </View>
  );
}

/**
 * `names` takes the width that the button leaves, and a radius of half the 48 makes the button
 * round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  names: { flex: 1 },
  profile: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.LightBlue,
  },
});
