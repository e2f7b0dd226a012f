import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

const ASKED_EVERY = 5000;

/**
 * Calls once the device is connected to a network; a ward's may well have no internet behind it. Returns how to stop
 * waiting.
 */
export function onceConnected(go: () => void): () => void {
  let waits = true;
  const stop = () => {
    waits = false;
    watch.remove();
    clearInterval(timer);
  };
  const look = ({ isConnected }: NetworkState) => {
    if (!waits || isConnected === false) return;
    stop();
    go();
  };
  // Whoever can't tell doesn't hold up a reading.
  const ask = () => void getNetworkStateAsync().then(look, () => look({}));
  const watch = addNetworkStateListener(look);
  // A phone that has just woken may never tell that its network is back.
  const timer = setInterval(ask, ASKED_EVERY);
  ask();
  return stop;
}
