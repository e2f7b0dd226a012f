/*
 * Maps the entries of an added list to order cards, with dose, kind, route and note as short
 * lines, and dates and flags as details that open. Presses go back to the list's two id sets,
 * chosen and open, so the rows keep no state. The card leaves out a line whose value is undefined
 * but keeps one with an empty text, and the lines here are built on that difference.
 */
import type { ReactNode } from 'react';
import { datePart } from '@/core/records/dates';
import { codeName } from '@/core/records/person';
import { doseUnits, StokIlacKullanimSekli, treatmentKinds } from '../codes';
import { type AddedOrderItem, doseText, type OrderDetail, shownDose } from '../entry/orderDetail';
import { type Line, OrderCard } from '../OrderCard';
import type { AddedList } from './useAddedList';

/**
 * 0 and NaN both read as no, so a flag text that Number can't read shows as no.
 */
const yesNo = (mark: number) => (mark ? 'Evet' : 'Hayır');

/**
 * Either part may be missing without leaving a stray space. With neither, the result is an empty
 * text, which the row turns into undefined to hide the line.
 */
const doseWithUnit = (detail: OrderDetail) =>
  [shownDose(doseText(detail)), codeName(doseUnits, detail.dozBirimi)].filter(Boolean).join(' ');

/**
 * An empty report number hides its line, while missing times keep their captions. The dose counts
 * as increased if either of the two differently spelled fields says so.
 */
const details = (detail: OrderDetail): Line[] => [
  ['Bas. Tarih:', datePart(detail.basTarih)],
  ['Bitiş. Tarih:', datePart(detail.bitisTarih)],
  ['Rapor Takip No:', detail.raporTakipNo || undefined],
  ['Acil Order', yesNo(detail.acilOrder)],
  ['Doz Arttırımı', yesNo(detail.dozArtirimi || Number(detail.dozArttırımı))],
  ['Kontur Visit', yesNo(detail.konturVisit)],
  ['Luzum Halinde', yesNo(detail.luzumHalinde)],
  ['Sozel Order', yesNo(detail.sozelOrder)],
  ['Tedavi Türü', detail.tedaviTuru && codeName(treatmentKinds, detail.tedaviTuru)],
  ['Başlangıç Saati', detail.baslangicSaati ?? ''],
  ['Uygulama Veriliş Süresi', detail.uygulamaVerilisSuresi ?? ''],
  ['Saat Aralığı', detail.saatAraligi ?? ''],
];

interface AddedRowsProps<Item extends AddedOrderItem<{ id: number }>> {
  list: AddedList<Item>;
  kind: string;
  /** Over the route of administration; directives have none. */
  routeCaption?: string;
  /**
   * What it returns for an entry stands inside that entry's card, under the short lines.
   */
  children?: (item: Item) => ReactNode;
}

/**
 * Without a route caption the value of the route line is undefined too, so the card drops the line
 * and its empty caption.
 */
export const AddedRows = <Item extends AddedOrderItem<{ id: number }> & { aciklama?: string }>({
  list: { nameOf, items, chosen, open },
  kind,
  routeCaption,
  children,
}: AddedRowsProps<Item>) =>
  items.map((item) => (
    <OrderCard
      key={item.id}
      title={['Tedavi Adı: ', nameOf(item) ?? '']}
      lines={[
        ['Doz: ', doseWithUnit(item.detayForm) || undefined],
        ['Order Türü: ', kind],
        [
          routeCaption ?? '',
          routeCaption && codeName(StokIlacKullanimSekli, item.detayForm.ilacKullanimSekli),
        ],
        ['Açıklama: ', [item.aciklama, item.detayForm.aciklama].filter(Boolean).join('\n') || undefined],
      ]}
      checked={chosen.has(item.id)}
      onCheck={() => chosen.choose(item.id)}
      details={{
        lines: details(item.detayForm),
        open: open.has(item.id),
        onToggle: () => open.toggle(item.id),
      }}
    >
      {children?.(item)}
    </OrderCard>
  ));
