/*
 * Keeps the movement of goods between ward stores and main stores: requests and their approval,
 * counts at a change of shift, and vouchers for returns. The collections are seeded from one
 * another, with count lines built on hand-overs and issue lines on vouchers, so a child row always
 * points to an existing parent. Most answers change these collections directly, and the lists read
 * the same rows afterwards. Vouchers are tied together by khGrupNo, a group number that one call
 * sets or clears and another uses to record a delivery. Checks that refuse a request mostly stand
 * before the first write.
 */
import { catalogueMembers, consumables } from '../data/orderables';
import { defineArea, envelope, refuse, type ServiceRequest } from '../engine/area';
import type { ListQuery } from '../engine/listQuery';
import { withUnsent } from '../engine/unsent';
import { folded, type Row, same } from '../engine/values';
import type { Code, Unit } from '../hospital';

/**
 * birimId is the unit that the store belongs to. A falsy one marks a main store, and the code
 * tells ward stores apart by this alone.
 */
type Store = Code & { birimId: number };
type Stock = Code & { kodu: string; resmiKod?: string; barkodNo: string; etkenMadde?: string };
/**
 * onay is 1 for an approved request and 0 for one that is not.
 */
type Request = { id: number; stokAdi: string; onay: number; istemMiktar: number };
type Count = { depo?: { id: number }; sayimTuru?: { id: number }; stokDevirTeslimDetayList?: CountLine[] };
/**
 * A null id marks a line that has not been stored yet. The counted amount may arrive as text and
 * is turned into a number on saving.
 */
type CountLine = {
  id: number | null;
  stok: { id: number };
  sayimMiktari?: number | string;
  stokDevirTeslim?: { id: number | null } | null;
};
type Ids = ServiceRequest<{ stokCikisList?: { id: number }[] }>;
/**
 * One change to a voucher's lines: the ids to remove and the lines to add, whose quantities come
 * as text.
 */
type Lines = {
  silinecekStokCikisDetayIdList?: number[];
  stokCikisDetayList?: (Row & { miktar: string; fis: { id: number } })[];
};

/**
 * Used as an alias, it lets every row pass, so a filter is accepted without narrowing the list.
 */
const always = () => true;
const countKinds = ['Nöbet Devri', 'Aylık Sayım', 'Yıl Sonu Sayımı', 'Narkotik İlaç Sayımı'];
const box = { birimDonusum: { olcuBirimi: { adi: 'ADET' } } };

/**
 * Goods between the stores: what one asks of another, counts at a change of shift, and what goes back to the main
 * stores. Narcotics are never approved on a phone: of a selection that holds some, only the rest goes through.
 */
