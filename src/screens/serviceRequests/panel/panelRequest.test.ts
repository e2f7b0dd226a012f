import AsyncStorage from '@react-native-async-storage/async-storage';
import { fakeService } from '@/testing/fakeService';
import { type CheckedLine, isWebOnlyInPanel } from '../check';
import { type LineDetails, missingDetail } from './lineDetails';
import { panelRecords } from './panelRecords';
import { loadGroups, type PanelItem } from './panels';

const item = (id: number, hizmet = {}, more = {}): PanelItem => ({
  detayList: { id, kodu: `K${id}`, makro: { hizmet }, ...more },
});
const line: CheckedLine = {
  makroKodu: 'M1',
  hastaHizmet: {
    birimSevk: { id: 7, hastaGelis: { id: 3, hasta: { id: 5 } } },
    yapanBirim: { id: 70, adi: '' },
  },
};
const request = (details: LineDetails = {}) => ({
  ...{ referralId: 7, admissionId: 3, patientId: 5, unitGroup: 2 },
  time: '14.06.2024 09:07:00',
  performers: { unit: { id: 80 }, doctor: { id: 81 }, nurse: { id: 82 } },
  explanationOf: ({ detayList }: PanelItem) => (detayList?.id === 1 ? 'Not' : undefined),
  detailsOf: () => details,
});
/** As it travels. */
const sent = (items: Parameters<typeof panelRecords>[0], details?: LineDetails) =>
  JSON.parse(JSON.stringify(panelRecords(items, request(details))));

const general = { istemTuru: 2, istemTarihi: '14.06.2024 09:07:00' };
const marks = {
  molekulerTetkikCokluOzelDurum: false,
  fromTopluPanel: true,
  hizmetGirisYapilanModul: '100012',
};

test('services without lines go as they are, with the staff that they ask for, after another check', () => {
  const items = [
    { pick: item(1, { birimZorunlu: 1, personelZorunlu: 1 }), lines: [] },
    { pick: item(2, {}, { hizmetMakroGrup: { id: 41 } }), lines: [] },
  ];
  const { records, toCheck } = sent(items);
  expect(records).toEqual([
    {
      makroKodu: 'K1',
      hastaHizmet: {
        ...general,
        birimSevk: { id: 7 },
        istemAciklama: 'Not',
        yapanBirim: { id: 80 },
        yapanPersonel: { id: 81 },
      },
      hizmetAciklamaGirisiZorunlu: false,
      ...marks,
    },
    {
      makroGrupId: 41,
      hastaHizmet: { ...general, birimSevk: { id: 7 }, istemAciklama: null },
      hizmetAciklamaGirisiZorunlu: false,
      ...marks,
    },
  ]);
  expect(toCheck).toMatchObject([
    { makroKodu: 'K1', hastaHizmet: { istemAciklama: 'Not' } },
    { makroGrupId: 41, hastaHizmet: { istemAciklama: '' } },
  ]);
});

test('lines carry the details that were chosen for them, and nothing that was not', () => {
  const bare = {
    makroKodu: 'M1',
    hastaHizmet: {
      ...general,
      faturaEngeli: 0,
      puan: 0,
      miktar: 1,
      birimSevk: { id: 7, hastaGelis: { hasta: { id: 5 }, id: 3 } },
      yapanBirim: { id: 70 },
    },
    ...marks,
    kesiBoyut: 0,
    kesiSayi: 0,
  };
  const items = [{ pick: item(2), lines: [line] }];
  expect(sent(items)).toEqual({ records: [bare], toCheck: [] });
  // The check may bring back a line without its patient.
  const nameless = { makroKodu: 'M1', hastaHizmet: { yapanBirim: { id: 70, adi: '' } } };
  expect(sent([{ pick: item(2), lines: [nameless] }]).records).toEqual([bare]);
  const details = {
    selectedDoctor: { id: 1 },
    selectedUnit: { id: 2 },
    selectedYon: { id: 3, adi: '' },
    selectedDogumUygulamaSekli: { id: 4, adi: '' },
    selectedKesi: { id: 5, adi: '' },
    hizmetAciklamaGirisi: 'Sağ el',
    kesiSayisi: '2',
    kesiBoyu: '2,5',
    risRapor: false,
  };
  expect(sent(items, details).records).toEqual([
    {
      ...bare,
      hastaHizmet: {
        ...bare.hastaHizmet,
        yapanPersonel: { id: 1 },
        yapanBirim: { id: 2 },
        sagSol: 3,
        uygulamaSekli: 4,
        kesi: 5,
        istemAciklama: 'Sağ el',
        risRaporIstensin: 0,
      },
      istemAciklama: 'Sağ el',
      kesiSayi: 2,
      kesiBoyut: 2.5,
    },
  ]);
});

