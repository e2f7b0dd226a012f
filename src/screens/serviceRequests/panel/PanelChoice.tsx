import { useState } from 'react';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { InputContainer } from '@/components/widgets/layout/InputContainer';
import type { RequestFormGroup } from '@/core/service/resultRequests';
import { useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { ServicePick } from '../ServicePick';
import { loadGroups, loadItems, loadPanels, type PanelItem, type ServicePanel } from './panels';

export const NOTHING = 'Seçiniz';

interface PanelChoiceProps {
  patientId: number | undefined;
  picked: readonly PanelItem[];
  onPick: (items: PanelItem[]) => void;
}

/** The way to a panel's services: its group, the panel, and then any number of them. */
export function PanelChoice({ patientId, picked, onPick }: PanelChoiceProps) {
  const userId = useAppSelector(({ appState }) => appState.user.kullanici?.id);
  const [group, setGroup] = useState<RequestFormGroup>();
  const [panel, setPanel] = useState<ServicePanel>();
  const groups = useLoad(() => loadGroups(userId!), [userId], { ready: userId !== undefined });
  const panels = useLoad(() => loadPanels(group?.id), [group?.id], { ready: group !== undefined });
  const items = usePatientLoad(
    () => loadItems(panel?.id, patientId),
    [panel?.id, patientId],
    panel !== undefined && patientId !== undefined,
  );
  return (
    <InputContainer>
      <ServicePick
        label="Grup Adı"
        placeholder="Ara"
        text={group?.adi ?? NOTHING}
        listType="GrupAdi"
        list={groups}
        onPick={([chosen]) => setGroup(chosen)}
      />
      <ServicePick
        label="Panel Adı"
        placeholder="Ara"
        text={panel?.adi ?? NOTHING}
        listType="GrupAdiFilter"
        list={panels}
        disabled={!group}
        onPick={([chosen]) => setPanel(chosen)}
      />
      <ServicePick
        label="ServiceList"
        placeholder="Ara"
        text={NOTHING}
        listType="PanelAdi"
        list={items}
        searchesFrom={3}
        onType={items.reload}
        disabled={!panel}
        picked={picked}
        countsFrom={Number.POSITIVE_INFINITY}
        onPick={onPick}
      />
    </InputContainer>
  );
}
