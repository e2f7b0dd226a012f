import { surveySeeds } from '../local-service/data/surveys';
import type { FilterItem } from '../src/core/service/query';
import {
  expectFields,
  expectSent,
  fill,
  gone,
  journey,
  lastSent,
  openModule,
  press,
  pressRefused,
  putAway,
  save,
  see,
  tick,
} from './harness';

journey('an emergency is assessed and stands in the red list', async ({ page, service }) => {
  await openModule(page, 'Hasta Geliş', 'Hasta Triaj');
  await press(page, 'Yeni Kayıt Ekle');
  await fill(page, 'T.C Kimlik No', '10000000831');
  await fill(page, 'Adı', 'Ömer');
  await fill(page, 'Soyadı', 'Karahasanoğlu');
  await fill(page, 'Yaş', '61');
  await press(page, 'Erkek');
  await press(page, 'Çok Acil');
  const vitals = { Ateş: '36,8', Nabız: '118', 'Büyük Tansiyon': '92', 'Küçük Tansiyon': '58' };
  for (const [label, value] of Object.entries({ ...vitals, Solunum: '21', Saturasyon: '90' }))
    await fill(page, label, value);
  await fill(page, 'Şikayet', 'Yarım saattir göğüs ağrısı');

  await pressRefused(page, service, 'patientAssent/create/patientTriage');
  await press(page, 'Kaydet');

  await press(page, /^Filtre/);
  await press(page, 'Triaj: Acil Olmayan');
  await press(page, 'Çok Acil');
  await press(page, 'Uygula');
  await press(page, 'Karahasanoğlu');
  await see(page, 'Yarım saattir göğüs ağrısı');
  await see(page, '36,8');

  await press(page, 'Düzenle');
  await fill(page, 'Nabız', '124');
  const triage = 'patientAssent/get/patientTriage';
  const id = Number(service.requests(triage).at(-1)?.query.id);
  await service.colleague('patientAssent/update/patientTriage', { id, saturasyon: 84, agriSiddeti: 5 });
  await press(page, 'Kaydet');
  await see(page, 'Yeni Kayıt Ekle');
  expectFields(lastSent(service, 'patientAssent/update/patientTriage'), {
    id,
    ates: 36.8,
    nabiz: 124,
    saturasyon: 84,
    agriSiddeti: 5,
    sikayet: 'Yarım saattir göğüs ağrısı',
  });
});

journey('a nurse takes over a ward, writes a note and hands over again', async ({ page, service }) => {
  await openModule(page, 'Klinik', 'Hemşire Nöbet Devir Teslim');
  await press(page, /^Filtre/);
  await press(page, 'Birim');
  await fill(page, 'Birim Ara', 'cerrahi');
  await press(page, 'GENEL CERRAHİ KLİNİĞİ');
  await press(page, 'Sorgula');
  await see(page, 'VEYSEL KURT');
  await press(page, 'Nöbeti Başlat');
  await see(page, 'Nöbet Aktif');

  await tick(page, 'VEYSEL KURT, seç');
  await tick(page, 'CEMAL TUNÇ, seç');
  // Only the tick of a patient whom a colleague takes over meanwhile goes.
  const list = 'clinic/list/nurseWatchHandover';
  const rows = (await service.colleague(list, lastSent(service, list))) as { id: number }[];
  const idOf = (name: string) => rows.find((row) => JSON.stringify(row).includes(name))?.id;
  await putAway(page, () =>
    service.colleague('nurse/pickUpPatients', { datas: [idOf('CEMAL TUNÇ')], personelId: 1 }),
  );
  await gone(page, 'CEMAL TUNÇ');
  service.next({ path: 'nurse/pickUpPatients', kind: 'success-false' });
  await press(page, 'Teslim Al');
  await see(page, 'İşlem gerçekleştirilemedi');
  await press(page, 'Tamam');
  await press(page, 'Teslim Al');
  await gone(page, 'VEYSEL KURT');
  expectFields(lastSent(service, 'nurse/pickUpPatients'), { datas: [idOf('VEYSEL KURT')] });

  await press(page, 'Teslim Alınan');
  await tick(page, 'VEYSEL KURT, seç');
  await press(page, 'Hasta Not Ekle');
  await fill(page, 'Teslim Aldığım Durum Notu', 'Pansumanı yeni değişti.');
  const [{ id: hemsireNobetHastaId }] = (await service.colleague('nurse/list/nurseOnDutyPatient', {
    sort: [{ property: 'id', direction: 'DESC' }],
  })) as [{ id: number }];
  const others = { hemsireNobetHastaId, teslimAlanNot: '', teslimEdenNot: 'Drenaj 40 ml' };
  await service.colleague('nurse/create/patientSubmissionNote', { ...others, defekasyonAciklama: 'Normal' });
  await save(page);
  await tick(page, 'VEYSEL KURT, seç');
  await press(page, 'Hasta Notlarını Görüntüle');
  await see(page, 'Pansumanı yeni değişti.');
  await see(page, 'Drenaj 40 ml');
  await press(page, 'Geri');

  await press(page, /^Servis Not İşlemleri/);
  await press(page, 'Servis Nöbet Devir Teslim Notu Ekle');
  await see(page, 'GENEL CERRAHİ KLİNİĞİ');
  await press(page, 'Sms Gidecek Personel');
  await fill(page, 'Arama', 'ZEYNEP');
  await press(page, 'ZEYNEP KORKMAZ');
  await press(page, 'Vardiya');
  await press(page, '08:00 - 16:00');
  await fill(page, 'Teslim Eden', 'Monitör 3 onarıldı.');
  const unitNote = 'nurse/create/unitSubmissionNote';
  const [tarih, birimId] = service
    .requests('nurse/get/nurseHandoversByUnitId')
    .at(-1)!
    .path.split('/')
    .reverse();
  const meanwhile = { birimId, tarih, teslimAlanNot: 'Eksik: 2 serum seti', teslimEdenNot: '' };
  await service.colleague(unitNote, meanwhile);
  await press(page, 'Kaydet');
  await see(page, 'Nöbet Aktif');
  expectFields(lastSent(service, unitNote), {
    vardiya: 0,
    teslimEdenNot: 'Monitör 3 onarıldı.',
    teslimAlanNot: 'Eksik: 2 serum seti',
  });

  await press(page, 'Teslim Et');
  await press(page, 'Teslim Edilen');
  await see(page, 'VEYSEL KURT');
  await press(page, 'Nöbeti Bitir');
  await see(page, 'Nöbeti Başlat');
});

