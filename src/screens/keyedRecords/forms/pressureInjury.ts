/*
 * Describes one pressure injury record twice: as a form for the injury itself and as a form for
 * what the record tells of the patient. Both forms spread the same shared part, so they read by
 * the same path, save to the same paths and start from the same empty record. That empty record is
 * built from the entries of both lists, so a form that shows one half still holds the fields of
 * the other half. The forms differ in their entries, in the inputs that are stamped with a time
 * and in the index that the patient form derives.
 */
import {
  check,
  date,
  type Entry,
  guide,
  number,
  pick,
  picks,
  text,
  value,
} from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { basincEvre, tunelCep } from '@/core/codes';
import { numberText, readNumber } from '@/core/records/numbers';
import { bmiHesapla } from '@/core/scores';
import { PressurePicture } from '../guides';
import { type KeyedForm, readById } from '../keyedForm';

const required = true;
/**
 * Choices written out here, where most picks name a list instead. Each gets a numeric id beside
 * its text, so the first becomes { id: 1, adi: '1' }.
 */
const degrees = ['1', '2', '3', '4', '5', '6'].map((adi) => ({ id: Number(adi), adi }));

/**
 * An entry is a single field or a row of fields: ebatEn and ebatBoy share a nested array and so
 * one row. The empty record flattens the lists by one level, so a row nested any deeper would lose
 * its keys there.
 */
const injury: Entry[] = [
  guide('BASI RESİM', PressurePicture),
  pick('vucutBolge', 'Vücut Bölge', 'IndikatorBasiVucutBolgesi', { required }),
  date('basiTarihi', 'Bası Tarihi', { mode: 'datetime' }),
  date('basiSonlamaTarihi', 'Bası Sonlanma Tarihi', { mode: 'datetime' }),
  value('etar', 'Eklenme Tarihi'),
  pick('basiDerecesi', 'Bası Derecesi', degrees),
  pick('basincOlusYeri', 'Oluş Yeri', 'IndikatorBasiOlusYeri', { required }),
  pick('renk', 'Renk', 'IndikatorBasiRenk'),
  [number('ebatEn', 'Ebat En', { required }), number('ebatBoy', 'Ebat Boy', { required })],
  pick('yasadigiKisiler', 'Yaşadığı Kişiler', 'RefakatYakinlik'),
  pick('pozisyonDegisikligi', 'Pozisyon Değişikliği', 'EvetHayir'),
  number('uzunluk', 'Uzunluk(cm)'),
  number('genislik', 'Genişlik(cm)'),
  number('derinlik', 'Derinlik(cm)'),
  pick('evre', 'Evre', basincEvre, { required }),
  text('evreAciklama', 'Evre Açıklama'),
  text('yaraDurumu', 'Yara Durumu'),
  text('bakimDurumu', 'Bakım Durumu'),
  text('basiSonucu', 'Bası Sonucu Değerlendirme'),
  pick('hedefler', 'Hedefler', 'IndikatorBasiHedefler', { required }),
  picks('uygulamaIdList', 'Uygulama', 'IndikatorBasiUygulama', { required }),
  text('vucutBolgeDiger', 'Vücut Bölge Diğer'),
  text('cevreCildinDurumu', 'Çevre Cildin Durumu'),
  text('enfeksiyonBulgulari', 'Enfeksiyon Bulguları'),
  text('bakimVeMedikalTedavi', 'Bakım ve Medikal Tedavi'),
  pick('saatTunel', 'Tünel', tunelCep),
  pick('saatCep', 'Cep', tunelCep),
];

