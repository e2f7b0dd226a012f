/*
 * Opens a sheet with a patient search from a field that can't be typed into itself. A scan from
 * the field or from inside the sheet ends in `searchScanned`, which keeps the text as the search's
 * first entry and presents the sheet. Picking a row hands it to the list and closes the sheet.
 */
import { useRef, useState } from 'react';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { UnitSearch } from '@/components/widgets/pickers/UnitSearch';
import { navigate } from '@/core/navigation/navigate';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';

interface PatientSearchProps {
  /** The unit to search in; in all of them while none is chosen. */
  unitId?: number;
  onPick: (row: SearchRow) => void;
}

/** The field above the list, which finds one dialysis patient by typing or scanning. */
export function PatientSearch({ unitId, onPick }: PatientSearchProps) {
  const sheet = useRef<SheetController>(null);
  // Emptied when the sheet closes, so that the next opening by hand doesn't start with an old
  // barcode.
  const [scanned, setScanned] = useState('');
  // The sheet closes before a scan from inside it, so it has to be presented again once the text
  // is there.
  const searchScanned = (text: string) => {
    setScanned(text);
    sheet.current?.present();
  };
  return (
    <>
      <TextField
        editable={false}
        placeholder={t('TcknProcessId')}
        value=""
        onPress={() => sheet.current?.present()}
        leftIcon={Icons.Search}
        rightIcon={Icons.Barcode}
        righIconPress={() => navigate('BarcodeScanner', { onBarcodeRead: searchScanned })}
      />
      <CustomBottomSheetNew
        sheetRef={sheet}
        header={t('Search')}
        onClose={() => setScanned('')}
        renderContent={() => (
          <UnitSearch
            searchType="cons_polyclinic_dialysis_inSearch"
            placeholder={t('SearchPatient')}
            additionalParams={{ birimSevkId: unitId }}
            initialSearchText={scanned}
            showBarcode
            beforeReadBarcode={() => sheet.current?.close()}
            onReadBarcode={searchScanned}
            itemOnSelected={(row) => {
              onPick(row);
              sheet.current?.close();
            }}
          />
        )}
      />
    </>
  );
}
