import { useEffect, useRef, useState } from 'react';

/** The back camera's live picture in a video element of a browser page; the camera is free again afterwards. */
export function useLiveVideo(wanted = true) {
  const video = useRef<HTMLVideoElement>(null);
  const [state, setState] = useState<'waiting' | 'live' | 'failed'>('waiting');

  useEffect(() => {
    if (!wanted) return;
    let open = true;
    let stream: MediaStream | undefined;
    const end = () => {
      open = false;
      for (const track of stream?.getTracks() ?? []) track.stop();
    };
    const start = async () => {
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
      if (!open || !video.current) return end();
      video.current.srcObject = stream;
      await video.current.play();
      setState('live');
    };
    start().catch(() => {
      if (open) setState('failed');
    });
    return end;
  }, [wanted]);

  return { video, state };
}
