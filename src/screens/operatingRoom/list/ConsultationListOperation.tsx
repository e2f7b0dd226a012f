/*
 * Lists referred patients page by page and opens the surgery of the row that is pressed. The
 * filter's applied values become criteria through surgeryCriteria, useInquiry loads the rows for
 * them, and FoundRows draws what came. While the criteria are undefined, a text asks for a room, a
 * doctor or a patient's number instead.
 */
import { StyleSheet, View } from 'react-native';
import type { FilterValues } from '@/components/engines/filters/filterLines';
import { FoundRows, useInquiry } from '@/components/engines/filters/Inquiry';
import { ListFilter } from '@/components/engines/filters/ListFilter';
import { arrivals } from '@/components/engines/filters/period';
import { useFilter } from '@/components/engines/filters/useFilter';
import { useFilterSheet } from '@/components/engines/filters/useFilterSheet';
import { FoundPatient } from '@/components/patient/FoundPatient';
import { StateDot } from '@/components/widgets/basics/StateDot';
import { Container } from '@/components/widgets/layout/Container';
import { formsFirstOrganisationId } from '@/core/deployment';
import { plainStorage } from '@/core/device/storage';
import { navigate } from '@/core/navigation/navigate';
import { listPage } from '@/core/service/usePages';
import { useAppSelector } from '@/core/state/store';
import { isAccepted, type SurgeryRecordRow } from '../surgery';
import { surgeryCriteria, surgeryLines, useOperatingRooms } from './surgeryFilter';

const TOO_LITTLE =
  'Hastaları listelemek için filtrede ameliyathane, doktor, işlem no ya da TC kimlik no ile sorgulayınız.';
const FILTER_OPENS = 'ConsultationListOperationFilter';

function openSurgery({ id }: SurgeryRecordRow) {
  // The write is not awaited, so opening the surgery doesn't wait for the storage. The key must
  // stay the one that the list hands to useFilterSheet.
  void plainStorage.set(FILTER_OPENS, '0');
  navigate('ConsultationDetailOperation2', { id });
}

/** The patients that were referred to the operating rooms. Nothing is listed before the first inquiry. */
export function ConsultationListOperation() {
  // Decides which filter lines are offered: the organisation with the id formsFirstOrganisationId
  // gets none for the team's doctor and the table's room.
  const organisationId = useAppSelector((state) => state.appState.user.organisationId);
  const filter = useFilter<FilterValues>(() => ({}), arrivals);
  const { filterSheet, scan } = useFilterSheet(FILTER_OPENS);
  const rooms = useOperatingRooms();
  // Built from the applied values, so typing in the sheet changes nothing in the list until the
  // filter is applied.
  const criteria = surgeryCriteria(filter.applied);
  // The empty array only satisfies the hook when there are no criteria; whether too little was
  // asked is told to FoundRows separately, by `missing`.
  const found = useInquiry({
    criteria: criteria ?? [],
    day: 'sevkTarihi',
    turn: filter.turn,
    load: (asked, page) =>
      listPage<SurgeryRecordRow>('surgery/list/surgeryRecords', { filter: [...asked], limit: 30 }, page),
  });

  return (
    <Container useScrollView>
      <View style={styles.tools}>
        <ListFilter
          asks
          sheetRef={filterSheet}
          lines={surgeryLines({ rooms, scan, byTeam: organisationId !== formsFirstOrganisationId })}
          filter={filter}
        />
      </View>
      <FoundRows
        {...found}
        missing={criteria ? undefined : TOO_LITTLE}
        renderRow={(row) => {
          // Each part of a row may be absent, hence the optional chaining down to the fact. Of the
          // checklist only its presence counts, not what it contains.
          const { hastaGelis, ameliyat, birim, guvenliCerrahiKontrol } = row;
          const person = hastaGelis?.hasta?.kimlik;
          return (
            <FoundPatient
              key={row.id}
              mark={<StateDot on={isAccepted(ameliyat)} meaning={['Kabul edildi', 'Kabul edilmedi']} />}
              nameCaption="Ad Soyad:"
              name={person?.adiSoyadi}
              facts={{
                'İşlem No:': hastaGelis?.kodu,
                'TCKN:': person?.tcKimlikNo,
                'Sevk Tarihi:': ameliyat?.tarih,
                'Ameliyathane:': birim?.adi,
                'İsteyen Birim:': ameliyat?.istek?.isteyenBirimSevk?.birim?.adi,
                'Güvenli Cerrahi Kontrol Listesi:': guvenliCerrahiKontrol ? 'Evet' : 'Hayır',
              }}
              onPress={() => openSurgery(row)}
            />
          );
        }}
      />
    </Container>
  );
}

const styles = StyleSheet.create({ tools: { flexDirection: 'row' } });
