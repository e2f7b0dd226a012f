import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { datePart, timePart, withoutSeconds } from '@/core/records/dates';
import { t } from '@/core/texts';
import { Button } from '../basics/Button';
import type { SheetController } from '../layers/CustomBottomSheetNew';
import { DatePicker, type DatePickerProps } from './DatePicker';
import { PickFace } from './PickFace';

export interface DateTimeFieldProps extends Omit<DatePickerProps, 'sheetRef' | 'onPick'> {
  label?: string;
  onChange: (text: string) => void;
  disabled?: boolean;
  /** Takes no press, and stays as readable as ever. */
  readOnly?: boolean;
  placeholder?: string;
  /** A button with the label on its border, or a field like the pick fields. */
  face?: 'button' | 'field';
  /** Writes the value in another way. */
  show?: (value: string) => string;
}

const shown: Record<NonNullable<DatePickerProps['mode']>, (value: string) => string> = {
  date: datePart,
  time: timePart,
  datetime: withoutSeconds,
};

/** A field for a day, a time of day or both; value and report are the service's date texts. */
export function DateTimeField({
  label,
  value,
  onChange,
  disabled = false,
  readOnly = false,
  placeholder = t('SelectDate'),
  face = 'button',
  mode = 'datetime',
  show = shown[mode],
  ...picker
}: DateTimeFieldProps) {
  const sheetRef = useRef<SheetController>(null);
  const open = () => sheetRef.current?.present();
  const text = value ? show(value) : '';
  return (
    <>
      {face === 'button' ? (
        <Button
          type="dateTime"
          title={label}
          text={text || placeholder}
          onPress={open}
          disabled={disabled}
          buttonAdditionalProps={{ disabled: disabled || readOnly }}
          style={styles.button}
        />
      ) : (
        <PickFace text={text} label={label} onPress={disabled || readOnly ? undefined : open} />
      )}
      <DatePicker {...picker} sheetRef={sheetRef} mode={mode} value={value} onPick={onChange} />
    </>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 12, marginBottom: 3 },
});
