/** Records of people, units and code lists as they stand inside nearly every record of the service. */

export interface EnumItem {
  id: number;
  adi: string;
}

export interface Identity {
  id?: number;
  adi?: string;
  soyadi?: string;
  adiSoyadi?: string;
  tcKimlikNo?: string | number;
  cinsiyet?: EnumItem | number;
  kanGrubu?: EnumItem | number;
  kanGrubuAdi?: string;
  dogumTarihi?: string;
  yas?: number | string;
}

export interface Staff {
  id?: number;
  adiSoyadi?: string;
  kimlik?: Identity;
}

/** `ekul` and `dkul`: who entered and who changed a record. */
export interface AuditUser {
  id?: number;
  kullanici?: { id?: number; kimlik?: Identity };
}

export interface AuditFields {
  etar?: string;
  ekul?: AuditUser;
  dtar?: string;
  dkul?: AuditUser;
}

export interface Unit {
  id?: number;
  adi?: string;
  uzmanlikKodu?: string;
  /** The unit group. */
  grubu?: number;
}

export const userName = (by: AuditUser | undefined): string => by?.kullanici?.kimlik?.adiSoyadi ?? '';

/** A digital file names who entered it by a text or by the user's record. */
export const uploaderName = (by: string | AuditUser | undefined) =>
  typeof by === 'string' ? by : userName(by);

export const staffName = (staff: Staff | undefined): string =>
  staff?.kimlik?.adiSoyadi ??
  staff?.adiSoyadi ??
  [staff?.kimlik?.adi, staff?.kimlik?.soyadi].filter(Boolean).join(' ');

/** The name of a code; ids arrive as numbers and as texts. */
export const codeName = (list: readonly EnumItem[] | undefined, id: unknown): string =>
  id === undefined || id === null ? '' : (list?.find((item) => String(item.id) === String(id))?.adi ?? '');
