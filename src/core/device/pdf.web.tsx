import { useEffect, useRef, useState } from 'react';
import type { PdfViewProps } from './pdf';
import { pdfPage } from './pdfPage/asset';

/** Shows a PDF document, page under page; fills the place it stands in. Nothing leaves the device. */
export function PdfView({ base64 }: PdfViewProps) {
  const [loaded, setLoaded] = useState(false);
  const frame = useRef<HTMLIFrameElement>(null);

  useEffect(() => {
    if (loaded) void frame.current?.contentWindow?.showPdf(base64);
  }, [loaded, base64]);

  return (
    <iframe
      ref={frame}
      title="PDF"
      src={pdfPage().uri}
      onLoad={() => setLoaded(true)}
      style={{ border: 0, flex: 1, width: '100%' }}
    />
  );
}
