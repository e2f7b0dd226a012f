/** A browser doesn't know its address, and nobody outside the hospital is asked for it. */
export const ownAddress = async (): Promise<string> => '';