/** What the same record tells of the patient: health problems, what delays healing, findings, drugs. */
const patient: Entry[] = [
  check('diyabet', 'Diyabet', { heading: 'Mevcut Sağlık Sorunları' }),
  check('kby', 'KBY'),
  check('malnutrisyon', 'Malnütrisyon'),
  check('svo', 'SVO'),
  check('immunsupresyon', 'Immunsupresyon'),
  check('obezite', 'Obezite'),
  check('kalpHastaligi', 'Kalp Hastalığı'),
  check('spinalKodYaralanma', 'Spinal Kord Yaralanması'),
  check('depresyon', 'Depresyon'),
  text('solunumSistemHastalik', 'Solunum Sistemi Hastalıkları'),
  text('dolasimSistemiHastalik', 'Dolaşım Sistemi Hastalıkları'),
  text('periferikDolasimBozukluk', 'Periferik Dolaşım Bozukluğu'),
  text('kanser', 'Kanser'),
  text('saglikSorunAciklama', 'Diğer'),
  check('sigaraAlkolKullanimi', 'Sigara/Alkol Kullanımı', { heading: 'İyileşmeyi Geciktiren Faktörler' }),
  check('inotropKullanimi', 'İnotrop Kullanımı'),
  check('odem', 'Ödem'),
  check('entübasyon', 'Entübasyon'),
  check('diyabetFaktor', 'Diyabet'),
  check('malnutrisyonFaktor', 'Malnütrisyon'),
  check('kaseks', 'Kaşeks'),
  check('obeziteFaktor', 'Obezite'),
  check('sarkopeni', 'Sarkopeni'),
  check('kortikosteroid', 'Kortikostreid Kullanımı'),
  [number('boy', 'Boy'), number('kilo', 'Kilo'), value('vkiExclude', 'Vki')],
  check('kanSekeri', 'Kan Şekeri', { heading: 'Laboratuvar Bulguları' }),
  check('hemoglobin', 'Hemoglobin'),
  check('albumin', 'Albumin'),
  check('hematokrit', 'Hematokrit'),
  check('prealbumin', 'Prealbumin'),
  check('lokosit', 'Lökosit'),
  text('laboratuvarBulguAciklama', 'Diğer'),
  pick('sistemikEnfeksiyonDurumu', 'Sistemik Enfeksiyon Durumu', 'VarYok'),
  text('sistemikEnfeksiyonAciklama', 'Sistemik Enfeksiyon Durumu Açıklama'),
  pick('radyoterapiTedavisi', 'Kemo/Radyoterapi Tedavisi', 'VarYok'),
  text('radyoTerapiAciklama', 'Kemo/Radyoterapi Tedavisi Açıklama'),
  pick('tedaviKullanimDurumu', 'Alternatif / Geleneksel Tedavi', 'VarYok'),
  text('tedaviKullanimAciklama', 'Alternatif / Geleneksel Tedavi Açıklama'),
  pick('alerjiDurumu', 'Alerji Durumu', 'VarYok'),
  text('alerjiDurumuAciklama', 'Alerji Durumu Açıklama'),
  check('steroid', 'Steroid', { heading: 'Kullandığı İlaçlar' }),
  check('vazopressor', 'Vazopressör'),
  check('sitotoksitler', 'Sitotoksitler'),
  check('antibiyotik', 'Antibiyotik'),
  check('antikoagulan', 'Antikoagulan'),
  check('sedatifler', 'Sedatifler'),
  check('antiInflamatuar', 'Antiinflamatuar'),
  check('insulin', 'İnsulin'),
  text('ilacDigerAciklama', 'Diğer'),
];

/**
 * Start value by the kind of an entry; a kind that isn't listed gives undefined. The record below
 * spreads these values first and then names its exceptions, which therefore win: boy and kilo
 * start as null, not '', and the four picks from the VarYok list as '', not null. Were the
 * exceptions written before the spread, it would overwrite them. yaraIyilesti, yaraIyilestiTarih
 * and isAmeliyat belong to no entry, so they have to be named there.
 */
const emptyValues: Partial<Record<string, unknown>> = {
  check: 0,
  text: '',
  number: '',
  date: null,
  pick: null,
};

/** The service expects every field of the record, filled in or not. */
const empty: Inputs = {
  ...Object.fromEntries([...injury, ...patient].flat().map(({ key, kind }) => [key, emptyValues[kind]])),
  uygulamaIdList: [],
  boy: null,
  kilo: null,
  sistemikEnfeksiyonDurumu: '',
  radyoterapiTedavisi: '',
  tedaviKullanimDurumu: '',
  alerjiDurumu: '',
  yaraIyilesti: 0,
  yaraIyilestiTarih: '',
  isAmeliyat: 0,
};

/**
 * The object has no type of its own, so `as const` keeps the route name from widening to string
 * before the forms take it over. There is no `remove` among the paths, so neither form names a way
 * to delete.
 */
const shared = {
  title: 'BasincKayitForm',
  pageSize: 10,
  empty,
  newest: readById('medical/get/IndikatorBasi'),
  paths: { create: 'medical/create/indikatorBasi', update: 'medical/update/indikatorBasi' },
  list: 'BasincKayitTabView' as const,
};

/**
 * etar is a displayed value, not an input to type in, so its time comes from the stamp or from the
 * record. The patient form shows neither of these times and stamps nothing.
 */
export const pressureInjury: KeyedForm = { ...shared, entries: injury, stamped: ['basiTarihi', 'etar'] };

/**
 * The required injury fields are not among these entries. They travel with the record that
 * `newest` reads, so a save from here still carries them.
 */
export const pressureInjuryPatient: KeyedForm = {
  ...shared,
  entries: patient,
  // Takes the height in centimetres and the weight in kilograms as the inputs hold them. With 170
  // and 68 the index is 68 / (1.7 × 1.7) = 23.529, shown as 23,53. The result is for display:
  // vkiExclude is not part of the saved body.
  derive({ boy, kilo }: { boy?: string | null; kilo?: string | null }) {
    const index = bmiHesapla(readNumber(boy), readNumber(kilo));
    // The index arrives as text, so the test is against the word 'NaN' and not with isNaN. Where
    // no number comes out, the field stays blank.
    return { vkiExclude: index === 'NaN' ? '' : numberText(index) };
  },
};
