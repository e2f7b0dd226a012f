/*
 * Describes each kind of record that can be searched for: the request it sends, the look and label
 * of its rows, and how eagerly it searches. A Search carries the typed text and the context of the
 * screen; the entry for the kind turns both into a request, mostly through list(), which wraps the
 * criteria in a common paged query. The answer holds rows of one loose type, which keep may thin
 * out and handOver may reshape. Criteria used by several kinds are built once when the module
 * loads and shared between requests, so they must not be changed in place.
 */
import type { Admission, Inpatient } from '@/core/records/patient';
import type { EnumItem, Identity, Staff, Unit } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { servicePath } from '@/core/service/path';
import {
  ALL,
  CORE_ENUM,
  criterion,
  type FilterItem,
  type ListQuery,
  panel,
  sortBy,
  ZUVIK_ENUM,
} from '@/core/service/query';
import { getPersonels } from '@/core/service/resultRequests';

/** What a screen hands over with a search; which kind reads which field stands in the table. */
export interface SearchContext {
  /**
   * Goes into the body of each query built by list(), and dialysis_doctor also uses it as the
   * value of its criterion.
   */
  birimSevkId?: number;
  /** The same, where it may have to be asked for first. */
  findReferral?: () => Promise<number | undefined>;
  /**
   * Read by the searches for arrivals and by cons_clinic, which limit their results to this
   * organisation.
   */
  organisationId?: number | string;
  /**
   * Read by cons_doctor and cons_employees only.
   */
  branchGroupId?: number;
}

/**
 * One search as it was asked for. Only patient, the arrivals and cons_polyclinic_dialysis_inSearch
 * look at byIdentity; for other kinds its value makes no difference.
 */
export interface Search {
  text: string;
  context: SearchContext;
  /** Patients are searched by identity number; otherwise by process number. */
  byIdentity: boolean;
}

/** A found record as the service sent it. Each kind fills its own part of the fields. */
export interface SearchRow {
  id: number;
  /**
   * Can be absent as well as a number or a text, which is why the label for stock falls back to an
   * empty text.
   */
  kodu?: number | string;
  adi?: string;
  adiSoyadi?: string;
  stokAdi?: string;
  odaNo?: string;
  kimlik?: Identity;
  birim?: Unit;
  personel?: Staff;
  BransGrup?: EnumItem;
  hastaGelis?: Admission;
  klinik?: Inpatient;
  hasta?: Admission['hasta'];
  muracaatTarihi?: string;
}

interface SearchKindDef {
  /**
   * Has to send a single request and pass its answer on. Failures are left to the caller, as
   * nothing here catches them.
   */
  request: (search: Search) => Promise<Answer<SearchRow[]>>;
  /** "tick" rows are collected, all others are handed over at once. */
  look: 'tick' | 'arrow' | 'plain' | 'patient';
  /**
   * The kinds with the look "patient" have none, so whoever draws a row can't count on it. It may
   * also give undefined when the record lacks the name.
   */
  label?: (row: SearchRow) => string | undefined;
  /** Shows the start of its list before anything is typed; "again": and when the text is emptied. */
  listsUntyped?: true | 'again';
  /** How many letters make a search; 3 unless told otherwise. */
  shortest?: number;
  /** Searches at every letter, without waiting for a pause in typing. */
  noPause?: true;
  /** A spinner stands in place of the rows while searching. */
  spins?: true;
  /** Covers the screen while searching. */
  covers?: true;
  /**
   * Decides row by row what stays of an answer; without it all rows stay. It runs after the
   * service has applied its limit, so fewer rows than the limit may be left.
   */
  keep?: (row: SearchRow) => boolean;
  /**
   * Turns a found row into the shape its receiver expects; only patient_polyclinic needs it.
   */
  handOver?: (row: SearchRow) => SearchRow;
}

/**
 * The percent sign is up to the caller. Extras replace the default panel instead of adding to it,
 * so a call that wants an index and the panel members has to spread panel itself, as in {
 * ...panel, index: 1 }.
 */
const like = (property: string, value: string, extras: Partial<FilterItem> = panel) =>
  criterion(property, value, { type: 'string', operator: 'LIKE', ...extras });

/** The older lists know their text criteria by another type name. */
const named = (property: string, { text }: Search) =>
  criterion(property, `%${text}`, { type: 'String', operator: 'LIKE' });

