import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/core/state/store';

/** Lets the answers arrive that are on their way. */
export const settled = () => act(async () => undefined);

/** Draws a screen with the store, and waits for its first answers. */
export async function open(content: ReactElement) {
  render(<Provider store={store}>{content}</Provider>);
  await settled();
}

/** Presses what bears this label or text; of several, the last lies on top. */
export const press = (name: string | RegExp) =>
  act(async () => {
    fireEvent.press(screen.queryAllByLabelText(name).at(-1) ?? screen.getAllByText(name).at(-1)!);
  });
