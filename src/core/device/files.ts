/** Lets the user pick a picture and gives the address of a copy, for `shrinkPicture`; nothing after a cancel. */
export async function pickPicture(): Promise<string | undefined> {
  const { getDocumentAsync } = require('expo-document-picker') as typeof import('expo-document-picker');
  const { assets } = await getDocumentAsync({ type: 'image/*', base64: false });
  return assets?.[0]?.uri;
}
