/*
 * Pins down what goes over the wire for each kind of search. The table of requests holds the path
 * and body expected for the text "12 a", and one parametrised test sends that text through every
 * entry of searchKinds against a fake service and compares. The small builders above the table
 * write the expected criteria and list queries by hand instead of borrowing those of the code
 * under test, so a change in shared defaults shows up here. Two further tests cover what the table
 * can't: an empty text, and numbers that decide which field is searched.
 */
import { fakeService } from '@/testing/fakeService';
import { type SearchKind, searchKinds } from './searchKinds';

/**
 * The number 7 stands both in birimSevkId and behind findReferral, so cons_branch, which asks for
 * it first, ends up with the same value as the kinds that read it directly.
 */
const context = { birimSevkId: 7, findReferral: async () => 7, organisationId: 5, branchGroupId: 9 };
const ZUVIK = 'tr.com.kavrel.zuvik.common.enums.';
const CORE = 'tr.com.kavrel.core.common.enums.';

const panel = { filterType: 'kriterPanel' };
/**
 * The extras are spread last, so they can add members such as index and also replace one of the
 * four given before them.
 */
const filter = (property: string, operator: string, value: unknown, type: string, extras = {}) => ({
  property,
  operator,
  value,
  type,
  ...extras,
});
/**
 * The value is compared exactly as it is sent: some kinds put a percent sign before the text and
 * others send it bare, so each entry has to write it out.
 */
const like = (property: string, value: string, extras = {}) =>
  filter(property, 'LIKE', value, 'string', { ...panel, ...extras });
/**
 * Without an index the member is left out altogether, because spreading undefined adds nothing. An
 * index of 0 would vanish the same way; the indexes used here start at 1.
 */
const code = (property: string, value: unknown, type: string, index?: number, operator = '=') =>
  filter(property, operator, value, type, { ...panel, isEnum: true, ...(index && { index }) });
/**
 * Expects the type 'Long' and the operator '=' although the kinds often name neither: criterion is
 * relied on to fill them in.
 */
const id = (property: string, value: unknown, index?: number, operator = '=') =>
  filter(property, operator, value, 'Long', { ...panel, isEnum: false, ...(index && { index }) });

/**
 * What every list query has in common. Members of beside come last and win, so sort: undefined
 * takes the usual order by id away, and filter: undefined does the same for the criteria.
 */
const query = (filters: unknown[], limit: number, beside = {}) => ({
  filter: filters,
  sort: [{ property: 'id', direction: 'ASC' }],
  page: 1,
  start: 0,
  limit,
  birimSevkId: 7,
  ...beside,
});
const sort = (property: string, direction = 'ASC') => ({ sort: [{ property, direction }] });
/**
 * The params are meant as the indexes of criteria, as in birim, where 1 and 2 are joined by OR.
 */
const join = (parameterType: string, ...params: number[]) => ({ filterMap: { parameterType, params } });

/**
 * Written out as a number and not imported, so that a change of the shared limit is noticed by
 * these tests.
 */
const ALL = 1000000;
const clinic = ['system/list/post/clinicUnitsByUnitName', { unitName: '%12 a', birimSevkId: 7 }] as const;
const bedUnit = [
  'system/list/unitClinicBedAuthority',
  query([filter('adi', 'LIKE', '%12 a', 'String')], 50),
] as const;
/**
 * The text "12 a" arrives as the number 12 here, since only its leading digits are read. The
 * newest arrivals come first, in place of the order by id.
 */
const arrivals = [
  'patientAssent/list/patientIncoming',
  query(
    [
      filter('organizasyon.id', '=', 5, 'Long', panel),
      filter('kodu', '=', 12, 'Long', panel),
      code('kayitTuru', 1, `${ZUVIK}HastaGelisKayitTuru`),
    ],
    100,
    sort('muracaatTarihi', 'DESC'),
  ),
] as const;
const staffOfKind = code('p.turu', 8, `${ZUVIK}PersonelTuru`, 2);

