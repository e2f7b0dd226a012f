/*
 * Keeps the entries handed over by an entry screen and offers what the screens of added entries do
 * with them: tick, open, change, remove and save. Screens call whenSure first and save once it
 * lets them. Saving finds the place, has lineOf build a line per entry and sends them together;
 * success empties the list and returns to the orders. Changes to the entries go through
 * orders.change, while ticks and opened cards are two separate id lists.
 */
import { useState } from 'react';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { nativeAlert } from '@/core/device/alert';
import { useParams } from '@/core/navigation/screen';
import { datePart, parseDate } from '@/core/records/dates';
import { noticeAnswerLost } from '@/core/service/failures';
import { save } from '@/core/service/save';
import { ask, notice } from '@/core/state/dialogs';
import { useOpenPatient } from '@/core/state/openPatient';
import { holdSecondPress } from '@/core/state/secondPress';
import { t } from '@/core/texts';
import { type AddedOrders, useAddedOrders } from '../addedOrders';
import { type AddedOrderItem, doseText, hasDose, isOver, lastMoment } from '../entry/orderDetail';
import { useReturnToOrders } from '../returnToOrders';
import { sendOrders } from '../sendOrders';
import { unitOf } from '../stores';
import type { EorderSaveLine, OrderPlace } from './saveLines';

const SHOWN_LATER = 'İleri tarihli orderlar listede kendi gününde görünür.';

interface Params<Item> {
  orders: AddedOrders<Item>;
  yeri: number;
  step: number;
}

/** The entries that an entry screen has handed over, until they are saved together. */
export function useAddedList<Item extends AddedOrderItem<{ id: number }>>(
  nameOf: (item: Item) => string | undefined,
) {
  const { orders: handedOver, yeri, step } = useParams<Params<Item>>();
  const { orders, items } = useAddedOrders(handedOver);
  // State keeps the value of the first render, so removing that entry later doesn't change it. It
  // is undefined if the list was empty.
  const [first] = useState(items[0]);
  const { current, sureId } = useOpenPatient();
  const returnToOrders = useReturnToOrders(step);
  const chosen = useIdList();
  const open = useIdList();

  // The unit is read only after the referral id has arrived. A missing or 0 yeri becomes 2.
  const findPlace = async (): Promise<OrderPlace> => {
    const referralId = await sureId('referralId');
    return { referralId, unitId: unitOf(current()), yeri: yeri || 2 };
  };
  // All entries share one place and go out in one call. If lineOf throws for one of them, nothing
  // has been sent yet.
  const send = async (lineOf: (item: Item, place: OrderPlace) => EorderSaveLine) => {
    const place = await findPlace();
    return sendOrders(items.map((item) => lineOf(item, place)));
  };

  const namesOf = (some: readonly Item[]) => some.map((item) => nameOf(item) ?? '-').join(', ');
  /** An entry whose last day is over would never be given: the user is told which. */
  const mayBeSaved = () => {
    const ended = items.filter(({ detayForm }) => isOver(detayForm));
    if (ended.length === 0) return true;
    notice('Uyarı', `Son günü geçti, listeden çıkarıp yeniden ekleyiniz: ${namesOf(ended)}`);
    return false;
  };
  /** No list would ever show an entry whose hours are all over. */
  const whenSure = (then: () => void) => {
    // An ended entry stops the save outright, while one without a dose only brings a question,
    // where no leaves everything as it is. If there is nothing to ask, then runs at once.
    if (!mayBeSaved()) return;
    const withoutDose = items.filter(
      ({ detayForm: detail }) =>
        !hasDose({
          doz: doseText(detail),
          baslangicTarihi: detail.basTarih,
          bitisTarihi: lastMoment(detail),
          uygulamaBaslangicSaati: detail.baslangicSaati,
          uygulamaSaatAraligi: detail.saatAraligi,
        }),
    );
    if (withoutDose.length === 0) return then();
    ask(
      'Uyarı',
      `Başlangıç saatine göre, bitiş tarihine kadar verilecek dozu yok: ${namesOf(withoutDose)}\n\nYine de kaydetmek istiyor musunuz?`,
      [
        { text: 'Hayır', type: 'Cancel' },
        { text: 'Evet', onPress: then },
      ],
    );
  };

  return {
    nameOf,
    whenSure,
    /** As the list was opened. */
    first,
    items,
    chosen,
    open,
    findPlace,
    // Merges the change into a copy of the entry with this id; the other entries stay the same
    // objects.
    change: (id: number, change: Partial<Item>) =>
      orders.change((now) => now.map((item) => (item.id === id ? { ...item, ...change } : item))),
    removeChosen() {
      // Once the ticks are gone the remove button vanishes and the save button can move into its
      // place, where a quick second press would land.
      holdSecondPress();
      orders.change((now) => now.filter(({ id }) => !chosen.has(id)));
      // Cleared last, because the filter above still needs the ticks.
      chosen.clear();
    },
    save(lineOf: (item: Item, place: OrderPlace) => EorderSaveLine) {
      // Looked at again although whenSure did so, because a guided save gets here some time after
      // the press.
      if (!mayBeSaved()) return;
      // Only the day counts, not the starting hour: an entry for tomorrow is later, one for this
      // evening isn't. A single later entry decides for the whole save.
      const startsLater = items.some(
        ({ detayForm }) => Number(parseDate(datePart(detayForm.basTarih))) > Date.now(),
      );
      // The usual message is switched off when an entry starts later, since done then shows its
      // own with the added sentence.
      void save(() => send(lineOf), {
        message: !startsLater,
        // The entries stay in the list here; only done empties it.
        lost: () => startsLater && noticeAnswerLost(SHOWN_LATER),
        done() {
          // The list of orders shows today's, and nobody may take theirs for lost.
          if (startsLater) nativeAlert(t('Success'), `${t('OperationIsSuccessed')}\n${SHOWN_LATER}`);
          // What has been saved can't be saved again, whatever brings the user back here.
          orders.change(() => []);
          returnToOrders();
        },
      });
    },
  };
}

export type AddedList<Item extends AddedOrderItem<{ id: number }>> = ReturnType<typeof useAddedList<Item>>;
