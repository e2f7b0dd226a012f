/** The address that the device has in its network. */
export const ownAddress = (): Promise<string> =>
  (require('expo-network') as typeof import('expo-network')).getIpAddressAsync();
