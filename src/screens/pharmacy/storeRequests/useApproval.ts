import { takeNotes } from '@/core/service/answers';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { reading } from '@/core/service/failures';
import { refuseOvertaken, sameBy } from '@/core/service/overtaken';
import { accepted, loadedId, noticeRefusal, saveInSteps } from '@/core/service/save';
import { ask, notice } from '@/core/state/dialogs';
import { chosenNumber } from '../chosenNumber';
import { idsIn } from '../queries';
import { tellDone } from '../tellDone';
import { isApproved, type StokOrderServisKabul } from './requestLines';

interface Change {
  path: string;
  question: string;
  missed: string;
  /** What the lines are afterwards. */
  approved: boolean;
}

const changes = {
  approve: {
    path: 'stock/approval/stokGirisServisDepo',
    question: 'Seçilen Ürünleri Onaylamak İstediğinize Emin Misiniz?',
    missed: 'Onaylanamayan ürünler:',
    approved: true,
  },
  cancel: {
    path: 'stock/cancel/stokgirisservisdepo',
    question: 'Seçim Yapılan Kayıtların Onayı İptal Edilecektir!  ',
    missed: 'Onayı iptal edilemeyen ürünler:',
    approved: false,
  },
} satisfies Record<string, Change>;

interface ApprovalPlace {
  chosen: readonly StokOrderServisKabul[];
  /** Reads the lines without showing them. */
  newest: () => Promise<readonly StokOrderServisKabul[]>;
  reload: () => Promise<readonly StokOrderServisKabul[] | undefined>;
  onDone: () => void;
}

/** Whether both are the same goods: the store that sends them may still correct them. */
const isSame = sameBy(({ id, stokAdi, miktar, onay }: StokOrderServisKabul) => ({
  id,
  stokAdi,
  miktar,
  onay,
}));

/**
 * Takes the chosen lines into the store, or back out of it. The lines are loaded again whatever the answer was, and
 * before the next press: some may have gone through, and those must not be taken in twice.
 */
export function useApproval({ chosen, newest, reload, onDone }: ApprovalPlace) {
  const send = ({ path, missed, approved }: Change) =>
    saveInSteps(async () => {
      const list = idsIn(chosen).map(loadedId);
      let answer: Answer<unknown>;
      try {
        const now = await reading(newest());
        if (!chosen.every((line) => now.some((other) => isSame(line, other)))) refuseOvertaken();
        answer = await accepted(HttpClient.Post(path, { list }), {
          tellRefusal: (body) => noticeRefusal(body.exception?.message),
        });
      } catch (failure) {
        await reload();
        throw failure;
      }
      const notes = takeNotes(answer);
      onDone();
      const lines = await reload();
      const left = lines?.filter((line) => list.includes(line.id) && isApproved(line) !== approved);
      const told = [
        ...notes,
        answer.data?.exception?.message,
        left?.length && [missed, ...left.map(({ stokAdi }) => stokAdi)].join('\n'),
      ].filter(Boolean);
      if (told.length > 0) notice('Uyarı', told.join('\n\n'));
      else if (!lines) tellDone();
    });

  const askFirst = (change: Change) => () =>
    ask('Dikkat', `${change.question}\n\n${chosenNumber(chosen)}`, [
      { text: 'Evet', type: 'Submit', onPress: () => void send(change) },
      { text: 'Hayır', type: 'None' },
    ]);
  return { onayVer: askFirst(changes.approve), onayIptal: askFirst(changes.cancel) };
}
