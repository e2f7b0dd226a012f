import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { accepted, loadedId, save, saveInSteps } from '@/core/service/save';
import { t } from '@/core/texts';

export type NoteKind = 'delay' | 'plan' | 'notApplied';

export interface DoseNotesController {
  open(kind: NoteKind, doseIds: number[]): void;
}

interface DoseNotesProps {
  ref: Ref<DoseNotesController>;
  /** After the service has answered, whatever it said. */
  onAnswered: (kind: NoteKind, wentThrough: boolean) => void;
  /** Where the screen writes a caption in its own way. */
  captions?: Partial<Notes>;
}

type Notes = Record<'ertelemeNotu' | 'planlananSaatNotu' | 'iptalNotu', string>;

interface NoteSheet {
  header: string;
  label: string;
  /** The first one counts as the note. */
  fields: readonly (readonly [keyof Notes, caption: string])[];
  required?: boolean;
  send: (doseIds: readonly number[], notes: Notes) => Promise<boolean>;
}

const sheets: Record<NoteKind, NoteSheet> = {
  delay: {
    header: 'Erteleme Notu Güncelle',
    label: 'Erteleme Notu',
    fields: [['ertelemeNotu', 'Açıklama']],
    send: (doseIds, { ertelemeNotu }) =>
      save(() =>
        HttpClient.Post('stock/update/eOrderDelayNote', {
          eorderPlanDetayList: doseIds.map((id) => ({ id: loadedId(id) })),
          ertelemeNotu,
        }),
      ),
  },
  plan: {
    header: 'Plan Bilgi Değiştir Notu',
    label: 'Lütfen Seçtiğiniz Uygulamaların bilgilerini giriniz',
    fields: [
      ['ertelemeNotu', 'Erteleme Açıklama'],
      ['planlananSaatNotu', 'Planlanan saat açıklama'],
    ],
    // The service takes one dose at a time; those that it refuses don't keep the others from being changed.
    async send(doseIds, { ertelemeNotu, planlananSaatNotu }) {
      const postPlanChange = async (eorderPlanDetayId: number) =>
        accepted(
          HttpClient.Post('stock/update/eOrderPlanDetail', {
            eorderPlanDetayId: loadedId(eorderPlanDetayId),
            ertelemeNotu,
            planlananSaatNotu,
          }),
        );
      await saveInSteps(async () => void (await Promise.allSettled(doseIds.map(postPlanChange))));
      return true;
    },
  },
  notApplied: {
    header: 'Uygulama İptal Notu ',
    label: 'Uygulama İptal Notu',
    fields: [['iptalNotu', 'Açıklama']],
    required: true,
    send: (doseIds, { iptalNotu }) =>
      save(() =>
        HttpClient.Post(
          servicePath`stock/update/eOrderTedaviUygulaIptal/${iptalNotu}`,
          doseIds.map(loadedId),
        ),
      ),
  },
};

/** The notes on doses that aren't given as planned. What was typed stays for the next dose. */
export function DoseNotes({ ref, onAnswered, captions }: DoseNotesProps) {
  const { height } = useWindowDimensions();
  const sheet = useRef<SheetController>(null);
  const [open, setOpen] = useState<{ kind: NoteKind; doseIds: number[] }>({ kind: 'delay', doseIds: [] });
  const [notes, setNotes] = useState<Notes>({ ertelemeNotu: '', planlananSaatNotu: '', iptalNotu: '' });
  useImperativeHandle(ref, () => ({
    open(kind, doseIds) {
      setOpen({ kind, doseIds });
      sheet.current?.present();
    },
  }));

  const { header, label, fields, required, send } = sheets[open.kind];
  // The reason for a dose that isn't given travels in the path, where one or two dots are no text.
  const isEmpty = /^\.{0,2}$/.test(notes[fields[0]![0]].trim());
  const finish = async () => {
    sheet.current?.close();
    onAnswered(open.kind, await send(open.doseIds, notes));
  };
  return (
    <CustomBottomSheetNew
      sheetRef={sheet}
      header={header}
      bottomSheetHeight="60%"
      renderContent={() => (
        <>
          <Label text={label} type="mediumBold" />
          {fields.map(([name, caption]) => (
            <TextField
              key={name}
              multiline
              placeholder={captions?.[name] ?? caption}
              value={notes[name]}
              onChangeText={(text) => setNotes((now) => ({ ...now, [name]: text }))}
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
          buttonAdditionalProps={{ disabled: required && isEmpty }}
          onPress={finish}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ faded: { opacity: 0.3 } });
