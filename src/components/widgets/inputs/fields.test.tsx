/*
 * Drives TextField by the labels and roles a screen reader would find: alone, read-only or secret,
 * inside a form, fed by a hand reader, and below a dialog. Small wrappers hold the value or the
 * form, so that what is typed comes back to the field as it would on a screen. The reader test
 * runs on fake time, because speed is what tells a reader from a person.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { TextInput } from 'react-native';
import { Icons } from '@/core/theme/Icons';
import { DialogModal } from '../layers/DialogModal';
import { LayerHost } from '../layers/layers';
import { TextField } from './TextField';

interface StaffFieldProps {
  start?: string;
  onBlur?: (text: string) => void;
  rightIcon?: typeof Icons.Barcode;
}

function StaffField({ start = '', ...props }: StaffFieldProps) {
  const [value, setValue] = useState(start);
  return <TextField placeholder="Sicil" value={value} onChangeText={setValue} {...props} />;
}

/**
 * The field starts with 'x' so that clearing it is a change, one that breaks the required rule.
 * Mode 'all' checks on change as well as on blur, so the error is there before the field is left.
 */
function Form() {
  const { control, formState } = useForm({ mode: 'all', defaultValues: { ad: 'x' } });
  return (
    <TextField
      control={control}
      name="ad"
      errors={formState.errors}
      rules={{ required: 'Bu alan zorunludur' }}
      placeholder="Adı"
    />
  );
}

describe('a plain text field', () => {
  test('hands over what was typed last, and nothing once it is cleared or only set from outside', () => {
    const onBlur = jest.fn();
    render(<StaffField start="12" onBlur={onBlur} />);
    const input = screen.getByLabelText('Sicil');
    fireEvent(input, 'blur');
    fireEvent.changeText(input, '345');
    fireEvent(input, 'blur');
    fireEvent.press(screen.getByLabelText('Temizle'));
    fireEvent(input, 'blur');
    // One entry for each blur: "12" came from outside and counts as nothing typed, "345" was
    // typed, and the clear button takes that back.
    expect(onBlur.mock.calls).toEqual([[''], ['345'], ['']]);
    expect(input.props.value).toBe('');
  });

  test('is a button when it is read-only, and shows the eye before any other icon', () => {
    const onPress = jest.fn();
    render(
      <>
        <TextField editable={false} placeholder="Birim" value="Kardiyoloji" onPress={onPress} />
        <TextField secureTextEntry placeholder="Şifre" rightIcon={() => null} />
      </>,
    );
    fireEvent.press(screen.getByRole('button', { name: 'Birim, Kardiyoloji' }));
    expect(onPress).toHaveBeenCalledTimes(1);
    expect(screen.getByLabelText('Şifre').props.secureTextEntry).toBe(true);
    fireEvent.press(screen.getByLabelText('Şifreyi göster'));
    expect(screen.getByLabelText('Şifre').props.secureTextEntry).toBe(false);
  });
});

test('a field of a form shows what is wrong while it is focused', async () => {
  render(<Form />);
  const input = screen.getByLabelText('Adı');
  fireEvent(input, 'focus');
  fireEvent.press(screen.getByLabelText('Temizle'));
  // react-hook-form validates asynchronously, so the message has to be waited for.
  expect(await screen.findByText('Bu alan zorunludur')).toBeTruthy();
  fireEvent(input, 'blur');
  expect(await screen.findByText('Adı')).toBeTruthy();
});

test('a card that a hand reader brings takes the place of the one before', () => {
  jest.useFakeTimers();
  render(<StaffField start="00001" rightIcon={Icons.Barcode} />);
  const input = screen.getByLabelText('Sicil');
  // Five letters at 8 ms each take 40 ms, far below the 50 ms a letter that useEntry allows. The
  // value is read anew each time, so the changes carry 000010, 0000100 and so on up to 0000100002.
  for (const letter of '00002') {
    fireEvent.changeText(input, input.props.value + letter);
    act(() => jest.advanceTimersByTime(8));
  }
  // Longer than the pause of 300 ms after which useEntry tells what has come.
  act(() => jest.advanceTimersByTime(500));
  expect(input.props.value).toBe('00002');
  jest.useRealTimers();
});

test.each([
  { field: 'a field for codes', codesFollow: true, returns: 1 },
  { field: 'any other', codesFollow: false, returns: 0 },
])('$field has the focus again after a message: $returns', ({ codesFollow, returns }) => {
  // Both cases spy on the same method, so the calls counted in the first must not be left for the
  // second.
  const focus = jest.spyOn(TextInput.State, 'focusTextInput').mockReset();
  const place = (visible: boolean) => (
    <>
      <TextField placeholder="İlaç" rightIcon={Icons.Barcode} codesFollow={codesFollow} />
      <DialogModal visible={visible} description="Bulunmamaktadır" />
      <LayerHost />
    </>
  );
  render(place(false));
  const input = screen.UNSAFE_getByType(TextInput).instance;
  // Has to be in place before the dialog is drawn: useFocusInside asks for the focused field once,
  // on its first render, and later looks up that very instance among the code fields.
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(input);
  screen.rerender(place(true));
  screen.getByText('Bulunmamaktadır');
  expect(focus).not.toHaveBeenCalled();
  screen.rerender(place(false));
  expect(focus).toHaveBeenCalledTimes(returns);
});
