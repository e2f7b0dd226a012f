/*
 * Collects a reason and a note for a return and hands both to the caller on confirmation. The
 * entries live in this component's state; the note field opens once a reason is chosen, and the
 * button also waits for `ready`.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { SelectBottomSheet } from '@/components/widgets/pickers/SelectBottomSheet';
import type { EnumItem } from '@/core/records/person';

export interface ReturnReason {
  orderIadeNeden: number;
  orderIadeAciklama: string;
}

interface ReturnSheetProps {
  /**
   * The caller presents and closes the sheet through this; confirming doesn't close it from here.
   */
  sheetRef: SheetRef;
  reasons: readonly EnumItem[];
  /** The drug can be returned. */
  ready: boolean;
  /** Closes the sheet when the return has gone through; until then it keeps what was entered. */
  onGiven: (reason: ReturnReason) => void;
}

const CAPTION = 'İade Nedeni';

/** Asks why a drug goes back. Each return starts without a reason. */
export function ReturnSheet({ sheetRef, reasons, ready, onGiven }: ReturnSheetProps) {
  // Undefined means that nothing is chosen. The checks compare with undefined, so a reason with
  // the id 0 would count as chosen.
  const [reason, setReason] = useState<number>();
  const [note, setNote] = useState('');
  const { height } = useWindowDimensions();
  return (
    <CustomBottomSheetNew
      sheetRef={sheetRef}
      header={CAPTION}
      onClose={() => {
        // The component stays mounted between returns, so without this the next drug would open
        // with the last one's reason and note.
        setReason(undefined);
        setNote('');
      }}
      renderContent={() => (
        <>
          <SelectBottomSheet
            labelText={CAPTION}
            placeholder={CAPTION}
            answerList={reasons}
            chosenIds={[reason]}
            onChange={(id) => setReason(Number(id))}
          />
          <TextField
            placeholder="Açıklama"
            multiline
            disabled={reason === undefined}
            value={note}
            onChangeText={setNote}
            style={{ height: height * 0.15 }}
          />
        </>
      )}
      renderFooter={() => (
        <Button
          type="primary"
          text="Tamam"
          disabled={!ready || reason === undefined}
          onPress={() => reason !== undefined && onGiven({ orderIadeNeden: reason, orderIadeAciklama: note })}
        />
      )}
    />
  );
}
