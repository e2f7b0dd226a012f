import type { IconComponent } from '@/components/widgets/basics/Label';
import { Modules } from '@/core/codes';
import type { SignedInUser } from '@/core/session/user';
import { Icons } from '@/core/theme/Icons';

interface ModuleTile {
  /** The caption; also names the module's menu. */
  adi: string;
  id: string;
  icon: IconComponent;
}

const tiles: ModuleTile[] = [
  { adi: 'Ameliyathane', id: Modules.AMELIYAT, icon: Icons.Surgery },
  { adi: 'Danışma', id: Modules.DANISMA, icon: Icons.Danisma },
  { adi: 'Diğer', id: Modules.DIGER, icon: Icons.Settings },
  { adi: 'Eczane', id: Modules.ECZANE, icon: Icons.Pharmacy },
  { adi: 'Görüntüleme', id: Modules.GORUNTULEME, icon: Icons.Xray },
  { adi: 'Hasta Geliş', id: Modules.HASTAKABUL, icon: Icons.PatientArrival },
  { adi: 'Hemodiyaliz', id: Modules.DIYALIZ, icon: Icons.Hemodialysis },
  { adi: 'Kalite', id: Modules.KALITE, icon: Icons.LineChart },
  { adi: 'Klinik', id: Modules.KLINIK, icon: Icons.Clinic },
  { adi: 'Nükleer Tıp', id: Modules.NUKLEERTIP, icon: Icons.Nuclear },
  { adi: 'Poliklinik', id: Modules.POLIKLINIK, icon: Icons.Policlinic },
];

/** The modules that a user holds a right to. The service sends the codes as numbers and as texts. */
export function getModulList({ modulYetkiList }: SignedInUser): ModuleTile[] {
  const rights = new Set(modulYetkiList?.map(({ yetkiId }) => String(yetkiId)));
  return tiles.filter(({ id }) => rights.has(id));
}
