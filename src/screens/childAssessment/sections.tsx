/*
 * Opens the sections of a child assessment in the generic record form. The main section comes
 * straight from the route parameters, while the other three are loaded by the id of the listed
 * record, so they are edited from what is stored now and not from the list's copy.
 */
import { loadToChange } from '@/components/clinical/assessment/whole';
import { RecordForm } from '@/components/engines/form/RecordForm';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import type { PatientRecord } from '@/core/records/rows';
import { useLoad } from '@/core/service/useLoad';
import { type ChildAssessment, editable, MAIN, noun, type Section } from './assessment';
import { sectionForm } from './forms';

/** Without `item` a new assessment. */
export function AddChildPatientDiagnosis() {
  const stored = useParams<{ item: ChildAssessment }>().item?.[MAIN];
  const id = stored?.id ?? undefined;
  // The spread turns a missing section into an empty record and otherwise hands over a shallow
  // copy of the route's object.
  return <RecordForm form={sectionForm(MAIN, id)} record={{ ...stored }} />;
}

/** What is filled in apart from the assessment of the listed `item`. */
function SectionOfListed({ section }: { section: Section }) {
  const id = useParams<{ item: PatientRecord }>().item?.id;
  // The load waits for an id and runs again when the id changes.
  const { data, failure, reload } = useLoad(async () => editable(await loadToChange(noun, MAIN, id)), [id], {
    ready: id !== undefined,
    overlay: true,
  });
  // A failure is shown only while there is no data.
  if (!data) return failure ? <LoadFailure onRetry={reload} /> : null;
  const stored = data[section];
  return <RecordForm form={sectionForm(section, id)} record={{ ...stored }} />;
}

export const ChildMotherInfo = () => <SectionOfListed section="hemsireCocukHastaAnneBebekBilgi" />;
export const OzellikliHastaSistemSorgulama = () => (
  <SectionOfListed section="hemsireCocukHastaSistemSorgulama" />
);
export const TaburculukPlani = () => <SectionOfListed section="hemsireCocukHastaTaburculukPlani" />;
