/*
 * Answers lookups over the hospital's units, rooms, staff and medicines without changing them. A
 * list takes its rows from a from function or a named collection, may test filters through
 * aliases, and may cut the rows down with a map. The aliases need the whole row: the employees
 * list filters by turu and bransGrup although its map names neither. The stocks collection is
 * built here from the medicine table and is also read by the stock movements area.
 */
import { medicines } from '../data/medicines';
import { barcodeOf, hasPackCode } from '../data/treatmentPlans';
import { branches } from '../data/units';
import { defineArea, type ServiceRequest } from '../engine/area';
import type { Aliases } from '../engine/listQuery';
import { withOnly } from '../engine/unsent';
import { folded, type Row, same } from '../engine/values';
import type { Bed, Code, Staff, Unit } from '../hospital';

/**
 * Percent signs are taken out of the wanted part, so a pattern such as "%ali%" becomes a plain
 * search for "ali" anywhere in the text. A part made of percent signs alone ends up empty, and
 * every text contains that.
 */
const contains = (text: unknown, part: unknown) => folded(text).includes(folded(part).replaceAll('%', ''));

/**
 * Builds a row mapper for a list. The id goes in ahead of the named members, so no caller has to
 * remember it.
 */
const only =
  (...members: string[]) =>
  (row: Row) =>
    withOnly(row, ['id', ...members]);
const named = only('adi');
const person = only('adiSoyadi', 'kimlik');

/** What the search-and-pick lists look for: units, rooms, staff, medicines and request targets. */
export const area = defineArea(({ hospital, collection }) => {
  const withBeds = () => hospital.unitsOf('clinic', 'intensiveCare', 'observation');

  // Takes the first staff member of turu 1 in the unit's branch. A branch without one falls back
  // to the second entry of hospital.staff, so the order of that list matters.
  const headOf = (unit: Unit) => {
    const { id, kimlik } =
      hospital.staff.find(({ turu, bransGrup }) => turu === 1 && bransGrup.id === unit.bransGrup.id) ??
      (hospital.staff[1] as Staff);
    return { id, kimlik };
  };
  // The two flags compare by object identity: the unit passed in must be the very object unitsOf
  // returns, as a copy would get 0 and false.
  const unitRow = (unit: Unit) => ({
    ...unit,
    personel: headOf(unit),
    musahadeBirimi: hospital.unitsOf('observation').includes(unit) ? 1 : 0,
    isKonsultasyonIstemForm: hospital.unitsOf('polyclinic').includes(unit),
  });

  /** A branch is named by its own id or by that of one of its units. */
  const ofBranch = ({ bransGrup }: { bransGrup?: Code }, wanted: unknown) =>
    [wanted]
      .flat()
      .some((id) =>
        same(bransGrup?.id, hospital.units.find((unit) => same(unit.id, id))?.bransGrup.id ?? id),
      );
  // Both branch filters go through ofBranch, which accepts one id or an array. An id is looked up
  // among the units first and taken as a branch id only when no unit has it.
  const staffAliases: Aliases = { 'p.turu': 'turu', 'g.bransGrup.id': ofBranch, 'c.id': ofBranch };
  // The branch is repeated under a capitalised BransGrup for the doctors list. The original
  // bransGrup has to stay, because ofBranch reads it.
  const physicians = {
    from: () => hospital.staffOf('physician').map((staff) => ({ ...staff, BransGrup: staff.bransGrup })),
    aliases: staffAliases,
  };

  return {
    collections: {
      // Code and barcode both follow from the place in the medicine table: the first entry becomes
      // ILC0001 with barcodeOf(1). Inserting a medicine in the middle therefore renumbers those
      // after it.
      stocks: () =>
        medicines.map(([adi, etkenMadde, resmiKod], index) => ({
          kodu: `ILC${String(index + 1).padStart(4, '0')}`,
          adi,
          resmiKod,
          turu: 1,
          ruviMalzeme: { malzemeKoduAdi: `${resmiKod} ${adi}` },
          etkenMadde,
          barkodNo: barcodeOf(index + 1),
          zorunluKarekod: Number(hasPackCode(adi)),
        })),
    },
    lists: {
      'system/list/unitClinicBedAuthority': { from: withBeds, map: named },
      'system/list/birim': { from: () => hospital.units.map(unitRow), map: named },
      'system/list/units': { from: () => hospital.units, map: named },
      'system/list/operatingRooms': { from: () => hospital.unitsOf('operatingRoom'), map: named },
      'system/list/unitPolyclinics': {
        from: () => hospital.unitsOf('polyclinic', 'emergency', 'dialysis'),
        map: named,
      },
      'system/list/unitRooms': {
        // Several beds can share one room, so the Set keeps each room object once. Operating
        // tables are added because their rooms are not among those of the beds' list.
        from: () => [
          ...new Set([...hospital.beds, ...collection<Bed>('operatingTables').rows].map(({ oda }) => oda)),
        ],
        map: only('odaNo'),
      },
      'system/list/birimYatakDolulukList': {
        from: withBeds,
        aliases: { birimSevkId: () => true },
        map: only('adi', 'uzmanlikKodu'),
      },
      'definition/list/unitRecords': {
        from: () => hospital.units.map(unitRow),
        map: only('adi', 'bransGrup', 'personel'),
      },

      'system/list/nurses': { from: () => hospital.staffOf('nurse'), map: person },
      'system/list/personels': { from: () => hospital.staff, aliases: staffAliases, map: person },
      'system/list/employees': { from: () => hospital.staff, aliases: staffAliases, map: only('kimlik') },
      'system/list/doctors': { ...physicians, map: only('adiSoyadi', 'kimlik', 'BransGrup') },
      'system/list/branchGroupDoctors': { ...physicians, map: person },
      'surgery/list/guvenliCerrahiSorumluPersonel': { from: () => hospital.staff, map: person },
      'administration/list/users': {
        // adiSoyadi is written after the account's members, so the staff member's name wins if the
        // account has one too.
        from: () =>
          hospital.staff.map((staff) => ({ ...hospital.accountOf(staff), adiSoyadi: staff.adiSoyadi })),
      },

      'system/list/stock': { from: 'stocks', map: only('kodu', 'adi') },
      'system/list/stokEtkenMaddeJoinStok': {
        // Here adi is the active ingredient and stokAdi the medicine, the reverse of what adi
        // means in the stocks collection.
        from: () => medicines.map(([stokAdi, adi], index) => ({ id: index + 1, adi, stokAdi })),
      },

      'definition/list/consultationActingBranches/:birimSevkId': {
        // Without a searchName the wanted part is an empty text, which leaves the branches
        // unfiltered.
        from: ({ query }) =>
          Object.values(branches).filter(({ adi }) => contains(adi, query.searchName ?? '')),
      },
    },
    answers: {
      'system/list/post/clinicUnitsByUnitName': ({ body }: ServiceRequest<{ unitName?: string }>) =>
        hospital
          .unitsOf('clinic', 'intensiveCare')
          .filter(({ adi }) => contains(adi, body.unitName ?? ''))
          .map(named),
      'GET system/list/branchGroupDoctorsByDoctorName/:name': ({ params }) =>
        hospital
          .staffOf('physician')
          .filter(({ adiSoyadi }) => contains(adiSoyadi, params.name ?? ''))
          .map(person),
    },
  };
});
