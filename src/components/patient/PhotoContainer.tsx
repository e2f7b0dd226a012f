/*
 * Shows a patient's photo in a round button and lets the user take, view or remove it. A press
 * opens the bottom sheet, whose choices lead to one page at a time: the camera, the preview that
 * follows a shot and can go back to the camera, or the viewer. Upload and removal both run through
 * save and both hand it reloadAll, which calls the reload of each mounted PhotoContainer from a
 * module-wide set, so that two screens with the same patient do not keep different pictures. The
 * loaded photo is a base64 string, which the image takes as a data URI.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { HttpClient } from '@/core/service/client';
import { refuseOvertaken } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { loadedId, save } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { ask } from '@/core/state/dialogs';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { CameraPage } from './CameraPage';
import { CapturePhotoShow } from './CapturePhotoShow';
import { PhotoShowModal } from './PhotoShowModal';

const { colors } = defaultTheme;

interface PhotoContainerProps {
  /** The id of the patient's identity record. */
  kimlikId?: number;
  adi?: string;
  soyadi?: string;
}

type Page = { kind: 'camera' } | { kind: 'preview'; image: string } | { kind: 'viewer' };

/**
 * The closing 1 in the path is the same number that upload sends as fTip and that the removal path
 * ends with. Change it in all three places or in none, so that what is read, written and removed
 * stays the same picture.
 */
const getPhoto = (kimlikId: number | undefined) =>
  dataOf(HttpClient.Get<string | null>(servicePath`administration/get/photoByIdentity/${kimlikId}/1`));

/** A patient's photo stands on all open screens at once. */
const reloads = new Set<() => void>();
/**
 * Each mounted container loads again, whichever patient it shows, since the set holds bare
 * functions without an id.
 */
const reloadAll = () => {
  for (const reload of reloads) reload();
};

/** The patient's photo or initials; a press offers to take, see or remove the photo. */
export function PhotoContainer({ kimlikId, adi, soyadi }: PhotoContainerProps) {
  const sheet = useRef<SheetController>(null);
  // Undefined means that no page is open. One value for the three kinds keeps them from being on
  // screen together, and a preview cannot exist without its image.
  const [page, setPage] = useState<Page>();
  // With no id, or with 0, ready is false, so that no path is built around a missing id. The
  // button is disabled by the same test.
  const {
    data: photo,
    loading,
    reload,
  } = useLoad(() => getPhoto(kimlikId), [kimlikId], { ready: Boolean(kimlikId) });

  // Taking the function out on unmount keeps reloadAll from calling into a container that is gone.
  // The void drops the boolean that delete returns, as an effect's cleanup should return nothing.
  useEffect(() => {
    reloads.add(reload);
    return () => void reloads.delete(reload);
  }, [reload]);

  // The sheet has to be closed here, or it would still be open when the user leaves the page
  // again.
  const show = (next: Page) => {
    sheet.current?.close();
    setPage(next);
  };
  const close = () => setPage(undefined);
  /** A refused picture stays in view, to be sent again. */
  const upload = (fotograf: string) =>
    void save(
      () =>
        HttpClient.Post('administration/update/photoByIdentity', {
          kimlikId: loadedId(kimlikId),
          fotograf,
          fTip: 1,
        }),
      {
        message: false,
        done: close,
        lost: close,
        reload: reloadAll,
      },
    );
  // The photo compared here is the one on screen when the user agreed. It is fetched once more
  // right before the deletion and compared as a whole string: if picture A was shown and the
  // service now holds B, refuseOvertaken is called with reloadAll.
  const remove = () => {
    sheet.current?.close();
    const erase = async () => {
      // A colleague may have taken the right one meanwhile.
      if ((await getPhoto(kimlikId)) !== photo) refuseOvertaken(reloadAll);
      return HttpClient.Get(servicePath`administration/delete/photoByIdentity/${kimlikId}/1`);
    };
    void save(erase, { message: false, reload: reloadAll });
  };
  const confirmRemoval = () =>
    ask('Uyarı', 'Seçilen kaydı silmek istediğinizden emin misiniz?', [
      { text: 'Hayır', type: 'Cancel' },
      { text: 'Evet', onPress: remove },
    ]);

  // Both names are needed: Ayşe and Kaya give AK, while a missing or empty one leaves the circle
  // without letters.
  const initials = adi && soyadi ? `${adi[0]}${soyadi[0]}` : '';
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Hasta Resim İşlemleri"
        disabled={!kimlikId}
        onPress={() => sheet.current?.present()}
        style={({ pressed }) => [styles.place, pressed && styles.pressed]}
      >
        <View style={styles.circle} aria-hidden>
          {loading ? (
            <ActivityIndicator color={colors.NeonBlue} />
          ) : photo ? (
            <Image source={{ uri: `data:image/jpeg;base64,${photo}` }} style={styles.photo} />
          ) : (
            <Label text={initials} type="descriptionBold" style={styles.initials} />
          )}
        </View>
        <View style={styles.badge}>
          <Icons.NounEdit width={10} height={10} fill={colors.NeonBlue} />
        </View>
      </Pressable>

      <CustomBottomSheetNew
        sheetRef={sheet}
        header="Hasta Resim İşlemleri"
        bottomSheetHeight="50%"
        loading={loading}
        renderContent={() => (
          <View style={styles.actions}>
            <Button
              type="text"
              text="Yeni Hasta Resmi Ekle"
              leftIcon={Icons.Camera}
              onPress={() => show({ kind: 'camera' })}
            />
            {photo && (
              <>
                <Button type="secondary" text="Hasta Resmini Gör" onPress={() => show({ kind: 'viewer' })} />
                <Button type="delete" text="Mevcut Hasta Resmini Kaldır" onPress={confirmRemoval} />
              </>
            )}
          </View>
        )}
      />
      {page?.kind === 'camera' && (
        <CameraPage onClose={close} getImage={(image) => setPage({ kind: 'preview', image })} />
      )}
      {page?.kind === 'preview' && (
        <CapturePhotoShow
          image={page.image}
          cancelImage={() => setPage({ kind: 'camera' })}
          postImage={() => upload(page.image)}
        />
      )}
      {page?.kind === 'viewer' && photo && <PhotoShowModal photo={photo} onClose={close} />}
    </>
  );
}

const styles = StyleSheet.create({
  place: { width: 56, height: 56 },
  pressed: { opacity: 0.7 },
  circle: {
    width: 52,
    height: 52,
    marginTop: 4,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.White,
    overflow: 'hidden',
  },
  photo: { width: 52, height: 52 },
  initials: { color: colors.NeonBlue },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.HawkesBlue,
  },
  actions: { gap: 12 },
});
