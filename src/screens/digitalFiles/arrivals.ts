import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { HttpClient } from '@/core/service/client';
import { criterion, listBody, panel, sortBy, ZUVIK_ENUM } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';

const active = { ...panel, active: true };

/** The arrivals of this organisation that the picked one stands for, the newest first. */
export async function arrivalsOf(
  picked: SearchRow | undefined,
  organisationId: number | undefined,
): Promise<SearchRow[]> {
  const identityNumber = picked?.hasta?.kimlik?.tcKimlikNo;
  const arrivals = await dataOf(
    HttpClient.Post<SearchRow[] | null>(
      'patientAssent/list/patientIncoming',
      listBody(
        [
          // Newborns and unknown patients have none; the process number finds them all the same.
          ...(identityNumber
            ? [criterion('hasta.kimlik.tcKimlikNo', identityNumber, { type: 'string', ...active })]
            : []),
          criterion('kodu', picked?.kodu, active),
          criterion('organizasyon.id', organisationId, active),
          criterion('kayitTuru', 1, { type: `${ZUVIK_ENUM}HastaGelisKayitTuru`, isEnum: true, ...active }),
        ],
        sortBy('muracaatTarihi', 'DESC'),
        100,
      ),
    ),
  );
  return arrivals ?? [];
}
