import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useFormAbout } from '@/components/clinical/treatment/useFormAbout';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import {
  CustomBottomSheetNew,
  type SheetController,
  type SheetRef,
} from '@/components/widgets/layers/CustomBottomSheetNew';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { nativeAlert } from '@/core/device/alert';
import {
  DAY,
  datePart,
  formatDateTime,
  parseDate,
  timePart,
  today,
  withoutSeconds,
} from '@/core/records/dates';
import type { PlannedDose } from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { noteRecorded } from '@/core/service/failures';
import { loadedId, save } from '@/core/service/save';
import { useNow } from '@/core/state/clock';
import { t } from '@/core/texts';
import { DoseTitles } from './DoseTitles';
import {
  type NewestDose,
  type ReadNewest,
  refuseGiven,
  refuseOverruled,
  refusePostponed,
} from './newestDose';

/** What the record of a given dose takes over from its plan. */
export interface DoseEntry extends Pick<PlannedDose, 'id' | 'tarih' | 'orderOnay' | 'ertelemeNotu'> {
  orderNo?: string | null;
  muadilVerilmeNeden?: string | null;
  /** Names it in the form. */
  title: string;
}

export interface ApplyFormsController {
  /** For doses whose check went well. */
  apply(doses: readonly DoseEntry[]): void;
  /** For doses that the service refused, in a hospital that lets the nurse go on: they are planned anew first. */
  planAnew(doses: readonly DoseEntry[]): void;
}

/**
 * For a dose of last night the time alone tells when it was given. For one of longer ago it doesn't: at noon, 23:00 would
 * be recorded as this evening's. Nor does it for a plan, which may lie ahead.
 */
const needsDay = (tarih: string | undefined) =>
  datePart(tarih) !== today() && Number(parseDate(tarih)) < Date.now() - (10 / 24) * DAY;

/** The picker knows whole quarters of an hour: whoever rounds up means the present time. */
const QUARTER = 900_000;

/** A picked hour is there again for a second try. Whoever comes back later gives the dose then. */
const SECOND_TRY = 3_600_000;

interface Entry {
  description: string;
  picked?: string;
  pickedAt: number;
}

interface ApplyFormsProps {
  ref: Ref<ApplyFormsController>;
  /** The time can be set back or forward by quarters of an hour. */
  timeChanges?: boolean;
  onApplied: (answer: Answer<unknown>) => void;
  /** Reads the doses anew before they are planned anew or given. */
  newest: (doses: readonly DoseEntry[]) => ReturnType<ReadNewest>;
  /** Reads all doses of their days, where `newest` finds them by their hour only. */
  ofDays?: ApplyFormsProps['newest'];
  /** The doses stand at their new hour now, whether they are given at once or not. */
  onPlanned?: () => void;
  /** Reads the doses anew: they may have been recorded though no answer came. */
  reload?: () => void;
}