/** What a search for "12 a" sends; no body means a GET. */
const requests: Record<SearchKind, readonly [path: string, body?: unknown]> = {
  clinic,
  clinicMulti: clinic,
  bed_unit: bedUnit,
  bed_unitMulti: bedUnit,
  birim: [
    'system/list/birim',
    query(
      [like('adi', '%12 a', { index: 1 }), like('personel.kimlik.adiSoyadi', '%12 a', { index: 2 })],
      50,
      {
        sort: undefined,
        ...join('OR', 1, 2),
      },
    ),
  ],
  operatingrooms: ['system/list/operatingRooms', query([filter('adi', 'LIKE', '%12 a', 'String')], 50)],
  unitroom: ['system/list/unitRooms', query([filter('birim.adi', 'LIKE', '%12 a', 'String')], 50)],
  unitroom2: [
    'system/list/birimYatakDolulukList',
    query([filter('adi', 'LIKE', '%12 a', 'String'), id('birimSevkId', 204447740, 1)], 50),
  ],
  doctor: ['system/list/branchGroupDoctorsByDoctorName/12%20a'],
  nurse: ['system/list/nurses', query([like('kimlik.adiSoyadi', '%12 a', { index: 1 })], 250)],
  personel: [
    'system/list/personels',
    query([like('kimlik.adiSoyadi', '12 a')], 20, { birimSevkId: undefined }),
  ],
  ameliyat_yardimci: ['system/list/personels', query([like('kimlik.adiSoyadi', '12 a')], 50)],
  employees: ['system/list/employees', query([staffOfKind], ALL)],
  dialysis_doctor: ['system/list/doctors', query([id('g.bransGrup.id', [7], 1, 'IN')], 2000)],
  dialysis_doctor2: [
    'system/list/doctors',
    query([id('g.bransGrup.id', 200022, 1), like('kimlik.adiSoyadi', '12 a')], 2000, join('AND', 1, 2)),
  ],
  sorumlu_personel_hemsire: [
    'surgery/list/guvenliCerrahiSorumluPersonel',
    query([like('adiSoyadi', '12 a')], 50),
  ],
  ebe_hemsire: [
    'system/list/personelEbeHemsire',
    query([like('kimlik.adiSoyadi', '12 a', { index: 1 })], 50, join('OR', 1)),
  ],
  cerrah: ['system/list/doctors', query([like('kimlik.adi', '%12 a')], 20000)],
  bildiren_kullanici: ['administration/list/users', query([like('kimlik.adiSoyadi', '12 a')], 50)],
  stok: [
    'system/list/stock',
    query(
      [
        like('kodu', '%12 a', { index: 1 }),
        like('adi', '%12 a', { index: 2 }),
        like('ruviMalzeme.malzemeKoduAdi', '%12 a', { index: 3 }),
        like('resmiKod', '%12 a', { index: 4 }),
        code('turu', 1, `${ZUVIK}StokTuru`, 5),
      ],
      100,
      {
        filterMap: {
          parameterType: 'AND',
          params: [5],
          groups: [{ parameterType: 'OR', params: [1, 2, 3, 4] }],
        },
      },
    ),
  ],
  kendi_ilac: ['system/list/eOrderOwnDrugs', query([like('adi', '12 a', { index: 1 })], 50, join('OR', 1))],
  etken_madde: [
    'system/list/stokEtkenMaddeJoinStok',
    query([like('adi', '%12 a', { index: 1 })], 50, { ...sort('adi'), ...join('OR', 1) }),
  ],
  cerrahi_islem: ['system/list/macroSurgeries', query([like('adi', '%12 a')], 20000)],
  patient: ['clinic/get/patientByTcknOrCode', { tckn: '', hastaGelisKodu: '12 a', birimSevkId: 7 }],
  patient_digital_file: arrivals,
  patient_polyclinic: arrivals,
  cons_polyclinic_dialysis_inSearch: [
    'dialysis/list/sessionAppointmentAcceptances',
    query(
      [
        filter('birimId', 'IN', [7], 'Long', { ...panel, index: 1 }),
        code('kabul', '1', `${CORE}VarYok`, 2),
        filter('hastaGelisKodu', '=', 12, 'Long', { ...panel, index: 3 }),
      ],
      50,
      sort('baslangicSaati'),
    ),
  ],
  cons_polyclinic: [
    'system/list/unitPolyclinics',
    query(
      [
        like('adi', '%12 a', { index: 1 }),
        code('turu', 1, `${ZUVIK}BirimTuru`, 3),
        code('durum', 1, `${CORE}Durum`, 4),
      ],
      ALL,
      join('AND', 1, 3, 4),
    ),
  ],
  cons_polyclinic_dialysis: [
    'system/list/unitPolyclinics',
    query([code('grubu', 16, `${ZUVIK}BirimGrubu`, 1)], ALL, join('AND', 3, 4, 5)),
  ],
  cons_clinic: [
    'definition/list/unitRecords',
    query(
      [
        id('organizasyon.id', 5, 1),
        code('turu', 1, `${ZUVIK}BirimTuru`, 2),
        { ...id('isKonsultasyonIstemForm', true, 3), type: 'boolean' },
        code('durum', 1, `${CORE}Durum`, 4),
        like('adi', '12 a', { filterType: 'filterBar', index: 4, isEnum: false }),
      ],
      ALL,
    ),
  ],
  cons_branch: [
    'definition/list/consultationActingBranches/7?searchName=12%20a',
    query([], ALL, { filter: undefined }),
  ],
  cons_doctor: [
    'system/list/branchGroupDoctors',
    query(
      [like('kimlik.adiSoyadi', '%12 a', { isEnum: false }), id('g.bransGrup.id', 9)],
      ALL,
      join('OR', 1, 2),
    ),
  ],
  cons_employees: ['system/list/employees', query([id('c.id', 9, 1), staffOfKind], ALL)],
  cons_radiology: [
    'system/list/radiologyUnitTemplates',
    query([code('birim.grubu', [27, 28, 29, 30], `${ZUVIK}BirimGrubu`, 1, 'NOT IN')], 50, sort('birim.id')),
  ],
  cons_nuclear: [
    'system/list/radiologyUnitTemplates',
    query([code('birim.grubu', [97], `${ZUVIK}BirimGrubu`, 1)], 50, sort('birim.id')),
  ],
  cons_radiology_process: [
    'system/list/radiologyServiceMacros',
    query([like('adi', '%12 a')], 100, join('OR', 1, 2)),
  ],
  cons_radiology_date: ['system/list/radiologyEnumByType/RisOrderTarihKriter'],
};

