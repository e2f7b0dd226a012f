/*
 * Generates checklists for surgery and birth and nursing records made before operations, and
 * answers the requests that read and save them. Surgery requests come first: the checklists are
 * built from the stored requests and refer to them by id, and a request may have at most one
 * checklist when created through the path below. Questions of stages not yet done are null at
 * first, and the stages that are done are laid over them. When birth checks and nursing records
 * are saved, the signed-in person is entered for the stages or parts in the body.
 */
import { operations } from '../data/operations';
import { defineArea, refuse } from '../engine/area';
import { withUnsent } from '../engine/unsent';
import type { Row } from '../engine/values';
import type { Account, Referral, Staff, Stay } from '../hospital';

/**
 * A string, because safeBirthChecks compares it strictly with the unit's uzmanlikKodu.
 */
const OBSTETRICS = '3000';

/**
 * Splits at any run of whitespace, so the lists below can be wrapped and indented. Splitting at
 * single spaces would leave line breaks and empty names among the fields.
 */
const words = (text: string) => text.trim().split(/\s+/);

/**
 * Makes open questions present as null instead of missing. It has to be spread before any real
 * answers, or it would wipe them out.
 */
const nulls = (members: readonly string[]) => Object.fromEntries(members.map((member) => [member, null]));

/** What the first two stages of the safe-surgery checklist ask. */
const surgeryAnswers = {
  1: words(`kimlikBilgisiDogrulandi1 ameliyatiDogrulandi1 ameliyatBolgesiDogrulandi1 hastaninRizasiAlindi1 hastaAc
    ameliyatBolgesiTrasli ameliyatOnluguGiydi islemHayir ozelMalzemeHazir tetkiklerMevcut`),
  2: words(`kimlikBilgisiDogrulandi2 ameliyatiDogrulandi2 ameliyatBolgesiDogrulandi2 hastaninRizasiAlindi2
    ameliyatBolgesiIsaretlendi anesteziGuvenlikKontrol pulseOksimetreCalisiyor`),
};

/** Stage user -> what the stage of the safe-birth checklist asks. */
const birthAnswers = {
  basvuruKullanici: words(`basvuruAnnesevkid basvuruPartografid basvuruAntibiyotikid basvuruMagnezyumid
    basvuruAntihipertansif basvuruKortikosteroid basvuruAntiretvoviralid basvuruEldivenId basvuruAnneYardimid
    basvuruRefakatciid`),
  onceKullanici: words(`kanDurdurucuBalon onceAntibiyotikid onceMagnezyumid onceAntihipertansif onceEldivenid
    onceSabunid onceEnjektorid onceHavluid onceSterilbicakid onceAspirasyonid onceAmbu onceBilgilendirmeid`),
  sonraKullanici:
    words(`sonraKanamaid sonraAntibiyotikid sonraMagnezyumid sonraAntihipertansif sonraBebeksevkid
    sonraAntibiyotikBebekid sonraAntiretroviralBebekid sonraOzelbakimid sonraEmzirmeid sonraAnneYardimid
    tenTeneTemasDurumu`),
  taburcuKullanici: words(`sezeryandanSonraKurumdaKal taburcuKanamaid anneninKanBasinciNormalMi
    taburcuAnneantibiyotikid taburcuBebekantibiyotikid taburcuBebekbeslenmeid taburcuAnneplanlamaid
    taburcuDogumtakipid taburcuAnneYardimid`),
};

/** Prefix of a part's fields -> what the part of the pre-operative nursing record asks. */
const preoperativeAnswers = {
  bfr: words(`GunBilgi Egitim TamKan Biyokimya Idrar Akciger IlacIstem KanBankasi KanCross Anestezi HekimOrder AcBirak
    Tras Lavman Makyaj DegerliEsya Mensturasyon OnayForm`),
  on: words(`BilgiKontrol DegerliEsya TakmaDis IsitmeCihaz BolgeIsaret AclikKontrol Mesane AmeliyatOnluk Mayi
    Premedikasyon IlacKontrol GuvenliTeslim VitalKontrol Psikolojik CerrahiKontrol`),
};

/**
 * The prefixes themselves, so a new part needs an entry in preoperativeAnswers.
 */
type Part = keyof typeof preoperativeAnswers;

/**
 * Goes by member names and not by values, so a part counts as soon as one field with its prefix is
 * there, even if null. A row with id and bfrTras gives just 'bfr'.
 */
const partsOf = (row: Row) =>
  (Object.keys(preoperativeAnswers) as Part[]).filter((part) =>
    Object.keys(row).some((field) => field.startsWith(part)),
  );

