import { BackHandler } from 'react-native';

/** Does something else than leave the screen, until the returned function is called. The newest taker is asked. */
export function takeBackButton(press: () => void): () => void {
  const listener = BackHandler.addEventListener('hardwareBackPress', () => {
    press();
    return true;
  });
  return () => listener.remove();
}
