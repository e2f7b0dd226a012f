import { useRef, useState } from 'react';
import { CameraPage, pictureLimit } from '@/components/patient/CameraPage';
import { CapturePhotoShow } from '@/components/patient/CapturePhotoShow';
import { pickPicture } from '@/core/device/files';
import { shrinkPicture } from '@/core/device/pictures';
import { raiseCover } from '@/core/state/busy';
import { useAppSelector } from '@/core/state/store';

/** A taken or picked picture, shown before it is used; `again` goes back to where it came from. */
interface Preview {
  image: string;
  again: () => void;
}

interface CaptureSteps {
  /** A picture is there for the user to see. */
  onPreview: () => void;
  /** The user wants this picture: a JPEG as base64. */
  onPicture: (base64: string) => void;
}

/** Takes a picture or picks one from the device; `pages` cover the window while they are needed. */
export function usePictureCapture({ onPreview, onPicture }: CaptureSteps) {
  const organisationId = useAppSelector((state) => state.appState.user.organisationId);
  const [page, setPage] = useState<'camera' | Preview>();
  // The next picture starts where the last one fitted.
  const quality = useRef({ camera: 100, files: 100 });

  const preview = (next: Preview) => {
    setPage(next);
    onPreview();
  };
  const takePhoto = () => setPage('camera');

  const pick = async (limit: number) => {
    setPage(undefined);
    const uri = await pickPicture();
    if (!uri) return;
    const lift = raiseCover();
    try {
      const picture = await shrinkPicture(uri, { box: 800, limit, quality: quality.current.files });
      if (!picture) return;
      quality.current.files = picture.quality;
      preview({ image: picture.base64, again: () => void pick(limit).catch(ignore) });
    } finally {
      lift();
    }
  };
  /** Hospitals that set no limit take no files from the device. */
  const pickFile = async () => {
    const limit = await pictureLimit(organisationId);
    if (limit) await pick(limit);
  };

  const pages =
    page === 'camera' ? (
      <CameraPage
        quality={quality.current.camera}
        onClose={() => setPage(undefined)}
        getImage={(image, taken) => {
          quality.current.camera = taken;
          preview({ image, again: takePhoto });
        }}
      />
    ) : (
      page && (
        <CapturePhotoShow
          image={page.image}
          cancelImage={page.again}
          postImage={() => {
            setPage(undefined);
            onPicture(page.image);
          }}
        />
      )
    );
  return { pages, takePhoto, pickFile: () => void pickFile().catch(ignore) };
}

/** The user has been told, or sees that no picture has come. */
const ignore = () => undefined;
