/*
 * Describes the family page of the child form as one flat list of entries. The two helpers return
 * a checkbox followed by the inputs that belong to it, and their results are spread into the list,
 * so these groups stand beside the plain inputs. The inputs of a group are visible only while its
 * checkbox is set. Their keys are derived from the checkbox or the habit name, so a changed name
 * moves several stored fields at once.
 */
import { check, date, type Entry, number, pick, text } from '@/components/engines/form/fields';
import { isSet } from '@/components/engines/form/inputs';

/** Something of the past with a word on it. */
const event = (key: string, title: string): Entry[] => [
  check(key, title),
  text(`${key}Aciklama`, 'Belirtiniz', { visible: isSet(key) }),
];

/** How much a day, for how many years, and until when. */
function habit(name: string, title: string): Entry[] {
  // For 'sigara' this gives sigaraKullanimi, sigaraKullanimiMiktarGun and sigaraKullanimiSureYil,
  // while the quitting date is sigaraBirakmaTarihi, built on the bare name. The read-only lines in
  // recordLines.ts build the same keys.
  const key = `${name}Kullanimi`;
  const visible = isSet(key);
  return [
    check(key, title),
    [
      number(`${key}MiktarGun`, 'Miktar(Gün)', {
        counted: true,
        emptiesToZero: true,
        clearIcon: name !== 'madde',
        visible,
      }),
      number(`${key}SureYil`, 'Süre(Yıl)', { counted: true, emptiesToZero: true, visible }),
    ],
    date(`${name}BirakmaTarihi`, 'Bırakma Tarihi', { dayOnly: true, visible }),
  ];
}

/**
 * `as const` keeps 'numeric' a literal type; without it the property would widen to string.
 */
const identityNumber = { keyboardType: 'numeric', maxLength: 11 } as const;

/** The child's family, losses and habits. */
export const family: Entry[] = [
  date('tarih', 'Tarih', { dayOnly: true }),
  text('cocuklaKalacakKisiler', 'Çocukla Kalacak Kişiler'),
  text('anneAdiSoyadi', 'Anne Adı Soyadı'),
  text('anneTcNo', 'Anne Tc No', identityNumber),
  text('babaAdiSoyadi', 'Baba Adı Soyadı'),
  text('babaTcNo', 'Baba Tc No', identityNumber),
  pick('dogumSonrasiAsi', 'Doğum sonrası aşı çizelgesine uyuluyor mu?', 'EvetHayir'),
  ...event('olumAyrilik', 'Ölüm-Ayrılık: Yakın dönemde ailede yaşanmış bir kayıp var mı?'),
  ...event('gecirilmisAmeliyat', 'Geçirilmiş ameliyat'),
  ...habit('sigara', 'Sigara Kullanımı'),
  ...habit('alkol', 'Alkol Kullanımı'),
  ...habit('madde', 'Madde Kullanımı'),
  check('hastaDegerliEsya', 'Hastanın Değerli Eşyaları:', {
    hint: 'Var ise; Hasta eşyaları teslim formunu doldurunuz',
  }),
  check('agriDegerlendirmesi', 'Ağrı değerlendirmesi', {
    hint: 'Var ise; Ağrı tanımalama formu ile değerlendirmesini yapınız',
  }),
];
