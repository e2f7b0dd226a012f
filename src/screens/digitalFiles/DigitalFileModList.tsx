/*
 * Leads from a search to the arrivals of the picked row, and from there to their files. A press on
 * the field or a scanned code goes through search, which opens the sheet with a starting text.
 * Picking a row in the sheet stores it in picked, on which the load of the arrivals depends. A
 * press on one of the resulting cards passes that arrival's id to ModFilePage.
 */
import { useRef, useState } from 'react';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { UnitSearch } from '@/components/widgets/pickers/UnitSearch';
import { navigate } from '@/core/navigation/navigate';
import { useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { ArrivalCard } from './ArrivalCard';
import { arrivalsOf } from './arrivals';

/** Finds an arrival by process or identity number, typed or read from the bracelet, and opens its files. */
export function DigitalFileModList() {
  const organisationId = useAppSelector((state) => state.appState.user.organisationId);
  const sheet = useRef<SheetController>(null);
  const [searchText, setSearchText] = useState('');
  // Undefined until the first pick, which keeps the load below from being ready; arrivalsOf has
  // nothing to look up before that.
  const [picked, setPicked] = useState<SearchRow>();
  const {
    data: arrivals,
    failure,
    reload,
  } = useLoad(() => arrivalsOf(picked, organisationId), [picked, organisationId], {
    ready: picked !== undefined,
    overlay: true,
  });

  // Serves the field, which passes an empty text and so clears what an earlier scan left, as well
  // as both barcode readers, which pass the code they read. The sheet's own reader closes the
  // sheet first, and this brings it back.
  const search = (text: string) => {
    setSearchText(text);
    sheet.current?.present();
  };
  return (
    <Container useScrollView>
      <TextField
        editable={false}
        placeholder={t('TcknProcessId')}
        leftIcon={Icons.Search}
        rightIcon={Icons.Barcode}
        onPress={() => search('')}
        righIconPress={() => navigate('BarcodeScanner', { onBarcodeRead: search })}
      />
      {failure !== undefined && <LoadFailure onRetry={reload} above={arrivals} />}
      {arrivals?.map((arrival) => (
        <ArrivalCard
          key={arrival.id}
          arrival={arrival}
          onPress={() => navigate('ModFilePage', { hastaGelisId: arrival.id })}
        />
      ))}
      <CustomBottomSheetNew
        sheetRef={sheet}
        header={t('Search')}
        renderContent={() => (
          <UnitSearch
            searchType="patient_digital_file"
            placeholder={t('SearchPatient')}
            showBarcode
            initialSearchText={searchText}
            additionalParams={{ organisationId }}
            beforeReadBarcode={() => sheet.current?.close()}
            onReadBarcode={search}
            itemOnSelected={(arrival) => {
              // Setting the same row again would leave the load's dependencies as they are and
              // read nothing, so a repeated pick asks for a reload itself.
              if (arrival.id === picked?.id) void reload();
              setPicked(arrival);
              sheet.current?.close();
            }}
          />
        )}
      />
    </Container>
  );
}
