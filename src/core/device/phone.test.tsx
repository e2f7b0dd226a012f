/*
 * Tests the phone's side of the device code with the sensors, camera, web view and PDF page
 * replaced by mocks. Readings and events are fed in by hand, and the tests look at what the user
 * would see or which callback was called.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Linking } from 'react-native';
import { CameraCapture } from './camera';
import { HtmlEditor } from './htmlEditor';
import { PdfView } from './pdf';
import { CodeScanner } from './scanner';
import { onShake } from './shake';

/**
 * Jest lifts the mock factories above the imports and lets them use outer variables only when the
 * name starts with `mock`.
 */
let mockReading: (force: { x: number; y: number; z: number }) => void;
jest.mock('expo-sensors', () => ({
  Accelerometer: {
    setUpdateInterval: () => undefined,
    addListener: (listener: typeof mockReading) => {
      mockReading = listener;
    },
  },
}));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
// Neither granted nor open to another request, so `askForCamera` gets as far as its question about
// the settings.
jest.mock('expo-camera', () => ({
  Camera: { getCameraPermissionsAsync: async () => ({ granted: false, canAskAgain: false }) },
}));
jest.mock('./pdfPage/asset', () => ({
  pdfPage: () => ({ downloadAsync: () => Promise.reject(new Error('no room')) }),
}));

// Stands here so that a failed shake case can't leave its fake timers to the tests below.
afterEach(() => jest.useRealTimers());

// Each number is a force along x, with 100 ms after it. The run is ten rounds of four readings, 4
// seconds without a shake; the eight readings of the shaken phone must count once, not once per
// peak.
test.each([
  ['put down hard', [1, 5, 3, 1, 1], 0],
  ['carried at a run', Array(10).fill([2.6, 0.4, 1, 0.6]).flat(), 0],
  ['shaken', [3, 1, 3, 3, 1, 3, 1, 3], 1],
])('a phone that is %s', (_, forces, shakes) => {
  jest.useFakeTimers();
  const shaken = jest.fn();
  onShake(shaken);
  for (const x of forces) {
    mockReading({ x, y: 0, z: 0 });
    jest.advanceTimersByTime(100);
  }
  expect(shaken).toHaveBeenCalledTimes(shakes);
});

test('a camera refused for good leads to the settings: the scanner on "İzin Ver", the photo at once', async () => {
  const settings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  render(<CodeScanner onCode={jest.fn()} />);
  const allow = await screen.findByText('İzin Ver');
  expect(settings).not.toHaveBeenCalled();
  await act(async () => fireEvent.press(allow));
  expect(settings).toHaveBeenCalledTimes(1);

  const onClose = jest.fn();
  render(<CameraCapture onPicture={jest.fn()} onClose={onClose} />);
  await act(async () => undefined);
  // The count goes on from the scanner: its one call after the press, and one more for the photo
  // without any press.
  expect(settings).toHaveBeenCalledTimes(2);
  expect(onClose).toHaveBeenCalled();
});

test('a document whose page cannot be opened says so', async () => {
  render(<PdfView base64="" />);
  await screen.findByText('Belge açılamadı.');
});

test.each(['renderProcessGone', 'contentProcessDidTerminate'])(
  'a note whose page was ended in the background (%s) is there again, with what was typed',
  (event) => {
    const change = jest.mocked(AppState.addEventListener);
    const turn = (state: AppStateStatus) => {
      AppState.currentState = state;
      // The last listener is looked up at each turn, so one registered again after a render is the
      // one that hears of it.
      act(() => change.mock.lastCall?.[1](state));
    };
    // Undefined when the root has no page source, which shows that the web view is gone.
    const page = () => screen.root.props.source?.html;
    render(<HtmlEditor ref={null} html="Ateş yok" onChange={jest.fn()} />);
    fireEvent(screen.root, 'message', { nativeEvent: { data: 'Ateş 38' } });
    turn('background');
    fireEvent(screen.root, event);
    expect(page()).toBeUndefined();
    turn('active');
    // The typed text must come back, not the "Ateş yok" that the editor was given.
    expect(page()).toContain('<body>Ateş 38');

    // Lost again at once, it is too large for the phone.
    fireEvent(screen.root, event);
    screen.getByText('Belge açılamadı.');
  },
);
