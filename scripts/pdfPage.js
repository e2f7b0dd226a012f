/**
 * Builds the page that shows PDF documents: one file without a need for any other, which the application carries
 * as an asset. Metro's settings call this, so that every bundle has it.
 */
const { buildSync } = require('esbuild');
const fs = require('node:fs');
const path = require('node:path');

const FILE = path.join(__dirname, '../generated/pdfPage.html');

const POLICY = [
  "default-src 'none'",
  "script-src 'unsafe-inline' 'wasm-unsafe-eval'",
  "style-src 'unsafe-inline'",
  'img-src data: blob:',
  'font-src data: blob:',
].join('; ');

const STYLE = `
  body { margin: 0; padding: 12px 0; background: #eef0f4; }
  canvas { display: block; width: calc(100% - 24px); max-width: 900px; margin: 0 auto 12px; background: #fff;
    box-shadow: 0 1px 4px rgba(0, 0, 0, 0.2); }
  p { margin: 40px 24px; text-align: center; font: 15px/1.5 Poppins, Roboto, system-ui, sans-serif; color: #6f7285; }`;

module.exports = function buildPdfPage() {
  const program = buildSync({
    stdin: {
      // The reader of the documents runs in the page itself when it finds its other half there.
      contents: `
        import * as pdfjsWorker from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs';
        globalThis.pdfjsWorker = pdfjsWorker;
        import jbig2 from 'pdfjs-dist/wasm/jbig2.wasm';
        import openjpeg from 'pdfjs-dist/wasm/openjpeg.wasm';
        globalThis.pictureReaders = { 'jbig2.wasm': jbig2, 'openjpeg.wasm': openjpeg };
        import './draw';`,
      resolveDir: path.join(__dirname, '../src/core/device/pdfPage'),
    },
    alias: { 'pdfjs-dist/legacy/build/pdf.mjs': 'pdfjs-dist/legacy/build/pdf.min.mjs' },
    loader: { '.wasm': 'binary' },
    bundle: true,
    minify: true,
    format: 'iife',
    target: 'es2020',
    charset: 'utf8',
    logLevel: 'error',
    write: false,
  }).outputFiles[0].text.replaceAll('</script', '<\\/script');
  const page =
    `<!doctype html><html lang="tr"><meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${POLICY}">` +
    `<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=5"><title>PDF</title>` +
    `<style>${STYLE}</style><body></body><script>${program}</script></html>\n`;
  if (fs.existsSync(FILE) && fs.readFileSync(FILE, 'utf8') === page) return;
  fs.mkdirSync(path.dirname(FILE), { recursive: true });
  fs.writeFileSync(FILE, page);
};
