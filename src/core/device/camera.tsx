import type { CameraView as CameraViewType } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CameraFrame } from './CameraFrame';
import { expoCamera, useCameraAccess } from './cameraAccess';

export interface CameraCaptureProps {
  /** Gets the address of the picture, for `shrinkPicture`; the shutter is back once its promise has settled. */
  onPicture: (uri: string) => Promise<unknown>;
  /** The user closes the camera, or doesn't allow it. */
  onClose: () => void;
}

/** Takes pictures with the back camera; fills the place it stands in. */
export function CameraCapture({ onPicture, onClose }: CameraCaptureProps) {
  const [allowed] = useCameraAccess({ settingsAtOnce: true });
  const [ready, setReady] = useState(false);
  const [busy, setBusy] = useState(false);
  const camera = useRef<CameraViewType>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: closes once, at the refusal
  useEffect(() => {
    if (allowed === false) onClose();
  }, [allowed]);

  const capture = async () => {
    setBusy(true);
    try {
      const picture = await camera.current?.takePictureAsync({ quality: 0.5 });
      if (picture) await onPicture(picture.uri);
    } catch {
      // The shutter is offered again.
    }
    setBusy(false);
  };

  const { CameraView } = expoCamera();
  return (
    <CameraFrame ready={ready} busy={busy} onShutter={capture} onClose={onClose}>
      {allowed && (
        <CameraView
          ref={camera}
          style={StyleSheet.absoluteFill}
          facing="back"
          flash="off"
          onCameraReady={() => setReady(true)}
        />
      )}
    </CameraFrame>
  );
}
