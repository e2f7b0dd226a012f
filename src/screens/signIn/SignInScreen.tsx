/*
 * Takes an ip and a port and hands them as route parameters to the detail screen, which makes the
 * service address from them. If the login info already holds an ip, the fields are filled and the
 * screen moves on by itself, so the form waits for whoever comes back.
 */
import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import { INPUT_VALIDATORS } from '@/core/codes/validators';
import { navigate } from '@/core/navigation/navigate';
import { readLoginInfo } from '@/core/session/loginInfo';
import { liftOpeningCover } from '@/core/state/busy';
import { t } from '@/core/texts';
import { SignedOutFrame } from './SignedOutFrame';

const routeScreenNames = Object.freeze({ SignInScreenDetail: 'SignInDetailScreen' });

/** Where a developer types the address of a service by hand. */
export function SignInScreen() {
  const { control, formState, setValue, handleSubmit } = useForm({
    mode: 'all',
    defaultValues: { ip: '', port: '' },
  });
  const field = { control, errors: formState.errors, rules: INPUT_VALIDATORS.required };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the stored address is read once, at the opening
  useEffect(() => {
    readLoginInfo().then((info) => {
      // Lifted before the check for an ip: without a stored one, the user has to be able to type
      // here.
      liftOpeningCover();
      if (!info.ip) return;
      // The port is written first, so both values are there when the ip sets off validation.
      setValue('port', info.port ?? '');
      setValue('ip', info.ip, { shouldValidate: true });
      navigate(routeScreenNames.SignInScreenDetail, { ...info });
    });
  }, []);

  return (
    <SignedOutFrame description={t('WelcomeDesc')} showVersion>
      <TextField {...field} name="ip" placeholder="IP" autoCapitalize="none" />
      <TextField {...field} name="port" placeholder="Port" keyboardType="numeric" />
      <Button
        type="primary"
        text={t('Next')}
        disabled={!formState.isValid}
        onPress={handleSubmit((server) => navigate(routeScreenNames.SignInScreenDetail, server))}
      />
    </SignedOutFrame>
  );
}
