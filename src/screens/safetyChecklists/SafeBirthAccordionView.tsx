/*
 * Shows a safe-birth checklist as a StageAccordion, with the record's date and unit as its heading
 * and a loader that fetches the checklist by the record's id.
 */
import { type Checklist, SafeBirthChecklistStage } from '@/components/clinical/safetyChecklists/stages';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { StageAccordion } from './StageAccordion';

/**
 * Besides loading and reloading, the accordion calls this once more before it refuses a stage.
 */
export const loadBirthChecklist = (id: number) =>
  recordOf(HttpClient.Get<Checklist>(servicePath`surgery/get/guvenliDogumKontrol/${id}`));

/** One safe-birth checklist with its stages. */
export const SafeBirthAccordionView = ({ item }: { item: PatientRecord }) => (
  <StageAccordion
    facts={{ Tarih: item.etar, Birim: item.birimSevk?.birim?.adi }}
    stages={SafeBirthChecklistStage}
    order={{ parameter: 'AMELIYAT24', lifts: [0, '0', ''] }}
    load={() => loadBirthChecklist(item.id)}
    params={{ item }}
  />
);
