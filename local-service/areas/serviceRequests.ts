/*
 * Offers the catalogue of services through groups and panels, tells which rules a chosen service
 * brings, and records what is finally requested. Ids are worked out once from the order of the
 * seed data, and the answers look services, panels and sets up by them. An asked item names either
 * one service code or a set, and expanded turns both into services for the rule lines as well as
 * for the saving. Saving one body may create consultations, a laboratory sample, radiology
 * requests and patient services, all tied to the referral that the item names.
 */
import { formGroups, type ServiceSeed, serviceGroups, services, serviceTypes } from '../data/services';
import { defineArea, refuse } from '../engine/area';
import { withOnly, withUnsent } from '../engine/unsent';
import { same } from '../engine/values';
import type { Account, Referral, Staff } from '../hospital';
import { newSample } from './laboratory';
import { askedFor } from './polyclinic';

/**
 * One asked item. It names a single service by makroKodu or a whole set by makroGrupId; the kons
 * members matter only for a consultation.
 */
type Asked = {
  makroKodu?: string;
  makroGrupId?: number;
  konsIstemSebebi?: string;
  konsAcil?: number;
  konsYerinde?: number;
  hastaHizmet?: {
    istemTarihi?: string;
    miktar?: number;
    birimSevk?: { id?: number };
    yapanBirim?: { id?: number } | null;
    yapanPersonel?: { id?: number } | null;
  };
};

/**
 * The id is the place in the seed list, starting at 1, so reordering the seeds changes the ids
 * that clients have already been given.
 */
const numbered = services.map((seed, index) => ({ ...seed, id: index + 1 }));
type Service = (typeof numbered)[number];

/**
 * A part matches the beginning of a code or any piece of a name, with case respected. Since the
 * catalogue itself is filtered, a service matched by two parts still comes once, and an empty list
 * of parts brings nothing.
 */
const within = (parts: string[]) =>
  numbered.filter(({ kodu, adi }) => parts.some((part) => kodu.startsWith(part) || adi.includes(part)));

/**
 * A panel id holds its group: the third panel of group 2 gets 2 * 100 + 2 = 202. Panels are later
 * looked up without their group, so these ids must differ across groups, which holds up to 100
 * panels in each.
 */
const groups = formGroups.map((group, index) => ({
  ...group,
  id: index + 1,
  panels: group.panels.map((panel, at) => ({ ...panel, id: (index + 1) * 100 + at })),
}));

/**
 * The official code is the service code with everything but digits removed, so L100220 gives
 * 100220. needs is spread last and would override a member of the same name.
 */
const serviceOf = ({ id, kodu, adi, tur, gilPuan, needs }: Service) => ({
  id,
  kodu,
  adi,
  hizmet: {
    id,
    hizmetTuru: serviceTypes[tur],
    gilPuan,
    sutResmiKoduGuncel: kodu.replace(/\D/g, ''),
    ...needs,
  },
});

/**
 * The inner id is shifted by 5000, so service 11 has 5011 inside and 11 outside. hizmetVar is 1
 * for multiples of 11, which makes service 11 marked and service 12 not.
 */
const itemOf = (service: Service) => ({
  id: service.id,
  detayList: {
    id: 5000 + service.id,
    kodu: service.kodu,
    koduAdi: service.adi,
    hizmetVar: service.id % 11 === 0 ? 1 : 0,
    makro: { hizmet: { ...service.needs } },
  },
});

/**
 * Sets get ids from 9000 upwards to stand in one list with single services. hizmetMakroGrup keeps
 * the unshifted id, which is the one that expanded compares with makroGrupId.
 */
const setOf = ({ id, adi }: (typeof serviceGroups)[number]) => ({
  id: 9000 + id,
  detayList: { id: 9000 + id, kodu: `SET${id}`, koduAdi: adi, hizmetMakroGrup: { id } },
});

/**
 * A set id takes precedence over a code. An unknown set or code gives an empty list instead of a
 * refusal, so such an item simply adds nothing.
 */
const expanded = ({ makroKodu, makroGrupId }: Asked): ServiceSeed[] => {
  if (makroGrupId) {
    const set = serviceGroups.find(({ id }) => same(id, makroGrupId));
    return within(set?.services ?? []);
  }
  return numbered.filter(({ kodu }) => kodu === makroKodu);
};

/**
 * Object.values reads an array and an object with arbitrary keys alike, so the body may be either.
 */
const askedIn = (body: object) => Object.values(body) as Asked[];

const panelOf = (id: unknown) => groups.flatMap(({ panels }) => panels).find((panel) => same(panel.id, id));