/**
 * Runs the request of one kind and gives back all that was sent. The request has to be awaited
 * before sent is looked at, because cons_branch sends only after its referral has been found.
 */
const send = async (kind: SearchKind, text: string, byIdentity = false) => {
  // Answers under any key with an empty list, so no path has to be registered for a kind before it
  // can be tested.
  const answers = new Proxy({}, { get: () => ({ data: [] }) });
  const { sent } = fakeService(answers);
  await searchKinds[kind].request({ text, context, byIdentity });
  return sent;
};

// The record type demands an entry for every SearchKind, so a new kind without an expected request
// fails the type check. The array of one also proves that a search sends exactly one request.
test.each(Object.entries(requests))('%s asks in its own way', async (kind, [path, body]) => {
  const method = body ? 'POST' : 'GET';
  expect(await send(kind as SearchKind, '12 a')).toEqual([expect.objectContaining({ method, path, body })]);
});

// With an empty text the four text criteria and the whole filterMap drop out. The criterion for
// the kind of stock keeps its index 5 even though it then stands alone.
test('before anything is typed, stock items of the kind are asked for alone', async () => {
  const [request] = await send('stok', '');
  expect(request?.body).toEqual(query([code('turu', 1, `${ZUVIK}StokTuru`, 5)], 100));
});

// The first two searches set byIdentity, the last one doesn't: its eleven digits alone turn it
// into a search by identity number. Empty objects in the expected filters match any criterion, but
// their count still has to be right.
test('patients are searched by the chosen number', async () => {
  const [patient] = await send('patient', '12', true);
  expect(patient?.body).toEqual({ tckn: '12', hastaGelisKodu: '', birimSevkId: 7 });
  // The leading zeros are lost on the way: "0042" is sent as the number 42, while the type of the
  // criterion says string.
  const [file] = await send('patient_digital_file', '0042', true);
  expect(file?.body).toMatchObject({
    filter: [{}, { property: 'hasta.kimlik.tcKimlikNo', value: 42, type: 'string' }, {}],
  });
  const [dialysis] = await send('cons_polyclinic_dialysis_inSearch', '10000000146');
  expect(dialysis?.body).toMatchObject({
    filter: [{}, {}, { property: 'hastaTcKimlikNo', value: '%10000000146' }],
  });
});
