/*
 * Keeps one list in the store, empty until the setter is dispatched; each dispatch replaces the
 * whole list and merges nothing.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { EnumItem } from '@/core/records/person';

/** The blood groups, loaded after sign-in. */
export const EnumState = createSlice({
  name: 'enumState',
  initialState: { kanGrubu: [] as EnumItem[] },
  reducers: {
    setKanGrubu(state, action: PayloadAction<EnumItem[]>) {
      state.kanGrubu = action.payload;
    },
  },
});

export const { setKanGrubu } = EnumState.actions;
