/*
 * Lets the user try the education questions on sample topics. The chosen section selects a list
 * from `sampleTopics`, and each of its topics becomes a card with the same questions inside. The
 * answers live in the state of the card's own `Questions` and are handed to nothing outside it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFields } from '@/components/engines/form/FormFields';
import { pick, text } from '@/components/engines/form/fields';
import { useFormState } from '@/components/engines/form/useFormState';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Label } from '@/components/widgets/basics/Label';
import { Container } from '@/components/widgets/layout/Container';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { useOneOpen } from '@/components/widgets/lists/useOneOpen';
import { SelectBottomSheet } from '@/components/widgets/pickers/SelectBottomSheet';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { sampleTopics } from './sampleTopics';

/**
 * An answer's position becomes its id: for `egitimAlan`, 'Hasta' is 0 and 'Hasta Yakını' is 1.
 * Inserting an answer therefore shifts the ids of those after it.
 */
const choice = (key: string, title: string, ...answers: string[]) =>
  pick(
    key,
    title,
    answers.map((adi, id) => ({ id, adi })),
    { heading: title, header: title, placeholder: 'Seçiniz...' },
  );

/**
 * `FormFields` takes lines of fields, so each question is wrapped in an array to get a line to
 * itself.
 */
const questions = [
  choice('egitimAlan', 'Eğitim Alanı', 'Hasta', 'Hasta Yakını', 'Hasta ve Hasta Yakını'),
  choice('ogrenmeYontemi', 'Öğrenme Yöntemi', 'Açıklama', 'Gösterme', 'Görsel/İşitsel', 'Kitapçık/Form'),
  choice(
    'geriBildirim',
    'Geri Bildirim',
    'Anladığını sözel olarak ifade ediyor',
    'Kendi uyguluyor',
    'Davranış performansında artış var',
    'Aletleri biliyor',
    'Öğrenme kanıtı yok',
  ),
  choice(
    'egitimiVeren',
    'Eğitimi Veren',
    'Doktor',
    'Hemşire',
    'Dyt',
    'Fzr',
    'Ebe',
    'Diyaliz Teknikeri',
    'Eczacı',
    'Hasta Hakları',
  ),
  text('aciklama', '...', { heading: 'Description' }),
].map((field) => [field]);

/**
 * The id is the position in this same array, which is why the chosen id can serve as an index
 * below.
 */
const sections = Object.keys(sampleTopics).map((adi, id) => ({ id, adi }));

/** A sample to try the questions on. It keeps nothing: what is entered is gone when its card closes. */
export function PatientEducation() {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  const [section, setSection] = useState<number>();
  const { opening } = useOneOpen<string>();
  // Before a choice, index -1 finds no section. A name that `sampleTopics` lacks ends in an empty
  // list, because `topics.map` would throw on undefined.
  const topics = sampleTopics[sections[section ?? -1]?.adi ?? ''] ?? [];
  return (
    <Container useKeyboardAware>
      <PatientInfo data={patientData} />
      <SelectBottomSheet
        labelText="Eğitim Bölümü"
        placeholder="Bölüm Seçiniz..."
        answerList={sections}
        chosenIds={[section]}
        onChange={(id) => setSection(Number(id))}
      />
      <View style={styles.topics}>
        {topics.map((topic) => (
          <TickCard key={topic} name={topic} opening={opening(topic)} more={<Questions />}>
            <Label text={topic} type="smallMedium" containerStyle={styles.topic} />
          </TickCard>
        ))}
      </View>
    </Container>
  );
}

/**
 * The state is created inside the component, so two cards never share answers. `lists` can be
 * empty, as the picks carry their answers themselves.
 */
const Questions = () => <FormFields lines={questions} form={useFormState(() => ({}))} lists={{}} />;

const styles = StyleSheet.create({ topics: { gap: 8, marginTop: 12 }, topic: { minHeight: 44 } });
