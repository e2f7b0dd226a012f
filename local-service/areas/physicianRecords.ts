/*
 * Generates the physicians' records for stays and visits, and maps the requests for them onto
 * collections. Surgical checks and anaesthesia evaluations share one way of choosing patients,
 * while anamneses and epicrises choose their own. Choices within a record are held as bare ids
 * when generated and are turned into records when a single one is fetched. The epicrisis detail is
 * put together on request from the stored epicrisis, the treatment plan of its stay and fixed
 * text.
 */
import { plansFor } from '../data/treatmentPlans';
import { defineArea, refuse } from '../engine/area';
import { withUnsent } from '../engine/unsent';
import { isRow, type Row, same } from '../engine/values';
import type { Referral, Stay } from '../hospital';

const OBSTETRICS = '3000';
/**
 * Compared with the uzmanlikKodu of the ward's unit, so the ward decides whether a stay is
 * surgical, not its diagnosis.
 */
const SURGICAL = ['2000', '2300', OBSTETRICS];
const isSurgical = ({ klinik }: Stay) => SURGICAL.includes(klinik.birimSevk.birim.uzmanlikKodu);

/**
 * Used twice: as rows of surgeryMacros, from which the last checks pick, and as plain text in the
 * anaesthesia evaluations.
 */
const operations = [
  'LAPAROSKOPİK KOLESİSTEKTOMİ',
  'APENDEKTOMİ',
  'İNGUİNAL HERNİ ONARIMI',
  'TOTAL TİROİDEKTOMİ',
  'TOTAL DİZ PROTEZİ',
  'TOTAL KALÇA PROTEZİ',
  'FEMUR KIRIĞI, AÇIK REDÜKSİYON VE İNTERNAL FİKSASYON',
  'SEZARYEN',
  'HİSTEREKTOMİ, ABDOMİNAL',
];

/**
 * The same text serves the anaesthesia evaluations, the patient info and the epicrisis detail, so
 * the laboratory values agree wherever they are shown.
 */
const bloodCount = [
  'WBC 7,8 10³/µL   HGB 12,6 g/dL   PLT 245 10³/µL',
  'Glukoz 104 mg/dL   Üre 32 mg/dL   Kreatinin 0,84 mg/dL',
  'Na 139 mmol/L   K 4,2 mmol/L   INR 1,02',
].join('\n');

/** Choices are sent as ids and come back as records. */
const withListedIds = (row: Row): Row =>
  Object.fromEntries(
    Object.entries(row).map(([key, value]) => [
      key,
      Array.isArray(value) ? value.map((id) => (isRow(id) ? id : { id })) : value,
    ]),
  );

