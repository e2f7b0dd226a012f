/*
 * Types into a field and presses its return key, first under a raised cover and then after it is
 * lifted, counting the calls that get through. The cases differ in what exempts the field:
 * nothing, a cover that lets typing go on, the field's own prop, or a dialog around it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { liftOpeningCover, raiseCover } from '@/core/state/busy';
import { Layer, LayerHost } from '../layers/layers';
import { CoveredInput } from './CoveredInput';

beforeAll(liftOpeningCover);

test.each([
  { field: 'a field under a save', letters: false, leaves: false },
  { field: 'a field under a load', typingGoesOn: true, letters: true, leaves: false },
  { field: 'a hand reader’s field', scans: true, letters: true, leaves: true },
  { field: 'a dialog’s field', inDialog: true, letters: true, leaves: true },
])('$field: letters $letters, return key $leaves', ({ typingGoesOn, scans, inDialog, letters, leaves }) => {
  // The spy outlives a case, so its earlier calls have to be cleared before counting.
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockClear();
  const onChangeText = jest.fn();
  render(
    <>
      <Layer level={inDialog ? 'dialog' : 'sheet'}>
        <CoveredInput testID="field" takesKeysUnderCover={scans} onChangeText={onChangeText} />
      </Layer>
      <LayerHost />
    </>,
  );
  const use = () => {
    fireEvent.changeText(screen.getByTestId('field'), '8');
    fireEvent(screen.getByTestId('field'), 'submitEditing');
    // The counts add up over both uses, which is why the second expectation is the first plus one.
    return [onChangeText.mock.calls.length, dismiss.mock.calls.length];
  };
  let lift = () => {};
  act(() => {
    lift = raiseCover({ typingGoesOn });
  });
  expect(use()).toEqual([Number(letters), Number(leaves)]);
  act(lift);
  expect(use()).toEqual([Number(letters) + 1, Number(leaves) + 1]);
});
