/*
 * Lists a patient's partographs and shows one of them in detail, with its measures laid out column
 * by column. The list offers two ways on from a record: the contraction form, or the detail, from
 * which the partograph form can be opened for changes. The detail's many numbered fields aren't
 * written out but generated by measure from a label, a key stem and a number of columns.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import { RecordArea } from '@/components/engines/records/RecordList';
import { RecordPanels } from '@/components/engines/records/RecordPanels';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { type ScopeQuery, useScopeRecords } from '@/components/engines/records/useScopeRecords';
import { navigate } from '@/core/navigation/navigate';
import { datePart } from '@/core/records/dates';
import { type EnumItem, type Staff, staffName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { COLUMNS, fluidStates, two, WRITTEN_COLUMNS } from './forms/partograph';
import { keyedList } from './keyedList';

type Partograph = PatientRecord & Inputs & { izlemYapanPersonel?: Staff; izlemDevirAlanPersonel?: Staff };

/**
 * Only the path is set here; the rest of the query comes from keyedList.
 */
const query: ScopeQuery = { ...keyedList, path: 'medical/list/Patograf' };

function PartografList({ requestInfo }: ScopeListProps) {
  const records = useScopeRecords<Partograph>(query, requestInfo);
  return (
    <RecordArea records={records}>
      {(rows) => (
        <RecordPanels
          rows={rows}
          columns={{ ID: ({ id }) => id, Tarih: ({ etar }) => datePart(etar) }}
          actions={[
            {
              text: 'Kontraksiyon Süresi',
              look: 'secondary',
              // Takes etar out of the record before it goes to the contraction form, so that form
              // receives the remaining fields without it. The detail, in contrast, gets the record
              // whole.
              onPress: ({ etar: _, ...item }) =>
                navigate('AddNewForm', { formKey: 'PARTOGRAFKONTRAKSIYON', item }),
            },
            { text: 'Detay', look: 'primary', onPress: (item) => navigate('PartografDetail', { item }) },
          ]}
        />
      )}
    </RecordArea>
  );
}

/**
 * RecordDetailDef leaves its fields optional; NonNullable takes the undefined away so that the
 * result of measure can be spread.
 */
type Fields = NonNullable<RecordDetailDef<Partograph>['fields']>;

/** A measure column by column: "Baş Seviyesi 3" -> basSeviyesi03. */
const measure = (label: string, field: string, codes?: EnumItem[], columns = WRITTEN_COLUMNS): Fields =>
  Object.fromEntries(
    Array.from({ length: columns }, (_, column) => {
      // Columns count from 0, so with n columns the last key carries n - 1. The same number goes
      // unpadded into the label and through two into the key. With codes the entry becomes a pair
      // of key and code list, without them it is the bare key.
      const key = `${field}${two(column)}`;
      return [`${label} ${column}`, codes ? ([key, codes] as const) : key];
    }),
  );

/**
 * The captions are the keys of one object, so they must differ across all measures and single
 * fields: a repeated one would silently replace the earlier entry. That is why the second starting
 * time is captioned with a 2. The fluid measure passes COLUMNS and a code list of its own, while
 * the other measures keep to WRITTEN_COLUMNS.
 */
const partograph: RecordDetailDef<Partograph> = {
  load: 'medical/get/Patograf',
  headline: { columns: { ID: ({ id }) => id, Tarih: ({ etar }) => etar }, widths: [1.2, 0.8] },
  uncaptioned: true,
  uncovered: true,
  fields: {
    ...measure('Fetal Kalp Atım Hızı', 'fetalKalpAtimHizi'),
    ...measure('Amniyon Sıvısı Zarı', 'amniyonSivisi', fluidStates, COLUMNS),
    ...measure('Serviks Açıklığı', 'serviksAcikligi'),
    ...measure('Baş Seviyesi', 'basSeviyesi'),
    'İzlem Yapan Personel': ({ izlemYapanPersonel }) => staffName(izlemYapanPersonel),
    'Başlama Saati': 'baslamaSaat1',
    'İzlem Devir Alan Personel': ({ izlemDevirAlanPersonel }) => staffName(izlemDevirAlanPersonel),
    'Başlama Saati 2': 'baslamaSaat2',
    Gravide: 'gravide',
    Parite: 'parite',
    'Membran Rupturu Saat': 'membranRupturuSaat',
  },
  shows: 'telling',
  edit: (item) => ['AddNewForm', { formKey: 'PARTOGRAF', item }],
  list: 'PartografTabView',
};

export const PartografTabView = () => (
  <ScopeTabView
    renderList={(scope) => <PartografList {...scope} />}
    buttons={[
      {
        text: 'Yeni Partograf Takip Formu ',
        // No item goes along, which sets a new partograph apart from the edit entry above, where
        // the same form key comes with one.
        onPress: () => navigate('AddNewForm', { formKey: 'PARTOGRAF' }),
      },
    ]}
  />
);
export const PartografDetail = () => <RecordDetail detail={partograph} />;
