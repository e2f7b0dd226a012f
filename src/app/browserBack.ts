/** A phone's navigator hears of the Back button by itself. */
export const followBrowserBack = () => undefined;
