import type { EnumItem, Identity } from '@/core/records/person';

/** The signed-in user as the sign-in answer tells it, with the organisation and the socket address. */
export interface SignedInUser {
  kullanici?: { id?: number; kullaniciAdi?: string; kimlik?: Identity };
  personelID?: number;
  /** The staff kind: 1 is a physician. */
  personelTuru?: number | string;
  personelUzmanlikKodu?: string;
  /** Number of the staff card. */
  personelPdksKartNo?: string | number;
  /** National identity number. */
  kullaniciTcNo?: string | number;
  modulYetkiList?: { yetkiId?: string | number }[] | null;
  yetkiList?: unknown[];
  isAdmin?: boolean;
  ulke?: EnumItem;
  il?: EnumItem;
  /** Address of the service's node. */
  Host?: string;
  organisationId?: number;
  webSocketAddress?: string;
}
