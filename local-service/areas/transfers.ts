/*
 * Generates restraints, ward transfers in two forms and transfers to the operating room from the
 * stays, and serves them through list, get, create and update routes. Nested lists such as drains
 * and checks are kept inside their record, left out of the list answers and put beside the record
 * in the get answers. When a restraint or a newer transfer is updated, merged joins the sent
 * entries with the held ones, so the read functions look up the stored record first. Generated and
 * newly sent entries draw their ids from one counter, lastEntryId, which lives as long as the
 * module.
 */
import { sizeOf } from '../data/bodies';
import { defineArea, type ServiceRequest } from '../engine/area';
import { dateOf, momentText } from '../engine/clock';
import { referredById } from '../engine/unsent';
import type { Row } from '../engine/values';
import type { Stay, Unit } from '../hospital';

const SEDATIVE = /^(DİAZEPAM|HALOPERİDOL|OLANZAPİN)/;
const SURGICAL = ['2000', '2300', '3000'];

const devices = [
  'idrarSondasi',
  'nazogastrikSonda',
  'ivKanul',
  'cvpKatateri',
  'arterKanulu',
  'entubasyonTupu',
  'trakeostomiKanulu',
  'drenler',
  'pansumanIhtiyaci',
  'dekubutUlseri',
];

/** Entries that travel inside their record: new ones get an id, those that aren't sent stay, as does their order. */
let lastEntryId = 500;
/**
 * Deletion wins over change: an entry whose id is in deleted is dropped even if it is sent as
 * well. With 501 and 502 held, 502 and one entry without id sent and 501 deleted, the result is
 * 502 with its sent fields laid over the held ones, then the new entry under the next number. A
 * sent id that isn't held is ignored. Ids are compared strictly, so 501 and '501' differ.
 */
function merged(held: unknown, sent: unknown, deleted: unknown): Row[] {
  const entries = (sent ?? []) as Row[];
  const gone = (deleted ?? []) as unknown[];
  return [
    ...((held ?? []) as Row[])
      .filter(({ id }) => !gone.includes(id))
      .map((entry) => ({ ...entry, ...entries.find(({ id }) => id === entry.id) })),
    ...entries.filter(({ id }) => !id).map((entry) => ({ ...entry, id: ++lastEntryId })),
  ];
}

/**
 * A missing list and an empty one both become null, which is how the get answers tell that there
 * are no entries.
 */
const orNull = (entries: unknown) => ((entries as Row[] | undefined)?.length ? (entries as Row[]) : null);

const hoursAfter = (moment: string, hours: number) =>
  momentText(new Date(dateOf(moment).getTime() + hours * 3_600_000));

