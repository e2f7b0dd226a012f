import type { RadiologyResultRow } from '@/core/records/rows';

/** The archive that keeps results as documents, apart from its images. */
const DOCUMENT_ARCHIVE = 8;

type ResultKind =
  /** A document by accession number, from the path that its archive has. */
  | 'archiveDocument'
  | 'ecgDocument'
  /** Images and a report. */
  | 'images';

export function resultKind(request: Partial<RadiologyResultRow>): ResultKind {
  const { risEntegrasyonTipi, ekoOrderId, ekgOrderId, sftOrderId } = request;
  if (Number(risEntegrasyonTipi) !== DOCUMENT_ARCHIVE) return ekgOrderId ? 'ecgDocument' : 'images';
  return ekoOrderId || ekgOrderId || sftOrderId ? 'images' : 'archiveDocument';
}