journey('a paper survey is entered, with a code of 0 only where it is picked', async ({ page, service }) => {
  await openModule(page, 'Kalite', 'Manuel Anket Giriş');
  const [survey] = surveySeeds;
  await press(page, /Yatan Hasta Memnuniyet Anketi/);
  await fill(page, 'İşlem No', '24000002');
  await press(page, 'Yatış Süresi');
  await press(page, '1 gün');
  await press(page, 'Acile Başvuru Şekli');
  await press(page, 'Kendi imkanıyla');
  for (const [question, [first], required] of survey?.questions ?? []) {
    if (!required || !first) continue;
    await press(page, `${question} (Zorunlu) lütfen seçiniz`);
    await press(page, first);
  }
  await pressRefused(page, service, 'system/list/manuelAnketcreateKayit');
  await save(page);
  expectSent(
    service,
    'system/list/manuelAnketcreateKayit',
    '"yatisSuresi":0',
    '"acilGelisSekli":0',
    '"egitimDurumu":0',
    '"anketeKatilan":""',
  );
});

journey('the desk finds the relatives among the visitors and lets one go', async ({ page, service }) => {
  const visits = 'system/list/danismaziyaretcikayit';
  await openModule(page, 'Danışma', 'Ziyaretçi Defteri');
  service.next({ path: visits, kind: 'nulls', members: ['soyadi', 'cikisTarihi'] });
  await press(page, /^Filtre/);
  await press(page, 'Tipi');
  await press(page, 'Hasta yakını');
  await press(page, 'Sorgula');
  await gone(page, 'Refakatçi');
  await gone(page, /null|undefined/);
  const filter = lastSent(service, visits).filter as FilterItem[];
  expectFields(
    filter.find(({ property }) => property === 'ziyaretciTipi'),
    { value: 0 },
  );

  await fill(page, 'Arama', 'a');
  await tick(page, /, seç$/);
  const [first] = (await service.colleague(visits, lastSent(service, visits))) as { id: number }[];
  await putAway(page, () =>
    service.colleague('system/update/danismaziyaretcikayit', { id: first?.id, aciklama: 'Kısa süreli' }),
  );
  // The list is read before the exit and after it.
  service.next({ path: visits, kind: 'nulls', members: [] });
  service.next({ path: visits, kind: 'success-false' });
  await press(page, 'Ziyaretçi Çıkış');
  await see(page, 'Tekrar Dene');
  // The list is the old one, and its tick must not send the exit again.
  if (await page.getByRole('checkbox', { checked: true }).count()) throw new Error('the tick has stayed');
});
