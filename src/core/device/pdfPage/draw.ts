import { getDocument, type PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';

/**
 * The program of the page that shows a document, in a browser's frame as in a phone's web view. The application
 * calls `showPdf` once the page stands; nothing is loaded from anywhere.
 */
declare global {
  interface Window {
    showPdf: (base64: string) => Promise<void>;
    /** What reads the pictures of scanned documents, by file name. */
    pictureReaders: Record<string, Uint8Array>;
  }
}

/** Has the files at hand that the library would fetch. */
class OwnFiles {
  async fetch({ filename }: { filename: string }): Promise<Uint8Array> {
    const file = window.pictureReaders[filename];
    if (!file) throw new Error(`${filename} is not part of the page`);
    return file;
  }
}

/** Room for zooming in before the letters blur. */
const SHARPNESS = 2;
const WIDEST = 2400;

async function draw(page: PDFPageProxy, canvas: HTMLCanvasElement): Promise<void> {
  const canvasContext = canvas.getContext('2d');
  if (!canvasContext) return;
  const width = Math.min(canvas.clientWidth * window.devicePixelRatio * SHARPNESS, WIDEST);
  const viewport = page.getViewport({ scale: width / page.getViewport({ scale: 1 }).width });
  canvas.width = viewport.width;
  canvas.height = viewport.height;
  // With the context alone the page draws by itself; given the canvas, the library starts a worker for it.
  const target = { canvas: null, canvasContext, viewport };
  await page.render(target).promise;
}

window.showPdf = async (base64) => {
  const note = document.createElement('p');
  note.textContent = 'Belge açılıyor…';
  document.body.replaceChildren(note);
  try {
    const text = atob(base64);
    const data = new Uint8Array(text.length);
    // `Uint8Array.from` would call a function for each byte: seconds for a large document.
    for (let index = 0; index < text.length; index += 1) data[index] = text.charCodeAt(index);
    const source = { data, BinaryDataFactory: OwnFiles, useSystemFonts: true, verbosity: 0 };
    const file = await getDocument(source).promise;

    // Only the pages near the screen are drawn, one after the other; the others give their memory back.
    const pages = new Map<Element, PDFPageProxy>();
    const near = new Set<Element>();
    let drawing = Promise.resolve();
    const watcher = new IntersectionObserver(
      (changes) => {
        for (const { target, isIntersecting } of changes) {
          const canvas = target as HTMLCanvasElement;
          const page = pages.get(canvas);
          if (!isIntersecting || !page) {
            near.delete(canvas);
            canvas.width = 0;
          } else {
            near.add(canvas);
            drawing = drawing.then(() => (near.has(canvas) ? draw(page, canvas) : undefined)).catch(() => {});
          }
        }
      },
      { rootMargin: '100% 0px' },
    );

    for (let number = 1; number <= file.numPages; number += 1) {
      const page = await file.getPage(number);
      const { width, height } = page.getViewport({ scale: 1 });
      const canvas = document.createElement('canvas');
      canvas.style.aspectRatio = `${width} / ${height}`;
      canvas.setAttribute('role', 'img');
      canvas.setAttribute('aria-label', `Sayfa ${number} / ${file.numPages}`);
      pages.set(canvas, page);
      note.remove();
      document.body.append(canvas);
      watcher.observe(canvas);
    }
  } catch {
    note.textContent = 'Belge açılamadı. Dosya bozuk veya okunamaz durumda.';
    document.body.replaceChildren(note);
  }
};
