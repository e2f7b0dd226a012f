import { check, date, type Entry, type Field, guide, pick, text, value } from '@/components/form/fields';
import type { Inputs } from '@/components/form/inputs';
import type { KeyedForm } from '../keyedForm';
import { sumOf } from '../points';

const BRADEN = 1;
const NORTON = 2;
const required = true;

const braden: Field[] = [
  pick('bradenDuygusalAlgi', 'Duygusal Algı', 'IndikatorBasiRiskBradenDuygusalAlgi', { required }),
  pick('bradenDerininNemDurumu', 'Derinin Nem Durumu', 'IndikatorBasiRiskBradenDerininNemDurumu', {
    required,
  }),
  pick('bradenHareket', 'Hareket', 'IndikatorBasiRiskBradenHareket', { required }),
  pick('bradenAktivite', 'Fiziksel Aktivite', 'IndikatorBasiRiskBradenAktivite', { required }),
  pick('bradenBeslenme', 'Beslenme', 'IndikatorBasiRiskBradenBeslenme', { required }),
  pick('bradenSurtunme', 'Sürtünme', 'IndikatorBasiRiskBradenSurtunme', { required }),
];

const factors: Field[] = [
  check('obezite', 'Obezite', { heading: 'Basınç Yarası Risk Faktörleri' }),
  check('beslenmeBozuklugu', 'Beslenme Bozukluğu'),
  check('diabet', 'Diabet'),
  check('yaslilik', 'Yaşlılık (65 Yaş Üzeri):'),
  check('zayiflik', 'Zayıflık'),
  check('dolasimBozuklugu', 'Dolaşım Bozukluğu'),
  check('odem', 'Ödem'),
  check('anemi', 'Anemi'),
  check('hipotansiyon', 'Hipotansiyon'),
  check('ngsIleBeslenme', 'NGS ile Beslenme'),
  check('hareketKisitliligi', 'Hareket Kısıtlılığı'),
  check('radyoterapi', 'Radyoterapi'),
  check('steroidKullanimi', 'Steroid Kullanımı'),
  check('hipertermi', 'Hipertermi'),
  check('hipotermi', 'Hipotermi'),
  check('yatagaBagimlilik', 'Yatağa Bağımlılık'),
  check('buyukAmeliyat', 'Büyük Ameliyat'),
  check('travma', 'Travma'),
  check('anoreksia', 'Anoreksia Kaşeksi'),
  check('svo', 'SVO'),
  check('periferikVaskulerHastalik', 'Periferik Vasküler Hastalık'),
  check('surtunme', 'Sürtünme'),
  check('dehitratasyon', 'Dehitratasyon'),
  check('sigara', 'Sigara'),
  check('azalmisMental', 'Azalmıs Mental'),
  text('riskFaktorleriAciklama', 'Açıklama'),
];

const onScale = (scale: number, fields: Field[]): Entry[] =>
  fields.map((field) => ({ ...field, visible: ({ olcekTipi }: Inputs) => Number(olcekTipi) === scale }));

/** The service keeps the scale and the risk factors as two records side by side. */
export const pressureRisk: KeyedForm = {
  title: 'Basınç Yarası Risk Değerlendirme Formu',
  pageSize: 10,
  entries: [
    date('riskTarihi', 'Risk Tarihi', { mode: 'datetime' }),
    pick('olcekTipi', 'Ölçek Tipi', 'IndikatorBasiOlcekTipi'),
    ...onScale(BRADEN, [
      ...braden,
      ...factors,
      value('toplamPuanExclude', 'Toplam Puan', { heading: 'Sonuç' }),
      value('riskDurumuExclude', 'Risk Durumu'),
      guide('AÇIKLAMA', [
        ['YÜKSEK RİSK', 'Toplam Puan 6-17'],
        ['RİSK YOK', 'Toplam puan 18-'],
      ]),
    ]),
    ...onScale(NORTON, [pick('nortonFizik', 'Fiziksel Durum', 'IndikatorBasiRiskNortonFizikselDurum')]),
  ],
  stamped: ['riskTarihi'],
  derive(inputs) {
    const total = sumOf(inputs, braden);
    return {
      toplamPuanExclude: total,
      riskDurumuExclude:
        total >= 18 ? 'Risk yok haftada bir değerlendir.' : 'Yüksek risk hergün değerlendir.',
    };
  },
  body(inputs) {
    const ofFactors = new Set(factors.map(({ key }) => key));
    const part = (wanted: boolean) =>
      Object.fromEntries(Object.entries(inputs).filter(([key]) => ofFactors.has(key) === wanted));
    return { indikatorBasiRisk: part(false), indikatorBasiRiskFaktorleri: part(true) };
  },
  paths: {
    create: 'medical/create/indikatorBasiRisk',
    update: 'medical/update/indikatorBasiRisk',
    remove: 'medical/delete/indikatorBasiRisk',
  },
  list: 'BasincYarasiRiskDegerlendirmeTabView',
};
