import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { reading } from '@/core/service/failures';
import { refuseOvertaken } from '@/core/service/overtaken';
import { accepted, type DoneWhen, loadedId, noticeRefusal, saveInSteps } from '@/core/service/save';
import { useSeen } from '@/core/service/useSeen';
import { notice } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { idsIn } from '../queries';
import { type IssueVoucher, ON_ITS_WAY } from './vouchers';

const GROUP_KIND = 5;
const Step = { porterTook: 3, clinicHandedOver: 5 } as const;
type Step = (typeof Step)[keyof typeof Step];
/** Where a voucher tells that a step has been taken. */
const TAKEN = { 3: 'porterAlmaETar', 5: 'teslimEtOnayTarihi' } as const;

const hasNumber = ({ khGrupNo }: IssueVoucher) => Boolean(khGrupNo);

/**
 * The way of the ticked vouchers in a hospital that works without paper. Groups take them in the order of their ticks,
 * hand-overs in that of the list. The list is loaded again after each step.
 */
export function usePaperlessSteps(
  chosen: readonly IssueVoucher[],
  round: number,
  newest: () => Promise<readonly IssueVoucher[]>,
  reload: () => Promise<unknown>,
) {
  const user = useAppSelector((state) => state.appState.user);
  const seen = useSeen(chosen, round);

  /** The ticked vouchers as they are by now. What a colleague has written into `fields` since they were ticked stays. */
  const untouched = async (...fields: readonly (keyof IssueVoucher)[]) => {
    const now = (await reading(newest())).filter(({ id }) => idsIn(chosen).includes(id));
    const isSame = (ticked: IssueVoucher) =>
      now.some(
        (voucher) =>
          voucher.id === ticked.id &&
          fields.every((field) => (voucher[field] ?? null) === (ticked[field] ?? null)),
      );
    return seen.every(isSame) ? now : refuseOvertaken();
  };

  const send = (
    title: string,
    doneWhen: DoneWhen,
    request: () => Promise<Answer<unknown>>,
    text: (body: object) => string,
  ) =>
    saveInSteps(async () => {
      try {
        const { data } = await accepted(request(), {
          doneWhen,
          tellRefusal: (body) => noticeRefusal(body.message),
        });
        notice(title, text(data ?? {}), { IsSuccess: true });
      } finally {
        await reload();
      }
    });

  const groups = (path: string, beside: object, text: (body: object) => string) =>
    send(
      'Başarılı',
      'success',
      async () => {
        await untouched('khGrupNo', ...ON_ITS_WAY);
        return HttpClient.Post(`stock/update/StokCikisServisDepoImhaHek/${path}`, {
          stokCikisList: chosen.map(({ id }) => ({ id: loadedId(id) })),
          ...beside,
        });
      },
      text,
    );

  const handOver = (islemTuru: Step, tcKimlikNo: string | number | undefined) => {
    if (!chosen.some(hasNumber)) {
      notice('Uyarı', 'KH Grup No alanı dolu olan kayıtları seçmelisiniz.');
      return;
    }
    const left = chosen.filter((voucher) => !hasNumber(voucher));
    void send(
      'Bilgi',
      'status',
      async () => {
        // A step is taken for all that stands under a number: a new one takes along what a colleague has put there.
        const now = await untouched('khGrupNo', TAKEN[islemTuru]);
        return HttpClient.Post('stock/update/KagitsizHastane/depoDepoTeslimSurecleriKaydet', {
          islemTuru,
          islemYapilacakKayitlarList: now.filter(hasNumber).map(({ khGrupNo }) => khGrupNo),
          tcKimlikNo,
        });
      },
      (body) =>
        [
          (body as { message?: string }).message,
          left.length > 0 &&
            `KH Grup No olmadığı için işlem yapılmayan fişler: ${left.map(({ kodu }) => kodu).join(', ')}`,
        ]
          .filter(Boolean)
          .join('\n\n'),
    );
  };

  return {
    createNumber: () =>
      groups(
        'khGrupNoUret',
        { stokKagitsizHastaneTuru: GROUP_KIND },
        (body) => `Üretilen Grup No:${(body as { khGrupNo?: number }).khGrupNo ?? ''}`,
      ),
    clearNumber: () => groups('khGrupNoBosalt', {}, () => 'İşlem başarılı.'),
    porterTook: () => handOver(Step.porterTook, user.kullaniciTcNo),
    // The service knows who hands over for the ward by the user name.
    clinicHandedOver: () => handOver(Step.clinicHandedOver, user.kullanici?.kullaniciAdi),
  };
}
