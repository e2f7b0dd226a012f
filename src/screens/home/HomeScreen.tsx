import { useEffect } from 'react';
import { Container } from '@/components/widgets/layout/Container';
import { HttpClient } from '@/core/service/client';
import { Greeting } from './Greeting';
import { SignInWarning } from './SignInWarning';
import { UnitBlock } from './UnitBlock';
import { UnreadAnnouncements } from './UnreadAnnouncements';

/** The day at a glance: the first screen after sign-in. */
export function HomeScreen() {
  // An answer to the interaction guide that a former session gave doesn't hold for this one.
  useEffect(HttpClient.removeAnswerVademecumEtkilesimWarningClient, []);
  return (
    <Container useScrollView>
      <Greeting />
      <UnreadAnnouncements />
      <UnitBlock />
      <SignInWarning />
    </Container>
  );
}
