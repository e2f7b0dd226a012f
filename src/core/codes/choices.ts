/** Stages of a pressure injury. */
export const basincEvre = [
  { id: 1, adi: '1 -Bütünlüğü bozulmamış deride basmakla solmayan kızarıklık mevcut.' },
  { id: 2, adi: '2 -Epidermis ya da dermiste kısmi doku kaydı var.(Yüzeysel sıyrık şeklinde)' },
  { id: 3, adi: '3 -Tam kalınlıkta deri kaybı,kısmi doku kaydı mevcut.' },
  { id: 4, adi: '4 -Tam kalınlıkta deri ve doku kaybının yanında tendon ve kas kaybı mevcut.' },
  {
    id: 5,
    adi: '5 -Lokalize bir alanda sağlam ya da bütünlüğü bozulmuş deride koyu kırmızı, kahverengi ya da mor şeklinde renk değişikliği.',
  },
  {
    id: 6,
    adi: '6 -Tüm tabakalarda doku hasarının olduğu için gerçek derinliği değerlendirelemeyen yaralar.',
  },
];

/** Clock position of a wound's tunnel or pocket. */
export const tunelCep = Array.from({ length: 12 }, (_, i) => ({ id: i + 1, adi: String(i + 1) }));

/** Whether blood glucose was measured fasting or after a meal. */
export const acTok = [
  { id: 'AÇ', adi: 'AÇ' },
  { id: 'TOK', adi: 'TOK' },
];
