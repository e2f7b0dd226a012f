/*
 * Shows the signed-in user's name and connection, with a menu below for the latest sign-ins and
 * for signing out. The name comes from the app store, while the connection comes from the stored
 * login info. That login info also supplies the user id for a second load, which fetches the
 * sign-in rows, so the two loads run one after the other. The rows go to a bottom sheet that stays
 * part of the screen and is opened through a shared ref.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { LastSignInsSheet } from '@/components/clinical/LastSignInsSheet';
import { type IconComponent, Label } from '@/components/widgets/basics/Label';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { ScrollArea } from '@/components/widgets/layout/ScrollArea';
import { useLoad } from '@/core/service/useLoad';
import { removeCredentials } from '@/core/session/credentials';
import { getLastSignIns } from '@/core/session/lastSignIns';
import { readLoginInfo } from '@/core/session/loginInfo';
import { signOut } from '@/core/session/signOut';
import { notice } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

function requestDeletion() {
  void removeCredentials();
  signOut();
  notice('Hesap Silme', 'Hesap Silme İsteğinizi Aldık En Kısa Sürede Size Geri Dönüş Yapacağız.', {
    IsSuccess: true,
  });
}

/** Who is signed in and where, and the way out. */
export function OwnProfileScreen() {
  // Stays undefined while the store holds no user. The heading drops missing name parts before
  // joining, so a user with only a surname gets no leading space.
  const identity = useAppSelector((state) => state.appState.user.kullanici?.kimlik);
  // Decides whether the last menu block is drawn at all.
  const isRegisterActive = useAppSelector((state) => state.appState.isRegisterActive);
  // Has to arrive first: the sign-in load below takes its user id from here.
  const { data: info } = useLoad(readLoginInfo, []);
  // Waits until the login info is there, because before that there is no id to ask with. The id is
  // also a dependency, so another user's id asks for other rows. Until rows arrive the sheet gets
  // an empty list, and it gets a retry handler only after a failure.
  const {
    data: signIns = [],
    failure,
    reload,
  } = useLoad(() => getLastSignIns(info?.kullanici?.id), [info?.kullanici?.id], {
    ready: info !== undefined,
  });
  // Links the menu entry to the sheet: the entry calls present() on it, and a press before the ref
  // is filled does nothing.
  const sheet = useRef<SheetController>(null);

  return (
    <ScrollArea style={styles.screen}>
      <View style={styles.head}>
        <View style={styles.avatar}>
          <Icons.Profile width={56} height={56} fill={colors.NeonBlue} />
        </View>
        <Label
          text={[identity?.adi, identity?.soyadi].filter(Boolean).join(' ')}
          type="descriptionMediumBold"
          style={styles.text}
        />
        <Label text={info?.ip && `${info.ip} & ${info.port ?? ''}`} type="small" style={styles.text} />
      </View>
      <View style={styles.menu}>
        <Entry icon={Icons.Login} text="Son 5 Giriş Listesi" onPress={() => sheet.current?.present()} />
        <View style={styles.divider} />
        <Entry icon={Icons.Logout} text={t('Logout')} onPress={signOut} />
      </View>
      {isRegisterActive && (
        <View style={styles.menu}>
          <Entry icon={Icons.Close} text="Hesabımı Sil" onPress={requestDeletion} />
        </View>
      )}
      <LastSignInsSheet sheetRef={sheet} rows={signIns} onRetry={failure ? reload : undefined} />
    </ScrollArea>
  );
}

/**
 * The icon is renamed with a capital because JSX reads a lowercase tag as a built-in element. The
 * caption takes the free width, which pushes the arrow to the right edge.
 */
function Entry({ icon: Icon, text, onPress }: { icon: IconComponent; text: string; onPress: () => void }) {
  return (
    <Pressable
      style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
      accessibilityRole="button"
      onPress={onPress}
    >
      <Icon width={20} height={20} fill={colors.NeonBlue} />
      <Label text={text} type="normalMedium" containerStyle={styles.caption} />
      <Icons.IndicatorRight width={18} height={18} fill={colors.Gray72} />
    </Pressable>
  );
}

/**
 * The avatar's radius of 48 is half its side of 96, which makes it a circle; change them together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.White },
  head: {
    alignItems: 'center',
    gap: 6,
    paddingTop: 32,
    paddingBottom: 28,
    paddingHorizontal: 24,
    borderBottomLeftRadius: 32,
    borderBottomRightRadius: 32,
    backgroundColor: colors.LightBlue,
  },
  avatar: {
    width: 96,
    height: 96,
    borderRadius: 48,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.White,
  },
  text: { textAlign: 'center' },
  menu: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    marginTop: 20,
    paddingHorizontal: 24,
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 60, paddingHorizontal: 8 },
  pressed: { opacity: 0.6 },
  caption: { flex: 1 },
  divider: { height: 1, backgroundColor: colors.LilyWhite },
});