export const area = defineArea(({ hospital, at, doneAt, day, collection, random }) => {
  // Ward stores come out with depoTuru 4 and main stores of the same collection with 1, while the
  // other main stores bring their own. The order counts, because seeded vouchers take the first
  // entry as their target.
  const stores = () => [
    ...collection<Store>('stores').rows.map((store) => ({
      ...store,
      depoTuru: store.birimId ? 4 : 1,
      depoHareketTuru: 1,
    })),
    ...collection<Code & { depoTuru: number }>('otherMainStores').rows,
  ];
  const wardStores = () => collection<Store>('stores').rows.filter(({ birimId }) => birimId);
  // Medicines come before consumables. countLines takes the first 45 entries and the equipment
  // list numbers by position, so both depend on this order.
  const stocks = () => [...collection<Stock>('stocks').rows, ...collection<Stock>('consumables').rows];
  const requests = () => collection<Request>('storeRequests');
  // Goes by the beginning of the stock name, in capitals. A narcotic whose name starts otherwise
  // has to be added to the pattern to be held back.
  const isNarcotic = ({ stokAdi }: Request) => /^(MORFİN|FENTANİL)/.test(stokAdi);
  // Draws a nurse of the store's unit anew at each call, so two calls for one store may give
  // different people. It needs a ward store, as the unit is looked up by birimId.
  const staff = ({ birimId }: Store) =>
    random.pick(hospital.nursesOf({ birim: hospital.byId.get(birimId) as Unit }));

  // Makes the handler for approving with 1 and for cancelling with 0, so both follow the same
  // checks.
  const approve =
    (onay: number) =>
    ({ body, account }: ServiceRequest<{ list?: number[] }>) => {
      // Ids that match no request are dropped silently; only a selection with nothing left is
      // refused.
      const chosen = (body.list ?? []).flatMap((id) => requests().find(id) ?? []);
      if (chosen.length === 0) refuse('Seçili kayıt yok.');
      // Looks at the whole selection before anything is written. One line already in the wanted
      // state refuses it all, so no part of it is changed.
      const twice = chosen.find((line) => line.onay === onay);
      if (twice) refuse(`${twice.stokAdi}: kayıt zaten bu durumda.`);
      // Narcotics are set aside when cancelling as well as when approving.
      const open = chosen.filter((line) => !isNarcotic(line));
      // Approval sets the quantity to the full amount asked for and notes who approved; cancelling
      // clears both.
      for (const { id, istemMiktar } of open)
        requests().update(
          id,
          {
            onay,
            miktar: onay ? istemMiktar : null,
            onaylayanAdSoyad: onay ? account.kimlik.adiSoyadi : null,
          },
          account,
        );
      // The call succeeds even if narcotics were held back, and the message tells of it. With
      // three chosen and one of them morphine, two are updated and the message is sent.
      return envelope(
        open.length < chosen.length
          ? { exception: { message: 'Narkotik ilaçlar eczanede imza karşılığı verilir.' } }
          : {},
      );
    };

  const vouchers = () => collection('issueVouchers');
  // Goes through same because the id comes from a path, while the lines hold the id of their
  // voucher.
  const voucherLines = (id: unknown) =>
    collection<Row & { id: number; fis: { id: number } }>('issueLines').rows.filter(({ fis }) =>
      same(fis.id, id),
    );
  // Sets or clears the group number of the chosen vouchers, depending on the function passed in.
  const setGroup =
    (number: () => number | null) =>
    ({ body, account }: Ids) => {
      // Called once before the loop, so the vouchers of one request share a single number. Calling
      // it inside would give each its own.
      const khGrupNo = number();
      for (const { id } of body.stokCikisList ?? []) vouchers().update(id, { khGrupNo }, account);
      return envelope({ khGrupNo });
    };
  // Raised before it is read, so the first number handed out is 5401. Seeded vouchers use 5390
  // plus the place of their store, which stays below that for up to eleven ward stores.
  let lastGroup = 5400;

  // Works out the lines of a fresh count without storing them. The amounts follow from position
  // and store, so asking again gives the same ones: for index 3 and store 2, kalan is (39 + 2) %
  // 40 = 1 and jenerikKalan is 40 + 21 = 61. A zero in nobetteCikilanMiktar becomes null.
  const countLines = (depoId: unknown) =>
    stocks()
      .slice(0, 45)
      .map((stok, index) => ({
        stok: { id: stok.id, adi: stok.adi, kodu: stok.kodu, barkodNo: stok.barkodNo },
        jenerikKalan: 40 + ((index * 7) % 50),
        kalan: (index * 13 + Number(depoId)) % 40,
        sayimMiktari: null,
        sonKullanmaTarihi: at(120 + index * 11, '00:00'),
        nobetteCikilanMiktar: index % 6 || null,
        jenerikAdi: stok.etkenMadde ?? stok.adi,
      }));
  const linesOfCount = (id: unknown) =>
    collection<Row & CountLine>('countLines').rows.filter((line) => same(line.stokDevirTeslim?.id, id));

  return {
    collections: {
      otherMainStores: {
        unsent: ['depoTuru', 'depoHareketTuru'],
        rows: () => [
          { adi: 'SERUM DEPOSU', depoTuru: 1, depoHareketTuru: 1 },
          { adi: 'TIBBİ SARF MALZEME ANA DEPOSU', depoTuru: 2, depoHareketTuru: 1 },
        ],
      },
      storeRequests: {
        unsent: ['depoId'],
        // The first ward store gets 24 requests and the others 7, so one store has a long list to
        // show.
        rows: () =>
          wardStores().flatMap((depo, place) =>
            random.times(place === 0 ? 24 : 7, (index) => {
              // The third request of each store is for morphine when the stock has any, so the
              // rule on narcotics has something to act on.
              const morphine = index === 2 ? stocks().find(({ adi }) => adi.startsWith('MORFİN')) : undefined;
              // Amounts are multiples of five. Some requests get two fewer than asked, which for
              // an amount of 5 leaves 3.
              const istemMiktar = random.int(1, 12) * 5;
              // Every third request has no group number, and the others fall into two groups per
              // store. Stepping by four keeps stores apart: the first has 5301 and 5302, the
              // second 5305 and 5306.
              const khGrupNo = index % 3 === 0 ? null : 5300 + place * 4 + (index % 3);
              const stokAdi = (morphine ?? random.pick(stocks())).adi;
              return {
                depoId: depo.id,
                stokAdi,
                istemMiktar,
                miktar: index % 5 === 1 ? istemMiktar - 2 : istemMiktar,
                tarih: doneAt(0, '07:15'),
                birim: box,
                gonderenDepo: consumables.includes(stokAdi)
                  ? 'TIBBİ SARF MALZEME ANA DEPOSU'
                  : 'ANA ECZANE DEPOSU',
                istemGecenGun: index === 4 ? 12 : index % 4,
                onay: index % 6 === 5 ? 1 : 0,
                khGrupNo,
                onayAciklama: index % 5 === 1 ? 'Depoda kalan kadar' : '',
                ...(khGrupNo && { khETar: doneAt(0, '07:20'), khEczaciHazirladiYapan: 'SELİN ÖZKAN' }),
              };
            }),
          ),
      },
      countKinds: () => countKinds.map((adi) => ({ adi })),
      // Each ward store gets a count for today and the two days before. The older ones are handed
      // over and received; today's is handed over in every third store and received in none, so
      // each stage of the process occurs.
      stockHandOvers: () =>
        wardStores().flatMap((depo, place) =>
          [0, 1, 2].map((daysAgo) => ({
            depo,
            sayimTuru: collection<Code>('countKinds').rows[place % countKinds.length],
            raporTarihi: doneAt(-daysAgo, '08:00'),
            ...((daysAgo > 0 || place % 3 === 0) && {
              teslimEdenPersonel: staff(depo),
              teslimEdilenTarih: doneAt(-daysAgo, '08:10'),
            }),
            ...(daysAgo > 0 && { teslimAlanPersonel: staff(depo), teslimAlinanTarih: at(-daysAgo, '08:25') }),
          })),
        ),
      countLines: {
        unsent: catalogueMembers('stok', 'turu'),
        // Takes the first 12 of the worked-out lines for each count. The counted amount equals
        // what remains, except that 0 becomes 1, and it has to be written after the spread, which
        // brings a null.
        rows: () =>
          // One that a user has entered in the meantime is of a main store, and has its own lines.
          collection<{ id: number; depo: Store }>('stockHandOvers')
            .rows.filter(({ depo }) => depo.birimId)
            .flatMap((record) =>
              countLines(record.depo.id)
                .slice(0, 12)
                .map((line) => ({
                  ...line,
                  sayimMiktari: line.kalan || 1,
                  stokDevirTeslim: { id: record.id },
                })),
            ),
      },
      issueVouchers: {
        unsent: ['tahakkukDurumu'],
        // Codes leave ten places per store for its five vouchers, so they do not collide: the
        // fourth voucher of the third store is 24000 + 20 + 3 = 24023. The last voucher of each
        // store is dated three days back.
        rows: () =>
          wardStores().flatMap((depo, place) =>
            random.times(5, (index) => ({
              kodu: 24_000 + place * 10 + index,
              yil: day().slice(-2),
              formType: 10,
              tasinirNo: `T-${place + 1}${index + 10}`,
              tarih: doneAt(index < 4 ? 0 : -3, '09:30'),
              depo,
              hedefDepo: stores()[0],
              aciklama: index === 1 ? 'Miadı yaklaşan ilaçlar ana depoya iade edilmiştir.' : '',
              vemrHareketTuru: 2,
              vemrGonderimDurumu: index % 2 === 0,
              tahakkukDurumu: (index % 2) + 1,
              khGrupNo: index === 0 ? 5390 + place : null,
              tutar: 1250.5 + index * 100,
              ekul: { kullanici: hospital.accountOf(staff(depo)) },
            })),
          ),
      },
      issueLines: {
        unsent: ['fis', ...catalogueMembers('stok', 'kodu', 'turu', 'barkodNo')],
        // The vouchers get one to four lines in turn. Quantity grows by five with each line and
        // the total follows from it: the third line has 10 pieces at 12.4, which makes 124.
        rows: () =>
          // One that a user has entered in the meantime has no number yet, and begins without lines.
          vouchers()
            .rows.filter(({ tasinirNo }) => tasinirNo)
            .flatMap((fis, place) =>
              random.some(stocks(), (place % 4) + 1).map((stok, index) => ({
                fis: { id: fis.id },
                miktar: index * 5,
                tarih: fis.tarih,
                birim: box,
                stok,
                barkodNo: stok.barkodNo,
                sonKullanmaTarihi: at(60 + index * 30, '00:00'),
                birimFiyat: 12.4,
                tutar: index * 5 * 12.4,
                girisDetay: { id: 880_000 + place },
                ekul: { kullanici: hospital.accountOf(staff(fis.depo as Store)) },
                etar: fis.tarih,
              })),
            ),
      },
    },
    lists: {
      'system/list/stockWarehouse': { from: stores },
      'system/list/stockStorageUnauthorized2': { from: stores },
      'stock/list/stokOrderServisKabulStokOrderServisKabulList': {
        from: 'storeRequests',
        aliases: { onayDurumu: 'onay' },
      },
      'stock/list/stokOrderServisKabulDepoDepoKhGrupNoKayitList2': {
        from: () => {
          // Turns request lines into one row per group number and approval state. The id is
          // replaced by the group number, since that is what the list hands out.
          const numbered = requests().rows.filter((line) => (line as Row).khGrupNo) as Row[];
          // A number may hold both approved lines and others.
          const groups = new Map(
            numbered.map((line) => [`${line.khGrupNo} ${line.onay}`, { ...line, id: line.khGrupNo }]),
          );
          // A later line with the same key replaces the earlier one in the map, so the last line
          // stands for its group. With onay in the key, the filter on approval finds a mixed group
          // in both states, under the same id.
          return [...groups.values()];
        },
        aliases: { onayDurumu: 'onay', khGrupNoDurumu: always, khSelectListSecimiIcin: always },
        map: ({ id }) => ({ id }),
      },
      'system/list/post/stokDevirTeslimSayimTurleri': 'countKinds',
      'stock/list/post/StokDevirTeslim': 'stockHandOvers',
      'stock/list/post/stock/StokDevirTeslim': {
        // The store is read out of the filter because the lines are worked out for it. They carry
        // no depoId of their own, which is why that filter must then let everything pass.
        from: ({ body }) =>
          countLines((body as ListQuery).filter?.find(({ property }) => property === 'depoId')?.value),
        aliases: {
          depoId: always,
          devirTeslimEdilecek: always,
          // Compares whether anything is left with the wanted value, so true finds lines with
          // stock and false those without.
          stokDurumu: ({ kalan }, wanted) => same(Number(kalan) > 0, wanted),
          ilacOzellikId: ({ stok }, wanted) =>
            [wanted].flat().some((id) => same((stok as Stock).id % 5, Number(id) % 5)),
        },
      },
      'stock/get/StokCikisServisDepoAnaDepoTransfer/getKayitList': {
        from: 'issueVouchers',
        aliases: {
          // A wanted 0 stands for no restriction; any other value must equal the voucher's own.
          tahakkukDurumu: ({ tahakkukDurumu }, wanted) => same(wanted, 0) || same(tahakkukDurumu, wanted),
          'birimSevk.hastaGelis.kodu': always,
        },
      },
      'stock/list/equipments2/:depoId/:kind': {
        // The store goes into the id, so the same article has another id in each store: index 7 in
        // store 3 gives 3007. The ids stay distinct as long as there are no more than 1000
        // articles.
        from: ({ params }) =>
          stocks().map((stok, index) => ({
            id: Number(params.depoId) * 1000 + index,
            stokId: stok.id,
            stokAdi: stok.adi,
            stokKodu: stok.kodu,
            kodu: stok.kodu,
            resmiKod: stok.resmiKod ?? null,
            barkodNo: stok.barkodNo,
            biyomedikalTur: consumables.includes(stok.adi) ? 'SARF' : 'İLAÇ',
            detay: folded(stok.adi),
            depoId: Number(params.depoId),
            birimId: 1,
            birimCarpani: 1,
          })),
        aliases: { hedefDepoId: always },
        map: (row) => withUnsent(row, ['kodu', 'biyomedikalTur', 'detay']),
      },
    },
    answers: {
      'stock/approval/stokGirisServisDepo': approve(1),
      'stock/cancel/stokgirisservisdepo': approve(0),

      'stock/setTeslimIslemi/StokDevirTeslim/:userName/:id/:action': ({ params, user, account }) => {
        const record =
          collection('stockHandOvers').find(params.id) ?? refuse('Devir teslim kaydı bulunamadı.');
        // Action 1 hands the count over, 2 receives it and 3 takes the handing over back. Any
        // other number finds no entry and leads to an update without changes.
        const change = {
          1: { teslimEdenPersonel: user, teslimEdilenTarih: at() },
          2: { teslimAlanPersonel: user, teslimAlinanTarih: at() },
          3: { teslimEdenPersonel: null, teslimEdilenTarih: null },
        }[Number(params.action)];
        // A count can be received only after somebody has handed it over. Handing over and taking
        // back have no such condition.
        if (same(params.action, 2) && !record.teslimEdenPersonel) refuse('Sayım henüz teslim edilmemiş.');
        collection('stockHandOvers').update(params.id, change ?? {}, account);
        return null;
      },
      'DELETE stock/delete/StokDevirTeslim/:id': ({ params }) => {
        // The count itself goes first, so an unknown id is refused before any line is touched.
        if (!collection('stockHandOvers').remove(params.id)) refuse('Silinecek kayıt bulunamadı.');
        // linesOfCount returns a filtered copy, so removing lines during the loop does not disturb
        // it. Without this step the lines would outlive their count.
        for (const { id } of linesOfCount(params.id)) collection('countLines').remove(id);
        return null;
      },
      'stock/get/kayitListByStokDevirTeslimID/:id': ({ params }) =>
        linesOfCount(params.id).map((line) => ({ ...line, stokDevirTeslim: { id: Number(params.id) } })),
      'stock/save/stock/StokDevirTeslim': ({ body, account }: ServiceRequest<Count>) => {
        const { stokDevirTeslimDetayList: lines = [], depo, sayimTuru } = body;
        if (!depo?.id || !sayimTuru?.id) refuse('Depo ve sayım türü zorunludur.');
        // The first line alone tells whether an existing count is changed or a new one begun. An
        // empty list of lines therefore creates a new count.
        const known = lines[0]?.stokDevirTeslim?.id;
        if (known && !collection('stockHandOvers').find(known)) refuse('Değiştirilecek kayıt bulunamadı.');
        // A known count keeps its own store, kind and report time; those in the body are used only
        // for a new one.
        const id =
          known ??
          collection<{ id: number }>('stockHandOvers').create({ depo, sayimTuru, raporTarihi: at() }, account)
            .id;
        for (const line of lines) {
          // The id of the count is put on each line here, because the lines of a new count could
          // not know it before.
          const whole = { ...line, sayimMiktari: Number(line.sayimMiktari), stokDevirTeslim: { id } };
          if (line.id === null) collection('countLines').create(whole, account);
          else collection('countLines').update(line.id, whole, account);
        }
        return { id };
      },

      'stock/set/depoAmbar/calismaDepo': () => null,
      'stock/update/StokCikisServisDepoImhaHek/khGrupNoUret': setGroup(() => ++lastGroup),
      'stock/update/StokCikisServisDepoImhaHek/khGrupNoBosalt': setGroup(() => null),
      'stock/update/KagitsizHastane/depoDepoTeslimSurecleriKaydet': ({
        body,
        account,
      }: ServiceRequest<{ islemTuru?: number; islemYapilacakKayitlarList?: number[] }>) => {
        const numbers = body.islemYapilacakKayitlarList ?? [];
        // Type 3 notes only the time the porter took the goods. Any other type records the
        // delivery, with its time and the name of the signed-in user.
        const change =
          body.islemTuru === 3
            ? { porterAlmaETar: at() }
            : { teslimEtOnayTarihi: at(), klinikTeslimEtYapan: account.kimlik.adiSoyadi };
        // The numbers sent are group numbers, not voucher ids, so one number updates all vouchers
        // of its group. The message counts the groups sent, not the vouchers changed.
        for (const { id } of vouchers().rows.filter(({ khGrupNo }) =>
          numbers.some((no) => same(no, khGrupNo)),
        ))
          vouchers().update(id, change, account);
        return envelope({ message: `${numbers.length} grup için işlem yapıldı.` });
      },

      'stock/get/StokCikisServisDepoAnaDepoTransfer/:id': ({ params }) =>
        vouchers().find(params.id) ?? refuse('Fiş bulunamadı.'),
      'stock/create/StokCikisServisDepoAnaDepoTransfer': ({ body, account }) => {
        if (!body.hedefDepo) refuse('Hedef depo seçiniz.');
        // The next code is one above the highest so far. It is written after the body's members,
        // so a code sent by the client has no effect.
        const kodu = Math.max(...vouchers().rows.map((row) => Number(row.kodu))) + 1;
        return vouchers().create({ ...body, kodu }, account);
      },
      'stock/delete/StokCikisServisDepoAnaDepoTransfer/:id': ({ params }) => {
        // A voucher with lines is refused, so its lines have to be removed first and none is left
        // without its voucher.
        if (voucherLines(params.id).length > 0) refuse('Çıkışı olan fiş silinemez.');
        vouchers().remove(params.id);
        return null;
      },
      'stock/getKayitDetayList/StokCikisServisDepoAnaDepoTransfer/:id': ({ params }) => ({
        stokCikisDetayList: voucherLines(params.id),
      }),
      'stock/update/StokCikisServisDepoAnaDepoTransfer': ({ body, account }: ServiceRequest<Lines>) => {
        // Removals run before additions, so a changed line can be sent as the old id to remove and
        // a new line to add.
        for (const id of body.silinecekStokCikisDetayIdList ?? []) collection('issueLines').remove(id);
        // The unit sent with a line is dropped and box is stored instead, as in the seeded lines.
        // Each line given here is created anew, never updated.
        for (const { birim: _, ...line } of body.stokCikisDetayList ?? []) {
          const miktar = Number(line.miktar);
          if (Number.isNaN(miktar)) refuse('Miktar sayı olmalıdır.');
          collection('issueLines').create({ ...line, miktar, birim: box }, account);
        }
        return null;
      },
    },
  };
});
