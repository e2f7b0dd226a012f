/*
 * Lets the user pick units of one kind and hands them to the screen that opened this one, through
 * two callbacks in the route's parameters. The segment decides what is searched and which callback
 * gets the picks. Once both are told, the screen closes itself.
 */
import { useState } from 'react';
import { Segments } from '@/components/widgets/inputs/Segments';
import { Container } from '@/components/widgets/layout/Container';
import { UnitSearch } from '@/components/widgets/pickers/UnitSearch';
import { goBack } from '@/core/navigation/navigate';
import type { RouteParams } from '@/core/navigation/routeParams';
import { useParams } from '@/core/navigation/screen';
import { t } from '@/core/texts';

const kinds = {
  unit: { searchType: 'clinicMulti', placeholder: 'SearchUnit' },
  bed: { searchType: 'bed_unitMulti', placeholder: 'SearchBedUnit' },
} as const;

/** Where the user works today: clinic units or bed units, never both. */
export function SelectUnit() {
  const { setSelectedUnitClinic, setSelectedBedClinic } = useParams<RouteParams['SelectUnit']>();
  const [kind, setKind] = useState<keyof typeof kinds>('unit');
  const { searchType, placeholder } = kinds[kind];

  return (
    <Container useKeyboardAware>
      <Segments segments={{ unit: 'Birim', bed: 'Yatak Birim' }} selected={kind} onSelect={setKind} />
      <UnitSearch
        // Picks of the one kind must not be handed over as the other.
        key={kind}
        searchType={searchType}
        placeholder={t(placeholder)}
        itemsOnSelected={(picks) => {
          // Both callbacks are called on each pick, the one of the other kind with an empty list.
          // Picking two bed units after a clinic unit therefore leaves no clinic unit behind.
          setSelectedUnitClinic?.(kind === 'unit' ? picks : []);
          setSelectedBedClinic?.(kind === 'bed' ? picks : []);
          goBack();
        }}
      />
    </Container>
  );
}
