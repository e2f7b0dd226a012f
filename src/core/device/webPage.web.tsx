import { useEffect, useRef, useState } from 'react';
import { isWebAddress, pageOf, type RemotePageProps, type WebPageProps } from './pageText';
import { prepareTextFrame } from './textFrame';

/** HTML text from the service, as high as its content. Its scripts don't run and its links lead nowhere. */
export function WebPage({ html, css }: WebPageProps) {
  const [height, setHeight] = useState(1);
  const observer = useRef<ResizeObserver>(undefined);
  useEffect(() => () => observer.current?.disconnect(), []);

  const settle = (frame: HTMLIFrameElement) => {
    const page = frame.contentDocument?.documentElement;
    if (!page) return;
    prepareTextFrame(frame);
    observer.current?.disconnect();
    observer.current = new ResizeObserver(() => setHeight(Math.ceil(page.getBoundingClientRect().height)));
    observer.current.observe(page);
  };

  return (
    <iframe
      title="Metin"
      // Without "allow-scripts" nothing in the page runs; its origin only lets it be measured.
      sandbox="allow-same-origin"
      srcDoc={pageOf(html, css)}
      onLoad={({ currentTarget }) => settle(currentTarget)}
      style={{ border: 0, width: '100%', height, flexShrink: 0 }}
    />
  );
}

function originOf(address: string | undefined): string | undefined {
  try {
    return isWebAddress(address) ? new URL(address).origin : undefined;
  } catch {
    return undefined;
  }
}

/** A page of an image server, which runs its own viewer; fills the place it stands in. */
export function RemotePage({ address }: RemotePageProps) {
  const origin = originOf(address);
  if (!origin) return null;
  // A page of the application's own origin could reach out of its frame into the session.
  const isForeign = origin !== window.location.origin;
  return (
    <iframe
      title="Görüntü"
      sandbox={`allow-scripts allow-forms${isForeign ? ' allow-same-origin' : ''}`}
      src={address}
      style={{ border: 0, flex: 1, width: '100%' }}
    />
  );
}