/**
 * Unlike with like(), the extras are laid over the panel members, so { index: 2 } is enough. The
 * type is the full name of the enum.
 */
const code = (property: string, value: unknown, type: string, extras: Partial<FilterItem> = {}) =>
  criterion(property, value, { type, ...panel, isEnum: true, ...extras });

/**
 * Names no type, which leaves criterion to supply its own, 'Long' by the tests. A value of another
 * type has to say so, as isKonsultasyonIstemForm does with boolean.
 */
const id = (property: string, value: unknown, extras: Partial<FilterItem> = {}) =>
  criterion(property, value, { ...panel, isEnum: false, ...extras });

/** A list query; `beside` replaces or adds members. */
const list =
  (
    path: string,
    limit: number,
    filter: (search: Search) => FilterItem[] | null,
    beside: ListQuery | ((search: Search) => ListQuery) = {},
  ): SearchKindDef['request'] =>
  (search) =>
    HttpClient.Post(path, {
      filter: filter(search),
      sort: sortBy('id'),
      page: 1,
      start: 0,
      limit,
      birimSevkId: search.context.birimSevkId,
      ...(typeof beside === 'function' ? beside(search) : beside),
    });

const unitName = (row: SearchRow) => row.adi;
/**
 * An empty adiSoyadi counts as missing too, and the name under kimlik is taken instead.
 */
const personName = (row: SearchRow) => row.adiSoyadi || row.kimlik?.adiSoyadi;
const identityName = (row: SearchRow) => row.kimlik?.adiSoyadi;

/**
 * Not a list query: the service takes just these two members, without criteria, paging or order.
 */
const clinicUnits: SearchKindDef['request'] = ({ text, context: { birimSevkId } }) =>
  HttpClient.Post('system/list/post/clinicUnitsByUnitName', { unitName: `%${text}`, birimSevkId });

const bedUnits = list('system/list/unitClinicBedAuthority', 50, (search) => [named('adi', search)]);

/** No process number is as long. */
const IDENTITY_NUMBER = /^\d{11}$/;

/**
 * Reads the leading digits and drops the rest: "12 a" gives 12 and "0042" gives 42. A text that
 * doesn't start with a digit, the empty one included, gives null, where parseInt alone would give
 * NaN.
 */
const typedNumber = (text: string) => (/^\d/.test(text) ? Number.parseInt(text, 10) : null);

/**
 * Shared by patient_digital_file and patient_polyclinic. Either way the number goes through
 * typedNumber, so a text that starts with a letter is sent as null. The order by date, newest
 * first, replaces the order by id.
 */
const arrivals = list(
  'patientAssent/list/patientIncoming',
  100,
  ({ text, context, byIdentity }) => [
    criterion('organizasyon.id', context.organisationId, panel),
    byIdentity
      ? criterion('hasta.kimlik.tcKimlikNo', typedNumber(text), { type: 'string', ...panel })
      : criterion('kodu', typedNumber(text), panel),
    code('kayitTuru', 1, `${ZUVIK_ENUM}HastaGelisKayitTuru`),
  ],
  { sort: sortBy('muracaatTarihi', 'DESC') },
);

/**
 * The limit ALL means that the units come in one page. The params are the indexes of the criteria
 * to be joined, as in cons_polyclinic, whose criteria 1, 3 and 4 are joined by [1, 3, 4].
 */
const polyclinicUnits = (filter: (search: Search) => FilterItem[], params: number[]) =>
  list('system/list/unitPolyclinics', ALL, filter, { filterMap: { parameterType: 'AND', params } });

/**
 * One object for both employees and cons_employees. Its index is fixed at 2 because cons_employees
 * puts its own criterion at 1; employees sends it alone with the same index.
 */
const staffOfKind = code('p.turu', 8, `${ZUVIK_ENUM}PersonelTuru`, { index: 2 });
const activeUnit = code('durum', 1, `${CORE_ENUM}Durum`, { index: 4 });

/**
 * The typed text plays no part: each search sends the same criterion and gets the same units. The
 * groups go out as a list with either operator, even if there is only one.
 */
const radiologyUnits = (operator: FilterItem['operator'], groups: number[]) =>
  list(
    'system/list/radiologyUnitTemplates',
    50,
    () => [code('birim.grubu', groups, `${ZUVIK_ENUM}BirimGrubu`, { operator, index: 1 })],
    { sort: sortBy('birim.id') },
  );

/**
 * Index 5 follows the four text criteria and is the one named in params: [5] of the stock query,
 * so the two have to change together.
 */
