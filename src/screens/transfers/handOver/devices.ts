/** A device or need of the patient; each side of a hand-over notes it in fields of its own. */
interface TransferDevice {
  label: string;
  /** How the names of its fields begin. */
  flag: string;
  date: string;
  days: string;
}

const device = (
  label: string,
  flag: string,
  date = `${flag}Tarih`,
  days = `${flag}KacinciGun`,
): TransferDevice => ({ label, flag, date, days });

const TransferDeviceTable = [
  device('İdrar Sondası', 'idrarSondasi'),
  device('Nazogastrik Sonda', 'nazogastrikSonda'),
  device('IV Kanül', 'ivKanul'),
  device('CVP Katateri', 'cvpKatateri'),
  device('Arter Kanülü', 'arterKanulu'),
  device('Entübasyon Tüpü', 'entubasyonTupu'),
  device('Trakeostomi Kanülü', 'trakeostomiKanulu', 'trakeostomiKanulTarih', 'trakeostomiKanulGun'),
  device('Drenler', 'drenler'),
  device('Pansuman İhtiyacı', 'pansumanIhtiyaci'),
  device('Basınç Yarası', 'dekubutUlseri'),
];

export const GIVING = 'TeslimEden';
export const TAKING = 'TeslimAlan';

/** How the names of a side's fields end. */
export type Side = typeof GIVING | typeof TAKING;

/** The devices with the field names of one side. */
export const devicesOf = (side: Side) =>
  TransferDeviceTable.map(({ label, flag, date, days }) => ({
    label,
    flag: flag + side,
    date: date + side,
    days: days + side,
  }));

export const allDevices = [...devicesOf(GIVING), ...devicesOf(TAKING)];