/** Checks by which nobody is operated on, or gives birth, before everything is ready. */
export const area = defineArea(({ hospital, everyStay, random, at, collection }) => {
  const nurse = (birimSevk: Referral) => random.pick(hospital.nursesOf(birimSevk));
  // Answers are stored as 1 or 0, with 1 in about 85 of 100 cases.
  const mostlyYes = (fields: readonly string[]) =>
    Object.fromEntries(fields.map((field) => [field, Number(random.chance(0.85))]));

  const surgeryRequests = () =>
    everyStay(1, ({ klinik, tani }) => {
      // Only a diagnosis with an entry in operations leads to a request; for others there is
      // nothing to ask for.
      const adi = operations[tani.kodu];
      return adi
        ? {
            isteyenBirimSevk: klinik.birimSevk,
            istekTarihi: klinik.yatisTarihi,
            makro1: { adi, koduAdi: `(P6${random.int(10000, 19999)}) ${adi}` },
          }
        : undefined;
    });

  // The member names are built from the stage number. The offsets are -3/24 for stage 1 and -2/24
  // for stage 2, so the first is recorded before the second.
  const surgeryStage = (stage: 1 | 2, birimSevk: Referral) => ({
    ...mostlyYes(surgeryAnswers[stage]),
    [`asama${stage}SorumluPersonel`]: nurse(birimSevk),
    [`asama${stage}KayitTarihi`]: at((stage - 4) / 24),
  });

  // Reads the stored requests through the collection because the ids are needed, which
  // surgeryRequests itself does not set. After sorting by referral, the index spreads three states
  // evenly: remainder 0 has no checklist, 1 has the first stage and 2 has both. The request at
  // index 4 thus gets stage 1, and its second stage stays null.
  const surgeryChecklists = () =>
    collection<{ id: number; isteyenBirimSevk: Referral }>('surgeryRequests')
      .rows.sort((a, b) => a.isteyenBirimSevk.id - b.isteyenBirimSevk.id)
      .flatMap(({ id, isteyenBirimSevk }, index) =>
        index % 3 === 0
          ? []
          : [
              {
                birimSevk: isteyenBirimSevk,
                ameliyatIstek: { id },
                ...nulls([
                  ...surgeryAnswers[2],
                  'asama2SorumluPersonel',
                  'asama2KayitTarihi',
                  'asama1SorumluPersonel2',
                ]),
                ...surgeryStage(1, isteyenBirimSevk),
                ...(index % 3 === 2 && surgeryStage(2, isteyenBirimSevk)),
              },
            ],
      );
  // The id may come as text from a path or as a number from a body, so it is converted before the
  // strict comparison. The first match is taken, and each stored checklist must carry its
  // ameliyatIstek.
  const checklistOf = (requestId: unknown) =>
    collection('surgeryChecklists').rows.find(
      ({ ameliyatIstek }) => (ameliyatIstek as Row).id === Number(requestId),
    );

  const safeBirthChecks = () =>
    everyStay(1, (stay) => {
      if (stay.klinik.birimSevk.birim.uzmanlikKodu !== OBSTETRICS) return undefined;
      // Takes the first one to three stages in the order they are written in birthAnswers, so that
      // order matters: no stage is done before an earlier one. The last stage, taburcuKullanici,
      // stays open in the generated rows.
      const done = Object.entries(birthAnswers).slice(0, random.int(1, 3));
      // Flattening two levels turns the entries into one list of stage users and their questions,
      // all set to null. The finished stages then overwrite their share. For sonraKullanici the
      // fixed 2 must follow mostlyYes, which would otherwise leave 0 or 1 there.
      return Object.assign(
        nulls(Object.entries(birthAnswers).flat(2)),
        ...done.map(([user, fields]) => ({
          ...mostlyYes(fields),
          [user]: hospital.accountOf(nurse(stay.klinik.birimSevk)),
          ...(user === 'sonraKullanici' && { tenTeneTemasDurumu: 2 }),
        })),
      );
    });
  /** The stage that is sent bears the name of whoever sends it. */
  const signedBirth = (body: Row, { account }: { account: Account }) => ({
    ...body,
    ...Object.fromEntries(
      Object.keys(birthAnswers)
        .filter((user) => user in body)
        .map((user) => [user, account]),
    ),
  });

  // Prefix and question make up the field name, as in bfr + Tras = bfrTras. The earlier offset for
  // bfr puts that part before the other.
  const partOf = (part: Part, personel: Staff) => ({
    ...mostlyYes(preoperativeAnswers[part].map((field) => part + field)),
    [`${part}Personel`]: personel,
    [`${part}Tarih`]: at(part === 'bfr' ? -0.6 : -0.1),
  });
  // The second part starts as null, including onDiger, which partOf never fills. Only the form
  // with index 0 may have it completed, in about 60 of 100 cases.
  const preoperativeForms = () =>
    everyStay([1, 2], (stay, index) =>
      stay.tani.kodu in operations
        ? {
            ...nulls([...preoperativeAnswers.on, 'Diger', 'Personel', 'Tarih'].map((field) => `on${field}`)),
            ...partOf('bfr', nurse(stay.klinik.birimSevk)),
            ...(index === 0 && random.chance(0.6) && partOf('on', nurse(stay.klinik.birimSevk))),
          }
        : undefined,
    );
  /** A part belongs to whoever has entered it first. */
  const signedParts = (body: Row, { user }: { user: Staff }) => {
    // If no stored form is found, as for a new one, each part in the body is signed. Otherwise
    // only parts without a stored Personel are: with bfrPersonel set and onPersonel null, a body
    // holding both parts gets the user and time for 'on' alone.
    const former = collection('preoperativeForms').find(body.id) ?? {};
    const added = partsOf(body).filter((part) => !former[`${part}Personel`]);
    return Object.assign(
      {},
      body,
      ...added.map((part) => ({ [`${part}Personel`]: user, [`${part}Tarih`]: at() })),
    );
  };

  const requests = { from: 'surgeryRequests', map: (row: Row) => withUnsent(row, ['birimSevk', 'tarih']) };

  return {
    collections: {
      surgeryRequests,
      surgeryChecklists: { rows: surgeryChecklists, unsent: ['birimSevk'] },
      safeBirthChecks: {
        paths: 'surgery/{list,get}/guvenliDogumKontrol',
        rows: safeBirthChecks,
        unsent: ['tarih'],
      },
      preoperativeForms: { rows: preoperativeForms, unsent: ['tarih'] },
      // Starts empty and is filled by the create path below; until then a lookup by surgery
      // answers null.
      anaesthesiaChecks: () => [],
    },
    lists: {
      'surgery/list/surgeryRecordsForClinic': requests,
      'nurse/list/nurseSurgeries': {
        from: 'preoperativeForms',
        // The defaults turn missing members into null, so a form whose second part is still open
        // is listed with onPersonel null.
        map: ({ id, etar, bfrTarih = null, onPersonel = null }) => ({ id, etar, bfrTarih, onPersonel }),
      },
    },
    gets: {
      'nurse/get/nurseSurgeryDetail/:id': 'preoperativeForms',
      'surgery/get/surgeryDemandDetail/:id': requests,
    },
    creates: {
      'surgery/create/secureSurgeryControl': {
        into: 'surgeryChecklists',
        // The client wraps the checklist in guvenliCerrahiKontrol, and it is stored unwrapped. A
        // second one for the same request is refused, since checklistOf would only ever find the
        // first. The sent checklist must name its ameliyatIstek.
        read: ({ guvenliCerrahiKontrol }) => {
          const sent = guvenliCerrahiKontrol as Row;
          const { id } = sent.ameliyatIstek as Row;
          return checklistOf(id) ? refuse('Bu ameliyat isteğinin kontrol listesi zaten var.') : sent;
        },
      },
      'surgery/create/guvenliDogumKontrol': { into: 'safeBirthChecks', read: signedBirth },
      'nurse/create/nurseSurgery': { into: 'preoperativeForms', read: signedParts },
      'surgery/create/anesteziGuvenlikKontrol': 'anaesthesiaChecks',
    },
    updates: {
      'surgery/update/secureSurgeryControl': {
        into: 'surgeryChecklists',
        // Unwraps as on creation, but without the test for an existing checklist, which an update
        // would fail.
        read: ({ guvenliCerrahiKontrol }) => guvenliCerrahiKontrol as Row,
      },
      'surgery/update/guvenliDogumKontrol': { into: 'safeBirthChecks', read: signedBirth },
      'nurse/update/nurseSurgery': { into: 'preoperativeForms', read: signedParts },
      'PUT surgery/update/anesteziGuvenlikKontrol': 'anaesthesiaChecks',
    },
    deletes: { 'nurse/delete/nurseSurgery/:id': 'preoperativeForms' },
    answers: {
      'GET surgery/get/secureSurgeryControlByDemandId/:id': ({ params }) => {
        const request = collection('surgeryRequests').find(params.id);
        // Two cases are kept apart: an unknown request is answered with null, a known one without
        // a checklist with an object whose guvenliCerrahiKontrol is null.
        if (!request) return null;
        const guvenliCerrahiKontrol = checklistOf(params.id);
        const { birim } = request.isteyenBirimSevk as Stay['klinik']['birimSevk'];
        return guvenliCerrahiKontrol
          ? { guvenliCerrahiKontrol, tarih: request.istekTarihi, isteyenBirim: birim.adi }
          : { guvenliCerrahiKontrol: null };
      },
      'GET surgery/get/kayitByAmeliyatId/:id': ({ params }) =>
        collection('anaesthesiaChecks').rows.find(
          ({ ameliyat }) => (ameliyat as Row).id === Number(params.id),
        ) ?? null,
    },
  };
});