test('beside services with lines, the others are not checked again', () => {
  const items = [
    { pick: item(2), lines: [line] },
    { pick: item(3), lines: [] },
  ];
  expect(sent(items).toCheck).toEqual([]);
});

test.each<[CheckedLine, LineDetails, string | undefined]>([
  [{ selectList: 1, selectListName: 'doktor' }, {}, 'Lütfen Doktor Seçiniz'],
  [{ selectList: 1, selectListName: 'diş' }, {}, undefined],
  [{ sagSolZorunlu: true, kesiZorunlu: true }, {}, 'Lütfen Yön Seçiniz'],
  [{ uygulamaSekliZorunlu: true, kesiZorunlu: true }, {}, 'Lütfen Kesi Seçiniz'],
  [{ uygulamaSekliZorunlu: true }, {}, 'Lütfen Uygulama Seçiniz'],
  [{ birimZorunlu: true, risRaporIstemiSorulsun: true }, {}, undefined],
  [
    { hizmetAciklamaGirisiZorunlu: true },
    { hizmetAciklamaGirisi: '123456789' },
    'Lütfen Açıklama Seçiniz. (En az 10 olmalıdır)',
  ],
  [{ hizmetAciklamaGirisiZorunlu: true }, { hizmetAciklamaGirisi: '1234567890' }, undefined],
  [
    { hizmetAciklamaGirisiZorunlu: true, hizmetAciklamaMinKarakterSayisi: '25' },
    { hizmetAciklamaGirisi: '1234567890' },
    'Lütfen Açıklama Seçiniz. (En az 25 olmalıdır)',
  ],
  [{ hasKesiBoyutSayi: true }, { kesiSayisi: '', kesiBoyu: '3' }, 'Lütfen Kesi Bilgilerini Seçiniz'],
  [{ hasKesiBoyutSayi: true }, { kesiSayisi: '2', kesiBoyu: '3 cm' }, 'Lütfen Kesi Bilgilerini Seçiniz'],
  [{ hasKesiBoyutSayi: true }, { kesiSayisi: '2' }, undefined],
])('%j with %j lacks %s', (asked, details, text) => {
  expect(missingDetail({ makroKodu: 'M1', ...asked }, details)).toBe(text && `(M1) ${text}`);
});

test.each<[CheckedLine, boolean]>([
  [{}, false],
  [{ mukerrerTetkikDurum: '0' }, false],
  [{ mukerrerTetkikDurum: 2 }, true],
  [{ hizmetEngelSebebi: 'Rapor gerekir' }, true],
  [{ taviKayitForm: '1' }, true],
  [{ taviKayitForm: 'true' }, false],
])('%j is left to the web application: %s', (asked, expected) => {
  expect(isWebOnlyInPanel(asked)).toBe(expected);
});

test('the groups kept on the device are those of one user', async () => {
  const group = (id: number, platformTuru: number) => ({ id, platformTuru });
  const { sent: requests } = fakeService({
    'definition/list/processFormGroupList/1': { data: [group(1, 1), group(2, 2), group(3, 3)] },
    'definition/list/processFormGroupList/2': { data: [group(4, 2)] },
  });
  await AsyncStorage.clear();
  expect(await loadGroups(1)).toEqual([group(2, 2), group(3, 3)]);
  await loadGroups(1);
  expect(requests).toHaveLength(1);
  expect(await loadGroups(2)).toEqual([group(4, 2)]);
});
