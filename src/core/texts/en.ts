/**
 * English captions by text key; the Arabic table is filtered from them.
 */
export const translationsEn: Record<string, string> = {};
