/** React Native has it without naming it in its types. */
const { Networking } = require('react-native') as {
  Networking: { clearCookies(done: () => void): void };
};

/** Removes what the service and picture archives have left, which would go along with the next user's requests. */
export const forgetCookies = () => Networking.clearCookies(() => undefined);
