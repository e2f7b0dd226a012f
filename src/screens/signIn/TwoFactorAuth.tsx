import { useCallback, useEffect, useState } from 'react';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import { useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { signOut } from '@/core/session/signOut';
import { setIsLoggedIn, setIsTwoFA } from '@/core/state/appState';
import { raiseCover } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { store, useAppDispatch } from '@/core/state/store';
import { CountdownRing } from './CountdownRing';
import { SignedOutFrame } from './SignedOutFrame';

const SECONDS_FOR_A_CODE = 180;

/** Counts down to 0, by the clock: a phone that sleeps meanwhile must not stop it. */
function useCountdown(total: number) {
  const [seconds, setSeconds] = useState(total);
  const [end, setEnd] = useState(() => Date.now() + total * 1000);
  useEffect(() => {
    const count = () => setSeconds(Math.max(0, Math.ceil((end - Date.now()) / 1000)));
    count();
    const timer = setInterval(count, 250);
    return () => clearInterval(timer);
  }, [end]);
  const restart = useCallback(() => setEnd(Date.now() + total * 1000), [total]);
  return { seconds, restart };
}

/** The service answers both requests with the word "true" when they went through. Undefined: it has given no answer. */
async function ask(path: string, gsm: string | undefined, mesaj: string): Promise<boolean | undefined> {
  const lift = raiseCover();
  try {
    const { data } = await HttpClient.Post<never, { success?: unknown }>(path, {
      topluGonderim: [gsm],
      mesaj,
    });
    return data.success === 'true';
  } catch {
    return undefined;
  } finally {
    lift();
  }
}

/** The second step of a sign-in: a code that the service sends to the user's phone. */
export function TwoFactorAuth() {
  const { gsm } = useParams<{ gsm: string }>();
  const dispatch = useAppDispatch();
  const [code, setCode] = useState('');
  const { seconds, restart } = useCountdown(SECONDS_FOR_A_CODE);
  const expired = seconds === 0;

  const sendCode = async () => {
    if (await ask('interactive/update/smsSingleSend', gsm, '')) restart();
  };

  const checkCode = async () => {
    const isRight = await ask('interactive/update//smsSingleSendReceive', gsm, code);
    if (isRight === false) notice('Uyarı', 'Doğrulama kodu hatalı.');
    if (!isRight) return;
    dispatch(setIsLoggedIn(true));
    dispatch(setIsTwoFA(false));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: one text message at the opening, and the end only on leaving
  useEffect(() => {
    sendCode();
    // The session is open already: it ends with this step, unless the code has let the user in.
    return () => {
      if (!store.getState().appState.isLoggedIn) signOut();
    };
  }, []);

  return (
    <SignedOutFrame description={'Telefonunuza Gönderilen\n Doğrulama Kodunu Giriniz.'} extraScrollHeight={0}>
      <CountdownRing seconds={seconds} total={SECONDS_FOR_A_CODE} />
      <TextField
        placeholder="Kodu Giriniz"
        value={code}
        onChangeText={setCode}
        secureTextEntry
        autoComplete="one-time-code"
        editable={!expired}
      />
      {expired ? (
        <Button type="secondary" text="Tekrar Gönder" onPress={sendCode} />
      ) : (
        <Button type="primary" text="Doğrula" onPress={checkCode} />
      )}
    </SignedOutFrame>
  );
}
