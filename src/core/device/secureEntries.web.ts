/** A browser has no safe place for secrets, so they live no longer than the page. */
const entries = new Map<string, string>();

export const secureEntries = {
  async set(key: string, value: string): Promise<void> {
    entries.set(key, value);
  },
  async get(key: string): Promise<string | null> {
    return entries.get(key) ?? null;
  },
  async remove(key: string): Promise<void> {
    entries.delete(key);
  },
};
