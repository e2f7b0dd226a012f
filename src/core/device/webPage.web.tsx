import { useEffect, useRef, useState } from 'react';
import { isWebAddress, pageOf, type RemotePageProps, type WebPageProps } from './pageText';

/** HTML text from the service, as high as its content. Its scripts don't run and its links lead nowhere. */
export function WebPage({ html, css }: WebPageProps) {
  const [height, setHeight] = useState(1);
  const observer = useRef<ResizeObserver>(undefined);
  useEffect(() => () => observer.current?.disconnect(), []);

  const settle = (frame: HTMLIFrameElement) => {
    const page = frame.contentDocument?.documentElement;
    if (!page) return;
    for (const link of page.querySelectorAll('a, area')) link.removeAttribute('href');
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

/** A page of an image server, which runs its own viewer; fills the place it stands in. */
export function RemotePage({ address }: RemotePageProps) {
  if (!isWebAddress(address)) return null;
  // A page of the application's own origin could reach out of its frame into the session.
  const isForeign = new URL(address).origin !== window.location.origin;
  return (
    <iframe
      title="Görüntü"
      sandbox={`allow-scripts allow-forms${isForeign ? ' allow-same-origin' : ''}`}
      src={address}
      style={{ border: 0, flex: 1, width: '100%' }}
    />
  );
}
