import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/widgets/layers/layers';
import { store } from '@/core/state/store';
import { fakeService } from './fakeService';

/** As `user.tsx`, for tests whose clock stands still: a second passes after each step. */

export const settled = () => act(async () => jest.advanceTimersByTime(1000));

/** Draws a screen and its sheets over a service that answers so. */
export async function open(content: ReactElement, answers: Record<string, unknown>) {
  const service = fakeService({ ...answers });
  render(
    <Provider store={store}>
      {content}
      <LayerHost />
    </Provider>,
  );
  await settled();
  return {
    ...service,
    sentTo: (path: string) => service.sent.filter((request) => request.path === path).map(({ body }) => body),
  };
}

/** Presses what bears this label or text; of several, the last lies on top. */
export const press = async (name: string | RegExp) => {
  fireEvent.press(screen.queryAllByLabelText(name).at(-1) ?? screen.getAllByText(name).at(-1)!);
  await settled();
};

export const type = async (label: string, text: string) => {
  fireEvent.changeText(screen.getAllByLabelText(label).at(-1)!, text);
  await settled();
};