/** The forms that record doses as given. They are about the doses they were opened with, whatever is ticked later. */
export function ApplyForms({
  ref,
  timeChanges = false,
  onApplied,
  newest,
  ofDays,
  onPlanned,
  reload,
}: ApplyFormsProps) {
  const applySheet = useRef<SheetController>(null);
  const planSheet = useRef<SheetController>(null);
  const [doses, setDoses] = useState<readonly DoseEntry[]>([]);
  // Where doses that were planned anew stand now, and what was written about it.
  const [replanned, setReplanned] = useState<{ tarih: string; why: string }>();
  const now = useNow();
  // Until the nurse picks a time, it goes with the clock: the form may have waited for the patient.
  const { values, edit, turnTo } = useFormAbout<Entry>({ description: '', pickedAt: 0 });
  const { description, picked, pickedAt } = values;
  const setPicked = (time?: string) => edit({ picked: time, pickedAt: Date.now() });
  // What lay ahead is a plan, and no hour at which a dose was given.
  const isPlan = Number(parseDate(picked)) > pickedAt;

  useImperativeHandle(ref, () => {
    const open = (sheet: SheetRef) => (chosen: readonly DoseEntry[]) => {
      setDoses(chosen);
      // Why they were planned anew isn't how they are given later.
      if (replanned) edit({ description: '' });
      turnTo(chosen.map(({ id }) => id));
      if ((isPlan && sheet === applySheet) || Date.now() - pickedAt > SECOND_TRY) setPicked(undefined);
      setReplanned(undefined);
      sheet.current?.present();
    };
    return { apply: open(applySheet), planAnew: open(planSheet) };
  });

  const standing = replanned ? doses.map((dose) => ({ ...dose, tarih: replanned.tarih })) : doses;
  const longAgo = [...standing.map(({ tarih }) => tarih), picked].find(needsDay);

  const told = useRef<readonly NewestDose[]>([]);
  /** Refuses once for each note: the list of packs never reads its doses anew. */
  const refuseUntold = (found: readonly NewestDose[]) => {
    const before = told.current;
    told.current = found;
    refusePostponed(standing, found, before);
  };

  const apply = () => {
    const uygulamaSaati = picked ?? formatDateTime();
    return save(
      async () => {
        const wanted = [...doses, ...standing];
        const found = await refuseOverruled(doses, () => newest(wanted), ofDays && (() => ofDays(wanted)));
        // Their new plan may have brought its description as this note.
        if (!replanned?.why) refuseUntold(found);
        return HttpClient.Post('stock/get/eOrderTreatmentApply', {
          eorderPlanDetayList: doses.map(
            ({ id, orderNo = null, tarih = null, muadilVerilmeNeden = null }) => ({
              orderNo,
              tarih,
              uygulamaSaati,
              sonuc: description,
              muadilVerilmeNeden,
              id: loadedId(id),
            }),
          ),
        });
      },
      {
        message: false,
        done: (answer) => {
          turnTo([]);
          onApplied(answer);
        },
        refused() {
          setReplanned(undefined);
          reload?.();
        },
      },
    );
  };

  const planAnew = () => {
    const time = picked ?? formatDateTime();
    const isLater = Number(parseDate(time)) > Date.now() + QUARTER;
    return save(
      async () => {
        refuseUntold(await refuseGiven(doses, () => newest(doses)));
        return HttpClient.Put('stock/update/eOrderPlanDetail1', {
          tarih: time,
          planlananUygulamaSaati: time.slice(11),
          sonuc: description,
          aciklama: description,
          eorderPlanDetayList: doses.map(({ id }) => loadedId(id)),
        });
      },
      {
        message: false,
        done: () => {
          // The next form tells that they are planned anew. Nobody must take them for given.
          noteRecorded(false);
          setReplanned({ tarih: time, why: description });
          if (isPlan) setPicked(undefined);
          // What is planned for later is given at its new hour, with a form of its own.
          if (isLater) {
            const titles = doses.map(({ title }) => title).join('\n');
            nativeAlert('Uyarı', `${titles}\n\n${withoutSeconds(time)} için planlandı. Henüz uygulanmadı.`);
          } else applySheet.current?.present();
          onPlanned?.();
        },
        refused: reload,
      },
    );
  };

  const form = (
    sheetRef: SheetRef,
    header: string,
    hint: string | undefined,
    send: () => void,
    withDay?: string,
  ) => (
    <CustomBottomSheetNew
      sheetRef={sheetRef}
      header={header}
      bottomSheetHeight="60%"
      renderContent={() => (
        <>
          <Label text={t('EnterFormInfo')} type="medium" />
          {hint && <Label text={hint} type="mediumBold" />}
          <DoseTitles doses={doses} />
          {timeChanges ? (
            <DateTimeField
              face="field"
              mode={withDay ? 'datetime' : 'time'}
              minuteStep={15}
              title={t('OrderTime')}
              label={t('OrderTime')}
              value={picked ?? withDay ?? now}
              show={() => (withDay ? withoutSeconds : timePart)(picked ?? now)}
              onChange={setPicked}
            />
          ) : (
            <TextField editable={false} placeholder={t('OrderTime')} value={timePart(now)} />
          )}
          <TextField
            multiline
            placeholder={t('Description')}
            value={description}
            onChangeText={(text) => edit({ description: text })}
            style={styles.description}
          />
          <Button
            type="primary"
            text={t('Apply')}
            style={styles.button}
            onPress={() => {
              sheetRef.current?.close();
              send();
            }}
          />
        </>
      )}
    />
  );

  return (
    <>
      {form(
        applySheet,
        t('ImplementationForm'),
        replanned && 'Yeniden planlandı, henüz uygulanmadı.',
        apply,
        longAgo,
      )}
      {form(
        planSheet,
        'Toplu Plan Detay Bilgi Değiştirme Formu',
        'Bu form yalnızca planı değiştirir.',
        planAnew,
        now,
      )}
    </>
  );
}

const styles = StyleSheet.create({
  description: { minHeight: 100 },
  button: { marginTop: 16 },
});
