import { useNavigation, useRoute } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { ErrorBoundary } from '@/components/widgets/layers/ErrorBoundary';
import { PatientStackContext, useOpenPatient } from '@/core/state/openPatient';
import { PatientTie, PatientTieContext, tiesOf } from '@/core/state/patientTies';

/** Stands around each screen of a tab's stack: it keeps the screen's patient, and its errors to itself. */
export function StackScreen({ children }: { children: ReactNode }) {
  const stack = useContext(PatientStackContext);
  const navigation = useNavigation();
  const { key } = useRoute();
  const [tie] = useState(
    () =>
      new PatientTie(
        stack,
        () => tiesOf[stack].has(key) && navigation.getState()?.routes.at(-1)?.key === key,
      ),
  );

  useLayoutEffect(() => {
    tiesOf[stack].set(key, tie);
    return () => void tiesOf[stack].delete(key);
  }, [stack, key, tie]);

  useEffect(
    () =>
      navigation.addListener('state', () => {
        if (!tie.isOnTop()) tie.wentBelow();
      }),
    [navigation, tie],
  );

  return (
    <PatientTieContext.Provider value={tie}>
      <ClaimsPatient />
      <ErrorBoundary>{children}</ErrorBoundary>
    </PatientTieContext.Provider>
  );
}

/** Stands before the screen, so that its patient is open again before the screen hears that it is back. */
function ClaimsPatient() {
  const navigation = useNavigation();
  const { claim } = useOpenPatient();
  useEffect(() => navigation.addListener('focus', claim), [navigation, claim]);
  return null;
}
