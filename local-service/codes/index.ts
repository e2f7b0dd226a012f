/*
 * Merges the code lists of five modules and turns one list into id and name pairs: arrays number
 * from 1, while records use their own keys.
 */
import type { Code, CodeLists } from '../hospital';
import { admission } from './admission';
import { common } from './common';
import { nursing } from './nursing';
import { scales } from './scales';
import { treatment } from './treatment';

export const toCodes = (list: CodeLists[string]): Code[] =>
  Array.isArray(list)
    ? list.map((adi, index) => ({ id: index + 1, adi }))
    : Object.entries(list).map(([id, adi]) => ({ id: Number(id), adi }));

/**
 * A list name that occurs in two modules is taken from the later spread.
 */
export const codeLists: CodeLists = { ...common, ...nursing, ...scales, ...admission, ...treatment };
