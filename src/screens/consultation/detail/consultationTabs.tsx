/*
 * Defines the tabs of a consultation and picks those that fit its state. `consultationTabs` reads
 * `kabul` from the record, chooses a list of keys and joins each key with its title and content
 * from `tabs`. The contents are mostly thin components that pass a set of cards to a common
 * layout.
 */
import { usePatientAge } from '@/components/clinical/cards/byAge';
import { CardColumns } from '@/components/clinical/cards/CardColumns';
import { PhysicianCards } from '@/components/clinical/cards/PhysicianCards';
import { consultationCard } from '@/components/clinical/cards/resultCards';
import { TabEmergency } from '@/components/clinical/examination/TabEmergency';
import { TabYatis } from '@/components/clinical/examination/TabYatis';
import { RecordCard, type RecordCardDef } from '@/components/engines/records/RecordCard';
import { OrderButtons } from '@/components/patient/OrderButtons';
import type { RecordTab } from '@/components/patient/RecordTabs';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { KonsultasyonBilgi } from './answer/KonsultasyonBilgi';
import { nursingRecords, physicianRecords, results } from './cards';
import { TabSevk } from './TabSevk';

/**
 * The cards appear in the order in which their object lists them, so moving an entry there moves
 * it on the screen.
 */
const Cards = ({ cards }: { cards: Readonly<Record<string, RecordCardDef>> }) => (
  <CardColumns>
    {Object.entries(cards).map(([name, card]) => (
      <RecordCard key={name} card={card} />
    ))}
  </CardColumns>
);

/**
 * The age comes from a hook, so the cards are put together while rendering. They change by
 * themselves when the age becomes known.
 */
const TabForms = () => <Cards cards={nursingRecords(usePatientAge())} />;

/**
 * Built once outside the component, so a render doesn't hand `RecordCard` a new definition.
 */
const earlierConsultations = { Consultation: consultationCard({ step: 5 }) };

const TabService = () => <Cards cards={results} />;
const TabDiagnosis = () => <PhysicianCards cards={physicianRecords} />;
const KonsultasyonBilgi2 = () => <Cards cards={earlierConsultations} />;

/** Every tab that a consultation can have. */
const tabs = {
  sevk: { title: 'Muayene', Content: TabSevk },
  service: { title: 'Service', Content: TabService },
  konsultasyon: { title: 'Consultation', Content: KonsultasyonBilgi },
  konsultasyon2: { title: 'Consultation', Content: KonsultasyonBilgi2 },
  diagnosis: { title: 'Diagnosis', Content: TabDiagnosis },
  order: { title: 'Order', Content: () => <OrderButtons orders={['EorderList', { step: 1 }]} /> },
  forms: { title: 'Forms', Content: TabForms },
  emergency: { title: 'Acil', Content: () => <TabEmergency ofConsultation /> },
  yatis: { title: 'Yatış', Content: () => <TabYatis ofConsultation /> },
} satisfies Record<string, Omit<RecordTab, 'key'>>;

/**
 * Ties the lists below to `tabs`: a key that isn't defined there fails to compile.
 */
type TabKey = keyof typeof tabs;

/** Those that consultants work with. */
const beforeAcceptance: readonly TabKey[] = ['sevk'];
const accepted: readonly TabKey[] = ['sevk', 'service'];

/**
 * Compares with 0 exactly. A `kabul` of 0 gives the examination alone; 1, and also a missing
 * value, add the service tab.
 */
export const consultationTabs = ({ birimSevk }: PolyclinicRecordEnvelope): RecordTab[] =>
  (birimSevk?.kabul === 0 ? beforeAcceptance : accepted).map((key) => ({ key, ...tabs[key] }));
