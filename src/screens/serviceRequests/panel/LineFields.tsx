import { StyleSheet, View } from 'react-native';
import { ListPick, SearchPick } from '@/components/clinical/examination/PickLine';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { readNumber } from '@/core/records/numbers';
import { type EnumItem, staffName } from '@/core/records/person';
import { defaultTheme } from '@/core/theme';
import type { CheckedLine } from '../check';
import { askedOf, type LineDetails } from './lineDetails';

type DetailLists = Record<'SagSol' | 'DogumUygulamaSekli' | 'Kesi', EnumItem[]>;

interface LineFieldsProps {
  line: CheckedLine;
  details: LineDetails;
  lists: DetailLists;
  onChange: (change: LineDetails) => void;
}

const unreadable = (text: string | undefined) =>
  readNumber(text) === undefined ? { number: { type: 'number', message: 'Sayı giriniz' } } : undefined;

/** One line of a panel's service, with the details that it asks for. */
export function LineFields({ line, details, lists, onChange }: LineFieldsProps) {
  const asked = askedOf(line);
  return (
    <View style={styles.line}>
      <Label text={`(${line.makroKodu ?? ''}) ${line.makroAdi ?? ''}`} type="smallBold" />
      {asked.doctor && (
        <SearchPick
          editing
          label="Doktor:"
          header="Doktor Seç"
          placeholder="Doktor Ara"
          kind="dialysis_doctor2"
          value={staffName(details.selectedDoctor)}
          onPick={(selectedDoctor) => onChange({ selectedDoctor })}
        />
      )}
      {asked.side && (
        <ListPick
          editing
          label="Yön:"
          header="Yön Seçiniz"
          choices={lists.SagSol}
          value={details.selectedYon?.adi}
          onPick={(selectedYon) => onChange({ selectedYon })}
        />
      )}
      {asked.birth && (
        <ListPick
          editing
          label={details.selectedDogumUygulamaSekli ? 'D.U.Ş.:' : 'Doğum Uygulama Şekli:'}
          header="Doğum Uygulama Seçiniz"
          choices={lists.DogumUygulamaSekli}
          value={details.selectedDogumUygulamaSekli?.adi}
          onPick={(selectedDogumUygulamaSekli) => onChange({ selectedDogumUygulamaSekli })}
        />
      )}
      {asked.unit && (
        <SearchPick
          editing
          label="Birim:"
          header="Birim Seç"
          placeholder="Birim Ara"
          kind="cons_polyclinic"
          value={details.selectedUnit?.adi}
          onPick={(selectedUnit) => onChange({ selectedUnit })}
        />
      )}
      {asked.incision && (
        <ListPick
          editing
          label="Kesi:"
          header="Kesi Seçiniz"
          choices={lists.Kesi}
          value={details.selectedKesi?.adi}
          onPick={(selectedKesi) => onChange({ selectedKesi })}
        />
      )}
      {asked.explanation && (
        <TextField
          multiline
          label="Açıklama"
          value={details.hizmetAciklamaGirisi}
          onChangeText={(hizmetAciklamaGirisi) => onChange({ hizmetAciklamaGirisi })}
          style={styles.text}
        />
      )}
      {asked.incisionSize && (
        <>
          <TextField
            label="Kesi Sayısı"
            keyboardType="number-pad"
            name="number"
            errors={unreadable(details.kesiSayisi)}
            value={details.kesiSayisi}
            onChangeText={(kesiSayisi) => onChange({ kesiSayisi })}
          />
          <TextField
            label="Kesi Boyu (cm)"
            keyboardType="decimal-pad"
            name="number"
            errors={unreadable(details.kesiBoyu)}
            value={details.kesiBoyu}
            onChangeText={(kesiBoyu) => onChange({ kesiBoyu })}
          />
        </>
      )}
      {asked.report && (
        <ChoiceRow
          square
          text="Radyoloji Sonuç Raporu İstensin mi?"
          chosen={details.risRapor ?? false}
          onPress={() => onChange({ risRapor: !details.risRapor })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    marginTop: 8,
    paddingLeft: 12,
    borderLeftWidth: 2,
    borderColor: defaultTheme.colors.HawkesBlue,
  },
  text: { minHeight: 80 },
});
