import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { pictureLimit } from '@/components/patient/CameraPage';
import { CapturePhotoShow } from '@/components/patient/CapturePhotoShow';
import { pickPicture } from '@/core/device/files';
import { shrinkPicture } from '@/core/device/pictures';
import { covered } from '@/core/state/busy';
import { useAppSelector } from '@/core/state/store';

export interface FilePicker {
  start(): void;
}

interface FilePageProps {
  ref: Ref<FilePicker>;
  /** Closes the caller's sheet, when a picture is there to be seen. */
  bottomSheet: () => void;
  /** The user wants this picture: a JPEG as base64. It stays in view until `close` is called. */
  postFile: (base64: string, close: () => void) => void;
}

/** The user has been told, or sees that no picture has come. */
const ignore = () => undefined;

/** Picks a picture from the device, and shows it over the whole window before it is used. */
export function FilePage({ ref, bottomSheet, postFile }: FilePageProps) {
  const organisationId = useAppSelector((state) => state.appState.user.organisationId);
  const [preview, setPreview] = useState<{ image: string; limit: number }>();
  // The next picture starts where the last one fitted.
  const quality = useRef(100);

  /** Hospitals that set no limit take no files from the device. */
  const pick = async (limit: number | undefined) => {
    setPreview(undefined);
    if (!limit) return;
    const uri = await pickPicture();
    if (!uri) return;
    const picture = await covered(() => shrinkPicture(uri, { box: 800, limit, quality: quality.current }));
    if (!picture) return;
    quality.current = picture.quality;
    setPreview({ image: picture.base64, limit });
    bottomSheet();
  };
  useImperativeHandle(ref, () => ({
    start: () => void pictureLimit(organisationId).then(pick).catch(ignore),
  }));

  return (
    preview && (
      <CapturePhotoShow
        image={preview.image}
        cancelImage={() => void pick(preview.limit).catch(ignore)}
        postImage={() => postFile(preview.image, () => setPreview(undefined))}
      />
    )
  );
}
