import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useFormAbout } from '@/components/clinical/treatment/useFormAbout';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { isApplied, type OwnMedicineDose, type PlannedDose } from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { noteRecorded } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { accepted, loadedId, save, saveInSteps } from '@/core/service/save';
import { t } from '@/core/texts';
import { DoseTitles } from './DoseTitles';
import { titleOf } from './doseState';
import { type NewestDose, type ReadNewest, refuseGiven, sureDoses } from './newestDose';

export type NoteKind = 'delay' | 'plan' | 'notApplied';

type Dose = PlannedDose | OwnMedicineDose;

export interface DoseNotesController {
  open(kind: NoteKind, doses: readonly Dose[]): void;
}

interface DoseNotesProps {
  ref: Ref<DoseNotesController>;
  /** Reads these doses anew, with what a colleague has noted or given meanwhile. */
  newest: (doses: readonly Dose[]) => ReturnType<ReadNewest>;
  /** After the service has taken the note, but for these doses. */
  onNoted: (refused: readonly number[]) => void;
  /** A note whose answer was lost may have been kept. */
  onFailed: () => void;
  /** Where the screen writes a caption in its own way. */
  captions?: Notes;
}

/** A field that nobody has touched has none. */
type Notes = Partial<Record<'ertelemeNotu' | 'planlananSaatNotu' | 'iptalNotu', string>>;
const unwritten: Notes = {};

interface NoteSheet {
  header: string;
  label: string;
  /** The first one counts as the note. */
  fields: readonly (readonly [keyof Notes, caption: string])[];
  required?: boolean;
  /** Resolves with the doses that were refused. */
  send: (
    doseIds: readonly number[],
    notes: Notes,
    newest: ReadNewest,
    /** The doses as they stood on the screen. */
    shown: readonly Dose[],
  ) => Promise<readonly number[]>;
}

const postDelay = (doseIds: readonly number[], ertelemeNotu: string) =>
  HttpClient.Post('stock/update/eOrderDelayNote', {
    eorderPlanDetayList: doseIds.map((id) => ({ id: loadedId(id) })),
    ertelemeNotu,
  });

const saveFor = async (doseIds: readonly number[], request: () => Promise<Answer<unknown>>) =>
  (await save(request)) ? [] : doseIds;

const sheets: Record<NoteKind, NoteSheet> = {
  delay: {
    header: 'Erteleme Notu Güncelle',
    label: 'Erteleme Notu',
    fields: [['ertelemeNotu', 'Açıklama']],
    send: (doseIds, { ertelemeNotu }, newest) =>
      saveFor(doseIds, async () => {
        if (ertelemeNotu !== undefined) return postDelay(doseIds, ertelemeNotu);
        // Each dose keeps its reason. Those that have the same one go together, as the service takes them.
        const doses = await sureDoses(doseIds, newest);
        const noteOf = (dose: NewestDose) => dose.ertelemeNotu ?? '';
        const answers = await Promise.all(
          [...new Set(doses.map(noteOf))].map((note) =>
            postDelay(
              doses.filter((dose) => noteOf(dose) === note).map(({ id }) => id),
              note,
            ),
          ),
        );
        return answers.find(({ data }) => data?.success === false) ?? answers[0]!;
      }),
  },
  plan: {
    header: 'Plan Bilgi Değiştir Notu',
    label: 'Lütfen Seçtiğiniz Uygulamaların bilgilerini giriniz',
    fields: [
      ['ertelemeNotu', 'Erteleme Açıklama'],
      ['planlananSaatNotu', 'Planlanan saat açıklama'],
    ],
    // The service takes one dose at a time; those that it refuses don't keep the others from being changed.
    async send(doseIds, { ertelemeNotu, planlananSaatNotu }, newest) {
      let refused = doseIds;
      await saveInSteps(async () => {
        const doses = await sureDoses(doseIds, newest);
        // Both notes are written at once: the one that was left empty here stays as it is.
        const postPlanChange = (dose: NewestDose) =>
          accepted(
            HttpClient.Post('stock/update/eOrderPlanDetail', {
              eorderPlanDetayId: dose.id,
              ertelemeNotu: ertelemeNotu || (dose.ertelemeNotu ?? ''),
              planlananSaatNotu: planlananSaatNotu || (dose.planlananSaatNotu ?? ''),
            }),
          );
        const answers = await Promise.allSettled(doses.map(postPlanChange));
        refused = doseIds.filter((_, index) => answers[index]?.status === 'rejected');
        noteRecorded(refused.length === 0);
      });
      return refused;
    },
  },
  notApplied: {
    header: 'Uygulama İptal Notu ',
    label: 'Uygulama İptal Notu',
    fields: [['iptalNotu', 'Açıklama']],
    required: true,
    async send(doseIds, { iptalNotu = '' }, newest, shown) {
      const open = shown.filter((dose) => !isApplied(dose));
      let found: readonly NewestDose[] | undefined;
      const refused = await saveFor(doseIds, async () => {
        await refuseGiven(
          open.map((dose) => ({ id: dose.id, title: titleOf(dose) })),
          async () => {
            found = await newest();
            return found;
          },
        );
        return HttpClient.Post(
          servicePath`stock/update/eOrderTedaviUygulaIptal/${iptalNotu}`,
          doseIds.map(loadedId),
        );
      });
      // What a colleague has given meanwhile is ticked no longer: the second press would take it back.
      const given = open.filter(({ id }) => found?.some((dose) => dose.id === id && isApplied(dose)));
      return refused.filter((id) => !given.some((dose) => dose.id === id));
    },
  },
};

