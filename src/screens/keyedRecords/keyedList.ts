/** How most keyed records are listed. */
export const keyedList = { criterion: { isEnum: false }, beside: { filterMap: {} }, keepsRows: true };
