/*
 * Reads the published version from the store's page and, when the installed one is older, puts an
 * update dialog into the application's state. A failed request or a page without a version ends as
 * a warning on the console, so the caller gets no rejection from either.
 */
import { nativeApplicationVersion } from 'expo-application';
import { storePage } from '@/core/deployment';
import { plainHttp } from '@/core/service/http';
import { setAlertDialog } from '@/core/state/appState';
import { store } from '@/core/state/store';

/**
 * Needs at least two numbers joined by a dot; the first match on the page counts.
 */
const VERSION_IN_PAGE = /\[\[\[['"](\d+(?:\.\d+)+)['"]\]\],/;

/** Compares dotted numbers part by part; a missing part counts as 0. */
function isOlder(installed: string, published: string): boolean {
  const [own, other] = [installed, published].map((version) => version.split('.').map(Number));
  for (let part = 0; part < Math.max(own?.length ?? 0, other?.length ?? 0); part++) {
    const difference = (own?.[part] ?? 0) - (other?.[part] ?? 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
}

/** Asks the user to update when the store has a newer version than the installed one. */
export async function androidMarket(): Promise<void> {
  try {
    const { data: page } = await plainHttp.get<string>(storePage);
    const published = VERSION_IN_PAGE.exec(page)?.[1];
    if (!published || !nativeApplicationVersion) throw new Error('No version found');
    if (!isOlder(nativeApplicationVersion, published)) return;
    store.dispatch(
      setAlertDialog({
        IsSuccess: false,
        ErrorTitle: 'Uygulama sürüm',
        Description: 'Uygulama Yeni Sürümü Mevcut Devam Etmek İçin Lütfen Güncelleyiniz',
        isVersion: true,
        buttonUrl: storePage,
      }),
    );
  } catch (failure) {
    console.warn('The version in the store cannot be read', failure);
  }
}