/** The notes on doses that aren't given as planned. */
export function DoseNotes({ ref, newest, onNoted, onFailed, captions }: DoseNotesProps) {
  const { height } = useWindowDimensions();
  const sheet = useRef<SheetController>(null);
  const [open, setOpen] = useState<{ kind: NoteKind; doses: readonly Dose[] }>({ kind: 'delay', doses: [] });
  const { values: notes, edit, turnTo } = useFormAbout(unwritten);
  const doseIds = open.doses.map(({ id }) => id);
  useImperativeHandle(ref, () => ({
    open(kind, doses) {
      setOpen({ kind, doses });
      turnTo(doses.map(({ id }) => id));
      // What was emptied and then left is a field like any other now.
      if (!notes.ertelemeNotu) edit({ ertelemeNotu: undefined });
      sheet.current?.present();
    },
  }));

  const { header, label, fields, required, send } = sheets[open.kind];
  // The reason for a dose that isn't given travels in the path, where one or two dots are no text.
  const isEmpty = /^\.{0,2}$/.test((notes[fields[0]![0]] ?? '').trim());
  // Without one a delay marks nothing, and the dose looks due to everybody else. One that is there can be taken out.
  const needsReason =
    required ||
    (open.kind === 'delay' && !open.doses.every((dose) => 'ertelemeNotu' in dose && dose.ertelemeNotu));
  const finish = async () => {
    sheet.current?.close();
    const refused = await send(doseIds, notes, () => newest(open.doses), open.doses);
    if (refused.length === doseIds.length) return onFailed();
    turnTo(refused);
    onNoted(refused);
  };
  return (
    <CustomBottomSheetNew
      sheetRef={sheet}
      header={header}
      bottomSheetHeight="60%"
      renderContent={() => (
        <>
          <Label text={label} type="mediumBold" />
          <DoseTitles doses={open.doses.map((dose) => ({ id: dose.id, title: titleOf(dose) }))} />
          {fields.map(([name, caption]) => (
            <TextField
              key={name}
              multiline
              placeholder={captions?.[name] ?? caption}
              value={notes[name]}
              onChangeText={(text) => edit({ [name]: text })}
              style={{ minHeight: height * 0.15 }}
            />
          ))}
        </>
      )}
      renderFooter={() => (
        <Button
          type="primary"
          text={t('Okay')}
          style={isEmpty && styles.faded}
          buttonAdditionalProps={{ disabled: needsReason && isEmpty }}
          onPress={finish}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ faded: { opacity: 0.3 } });
