/** A phone draws its message boxes itself. */
export const PageAlerts = () => null;
