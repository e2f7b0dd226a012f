/*
 * Loads the user's last sign-ins and, when a failed one is among them, shows a toast whose press
 * opens the list in a sheet.
 */
import { useEffect, useRef } from 'react';
import { LastSignInsSheet } from '@/components/clinical/LastSignInsSheet';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { useLoad } from '@/core/service/useLoad';
import { getLastSignIns } from '@/core/session/lastSignIns';
import { useAppSelector } from '@/core/state/store';
import { showToast } from '@/core/state/toasts';

/** Tells users after sign-in when somebody has tried a wrong password for them. */
export function SignInWarning() {
  const userId = useAppSelector((state) => state.appState.user.kullanici?.id);
  const session = useAppSelector((state) => state.appState.socketCookie);
  // Waits until the session value is filled, and asks again when it or the user changes.
  const { data: rows = [] } = useLoad(() => getLastSignIns(userId), [userId, session], {
    ready: session !== '',
  });
  const sheet = useRef<SheetController>(null);

  // A single row never warns, even a failed one; of several failed ones the first in the list is
  // named.
  const failed = rows.length > 1 ? rows.find(({ hata }) => hata === 1) : undefined;
  // Depends on the row object, so further renders with the same data don't repeat the toast.
  useEffect(() => {
    if (!failed) return;
    const when = `Son hatalı şifre girişiniz : ${failed.girisTarihSaati ?? ''}`;
    showToast('error', '', `${when}${' '.repeat(23)}Listeyi görmek için tıklayınız.`, {
      atBottom: true,
      onPress: () => sheet.current?.present(),
    });
  }, [failed]);

  return <LastSignInsSheet sheetRef={sheet} rows={rows} />;
}
