/** Where a site without a host of its own is found: the address of this page. */
export const servedFrom = (): string => window.location.origin;
