import { Linking } from 'react-native';

/** Opens an address outside the application; an address of another kind than these could start anything. */
export async function openLink(address: string | undefined): Promise<void> {
  if (!/^(https?|tel|mailto):/i.test(address ?? '')) return;
  await Linking.openURL(address as string).catch((failure) => {
    console.warn('The address cannot be opened', failure);
  });
}
