import { useState } from 'react';
import { Container } from '@/components/widgets/layout/Container';
import { UnitSearch } from '@/components/widgets/pickers/UnitSearch';
import { useParams } from '@/core/navigation/screen';
import { t } from '@/core/texts';
import { openRecord } from './openRecord';

/** Finds a ward patient by process or identity number, typed or read from the bracelet. */
export function SearchPatient() {
  const { searchText } = useParams<{ searchText: string | number }>();
  const [scanned, setScanned] = useState<{ text: string; turn: number }>();
  return (
    <Container useKeyboardAware>
      <UnitSearch
        // A scan starts the search afresh, on the process number.
        key={scanned?.turn}
        searchType="patient"
        placeholder={t('SearchPatient')}
        showBarcode
        initialSearchText={scanned?.text ?? String(searchText ?? '')}
        onReadBarcode={(text) => setScanned((now) => ({ text, turn: (now?.turn ?? 0) + 1 }))}
        itemOnSelected={openRecord}
      />
    </Container>
  );
}
