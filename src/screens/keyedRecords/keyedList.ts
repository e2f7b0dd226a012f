/** What the list queries of most keyed records carry besides their scope. */
export const keyedList = { criterion: { isEnum: false }, beside: { filterMap: {} } };