/** Anamneses, epicrises and what is checked before a surgery. */
export const area = defineArea(({ everyStay, everyVisit, random, hospital, collection }) => {
  // Turns the drawn boolean into 1 or 0, the form in which the anamnesis holds its yes and no
  // answers.
  const flag = (probability: number) => Number(random.chance(probability));
  // Picks among all physicians, whatever their branch.
  const surgeon = () => random.pick(hospital.staffOf('physician'));
  /** Visits of the day have them, too. */
  const beforeSurgery = <T extends object>(share: number, make: (stay: Stay) => T) => [
    ...everyStay(1, (stay) => (isSurgical(stay) && random.chance(share) ? make(stay) : undefined)),
    ...everyVisit(1, (stay) => (random.chance(0.3) ? make(stay) : undefined)),
  ];

  return {
    codeLists: {
      AmeliyatOncesiSonKontrolOperasyonBilgileri: [
        'Sağ',
        'Sol',
        'Bilateral',
        'Diğer',
        'Çok Parçalı',
        'Seviye',
      ],
      AmeliyatOncesiSonKontrolAnesteziTuru: ['Genel', 'Spinal', 'Lokal', 'Diğer'],
    },
    collections: {
      anamneses: {
        paths: 'medical/{create}/patientAnamnez',
        unsent: ['tarih', 'personel'],
        // Stays and visits are gathered unchanged and flattened first, so that one mapping fills
        // in both. The physician is the one of the referral, not a random one.
        rows: () =>
          [everyStay([0, 2], (stay) => stay), everyVisit([0, 1], (stay) => stay)]
            .flat()
            .map(({ birimSevk, tarih, klinik }) => {
              // Drawn ahead of the record because two fields depend on it: the explanation is
              // present exactly when sigara is 1.
              const sigara = flag(0.3);
              return {
                birimSevk,
                tarih,
                personel: klinik.birimSevk.personel,
                hiperTansiyon: flag(0.4),
                sekerHastaligi: flag(0.3),
                astim: flag(0.15),
                guatr: flag(0.1),
                antibiyotikler: flag(0.15),
                sigara,
                sigaraAciklama: sigara ? '20 yıldır günde yarım paket' : null,
                digerHastaliklar: random.chance(0.3) ? 'Geçirilmiş apendektomi (2011)' : null,
                digerAlerjiler: random.chance(0.2) ? 'Fındık, polen' : null,
              };
            }),
      },
      epicrises: () =>
        everyStay(1, ({ klinik, tani }) => {
          // A discharged stay has an epicrisis in any case; one still open has it with a chance of
          // 0.6. The draw is skipped for discharged stays, because the first condition already
          // fails.
          if (!klinik.cikisTarihi && !random.chance(0.6)) return undefined;
          // Approval follows from the discharge: the discharge date doubles as the time of
          // approval, and an open stay waits with epikrizOnayDurum null. The epicrisis takes its
          // id from the stay's klinik, and the detail answer searches by that id.
          const approved = klinik.cikisTarihi !== null;
          return {
            personel: klinik.birimSevk.personel,
            epikriz: {
              id: klinik.id,
              durumAciklama: approved ? 'Onaylandı' : 'Onay bekliyor',
              epikrizOnayDurum: approved ? { etar: klinik.cikisTarihi } : null,
            },
            tani: `${tani.kodu} ${tani.adi}`,
          };
        }),
      // These rows must be available to the last checks, each of which picks one of them as its
      // hizmetMakro.
      surgeryMacros: () => operations.map((adi) => ({ adi })),
      lastChecks: {
        paths: 'surgery/{list,create,update,delete}/lastCheckBeforeSurgery',
        // The share of 0.6 applies to surgical stays only; visits of the day take part with a
        // fixed chance of 0.3, whatever their unit.
        rows: () =>
          beforeSurgery(0.6, () => ({
            hizmetMakro: random.pick(collection('surgeryMacros').rows),
            operasyonBilgileri: random.int(1, 3),
            operasyonBilgileriDigerAciklama: null,
            operasyonBilgileriCokParcaliAciklama: '',
            operasyonBilgileriSeviyeAciklama: '',
            anesteziTuru: random.int(1, 3),
            anesteziTuruDigerAciklama: null,
            doktor: surgeon(),
            hastaCerrahiBolgeList: [2, 3],
          })),
      },
      // Fields ending in List hold bare ids here. When one evaluation is fetched, [2] goes out as
      // [{ id: 2 }], while a null such as fizikMuayeneList stays null.
      anaesthesiaEvaluations: () =>
        beforeSurgery(0.8, () => ({
          boy: random.int(152, 188),
          kilo: random.decimal(48, 98),
          operasyon: random.pick(operations),
          kardiyovaskulerList: [random.pick([1, 2, 3])],
          solunumList: [random.pick([1, 1, 2, 5])],
          solunumAciklama: 'Geçirilmiş plevral efüzyon',
          endokrinRenalList: [random.pick([1, 2])],
          alerji: 0,
          paketGun: random.chance(0.3) ? '1' : null,
          alkol: 0,
          mallampati: random.int(1, 3),
          agizAcikligi: 1,
          boyunHareketleri: random.int(1, 2),
          gecirdigiOperasyonlar: '2014 apendektomi, sorunsuz',
          ilaclar: 'Metoprolol 50 mg 1x1',
          laboratuvar: bloodCount,
          akcigerGrafisi: 'Aktif patoloji yok',
          ekg: 'Normal sinüs ritmi',
          fizikMuayeneList: null,
          asaSkoruList: [random.int(1, 3), 7],
          yorum: 'Genel anestezi alabilir.',
        })),
    },
    lists: {
      'medical/get/patientAnamnezRecords': 'anamneses',
      'epicrisis/list/epicrisisRecords': {
        from: 'epicrises',
        map: (row) => withUnsent(row, ['tarih', 'personel', 'tani']),
      },
      'system/list/macroSurgeries': 'surgeryMacros',
      'medical/list/anesteziOncesiDegerlendirme': 'anaesthesiaEvaluations',
    },
    gets: {
      'medical/get/patientAnamnezDetail/:id': 'anamneses',
      'surgery/get/lastCheckBeforeSurgery/:id': { from: 'lastChecks', map: withListedIds },
      'medical/get/anesteziOncesiDegerlendirme/:id': {
        from: 'anaesthesiaEvaluations',
        // A single evaluation goes out wrapped under its own name, the same wrapping that the
        // create and update requests use.
        map: (row) => ({ anesteziOncesiDegerlendirme: withListedIds(row) }),
      },
    },
    creates: {
      'medical/create/anesteziOncesiDegerlendirme': {
        into: 'anaesthesiaEvaluations',
        // Unwraps the evaluation, so the collection holds its fields directly, like the generated
        // rows. Without this, a new row would have them one level too deep.
        read: (body) => body.anesteziOncesiDegerlendirme as Row,
      },
    },
    updates: {
      'PUT medical/update/patientAnamnez': 'anamneses',
      'medical/update/anesteziOncesiDegerlendirme': {
        into: 'anaesthesiaEvaluations',
        // Must unwrap in the same way as the create above, or the update would add a nested record
        // beside the fields it should replace.
        read: (body) => body.anesteziOncesiDegerlendirme as Row,
      },
    },
    deletes: { 'DELETE medical/delete/anesteziOncesiDegerlendirme/:id': 'anaesthesiaEvaluations' },
    answers: {
      'GET medical/get/hastainfo/:birimSevkId': () => ({ laboratuvar: bloodCount }),
      'GET epicrisis/get/epicrisisDetail/:id': ({ params }) => {
        // Searched by the id inside epikriz, not by the row's own id. An unknown id ends in a 404,
        // so the code below can use the result unchecked.
        const found =
          collection<{ epikriz: { id: number }; tani: string; birimSevk: Referral }>('epicrises').rows.find(
            ({ epikriz }) => same(epikriz.id, params.id),
          ) ?? refuse('Epikriz bulunamadı.', 'CORE-00011', 404);
        // Only tani and ilacListesi depend on the epicrisis; the rest is the same for each
        // patient. The drug list comes from the plans of the stay to which the referral belongs,
        // one line for each drug with its name and dose.
        return {
          sikayet: 'Birkaç gündür süren halsizlik ve ağrı.',
          hikaye: 'Şikayetleri giderek artan hasta, ileri tetkik ve tedavi için yatırıldı.',
          ozGecmis: 'Hipertansiyon nedeniyle takipli.',
          fizikiMuayene: 'Genel durum iyi, bilinç açık.\nTA: 130/80 mmHg, Nabız: 82/dk.',
          klinikIzlem: 'Yatışı süresince ateşi olmadı, oral alımı düzeldi.',
          ozellikliIzlemNotu: ' ',
          tedaviUygulama: 'İntravenöz sıvı ve antibiyotik tedavisi uygulandı.',
          kararTedavi: 'Önerilerle taburculuğu planlandı.',
          tani: found.tani,
          konsultasyon: null,
          oneriler: 'Bir hafta sonra poliklinik kontrolü.',
          laboratuarListesi: bloodCount,
          patolojiListesi: null,
          kanUrunListesi: '',
          ilacListesi: plansFor(hospital.stayOf(found.birimSevk.id) as Stay)
            .map(([adi, , doz]) => `${adi} ${doz}`)
            .join('\n'),
          sarfMalzemeListesi: 'İNTRAKET 20G\nSERUM SETİ',
        };
      },
    },
  };
});
