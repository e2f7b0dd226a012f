import type { PacsHost } from '@/core/deployment';

const PORT = 8088;

/** The viewer's address as the device reaches it; one without a known archive stays as it is. */
export function viewerAddress(address: string, hosts: readonly PacsHost[]): string {
  const known = hosts.find(({ host }) => address.includes(host));
  if (!known) return address;
  // The archive may stand in the address again, as the server that the page is to ask.
  return address.split(known.host).reduce((before, after) => {
    return `${before}${known.address}:${PORT}${after.replace(/^:\d+/, '')}`;
  });
}
