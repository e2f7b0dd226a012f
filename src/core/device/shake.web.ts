/** Browsers hand out the sensor only after a question of their own. */
export const onShake = (_shaken: () => void) => () => undefined;
