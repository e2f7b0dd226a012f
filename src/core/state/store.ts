import { configureStore } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { AppState } from './appState';
import { EnumState } from './enumState';
import { PatientStates } from './patientState';

export const store = configureStore({
  reducer: {
    appState: AppState.reducer,
    patientState: PatientStates.reducer,
    enumState: EnumState.reducer,
  },
  // The dialog record carries the actions of its buttons, and checking large records slows development down.
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});

type RootState = ReturnType<typeof store.getState>;

export const useAppDispatch = useDispatch.withTypes<typeof store.dispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
