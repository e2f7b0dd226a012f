/** Gives back the memory behind an address that the page has made for a picture. */
export const removeTemporaryFile = (uri: string): void => URL.revokeObjectURL(uri);
