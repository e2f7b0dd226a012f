import { Platform } from 'react-native';

/** The state of a button that stays chosen: browsers tell it as "pressed", phones as "selected". */
export const staysChosen = (chosen: boolean) =>
  Platform.OS === 'web' ? { 'aria-pressed': chosen } : { 'aria-selected': chosen };