/** What can be asked for, which rules hold for it, and the requests themselves. */
export const area = defineArea(({ hospital, at, collection, random }) => {
  const referralOf = ({ hastaHizmet }: Asked): Referral =>
    hospital.referral(hastaHizmet?.birimSevk?.id) ?? refuse('Hastanın sevk kaydı bulunamadı.');

  // Both may be missing. A request then stores null for the performer, whereas a consultation
  // insists on the unit.
  const performersOf = ({ hastaHizmet }: Asked) => ({
    unit: hospital.units.find(({ id }) => same(id, hastaHizmet?.yapanBirim?.id)),
    staff: hospital.staff.find(({ id }) => same(id, hastaHizmet?.yapanPersonel?.id)),
  });

  /** Only services with rules, and those that stand for several, bring lines. */
  const linesOf = (asked: Asked) => {
    const birimSevk = referralOf(asked);
    const { hastaGelis } = birimSevk;
    // The chain of ?? decides step by step: a service with rules passes, then any member of an
    // asked set, and a single service without rules only if its code is L100220.
    return expanded(asked)
      .filter(({ kodu, rules }) => rules ?? asked.makroGrupId ?? kodu === 'L100220')
      .map(({ kodu, adi, rules }) => ({
        makroKodu: kodu,
        makroAdi: adi,
        hizmetTurGrubu: 1,
        ...rules,
        hastaHizmet: {
          birimSevk: {
            id: birimSevk.id,
            hastaGelis: { id: hastaGelis.id, hasta: { id: hastaGelis.hasta.id } },
          },
          yapanBirim: withOnly(birimSevk.birim, ['id']),
        },
      }));
  };

  // Opens a new referral for the same patient visit at the asked unit and files an examination for
  // it. The referral asked from is kept inside as ustBirimSevk, so the two stay linked.
  const consult = (asked: Asked, istemSebebi: string, account: Account) => {
    const ustBirimSevk = referralOf(asked);
    // A default in destructuring is evaluated only when the value is undefined, so the refusal
    // happens just when no unit was found.
    const { unit = refuse('Konsültasyon hangi birimden isteniyor?'), staff } = performersOf(asked);
    const konsultasyon = {
      acil: asked.konsAcil ?? 0,
      yerinde: asked.konsYerinde ?? 0,
      istemSebebi,
      sonucAciklama: '',
      birimSevk: { ustBirimSevk, ekul: { kullanici: account } },
    };
    const birimSevk = hospital.refer(ustBirimSevk.hastaGelis, unit, staff);
    collection('examinations').create(askedFor(birimSevk, konsultasyon), account);
  };

  const image = (birimSevk: Referral, risOrderKodAdi: string, istemTarihi: string, account: Account) => {
    // One number serves as order id and, with RD before it, as accession number: 123456 goes with
    // RD123456.
    const risOrderId = random.int(100_000, 999_999);
    collection('radiologyRequests').create(
      {
        isteyenBirimSevk: birimSevk,
        birimSevk,
        risOrderId,
        sftOrderId: 0,
        accessionNumber: `RD${risOrderId}`,
        risEntegrasyonTipi: 1,
        risOrderKodAdi,
        pacsGoruntu: 0,
        istemTarihi,
      },
      account,
    );
  };

  const request = (asked: Asked, user: Staff, account: Account) => {
    const birimSevk = referralOf(asked);
    const { unit, staff } = performersOf(asked);
    // The defaults are now and a quantity of one. They are worked out once, so the services of a
    // set share the same time and quantity.
    const { istemTarihi = at(), miktar = 1 } = asked.hastaHizmet ?? {};
    return expanded(asked).map(({ kodu, adi, tur }) => {
      // An imaging service gets a radiology request in addition to its patient service, not in
      // place of it.
      if (tur === 'imaging') image(birimSevk, adi, istemTarihi, account);
      return collection('patientServices').create(
        {
          birimSevk,
          makroKoduAdi: `${kodu} ${adi}`,
          isteyenBirim: birimSevk.birim.adi,
          isteyenPersonel: user.adiSoyadi,
          yapanBirim: unit?.adi ?? null,
          yapanPersonel: staff?.adiSoyadi ?? null,
          miktar,
          onay: false,
          onayTarihi: null,
          istemTarihi,
        },
        account,
      );
    });
  };

  return {
    lists: {
      'system/list/serviceTypes': { from: () => Object.values(serviceTypes) },
      'definition/list/serviceMacroTransactions': {
        from: () => numbered.map(serviceOf),
        map: (macro) => withUnsent(macro, ['hizmet.id', 'hizmet.girisAciklamaZorunlu']),
      },
    },
    answers: {
      'GET definition/list/processFormGroupList/:userId': () =>
        groups.map(({ panels: _, ...group }) => ({ ...group, merkezLaboratuvar: false })),
      'definition/list/processFormPanelList/:groupId': ({ params }) =>
        groups.find(({ id }) => same(id, params.groupId))?.panels.map(({ id, adi }) => ({ id, adi })) ?? [],
      'definition/list/processFormPanelDetailList/:panelId/:patientId': ({ params }) => {
        const panel = panelOf(params.panelId);
        // The nursing care panel, recognised by its name, also offers the sets after its single
        // services. Renaming the panel in the data would lose them.
        const sets = panel?.adi === 'Hemşirelik Bakımı' ? serviceGroups.map(setOf) : [];
        return [...within(panel?.services ?? []).map(itemOf), ...sets];
      },
      'definition/list/processFormPanelDetailListByGroupId/:groupId': ({ params }) => {
        const group = groups.find(({ id }) => same(id, params.groupId));
        // The search parts of the group's panels are joined before the catalogue is filtered, so a
        // service found in two panels is listed once.
        return within(group?.panels.flatMap((panel) => panel.services) ?? []).map((service) =>
          withUnsent(itemOf(service), ['id', 'detayList.hizmetVar']),
        );
      },

      'medical/add/patientService/': ({ body }) => askedIn(body).flatMap(linesOf),
      'medical/create/patientServices': ({ body, user, account }) => {
        const asked = askedIn(body);
        // The presence of a reason makes an item a consultation, and an empty text counts as
        // present. Such an item is also requested as a service below.
        for (const { konsIstemSebebi, ...one } of asked)
          if (konsIstemSebebi !== undefined) consult(one, konsIstemSebebi, account);
        // Laboratory tests of the whole body are gathered into one sample, filed under the
        // referral of the first item. Three items with one test each thus give one acceptance with
        // three names.
        const tests = asked.flatMap(expanded).filter(({ tur }) => tur === 'laboratory');
        if (asked[0] && tests.length > 0) {
          const names = tests.map(({ adi }) => adi);
          collection('labAcceptances').create(newSample(referralOf(asked[0]), names, at(), random), account);
        }
        return asked.flatMap((one) => request(one, user, account));
      },
    },
  };
});
