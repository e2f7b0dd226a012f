/*
 * Lists a patient's files page by page and runs viewing, deleting and adding from one bottom
 * sheet. The state in shown selects the sheet's page: ticking a row marks it and opens the file
 * page, while the add button opens the upload page, from which a type is chosen. A picture comes
 * from the camera, by way of a preview, or from the folder picker, and both end in upload. Uploads
 * and deletions reload the list afterwards.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useMissingPatient } from '@/components/engines/records/usePatientLoad';
import { CameraPage } from '@/components/patient/CameraPage';
import { CapturePhotoShow } from '@/components/patient/CapturePhotoShow';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { CustomList } from '@/components/widgets/lists/CustomList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MoreButton } from '@/components/widgets/lists/MoreButton';
import { NoChoices } from '@/components/widgets/pickers/NoChoices';
import { choicesOf } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import { useOwnNavigation } from '@/core/navigation/ownNavigation';
import { useFresh } from '@/core/navigation/screen';
import { confirmDelete, save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { usePages } from '@/core/service/usePages';
import { raiseCover } from '@/core/state/busy';
import { Icons } from '@/core/theme/Icons';
import { FilePage, type FilePicker } from './FilePage';
import {
  type DigitalFileRecord,
  type DocumentTypeItem,
  deleteFile,
  fileRow,
  getFileDetail,
  getFileTypeList,
  getList,
  postFile,
  type Upload,
} from './files';
import { SheetEntry } from './SheetEntry';

interface DigitalFilesProps {
  /** Whose files these are. */
  patientId: number | undefined;
  /** The patient and the unit that a new file belongs to; ends the save, after a word to the user, without them. */
  ownerOfNew: () => Promise<Pick<Upload, 'patientId' | 'referralId'>>;
  /** The patient's header. */
  children: ReactNode;
}

/**
 * These keys are also the type of shown, so a new sheet page needs an entry both here and in
 * contents.
 */
const sheetTitles = {
  upload: 'Dijital Dosya Yükle',
  types: 'Dijital Dosya Türü',
  file: 'Dijital Dosya Bilgileri',
};

