/*
 * Shows the browser's live camera picture in a frame with a shutter, and hands each picture taken
 * to `onPicture` as the object URL of a JPEG. `useLiveVideo` owns the stream and tells when it is
 * live; a failed start replaces the whole view with a note that closes it.
 */
import { useState } from 'react';
import { CameraFrame } from './CameraFrame';
import type { CameraCaptureProps } from './camera';
import { DeviceNote } from './DeviceNote';
import { useLiveVideo } from './liveVideo';

/** Draws what the video shows just now. */
function still(video: HTMLVideoElement): Promise<string> {
  const canvas = document.createElement('canvas');
  // The canvas takes the video's own pixels, so `objectFit: 'cover'` crops only the view and not
  // the picture.
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  return new Promise((resolve, reject) =>
    canvas.toBlob(
      (blob) => (blob ? resolve(URL.createObjectURL(blob)) : reject(new Error('No picture'))),
      'image/jpeg',
      0.5,
    ),
  );
}

/** Takes pictures with the back camera, or the only one; fills the place it stands in. */
export function CameraCapture({ onPicture, onClose }: CameraCaptureProps) {
  const { video, state } = useLiveVideo();
  const [busy, setBusy] = useState(false);

  const capture = async () => {
    if (!video.current) return;
    setBusy(true);
    try {
      await onPicture(await still(video.current));
    } catch {
      // The shutter is offered again.
    }
    // Reached after a failure too, since the catch swallows what `still` or `onPicture` rejects
    // with; otherwise the frame would stay busy.
    setBusy(false);
  };

  if (state === 'failed') {
    return (
      <DeviceNote
        text="Kameraya ulaşılamıyor. Bağlı olduğunu ve tarayıcının izin verdiğini kontrol edin."
        button="Kapat"
        onPress={onClose}
      />
    );
  }
  return (
    <CameraFrame ready={state === 'live'} busy={busy} onShutter={capture} onClose={onClose}>
      <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    </CameraFrame>
  );
}
