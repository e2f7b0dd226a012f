/*
 * Keeps a fixed table of parameters as a collection and answers requests for one value, for the
 * rows of one name or for the whole list. Requests read the collection, not the table, so a value
 * changed while the service runs shows in later answers.
 */
import { defineArea } from '../engine/area';

/**
 * The hospital's switches. A test turns one by POST /control/change
 * {"collection": "organisationParams", "find": {"alan": "STOK126"}, "set": {"deger": "EVET"}}.
 * With SEHIRHASTANESI91 "CINARLI" pain is recorded scale by scale, otherwise as one assessment.
 */
const values: Record<string, string> = {
  AMELIYAT24: '1',
  AMELIYAT25: '1',
  HEMSIRELIK3: 'HAYIR',
  HEMSIRELIK5: 'EVET',
  HEMSIRELIK6: 'EVET',
  HEMSIRELIK7: 'HAYIR',
  HEMSIRELIK15: 'HAYIR',
  HEMSIRELIK18: 'HAYIR',
  KANMERKEZI51: '1',
  KLINIK66: 'HAYIR',
  KLINIK69: 'EVET',
  KLINIK89: 'HAYIR',
  KLINIK100: 'HAYIR',
  KLINIK103: 'HAYIR',
  KLINIK109: 'HAYIR',
  KLINIK114: 'HAYIR',
  KLINIK135: 'HAYIR',
  LIS105: '1',
  MAKRO69: '12',
  MAKRO70: 'GLUKO',
  POLIKLINIK11: 'EVET',
  POLIKLINIK13: 'EVET',
  POLIKLINIK18: 'HAYIR',
  POLIKLINIK30: 'HAYIR',
  POLIKLINIK97: 'HAYIR',
  POLIKLINIK99: 'EVET',
  POLIKLINIK108: 'HAYIR',
  SEHIRHASTANESI91: 'YESILOVA',
  SEHIRHASTANESI130: '1',
  SISTEM54: '5',
  STOK25: 'EVET',
  STOK84: 'UYAR_DEVAM_ET',
  STOK115: 'EVET',
  STOK126: 'HAYIR',
  STOK137: 'EVET',
  TEKNIKSERVIS3: 'EVET',
  TIBBI50: '1574,3600',
};

export const area = defineArea(({ collection }) => {
  // An unknown name gives undefined rather than a refusal. Values are texts even where they look
  // like numbers, as '12'.
  const parameter = (alan?: string) =>
    collection('organisationParams').rows.find((row) => row.alan === alan)?.deger;
  return {
    collections: {
      organisationParams: () =>
        Object.entries(values).map(([alan, deger]) => ({ alan, deger, organizasyonId: 2 })),
    },
    lists: {
      'GET system/get/parametreValueList': 'organisationParams',
      'system/list/organisationParams/:alan': {
        from: 'organisationParams',
        // The name must match exactly, capitals included; an unknown one gives an empty list.
        where: (row, { params }) => row.alan === params.alan,
      },
    },
    answers: {
      'GET system/get/parameterValue/:alan': ({ params }) => parameter(params.alan),
    },
  };
});
