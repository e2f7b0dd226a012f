import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

/** Resolves once the device is connected to a network; a ward's may well have no internet behind it. */
export const connected = () =>
  new Promise<void>((resolve) => {
    const look = ({ isConnected }: NetworkState) => {
      if (isConnected === false) return;
      watch.remove();
      resolve();
    };
    const watch = addNetworkStateListener(look);
    // Whoever can't tell doesn't hold up a reading.
    getNetworkStateAsync().then(look, () => look({}));
  });
