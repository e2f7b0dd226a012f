/** A browser lets no page remove the cookies of its session. */
export const forgetCookies = () => undefined;
