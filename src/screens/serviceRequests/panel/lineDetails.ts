import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { readNumber } from '@/core/records/numbers';
import type { EnumItem } from '@/core/records/person';
import { type CheckedLine, isSet } from '../check';

/** What the user adds to one line of a panel's service. */
export interface LineDetails {
  selectedDoctor?: SearchRow;
  selectedUnit?: SearchRow;
  selectedYon?: EnumItem;
  selectedDogumUygulamaSekli?: EnumItem;
  selectedKesi?: EnumItem;
  hizmetAciklamaGirisi?: string;
  kesiSayisi?: string;
  kesiBoyu?: string;
  risRapor?: boolean;
}

/** Which details a line asks for. */
export const askedOf = (line: CheckedLine) => ({
  doctor: Boolean(line.selectList) && line.selectListName === 'doktor',
  side: isSet(line.sagSolZorunlu),
  birth: isSet(line.uygulamaSekliZorunlu),
  unit: isSet(line.birimZorunlu),
  incision: isSet(line.kesiZorunlu),
  explanation: isSet(line.hizmetAciklamaGirisiZorunlu),
  incisionSize: isSet(line.hasKesiBoyutSayi),
  report: isSet(line.risRaporIstemiSorulsun),
});

const SHORTEST_EXPLANATION = 10;

const shortestOf = ({ hizmetAciklamaMinKarakterSayisi: least }: CheckedLine) => {
  const length = Number.parseInt(String(least), 10);
  return Number.isNaN(length) ? SHORTEST_EXPLANATION : length;
};

/** The first detail that a line still lacks, as a message; nothing when it is complete. */
export function missingDetail(line: CheckedLine, details: LineDetails): string | undefined {
  const asked = askedOf(line);
  const shortest = shortestOf(line);
  const hasIncisionNumbers =
    Number.isInteger(readNumber(details.kesiSayisi)) && readNumber(details.kesiBoyu) !== undefined;
  const lacks: [boolean, string][] = [
    [asked.doctor && !details.selectedDoctor, 'Lütfen Doktor Seçiniz'],
    [asked.side && !details.selectedYon, 'Lütfen Yön Seçiniz'],
    [asked.incision && !details.selectedKesi, 'Lütfen Kesi Seçiniz'],
    [asked.birth && !details.selectedDogumUygulamaSekli, 'Lütfen Uygulama Seçiniz'],
    [
      asked.explanation && (details.hizmetAciklamaGirisi ?? '').length < shortest,
      `Lütfen Açıklama Seçiniz. (En az ${shortest} olmalıdır)`,
    ],
    [asked.incisionSize && !hasIncisionNumbers, 'Lütfen Kesi Bilgilerini Seçiniz'],
  ];
  const text = lacks.find(([isMissing]) => isMissing)?.[1];
  return text && `(${line.makroKodu ?? ''}) ${text}`;
}