/** The documents and photographs of a patient, the newest first, and the ways to see, delete and add one. */
export function DigitalFiles({ patientId, ownerOfNew, children }: DigitalFilesProps) {
  // The types serve two purposes: the choices in the sheet, and the type names that fileRow puts
  // into the table's rows.
  const types = useLoad(getFileTypeList, [], { overlay: true });
  const isKnown = patientId !== undefined;
  // What useMissingPatient returns is spread last and so overrides fields of the same name from
  // the pages. Without a patient id the pages are not ready to load.
  const files = {
    ...usePages((page) => getList(patientId, page), [patientId], { ready: isKnown, keepsRows: true }),
    ...useMissingPatient(!isKnown),
  };
  useFresh(() => {
    void types.reload();
    void files.reload();
  }, 'changed');

  const sheet = useRef<SheetController>(null);
  const [shown, setShown] = useState<keyof typeof sheetTitles>('upload');
  // The ticked row. It is kept as a record, not as an index, so the tick follows the file when a
  // reload moves it to another place.
  const [marked, setMarked] = useState<DigitalFileRecord>();
  const [type, setType] = useState<DocumentTypeItem>();
  // Also switches pages while the sheet is already up, as when going from upload to types and
  // back.
  const openSheet = (next: typeof shown) => {
    setShown(next);
    sheet.current?.present();
  };
  const closeSheet = () => sheet.current?.close();

  /** A refused picture stays in view, to be sent again. */
  const upload = (picture: string, close: () => void) => {
    // The entries that start an upload check the type beforehand and tell the user; this check
    // also narrows the type for postFile.
    if (!type) return;
    // The owner is resolved inside the saved action, so a rejection there ends the save before
    // anything is posted.
    void save(async () => postFile({ ...(await ownerOfNew()), picture, type }), {
      message: false,
      done: close,
      lost: close,
      reload: files.reload,
    });
  };
  const filePage = useRef<FilePicker>(null);
  // Undefined shows neither layer, 'camera' shows the camera, and an object shows the preview of
  // its image. One value for all three keeps camera and preview from being open together.
  const [capture, setCapture] = useState<'camera' | { image: string }>();
  // The next photograph starts where the last one fitted.
  const quality = useRef(100);
  const { navigate } = useOwnNavigation();
  /** A file without its type would never be found again. */
  const checkFileTypeSelected = (start: () => void) => () => {
    // Runs when the entry is pressed, not when it is drawn; without a type, start is never called
    // and neither the camera nor the folder picker opens.
    if (type) start();
    else nativeAlert('Uyarı', 'Önce Evrak Türünü Seçmelisiniz.');
  };

  // Takes the id from its argument, so clearing the mark when the sheet closes doesn't disturb the
  // request.
  const view = async ({ id }: DigitalFileRecord) => {
    closeSheet();
    const lift = raiseCover();
    try {
      // The argument is awaited before navigate is called, so the viewer opens only with a source
      // in hand; a failed request leaves the user on this screen.
      navigate('PdfViewer', { pdfSource: await getFileDetail(id), pdfTitle: 'Dijital Dosya' });
    } catch {
      // The user has been told why there is nothing to see.
    } finally {
      // Runs after success and failure alike; otherwise a failed request would leave the cover
      // over the screen.
      lift();
    }
  };
  const deleteAlert = ({ id }: DigitalFileRecord) =>
    confirmDelete(
      () => {
        // Closing belongs to the confirmed action, so the sheet isn't closed merely by asking the
        // question.
        closeSheet();
        return deleteFile(id);
      },
      {
        question: 'Seçilen kaydı silmek istediğinizden emin misiniz?',
        noFirst: true,
        message: false,
        done: files.reload,
        // A colleague may have deleted it already.
        refused: files.reload,
      },
    );

  // Functions rather than ready elements, so only the page named by shown is built.
  const contents = {
    upload: () => (
      <>
        <SheetEntry text={`Evrak Türü :${type?.degerAdi ?? ''}`} arrow onPress={() => openSheet('types')} />
        <SheetEntry
          text="Dosya Yükle Kamera"
          onPress={checkFileTypeSelected(() => {
            // The sheet goes away before the camera is rendered.
            closeSheet();
            setCapture('camera');
          })}
        />
        <SheetEntry
          text="Dosya Yükle Klasör"
          onPress={checkFileTypeSelected(() => filePage.current?.start())}
        />
      </>
    ),
    types: () => (
      <>
        {types.data?.map((one) => (
          <SheetEntry
            key={one.id}
            text={one.degerAdi}
            arrow
            chosen={one.id === type?.id}
            onPress={() => {
              // The choice is stored first, then the sheet returns to the upload page, whose first
              // entry now shows the type's name.
              setType(one);
              openSheet('upload');
            }}
          />
        ))}
        <NoChoices choices={choicesOf(types)} />
      </>
    ),
    // Closing the sheet clears the mark while shown can still be 'file'; the check lets the page
    // render nothing then.
    file: () =>
      marked && (
        <>
          <SheetEntry text="Dijital Dosyayı Görüntüle" onPress={() => void view(marked)} />
          <SheetEntry text="Dijital Dosyayı Sil" onPress={() => deleteAlert(marked)} />
        </>
      ),
  };

  const { rows } = files;
  // Only one failure is shown at a time, the types' first. Its retry repeats that load alone; if
  // the files failed as well, their notice appears once the types have recovered.
  const failed = [types, files].find(({ failure }) => failure !== undefined);
  return (
    <Container useScrollView>
      {children}
      <ListHeader text="Dijital Dosya Listesi" />
      {failed && <LoadFailure onRetry={failed.retry} above={failed.data} />}
      {rows.length > 0 && (
        <CustomList
          data={rows.map((file) => fileRow(file, types.data ?? []))}
          header={{ tarih: 'Date', ekul: 'AddedUser', evrakTuru: 'Evrak Türü' }}
          cellFlexes={{ evrakTuru: 1.36 }}
          // Beside the tick box a narrow phone would break dates and words in the usual type.
          textStyle={{ fontSize: 12 }}
          isCheckBox
          withIndicator={false}
          isDetail
          checkedList={marked && [rows.findIndex(({ id }) => id === marked.id)]}
          onCheckboxValueChange={({ index, newValue }) => {
            // The table's rows are mapped one to one from rows, so the index fits both. A tick on
            // another row replaces the mark, which leaves one file marked at most; unticking
            // clears it.
            setMarked(newValue ? rows[index] : undefined);
            if (newValue) openSheet('file');
          }}
        />
      )}
      <MoreButton loadNext={files.loadNext} />
      <Button
        type="primary"
        text="Yeni Dijital Dosya Ekle"
        leftIcon={Icons.Add}
        onPress={() => openSheet('upload')}
        style={styles.add}
      />
      <CustomBottomSheetNew
        sheetRef={sheet}
        header={sheetTitles[shown]}
        bottomSheetHeight="50%"
        renderContent={contents[shown]}
        onClose={() => setMarked(undefined)}
      />
      {capture === 'camera' && (
        <CameraPage
          quality={quality.current}
          onClose={() => setCapture(undefined)}
          getImage={(image, taken) => {
            // Kept in a ref, since the value matters only when the camera is next rendered. If a
            // photograph was taken at 80, the next one starts at 80 instead of 100.
            quality.current = taken;
            // Replaces the camera with the preview. Cancelling there returns to the camera, while
            // a finished upload closes both.
            setCapture({ image });
          }}
        />
      )}
      {typeof capture === 'object' && (
        <CapturePhotoShow
          image={capture.image}
          cancelImage={() => setCapture('camera')}
          postImage={() => upload(capture.image, () => setCapture(undefined))}
        />
      )}
      <FilePage ref={filePage} bottomSheet={closeSheet} postFile={upload} />
    </Container>
  );
}

const styles = StyleSheet.create({ add: { marginTop: 16 } });
