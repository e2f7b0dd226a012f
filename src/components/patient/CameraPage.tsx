import { FullPage } from '@/components/widgets/layers/FullPage';
import { CameraCapture } from '@/core/device/camera';
import { shrinkPicture } from '@/core/device/pictures';
import { HttpClient } from '@/core/service/client';
import { dataOf } from '@/core/service/useLoad';
import { raiseCover } from '@/core/state/busy';
import { useAppSelector } from '@/core/state/store';

const MEGABYTE = 1024 * 1024;

interface SizeParameter {
  organizasyonId?: number;
  deger?: string | number;
}

/** Most bytes of a picture in this organisation; nothing when it sets no usable limit, and the service decides. */
export async function pictureLimit(organisationId: number | undefined): Promise<number | undefined> {
  const rows = await dataOf(HttpClient.Post<SizeParameter[]>('system/list/organisationParams/SISTEM54'));
  const own = rows?.find(({ organizasyonId }) => organizasyonId === organisationId);
  return Number(own?.deger) * MEGABYTE || undefined;
}

interface CameraPageProps {
  /** Gets a JPEG within the size limit, as base64, and the quality that it took. */
  getImage: (base64: string, quality: number) => void;
  /** The first quality to try, in per cent. */
  quality?: number;
  onClose: () => void;
}

/** The camera over the whole window, until it has a picture or is closed. */
export function CameraPage({ getImage, quality, onClose }: CameraPageProps) {
  const organisationId = useAppSelector((state) => state.appState.user.organisationId);
  const takePicture = async (uri: string) => {
    const lift = raiseCover();
    try {
      const limit = await pictureLimit(organisationId).catch(() => undefined);
      const picture = await shrinkPicture(uri, { box: 1024, limit, quality });
      if (picture) getImage(picture.base64, picture.quality);
    } finally {
      lift();
    }
  };
  return (
    <FullPage name="Kamera" onClose={onClose}>
      <CameraCapture onPicture={takePicture} onClose={onClose} />
    </FullPage>
  );
}
