/*
 * Defines the form for reporting a patient's fall. A new report starts with the signed-in user as
 * its reporter and, where one can be found, the score of the admission's first fall-risk form. A
 * report being changed keeps its own reporter and score, and is read again by its id.
 */
import { check, date, number, pick, text, value } from '@/components/engines/form/fields';
import type { StartingRecord } from '@/components/engines/form/RecordForm';
import { type Staff, staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { loadedId } from '@/core/service/save';
import type { OpenPatient } from '@/core/state/openPatient';
import type { KeyedForm } from '../keyedForm';

const required = true;

/** The score of the admission's first fall-risk form, which answers with the bare number; -1 when there is none. */
async function getIlkDegerlendirmePuan(findId: OpenPatient['findId']) {
  // The clinic admission is preferred, the general one is the fallback. Without either no request
  // is made and the score is left for the user to fill in.
  const admission = (await findId('clinicAdmissionId')) ?? (await findId('admissionId'));
  if (admission === undefined) return undefined;
  const { data: score } = await HttpClient.Get<never, unknown>(
    servicePath`indicator/get/getIlkDegerlendirmePuan/${admission}`,
  );
  // The answer may be a number or text, so -1 and '-1' both count as no score. The empty text
  // needs its own test, because `Number('')` is 0 and would pass for a score; a real 0 is kept.
  if ((typeof score !== 'number' && typeof score !== 'string') || score === '' || Number(score) === -1)
    return undefined;
  // The score is filled in as it came, and the notice tells the user where it is from: 45 sets
  // `ilkDusmeRiskSkoru` to 45 and ends in '(Skor:45 )'.
  return {
    inputs: { ilkDusmeRiskSkoru: score },
    notice: `Düşme Riski Formu'ndan 'İlk Değerlendirme Düşme Risk Skoru' Alınmıştır. (Skor:${score} )`,
  };
}

/**
 * `dusmeTarihi` starts as null and is required, so the time of a new fall has to be entered. The
 * values in `empty` go in first, and those of an existing record replace them.
 */
export const fall: KeyedForm = {
  title: 'Düşme Formu',
  pageSize: 11,
  entries: [
    pick('dusulenBolum', 'Düşülen Bölüm', 'HastaDusmeBolumTipi', { required }),
    value('bildirenKullaniciExclude', 'Bildiren Kullanıcı'),
    date('dusmeTarihi', 'Düşme Tarihi', { mode: 'datetime', required }),
    pick('yaralanmaSiddeti', 'Yaralanma Şiddeti', 'HastaDusmeYaralanmaSiddetTipi'),
    pick('dusulenYer', 'Düşülen Yer', 'HastaDusmeDusulenYerTipi', { required }),
    check('hastaKaynakli', 'Hasta/Refakatçı'),
    check('bakimKaynakli', 'Bakım Kaynaklı'),
    check('tesisKaynakli', 'Tesis Kaynaklı'),
    pick('dusmeRiskiSkalasi', 'Düşme Riski Skalası', 'DusmeRiskiSkalasi'),
    pick('hastaGrubu', 'Hasta Grubu', 'HastaGrubu'),
    number('ilkDusmeRiskSkoru', 'İlk Değerlendirme Düşme Risk Skoru', { required }),
    number('sonDusmeRiskSkoru', 'Düşme Sonrası Değerlendirme Risk Skoru', { required }),
    text('aciklama', 'Açıklama'),
    text('dusmeOncesiAlinanOnlem', 'Düşme Öncesi Alınan Önlem', { required }),
    text('dusmeSonrasiOnlem', 'Düşme Sonrası Alınan Önlem', { required }),
    text('dusmeOncesiGenelDurum', 'Düşme Öncesi Genel Durum'),
    text('dusmeSonrasiGenelDurum', 'Düşme Sonrası Genel Durum'),
    text('dusmeSonrasiVitalBulguları', 'Düşme Sonrası Vital Bulgular'),
    text('dusmeOlayiVeSonrasindaHastaya', 'Düşme Olayı Ve Sonrasında Hastaya', {
      heading: 'Olayın Hikayesi',
    }),
    text('hekimVeHemsireTetkik', 'Hekim Ve Hemşire Tetkik'),
  ],
  empty: { dusmeTarihi: null },
  /** The reporter of a record stays; a new one is reported by whoever enters it. */
  opening({ bildirenKullanici: reporter }: { bildirenKullanici?: Staff }, { kullanici }) {
    // Either name may be missing; filtering before the join avoids a stray space.
    const { adi, soyadi } = kullanici?.kimlik ?? {};
    return {
      bildirenKullanici: { id: reporter?.id ?? kullanici?.id },
      bildirenKullaniciExclude: staffName(reporter) || [adi, soyadi].filter(Boolean).join(' '),
    };
  },
  // Asked only for a new report, so a change does not overwrite the first score stored with it.
  later: async (findId, editing) => (editing ? undefined : getIlkDegerlendirmePuan(findId)),
  newest: async ({ id }) =>
    recordOf(HttpClient.Post<StartingRecord>(servicePath`indicator/get/HastaDusme/${loadedId(id)}`)),
  paths: {
    create: 'indicator/create/patientDrop',
    update: 'indicator/update/patientDrop',
    remove: 'indicator/delete/patientDrop',
  },
  list: 'DusmeTabView',
};
