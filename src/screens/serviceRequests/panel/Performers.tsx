import type { ReactNode } from 'react';
import { SearchPick } from '@/components/clinical/examination/PickLine';
import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { dataOf, type Loaded } from '@/core/service/useLoad';
import { ServicePick } from '../ServicePick';
import { NOTHING } from './PanelChoice';
import type { needsOf } from './panels';

/** Where and by whom the services are done that ask for it. */
export interface Performers {
  unit?: SearchRow;
  doctor?: SearchRow;
  nurse?: SearchRow;
}

export const loadUnits = () =>
  dataOf(HttpClient.Post<SearchRow[]>('system/list/birim', { page: 1, start: 0, limit: 20000 }));

interface PerformerFieldsProps {
  needs: Partial<ReturnType<typeof needsOf>>;
  units: Loaded<SearchRow[]>;
  value: Performers;
  onChange: (value: Performers) => void;
  /** Stands between the unit and the staff. */
  children: ReactNode;
}

export function PerformerFields({ needs, units, value, onChange, children }: PerformerFieldsProps) {
  return (
    <>
      {needs.unit && (
        <ServicePick
          label="Birim Listesi"
          placeholder="Ara"
          text={value.unit?.adi ?? NOTHING}
          listType="GrupAdiFilter"
          list={units}
          searchesFrom={3}
          onPick={([unit]) => onChange({ ...value, unit })}
        />
      )}
      {children}
      {needs.doctor && (
        <SearchPick
          editing
          label="Doktor"
          header="Doktor Seç"
          placeholder="Doktor Ara"
          kind="dialysis_doctor2"
          value={staffName(value.doctor)}
          onPick={(doctor) => onChange({ ...value, doctor })}
          onClear={() => onChange({ ...value, doctor: undefined })}
        />
      )}
      {needs.nurse && (
        <SearchPick
          editing
          label="Hemşire"
          header="Hemşire Seç"
          placeholder="Hemşire Ara"
          kind="nurse"
          value={staffName(value.nurse)}
          onPick={(nurse) => onChange({ ...value, nurse })}
          onClear={() => onChange({ ...value, nurse: undefined })}
        />
      )}
    </>
  );
}
