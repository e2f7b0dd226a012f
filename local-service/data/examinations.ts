/** Imaging examinations with the report that a radiologist writes of them. */
export const examinations: { adi: string; bulgular: string; sonuc: string }[] = [
  {
    adi: 'Akciğer grafisi (PA)',
    bulgular:
      'Her iki akciğer parankiminde havalanma doğaldır. Sağ alt zonda hafif retiküler dansite artışı izlenmiştir. Kostofrenik sinüsler açıktır. Kardiyotorasik oran normal sınırlardadır.',
    sonuc: 'Sağ alt zonda infiltrasyon? Klinik korelasyon önerilir.',
  },
  {
    adi: 'Batın ultrasonografisi',
    bulgular:
      'Karaciğer boyutu normal, parankim ekosu grade 1 hepatosteatoz ile uyumludur. Safra kesesi lümeninde 8 mm çaplı kalkül izlenmiştir. Her iki böbrek normal boyuttadır.',
    sonuc: 'Hepatosteatoz (grade 1). Kolelitiazis.',
  },
  {
    adi: 'Toraks BT (kontrastlı)',
    bulgular:
      'Ana pulmoner arter ve dalları açıktır. Sağ üst lob posteriorda 6 mm çaplı nodül izlenmiştir. Plevral sıvı saptanmamıştır.',
    sonuc: 'Pulmoner emboli lehine bulgu yoktur. Nodül için 6 ay sonra kontrol önerilir.',
  },
  {
    adi: 'Beyin MR',
    bulgular:
      'Difüzyon kısıtlaması saptanmamıştır. Periventriküler beyaz cevherde kronik iskemik gliotik odaklar izlenmiştir. Orta hat yapıları doğaldır.',
    sonuc: 'Akut patoloji saptanmamıştır.',
  },
  {
    adi: 'Diz grafisi (iki yön)',
    bulgular:
      'Eklem aralığı medialde daralmıştır. Osteofitik oluşumlar izlenmiştir. Kırık hattı saptanmamıştır.',
    sonuc: 'Gonartroz ile uyumlu bulgular.',
  },
  {
    adi: 'Karotis doppler',
    bulgular:
      'Her iki karotis bulbusunda kalsifik plaklar izlenmiştir. Belirgin hemodinamik darlık saptanmamıştır.',
    sonuc: 'Aterosklerotik değişiklikler.',
  },
];

/** What the picture archive's own viewer shows. */
export const viewerPage = (title: string) => {
  // Six levels of ribs become one string of path elements. The join with an empty string matters
  // because an array put straight into the template below would be printed with commas between its
  // items.
  const ribs = [0, 1, 2, 3, 4, 5]
    .map((rib) => {
      // Ribs start 42 units apart, from 110 for the first down to 320 for the last; that one ends
      // at 320 + 62 = 382, still inside the 440 high view box.
      const y = 110 + rib * 42;
      // The sign mirrors the curve about the spine at x = 200. Since q takes relative coordinates,
      // only the start needs the absolute centre: +1 runs from x 214 to 342, -1 from 186 to 58.
      const side = (sign: 1 | -1) =>
        `<path d="M${200 + sign * 14} ${y} q${sign * 110} -22 ${sign * 128} 62" />`;
      return side(1) + side(-1);
    })
    .join('');
  // Only the title varies; the drawing is the same for every examination. SVG paints in document
  // order, so the ribs and spine must follow the lung and heart shapes to lie over them. The L
  // stands at the right edge because a chest film is viewed as if facing the patient. The
  // min-height of 0 lets the drawing shrink below its natural height, so the header stays in view.
  return `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>html,body{margin:0;height:100%;background:#05070a;color:#cfd8e3;font:14px system-ui,sans-serif}
body{display:flex;flex-direction:column}header{padding:10px 14px;background:#10151c}svg{flex:1;min-height:0;width:100%}</style>
<header>${title}</header>
<svg viewBox="0 0 400 440" fill="none" stroke="#b9c4d0" stroke-linecap="round">
<ellipse cx="130" cy="240" rx="78" ry="150" fill="#1b2129" stroke="none"/><ellipse cx="270" cy="240" rx="78" ry="150" fill="#1b2129" stroke="none"/>
<path d="M170 250 q60 -40 90 60 q-50 50 -90 20z" fill="#77828e" stroke="none" opacity=".8"/>
<g stroke-width="7" opacity=".45">${ribs}</g><path d="M200 60 v340" stroke-width="20" opacity=".5"/>
<path d="M180 92 q-60 -24 -120 6 M220 92 q60 -24 120 6" stroke-width="9" opacity=".6"/>
<text x="366" y="60" fill="#cfd8e3" stroke="none" font-size="22">L</text></svg>`;
};
