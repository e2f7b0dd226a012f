/*
 * Shows the found patients under a search field that typing and the barcode scanner both fill. The
 * rows come from the parent's inquiry and are narrowed on the device, so the search itself sends
 * no request. The text is kept together with the inquiry it was typed in, and a tap hands the
 * whole patient to onOpen.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FoundRows, type useInquiry } from '@/components/engines/filters/Inquiry';
import { FoundPatient } from '@/components/patient/FoundPatient';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { navigate } from '@/core/navigation/navigate';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { isSearched, priorityOf, type RadiologyPatientItem } from './patients';

const { colors } = defaultTheme;

interface ImagingPatientsProps<Patient extends RadiologyPatientItem> {
  /** Another one with each "Sorgula", which ends a search among the patients before. */
  inquiry: number;
  /**
   * What useInquiry returned. The parent may have reordered the rows, and filtering keeps that
   * order.
   */
  found: ReturnType<typeof useInquiry<Patient>>;
  onOpen: (patient: Patient) => void;
  /** Stands between the search field and the patients. */
  children?: ReactNode;
}

/** The patients that an imaging unit has asked for, narrowed further by typing or scanning. */
export function ImagingPatients<Patient extends RadiologyPatientItem>({
  inquiry,
  found,
  onOpen,
  children,
}: ImagingPatientsProps<Patient>) {
  // Text typed while the inquiry is 3 counts only for 3. When 4 arrives, the stored pair no longer
  // matches and the field is empty in that same render, without an effect to reset it.
  const [search, setSearch] = useState({ inquiry, text: '' });
  const text = search.inquiry === inquiry ? search.text : '';
  const searchFor = (typed: string) => setSearch({ inquiry, text: typed });
  // An empty scan keeps the text that is there; any other replaces it whole.
  const scan = () =>
    navigate('BarcodeScanner', { onBarcodeRead: (scanned: string) => scanned && searchFor(scanned) });
  // The filtered rows stand after the spread of found, or the unfiltered ones would win. The index
  // in the key tells apart rows of one patient in the same unit.
  return (
    <>
      <TextField
        placeholder="İşlem No - Adı Soyadı"
        value={text}
        onChangeText={searchFor}
        leftIcon={Icons.Search}
        rightIcon={Icons.Barcode}
        righIconPress={scan}
        codesFollow
      />
      {children}
      <FoundRows
        {...found}
        rows={found.rows.filter((patient) => isSearched(patient, text))}
        renderRow={(patient, index) => (
          <FoundPatient
            key={`${patient.birimSevkId} ${patient.yapanBirimAdi} ${index}`}
            name={patient.hastaAdiSoyAdi}
            nameCaption="Adı Soyadı:"
            facts={{
              'İşlem No:': patient.hastaGeliskodu,
              'Yaş:': patient.yas,
              'Yapan Birim:': patient.yapanBirimAdi,
            }}
            badges={<Badges patient={patient} />}
            onPress={() => onOpen(patient)}
          />
        )}
      />
    </>
  );
}

function Badges({ patient }: { patient: RadiologyPatientItem }) {
  // At most two badges: the priority, if there is one to name, and COVID-19, which a count of 0
  // leaves out. Missing names are skipped below.
  const names = [priorityOf(patient), patient.covidTaniAdet === 0 ? undefined : 'COVID-19'];
  return names.map(
    (name) =>
      name && (
        <View key={name} style={styles.badge}>
          <Label text={name} type="small" style={styles.name} />
        </View>
      ),
  );
}

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.PinkRed,
    backgroundColor: colors.White,
  },
  name: { color: colors.PinkRed },
});
