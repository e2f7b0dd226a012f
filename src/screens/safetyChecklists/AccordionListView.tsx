/*
 * Shows a surgery request as a StageAccordion. An organisation switch is read first, because it
 * decides between the split and the undivided list of stages.
 */
import { SafeSurgeryChecklistStage } from '@/components/clinical/safetyChecklists/stages';
import { loadSurgeryChecklist, type SurgeryRequest } from '@/components/clinical/safetyChecklists/surgery';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { withoutSeconds } from '@/core/records/dates';
import { useLoad } from '@/core/service/useLoad';
import { isSwitchedOn } from '@/core/session/parameters';
import { StageAccordion } from './StageAccordion';

/** One surgery request with the stages of its safe-surgery checklist. */
export function AccordionListView({ item }: { item: SurgeryRequest }) {
  const { data: isSplit, failure, reload } = useLoad(() => isSwitchedOn('KLINIK135'), []);
  const { istekTarihi, makro1 } = item;
  // A `koduAdi` that already contains `adi` is shown alone, so 'A' and '12 A' give '12 A', while
  // 'A' and 'B' give 'A B'.
  const { adi = '', koduAdi = '' } = makro1 ?? {};
  // Only undefined means that the switch is still unread; false is an answer and leads to the
  // undivided stages.
  if (isSplit === undefined) return failure ? <LoadFailure onRetry={reload} /> : null;
  return (
    <StageAccordion
      facts={{
        'İstek Tarihi': istekTarihi && withoutSeconds(istekTarihi),
        'Ameliyat Adı': koduAdi.includes(adi) ? koduAdi : `${adi} ${koduAdi}`.trim(),
      }}
      stages={SafeSurgeryChecklistStage[isSplit ? 'split' : 'undivided']}
      order={{ parameter: 'AMELIYAT25', lifts: [0, '0'] }}
      load={() => loadSurgeryChecklist(item.id)}
      params={{ item, klinik66: 1 }}
    />
  );
}
