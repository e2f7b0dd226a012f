/** Stands below a question about ticked rows: some of them may be out of sight. */
export const chosenNumber = (rows: readonly unknown[]) => `Seçilen kayıt sayısı: ${rows.length}`;