const stockItems = code('turu', 1, `${ZUVIK_ENUM}StokTuru`, { index: 5 });
/**
 * The place in this list gives the index: kodu gets 1 and resmiKod gets 4, matching the OR group
 * [1, 2, 3, 4]. A fifth property would take index 5, which stockItems already holds, and would be
 * missing from the group.
 */
const stockTexts = ['kodu', 'adi', 'ruviMalzeme.malzemeKoduAdi', 'resmiKod'];

/**
 * Checked with satisfies instead of a type annotation, so the names of the entries stay known and
 * SearchKind can be derived from them.
 */
const kinds = {
  // Units and places
  clinic: { look: 'arrow', label: unitName, request: clinicUnits },
  clinicMulti: { look: 'tick', label: unitName, request: clinicUnits },
  bed_unit: { look: 'arrow', label: unitName, request: bedUnits },
  bed_unitMulti: { look: 'tick', label: unitName, request: bedUnits },
  birim: {
    look: 'plain',
    label: unitName,
    request: list(
      'system/list/birim',
      50,
      ({ text }) => [
        like('adi', `%${text}`, { ...panel, index: 1 }),
        like('personel.kimlik.adiSoyadi', `%${text}`, { ...panel, index: 2 }),
      ],
      { sort: undefined, filterMap: { parameterType: 'OR', params: [1, 2] } },
    ),
  },
  operatingrooms: {
    look: 'arrow',
    label: unitName,
    listsUntyped: true,
    request: list('system/list/operatingRooms', 50, (search) => [named('adi', search)]),
  },
  unitroom: {
    look: 'arrow',
    // The rooms are searched by the name of their unit but shown by their own number.
    label: (row) => row.odaNo,
    listsUntyped: true,
    request: list('system/list/unitRooms', 50, (search) => [named('birim.adi', search)]),
  },
  unitroom2: {
    look: 'arrow',
    label: unitName,
    request: list('system/list/birimYatakDolulukList', 50, (search) => [
      named('adi', search),
      // The bed occupancy is always asked for this one referral.
      id('birimSevkId', 204447740, { index: 1 }),
    ]),
  },

  // Staff and users
  doctor: {
    look: 'arrow',
    label: personName,
    // The tag of the template escapes the text for the path, so "12 a" becomes 12%20a. A plain
    // template string would let a slash or question mark in the text change the address.
    request: ({ text }) => HttpClient.Get(servicePath`system/list/branchGroupDoctorsByDoctorName/${text}`),
  },
  nurse: {
    look: 'arrow',
    label: personName,
    request: list('system/list/nurses', 250, ({ text }) => [
      like('kimlik.adiSoyadi', `%${text}`, { ...panel, index: 1 }),
    ]),
  },
  personel: {
    look: 'arrow',
    label: personName,
    noPause: true,
    // Goes through the shared request for staff, which settles its own limit and sends no
    // birimSevkId. The cast only tells the compiler to read the answer as search rows; nothing is
    // converted.
    request: ({ text }) => getPersonels(text) as Promise<Answer<SearchRow[]>>,
  },
  ameliyat_yardimci: {
    look: 'arrow',
    label: personName,
    covers: true,
    request: list('system/list/personels', 50, ({ text }) => [like('kimlik.adiSoyadi', text)]),
  },
  employees: {
    look: 'plain',
    label: identityName,
    request: list('system/list/employees', ALL, () => [staffOfKind]),
  },
  dialysis_doctor: {
    look: 'arrow',
    // Prefers the name under kimlik, the reverse of personName, so the two differ for a row that
    // has both names.
    label: (row) => row.kimlik?.adiSoyadi || row.adiSoyadi,
    request: list('system/list/doctors', 2000, ({ context }) => [
      id('g.bransGrup.id', [context.birimSevkId], { operator: 'IN', index: 1 }),
    ]),
  },
  dialysis_doctor2: {
    look: 'plain',
    label: identityName,
    request: list(
      'system/list/doctors',
      2000,
      ({ text }) => [id('g.bransGrup.id', 200022, { index: 1 }), like('kimlik.adiSoyadi', text)],
      { filterMap: { parameterType: 'AND', params: [1, 2] } },
    ),
  },
  sorumlu_personel_hemsire: {
    look: 'arrow',
    label: personName,
    request: list('surgery/list/guvenliCerrahiSorumluPersonel', 50, ({ text }) => [like('adiSoyadi', text)]),
  },
  ebe_hemsire: {
    look: 'plain',
    label: personName,
    listsUntyped: 'again',
    noPause: true,
    request: list(
      'system/list/personelEbeHemsire',
      50,
      ({ text }) => (text ? [like('kimlik.adiSoyadi', text, { ...panel, index: 1 })] : null),
      { filterMap: { parameterType: 'OR', params: [1] } },
    ),
  },
  cerrah: {
    look: 'arrow',
    // Missing parts are dropped before joining, so a row without a branch shows the name alone and
    // no stray dash.
    label: (row) => [identityName(row), row.BransGrup?.adi].filter(Boolean).join(' - '),
    noPause: true,
    spins: true,
    request: list('system/list/doctors', 20000, ({ text }) => [like('kimlik.adi', `%${text}`)]),
  },
  bildiren_kullanici: {
    look: 'arrow',
    label: personName,
    covers: true,
    request: list('administration/list/users', 50, ({ text }) => [like('kimlik.adiSoyadi', text)]),
  },

  // Stock and substances
  stok: {
    look: 'plain',
    // The dash stays even when a part is missing: a row with kodu 12 and no adi reads "12 - ".
    // Testing with ?? keeps a kodu of 0 visible.
    label: (row) => `${row.kodu ?? ''} - ${row.adi ?? ''}`,
    listsUntyped: true,
    covers: true,
    request: list(
      'system/list/stock',
      100,
      ({ text }) => [
        ...(text
          ? stockTexts.map((property, at) => like(property, `%${text}`, { ...panel, index: at + 1 }))
          : []),
        stockItems,
      ],
      ({ text }) =>
        text
          ? {
              filterMap: {
                parameterType: 'AND',
                params: [5],
                groups: [{ parameterType: 'OR', params: [1, 2, 3, 4] }],
              },
            }
          : {},
    ),
  },
  /** What patients bring along from home. */
  kendi_ilac: {
    look: 'plain',
    label: unitName,
    listsUntyped: 'again',
    noPause: true,
    request: list(
      'system/list/eOrderOwnDrugs',
      50,
      ({ text }) => [like('adi', text, { ...panel, index: 1 })],
      { filterMap: { parameterType: 'OR', params: [1] } },
    ),
  },
  etken_madde: {
    look: 'plain',
    // Takes the first name that isn't empty and adds stokAdi when there is one; with neither the
    // label is an empty text, not undefined.
    label: (row) => [row.adi || identityName(row) || '', row.stokAdi].filter(Boolean).join(' - '),
    request: list(
      'system/list/stokEtkenMaddeJoinStok',
      50,
      ({ text }) => [like('adi', `%${text}`, { ...panel, index: 1 })],
      { sort: sortBy('adi'), filterMap: { parameterType: 'OR', params: [1] } },
    ),
  },

  cerrahi_islem: {
    look: 'arrow',
    label: unitName,
    shortest: 4,
    noPause: true,
    spins: true,
    request: list('system/list/macroSurgeries', 20000, ({ text }) => [like('adi', `%${text}`)]),
  },

  // Patients
  patient: {
    look: 'patient',
    // Both numbers are always sent, and the one not searched by is an empty text. The text goes
    // out as typed, so leading zeros survive here, unlike in the searches for arrivals.
    request: ({ text, context: { birimSevkId }, byIdentity }) =>
      HttpClient.Post('clinic/get/patientByTcknOrCode', {
        tckn: byIdentity ? text : '',
        hastaGelisKodu: byIdentity ? '' : text,
        birimSevkId,
      }),
    // Drops patients whose stay has an end date. A row without klinik has none and is kept.
    keep: (row) => !row.klinik?.cikisTarihi,
  },
  patient_digital_file: { look: 'patient', request: arrivals },
  patient_polyclinic: {
    look: 'patient',
    request: arrivals,
    // The found row is itself the admission, so it moves under hastaGelis and only its id is
    // repeated at the top. Other fields can't be read from the top level afterwards.
    handOver: (row) => ({ id: row.id, hastaGelis: row }),
  },
  cons_polyclinic_dialysis_inSearch: {
    look: 'patient',
    request: list(
      'dialysis/list/sessionAppointmentAcceptances',
      50,
      ({ text, context: { birimSevkId }, byIdentity }) => [
        ...(birimSevkId ? [criterion('birimId', [birimSevkId], { operator: 'IN', ...panel, index: 1 })] : []),
        code('kabul', '1', `${CORE_ENUM}VarYok`, { index: 2 }),
        byIdentity || IDENTITY_NUMBER.test(text)
          ? criterion('hastaTcKimlikNo', `%${text}`, { type: 'string', ...panel, index: 3 })
          : criterion('hastaGelisKodu', typedNumber(text), { ...panel, index: 3 }),
      ],
      { sort: sortBy('baslangicSaati') },
    ),
  },

  // Consultation and request targets
  cons_polyclinic: {
    look: 'arrow',
    label: unitName,
    request: polyclinicUnits(
      ({ text }) => [
        like('adi', `%${text}`, { ...panel, index: 1 }),
        code('turu', 1, `${ZUVIK_ENUM}BirimTuru`, { index: 3 }),
        activeUnit,
      ],
      [1, 3, 4],
    ),
  },
  cons_polyclinic_dialysis: {
    look: 'arrow',
    label: unitName,
    request: polyclinicUnits(() => [code('grubu', 16, `${ZUVIK_ENUM}BirimGrubu`, { index: 1 })], [3, 4, 5]),
  },
  cons_clinic: {
    look: 'arrow',
    label: unitName,
    request: list('definition/list/unitRecords', ALL, ({ text, context }) => [
      id('organizasyon.id', context.organisationId, { index: 1 }),
      code('turu', 1, `${ZUVIK_ENUM}BirimTuru`, { index: 2 }),
      id('isKonsultasyonIstemForm', true, { type: 'boolean', index: 3 }),
      activeUnit,
      like('adi', text, { filterType: 'filterBar', index: 4, isEnum: false }),
    ]),
  },
  cons_branch: {
    look: 'arrow',
    label: unitName,
    // Asks findReferral and doesn't read birimSevkId from the context, because the number may not
    // be known yet when the search starts. If findReferral rejects, no search is sent and the
    // error reaches the caller.
    async request({ text, context: { findReferral } }) {
      const birimSevkId = await findReferral?.();
      // The text travels in the address and not as a criterion, so the body has no filter and is
      // written out here instead of coming from list(). The referral goes into both the path and
      // the body.
      return HttpClient.Post(
        servicePath`definition/list/consultationActingBranches/${birimSevkId}?searchName=${text}`,
        { sort: sortBy('id'), page: 1, start: 0, limit: ALL, birimSevkId },
      );
    },
  },
  cons_doctor: {
    look: 'arrow',
    label: personName,
    request: list(
      'system/list/branchGroupDoctors',
      ALL,
      ({ text, context }) => [
        like('kimlik.adiSoyadi', `%${text}`, { ...panel, isEnum: false }),
        id('g.bransGrup.id', context.branchGroupId),
      ],
      { filterMap: { parameterType: 'OR', params: [1, 2] } },
    ),
  },
  cons_employees: {
    look: 'plain',
    label: identityName,
    request: list('system/list/employees', ALL, ({ context }) => [
      id('c.id', context.branchGroupId, { index: 1 }),
      staffOfKind,
    ]),
  },
  cons_radiology: {
    look: 'arrow',
    // These rows are templates that belong to a unit, so the name shown is the unit's.
    label: (row) => row.birim?.adi,
    request: radiologyUnits('NOT IN', [27, 28, 29, 30]),
  },
  cons_nuclear: { look: 'arrow', label: (row) => row.birim?.adi, request: radiologyUnits('=', [97]) },
  cons_radiology_process: {
    look: 'arrow',
    label: unitName,
    request: list('system/list/radiologyServiceMacros', 100, ({ text }) => [like('adi', `%${text}`)], {
      filterMap: { parameterType: 'OR', params: [1, 2] },
    }),
  },
  cons_radiology_date: {
    look: 'arrow',
    label: unitName,
    // A fixed list of choices: neither the text nor the context changes what is asked.
    request: () => HttpClient.Get('system/list/radiologyEnumByType/RisOrderTarihKriter'),
  },
} satisfies Record<string, SearchKindDef>;

/**
 * Follows the keys of kinds, so an added entry becomes a valid kind at once and the tables typed
 * by SearchKind have to cover it.
 */
export type SearchKind = keyof typeof kinds;

/** Every kind of record that can be searched for: what is asked, and how a row looks. */
export const searchKinds: Record<SearchKind, SearchKindDef> = kinds;
