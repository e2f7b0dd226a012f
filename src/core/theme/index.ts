/*
 * Gathers palette, levels, pain and screen for import from one place.
 */
import { colors } from './colors';

export const defaultTheme = { colors };

export * from './levels';
export * from './pain';
export * from './screen';