/** Restraint of patients, and their ways between wards and to the operating room. */
export const area = defineArea(({ hospital, everyStay, random, at, collection }) => {
  const nurse = (birim: Unit) => random.pick(hospital.nursesOf({ birim }));
  const physician = () => random.pick(hospital.staffOf('physician'));
  const entries = (count: number, make: (index: number) => Row) =>
    random.times(count, (index) => ({ id: ++lastEntryId, ...make(index) }));
  // The comparison with 17 is worked out before the equality, so a ward qualifies when being a
  // children's ward and being under 17 are both true or both false. A patient of 16 gets only
  // wards with ÇOCUK or YENİDOĞAN in the name, one of 17 only the others. Names that start with
  // KADIN are out for both.
  const wardsFor = (age: number) =>
    hospital
      .unitsOf('clinic', 'intensiveCare')
      .filter(({ adi }) => !adi.startsWith('KADIN') && /ÇOCUK|YENİDOĞAN/.test(adi) === age < 17);
  const flag = (probability: number) => Number(random.chance(probability));

  const restraintOf = ({ klinik }: Stay): Row | undefined => {
    const { yas } = klinik.birimSevk.hastaGelis;
    // An age up to 16 gives probability 0, 17 to 70 gives 0.05 and 71 upwards 0.6.
    if (!random.chance(yas > 70 ? 0.6 : yas > 16 ? 0.05 : 0)) return undefined;
    // The other times hang on this one. After an admission at 08:00 the restraint starts at 13:00,
    // its control is due at 15:00, and the checks in ajiteDurumuList follow at 15:00, 17:00 and so
    // on, since index 0 is already two hours in.
    const uygBaslamaTarihi = hoursAfter(klinik.yatisTarihi, 5);
    return {
      uygBaslamaTarihi,
      uygKontrolAraligi: hoursAfter(uygBaslamaTarihi, 2),
      aileBilgilendirmesi: 1,
      uygSonlandirmaTarih: null,
      davranis: random.int(1, 3),
      kstKararVerenPersonel: physician(),
      kstSonlandiranPersonel: null,
      kstSonlandirmaNot: null,
      agKonusarakSakinlesme: 1,
      agIlaclaTedavi: random.int(0, 1),
      knTibbiEkipmanCekebilir: 1,
      knOryantasyonBozuklugu: random.int(0, 1),
      kstSekliUstEkstremite: random.int(1, 3),
      ajiteDurumuList: entries(random.int(0, 9), (index) => ({
        tarih: hoursAfter(uygBaslamaTarihi, 2 * index + 2),
        hemsire: nurse(klinik.birimSevk.birim),
        dolasim: random.int(0, 1),
        kisitlamaKomlikasyonu: 0,
        komplikasyonDiger2: null,
        aciklama: null,
        nabiz: String(random.int(70, 110)),
        solunumSayisi: String(random.int(14, 24)),
        tansiyon: random.int(105, 150),
        bilincDuzeyi: random.int(0, 2),
      })),
      farmakolojikTedaviList: entries(random.int(0, 2), () => ({
        ilac: random.pick(collection('stocks').rows.filter(({ adi }) => SEDATIVE.test(String(adi)))),
      })),
    };
  };

  // An entry may hold a whole stock or just what a screen sent, so the name is looked up by id and
  // only id and name are answered. An id without a stock leaves adi undefined. The entry must have
  // an ilac object.
  const withDrugName = (entry: Row) => {
    const { id } = entry.ilac as Row;
    return { ...entry, ilac: { id, adi: collection('stocks').find(id)?.adi } };
  };

  // Builds the device fields of one side of a handover as flat keys. For ivKanul and TeslimEden a
  // hit gives ivKanulTeslimEden 1, ivKanulTarihTeslimEden with the date and
  // ivKanulKacinciGunTeslimEden '1'; a miss gives only ivKanulTeslimEden 0.
  const sideOf = (side: string, probability: number, since: string) =>
    Object.fromEntries(
      devices.flatMap((device) => {
        if (!random.chance(probability)) return [[device + side, 0]];
        // The tracheostomy keys are irregular: the flag keeps trakeostomiKanulu, but date and day
        // count are built on trakeostomiKanul, and the count ends in Gun, not KacinciGun. The stem
        // is used for this device alone, so arterKanulu keeps its last letter throughout.
        const stem = device.replace('Kanulu', 'Kanul');
        const days = device.startsWith('trakeo') ? `${stem}Gun` : `${device}KacinciGun`;
        const date = device.startsWith('trakeo') ? `${stem}Tarih` : `${device}Tarih`;
        return [
          [device + side, 1],
          [date + side, since],
          [days + side, '1'],
        ];
      }),
    );
  const handOverOf = ({ klinik }: Stay): Row => {
    const { birimSevk, yatisTarihi } = klinik;
    const transferTarihi = hoursAfter(yatisTarihi, random.int(3, 20));
    // One draw decides the receiving nurse, the receiver's devices and the receiver's note
    // together, so that a handover still open has nothing filled in on that side.
    const taken = random.chance(0.5);
    const kabulEdilenBirim = random.pick(wardsFor(birimSevk.hastaGelis.yas));
    return {
      girisTarihi: yatisTarihi,
      cikisTarihi: transferTarihi,
      transferTarihi,
      teslimEdenPersonel: nurse(birimSevk.birim),
      teslimAlanPersonel: taken ? nurse(kabulEdilenBirim) : null,
      ayrildigiBirim: birimSevk.birim,
      kabulEdilenBirim,
      ...sideOf('TeslimEden', 0.3, yatisTarihi),
      ...sideOf('TeslimAlan', taken ? 0.3 : 0, yatisTarihi),
      kurumIciSevk: 1,
      kurumDisiTransfer: 0,
      sedye: 1,
      tekerlekliSandalye: 0,
      transportKuvez: 0,
      transferEkipmanDiger: 0,
      ozellikliEsya: random.pick(['', 'Gözlük ve cep telefonu', 'Diş protezi']),
      aciklamaTeslimEden: random.pick(['', 'Damar yolu açık, genel durumu iyi']),
      aciklamaTeslimAlan: taken ? 'Hasta yatağına alındı' : '',
      hemsireGozlem: null,
    };
  };
  // Needs a record from handOverOf, because it reads the drenlerTeslimEden flag that sideOf set
  // there and overrides kurumIciSevk with 0. The drain entries start at the time of transfer and
  // go on every four hours.
  const withDrains = (record: Row): Row => ({
    ...record,
    yatak: 0,
    kurumIciSevk: 0,
    drenList: record.drenlerTeslimEden
      ? entries(random.int(1, 6), (index) => ({
          tarih: hoursAfter(record.transferTarihi as string, 4 * index),
          drenSayisi: random.int(1, 3),
          drenajMiktari: random.int(20, 250),
          aciklama: 'Seröz',
        }))
      : [],
  });
  // Removes the device dates of both sides, for example ivKanulTarihTeslimEden, by the part of the
  // key that sideOf puts together. Keys such as transferTarihi and the day counts don't contain it
  // and stay.
  const undated = (record: Row) =>
    Object.fromEntries(Object.entries(record).filter(([key]) => !key.includes('TarihTeslim')));
  const whole = ({ drenList: _, ...record }: Row) => referredById(record);
  /** The side that the user stands on, and when it was last changed. */
  const stamped = (record: Row, { user }: ServiceRequest) => {
    // Whoever isn't the giver counts as the receiver, also when the record names no giver at all.
    const giver = record.teslimEdenPersonel as Row | null;
    const side = giver?.id === user.id ? 'teslimEden' : 'teslimAlan';
    return { ...record, [`${side}DegisiklikTarihi`]: at() };
  };
  const transferIn = (body: Row) => body.hastaTransferTakipYeni as Row;

  const surgeryTransferOf = ({ klinik, tani, warnings }: Stay): Row | undefined =>
    SURGICAL.includes(klinik.birimSevk.birim.uzmanlikKodu) && random.chance(0.6)
      ? {
          ...sizeOf(klinik.birimSevk.hastaGelis),
          alerjiBilgsi: warnings.find((text) => text.includes('alerjisi')) ?? '',
          taniBilgileri: `${tani.kodu} ${tani.adi}`,
          hastaTani: `${tani.kodu} ${tani.adi}`,
          gozluk: flag(0.4),
          disProtez: flag(0.3),
          kolbandi: random.int(0, 3),
          izolasyonList: random.some([1, 2, 3], random.int(0, 2)),
          ta2: `${random.int(11, 14) * 10}/${random.int(6, 9) * 10}`,
          nabiz2: random.int(64, 96),
          ates2: random.decimal(36.2, 37.4),
          spo22: `%${random.int(94, 99)}`,
          cvp2: null,
          diren12: null,
          vucutBolgesi1: null,
          invazivGirisimlerList: null,
          ameliyatOncesiTeslimAlanPersonel: null,
          invazivGirisimler2List: [1, 4],
          direnTupler2List: random.some([1, 2, 3], random.int(0, 2)),
          basincYarasi1: 0,
          hfAmeliyatOncesiEgitim: 1,
          hfPreopAnezteziKontrolu: 1,
          hastaAmeliyathaneyeTeslim: 0,
          hastaAmeliyathaneyeTeslimSecimList: [],
          ameliyatOncesiTeslimEdenPersonel: nurse(klinik.birimSevk.birim),
          transferNotu: 'Aç ve hazır olarak teslim edildi',
          trasnferEkipmani: random.int(1, 3),
        }
      : undefined;

  return {
    collections: {
      restraints: {
        rows: () => everyStay([1, 3], restraintOf),
        unsent: ['tarih'],
        paths: 'patient/{delete}/hastaKisitlama',
      },
      unitTransfers: {
        rows: () => everyStay([0, 3], (stay) => withDrains(handOverOf(stay))),
        unsent: ['tarih'],
        paths: 'nurse/{delete}/new/patientTransferTrace',
      },
      olderTransfers: {
        rows: () =>
          everyStay([0, 2], (stay) => ({
            ...undated(handOverOf(stay)),
            hastaTransferBirim: random.int(1, 4),
          })),
        unsent: ['tarih'],
        paths: 'nurse/{delete}/patientTransferTrace',
      },
      surgeryTransfers: {
        rows: () => everyStay(1, surgeryTransferOf),
        expand: {
          izolasyonList: 'AmeliyatTransferIzolasyon',
          invazivGirisimlerList: 'AmeliyatTransferInvazivGirisim',
          direnTuplerList: 'AmeliyatTransferDiren',
          invazivGirisimler2List: 'AmeliyatTransferInvazivGirisim',
          direnTupler2List: 'AmeliyatTransferDiren',
          hastaAmeliyathaneyeTeslimSecimList: 'HastaTransferAmeliyatGerceklesmemeNedeni',
        },
        paths: ['medical/{list}/ameliyatHastaTransfer', 'medical/{delete}/KayitAmeliyatHastaTransfer'],
      },
    },
    codeLists: {
      AmeliyatTransferIzolasyon: ['Solunum', 'Damlacık', 'Temas', 'Bağışıklık Durumu'],
      AmeliyatTransferInvazivGirisim: [
        'Damar Yolu',
        'Arter Katateri',
        'Nazogastrik Sonda',
        'İdrar Katateri',
        'CVP Katateri',
        'Diyaliz Katateri',
        'Port',
        'Diğer',
      ],
      AmeliyatTransferDiren: ['1. Diren', '2. Diren', 'Göğüs Tüpü', 'Diğer'],
    },
    lists: {
      'patient/list/hastaKisitlama': {
        from: 'restraints',
        map: ({ ajiteDurumuList: _, farmakolojikTedaviList: __, ...row }) => referredById(row),
      },
      'nurse/list/new/patientTransferTrace': { from: 'unitTransfers', map: whole },
      'nurse/list/patientTransferTrace': { from: 'olderTransfers', map: referredById },
    },
    gets: {
      'patient/get/hastaKisitlama/:id': {
        from: 'restraints',
        map: ({ ajiteDurumuList, farmakolojikTedaviList, ...hastaKisitlama }) => ({
          id: hastaKisitlama.id,
          hastaKisitlama: referredById(hastaKisitlama),
          ajiteDurumuList: orNull(ajiteDurumuList),
          farmakolojikTedaviList: orNull(farmakolojikTedaviList)?.map(withDrugName) ?? null,
        }),
      },
      'nurse/get/new/patientTransferTrace/:id': {
        from: 'unitTransfers',
        map: (row) => ({ hastaTransferTakipYeni: whole(row), drenList: orNull(row.drenList) }),
      },
      'nurse/get/patientTransferTrace/:id': {
        from: 'olderTransfers',
        map: (row) => ({ hastaTransferTakipYeni: referredById(row) }),
      },
      'medical/get/ameliyatHastaTransfer/:id': {
        from: 'surgeryTransfers',
        map: (hastaTransfer) => ({ hastaTransfer }),
      },
    },
    creates: {
      'patient/create/hastaKisitlama': { into: 'restraints', read: (body) => body.hastaKisitlama as Row },
      'nurse/create/new/patientTransferTrace': {
        into: 'unitTransfers',
        read: (body, request) => ({ ...stamped(transferIn(body), request), drenList: [] }),
      },
      'nurse/create/patientTransferTrace': { into: 'olderTransfers', read: transferIn },
      'medical/create/KayitAmeliyatHastaTransfer': {
        into: 'surgeryTransfers',
        // tarih comes last, so the time of creation replaces one that was sent.
        read: (body) => ({ ...(body.hastaTransfer as Row), tarih: at() }),
      },
    },
    updates: {
      'patient/update/hastaKisitlama': {
        into: 'restraints',
        read(body) {
          const record = body.hastaKisitlama as Row;
          const held = collection('restraints').find(record.id);
          const { silinecekAjiteDurumuList, silinecekFarmakolojikTedaviList } = body;
          // The body carries the lists beside the record, and the ids to delete in lists of their
          // own. Both lists are returned whole, since merged takes entries that weren't sent from
          // the held record.
          return {
            ...record,
            ajiteDurumuList: merged(held?.ajiteDurumuList, body.ajiteDurumuList, silinecekAjiteDurumuList),
            farmakolojikTedaviList: merged(
              held?.farmakolojikTedaviList,
              body.farmakolojikTedaviList,
              silinecekFarmakolojikTedaviList,
            ),
          };
        },
      },
      'nurse/update/new/patientTransferTrace': {
        into: 'unitTransfers',
        read(body, request) {
          const record = transferIn(body);
          const held = collection('unitTransfers').find(record.id);
          // stamped marks the side of the user who saves, and the drains are merged as for a
          // restraint, with silinecekDrenIdList naming the ones to drop. Without a held record
          // merged starts from an empty list.
          return {
            ...stamped(record, request),
            drenList: merged(held?.drenList, body.drenList, body.silinecekDrenIdList),
          };
        },
      },
      'nurse/update/patientTransferTrace': { into: 'olderTransfers', read: transferIn },
      'medical/update/KayitAmeliyatHastaTransfer': {
        into: 'surgeryTransfers',
        read: (body) => body.hastaTransfer as Row,
      },
    },
    answers: {
      'GET medical/get/AmeliyatHastaTransfer/HastaTaniList/:referralId': ({ params }) => {
        const tani = hospital.stayOf(params.referralId)?.tani;
        return tani ? `${tani.kodu} ${tani.adi}` : '';
      },
    },
  };
});
