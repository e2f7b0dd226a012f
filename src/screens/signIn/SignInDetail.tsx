/*
 * Signs a user in with a name, a password and an organisation at the service of one hospital. The
 * opening effect restores stored credentials and settles the site from a typed address, a stored
 * site or a search; until then `server` is undefined and no organisations are asked for. Leaving
 * the name field, setting a site or pressing the button can each start that request, and
 * `useOrganisations` writes its choice into the form. `onSubmit` then posts the login and passes
 * the answer to `startSession`. Refs carry what callbacks must read at once, state what the screen
 * draws.
 */
import { useEffect, useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, Switch, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { keepFocus } from '@/components/widgets/inputs/FieldFrame';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { INPUT_VALIDATORS } from '@/core/codes/validators';
import { centralSite, developmentService, env, type HospitalSite, hospitalSites } from '@/core/deployment';
import { nativeAlert } from '@/core/device/alert';
import { goBack, navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { HttpClient, setBaseUrl } from '@/core/service/client';
import { errorBody } from '@/core/service/envelope';
import { readCredentials } from '@/core/session/credentials';
import { readLoginInfo, readStoredSite, type ServerAddress } from '@/core/session/loginInfo';
import { type LoginRequest, type LoginResponse, startSession } from '@/core/session/startSession';
import { liftOpeningCover, raiseCover } from '@/core/state/busy';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { DefaultDoctorField, type DefaultDoctorRow } from './DefaultDoctorField';
import { useOrganisations } from './organisations';
import { PickSheet } from './PickSheet';
import { SignedOutFrame } from './SignedOutFrame';
import { chooseSite } from './siteChoice';

const isDevelopment = env === 'DEV';

/** The address of a service that a developer has typed. */
function developmentAddress({ ip, port }: Partial<ServerAddress>): string {
  // The typed host is first tried as a hospital's https address; if it is one, the port is
  // ignored.
  const secure = `https://${ip}/api/`;
  if (hospitalSites.some(({ baseUrl }) => baseUrl === secure)) return secure;
  // Both parts are needed for an address of its own: an ip without a port falls back to
  // `developmentService`, as does a port without an ip.
  return ip && port ? `http://${ip}:${port}/api/` : developmentService;
}

export function SignInDetail() {
  const typedServer = useParams<ServerAddress>();
  // Mode "all" validates on each change and on blur, so a field can show its error before anybody
  // presses the button.
  const { control, formState, getValues, setValue, trigger, handleSubmit } = useForm({
    mode: 'all',
    defaultValues: { username: '', password: '', organisation: '' },
  });
  const field = { control, errors: formState.errors };
  const required = { ...field, rules: INPUT_VALIDATORS.required };

  // The form holds just the short name for display; the record with its id stays in the hook,
  // which is why `onSubmit` asks `chosenBy` for it. Clearing the choice empties the field without
  // validating, so no error appears for something the user hasn't done.
  const organisations = useOrganisations((organisation) =>
    setValue('organisation', organisation?.kisaAdi ?? '', { shouldValidate: organisation !== undefined }),
  );
  const [rememberUser, setRememberUser] = useState(false);
  /** The name that the switch stands for; whoever types another one hasn't asked to be remembered. */
  const remembered = useRef<string>(undefined);
  /** The password is a stored one, or has let somebody in: until it is emptied, whoever is here may not know it. */
  const [passwordLeftOver, setPasswordLeftOver] = useState(false);
  // Set only for a site that was read from storage and is still known; the hospital field then no
  // longer opens its sheet. `site` is wider and also holds one that was found or picked.
  const [storedSite, setStoredSite] = useState<HospitalSite>();
  const [site, setSite] = useState<HospitalSite>();
  // The name that the last refusal concerned. While it is set, the field for a default doctor is
  // shown.
  const [refused, setRefused] = useState<string>();
  const [doctor, setDoctor] = useState<DefaultDoctorRow>();

  /** Absent while the site is still sought. */
  const server = useRef<Partial<ServerAddress>>(undefined);
  const siteSearch = useRef(new AbortController());
  // A ref and not state, because a second press before the next render must already see it.
  const signingIn = useRef(false);
  const siteSheet = useRef<SheetController>(null);
  const organisationSheet = useRef<SheetController>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the site is sought once, at the opening
  useEffect(() => {
    prepareData();
    return () => siteSearch.current.abort();
  }, []);

  async function prepareData() {
    const [info, stored] = await Promise.all([readLoginInfo(), readStoredSite()]);
    // Credentials are read only if the user asked to be remembered; otherwise both fields start
    // empty.
    const credentials = info.rememberUser ? await readCredentials() : undefined;
    if (credentials) {
      setRememberUser(true);
      // Kept equal to the name put into the field, so that `changeUsername` can tell it from
      // another one.
      remembered.current = credentials.username;
      setPasswordLeftOver(true);
      setValue('username', credentials.username);
      setValue('password', credentials.password);
    }
    if (isDevelopment) {
      // The base address comes before the request below, which goes to whatever address is set by
      // then. `server` must be filled before it too, or `requestOrganisations` does nothing.
      setBaseUrl(developmentAddress(typedServer));
      server.current = { ip: typedServer.ip, port: typedServer.port };
      // The login info may name a user even where no credentials were read; the organisations are
      // then asked for with an empty password.
      const username = info.username ?? credentials?.username;
      if (username) requestOrganisations(username, credentials?.password ?? '');
      return;
    }
    // A stored site is matched by its name alone, and its address is taken from the present list.
    // Without a match, or with nothing stored, `known` is undefined and the search below begins.
    const known = [centralSite, ...hospitalSites].find(({ name }) => name === stored?.name);
    setStoredSite(known);
    if (known) {
      setHospital(known);
      liftOpeningCover();
      return;
    }
    // If nothing is found, `server` stays undefined until the user picks a hospital from the
    // sheet.
    const found = await chooseSite(siteSearch.current.signal);
    if (found) setHospital(found);
  }

  // Serves the stored site, the found one and a pick from the sheet alike. It stops the search
  // first, because a choice has been made, and sets the address before asking for organisations,
  // since the hook counts the base address as part of its question.
  function setHospital(chosen: HospitalSite) {
    siteSearch.current.abort();
    setBaseUrl(chosen.baseUrl);
    server.current = { ip: chosen.ip, port: chosen.port };
    setSite(chosen);
    const { username, password } = getValues();
    if (username) requestOrganisations(username, password);
  }

  function requestOrganisations(username: string, pass: string) {
    // A keyboard reaches the fields before there is a site to ask: `setHospital` then makes up for it.
    if (server.current) organisations.getOrganisations({ ...server.current, username, pass });
  }

  // Runs while the name is being typed. With "ali" remembered, typing "alik" turns the switch off
  // and empties a leftover password; the strokes after that return at the first line, because
  // `remembered` is undefined by then.
  function changeUsername(username: string) {
    if (remembered.current === undefined || remembered.current === username) return;
    remembered.current = undefined;
    setRememberUser(false);
    // Without a leftover, the password was typed by whoever is here now, and it stays.
    if (!passwordLeftOver) return;
    // It is the former user's, and the next one would type behind it.
    setValue('password', '');
    setPasswordLeftOver(false);
  }

  function leaveUsername(username: string) {
    // A refusal and the doctor picked for it belong to one name. Leaving the field with that same
    // name keeps both; another name drops them.
    if (refused && refused !== username) {
      setRefused(undefined);
      setDoctor(undefined);
    }
    if (username) requestOrganisations(username, getValues('password'));
    else organisations.reset();
  }

  async function onSubmit({ username, password }: { username: string; password: string }) {
    if (signingIn.current) return;
    signingIn.current = true;
    // From here the switch stands for this name, even if nothing was stored: typing another one
    // turns it off.
    remembered.current = username;
    const lift = raiseCover();
    try {
      // The hook returns its choice at once if that was made for this name and site, and asks the
      // service first if not.
      const organisation = await organisations.chosenBy({ ...server.current, username, pass: password });
      // Without an organisation nothing is posted; its field is validated instead, and the
      // `finally` still frees the button.
      if (!organisation) return void (await trigger('organisation'));
      const request: LoginRequest = {
        kullaniciAdi: username,
        sifre: password,
        organizasyon: organisation.id,
        locale: 'tr-TR',
        mobile: true,
        level: organisation.seviye ?? 1,
        // Whoever signs in with the keyboard open has not left the field of the name.
        varsayilanDoktorId: refused === username ? doctor?.id : undefined,
        server: server.current,
      };
      const { data: answer } = await HttpClient.Post<never, LoginResponse>('system/login', request);
      // The cover goes before the session starts. The `finally` calls `lift` again, so this relies
      // on a second call having no further effect.
      lift();
      // Together with `remembered`, this empties the password if somebody comes back to the form
      // and types another name.
      setPasswordLeftOver(true);
      await startSession(answer, {
        credentials: { username, password },
        rememberUser,
        organisation,
        site,
        server: server.current ?? {},
      });
    } catch (failure) {
      // Failures of `startSession` and of the request for organisations land here as well. Only
      // the one code below is handled; others get no message from this method.
      const { errorCode, errorMessage } = errorBody(failure);
      if (errorCode !== 'CORE-00118') return;
      // Brings up the doctor field. The next sign-in under the same name sends the id of the
      // doctor picked there.
      setRefused(username);
      nativeAlert('Uyarı', errorMessage);
    } finally {
      lift();
      signingIn.current = false;
    }
  }

  /** A press on the button doesn't leave the field of the name: its organisations may not have been asked for. */
  async function submit() {
    const { username, password, organisation } = getValues();
    // The organisation must be in the form before `handleSubmit` validates: an empty field would
    // break its required rule, and `onSubmit` would not run. If the name or password is missing,
    // the question is skipped and validation reports the gap.
    if (server.current && username && password && !organisation)
      await organisations.chosenBy({ ...server.current, username, pass: password });
    await handleSubmit(onSubmit)();
  }

  return (
    <SignedOutFrame
      description={t('WelcomeDescLast')}
      showVersion
      onVersionPress={() => navigate('TrafficInspector')}
    >
      {!isDevelopment && (
        <TextField
          placeholder={t('SelectHospital')}
          value={site?.name}
          editable={false}
          onPress={() => {
            // A session that is just starting must not take its token to another site.
            if (!storedSite && !organisations.registerActive && !signingIn.current)
              siteSheet.current?.present();
          }}
        />
      )}
      <TextField
        {...required}
        name="username"
        placeholder={t('UsernameZUVIK')}
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        onChangeText={changeUsername}
        onBlur={leaveUsername}
      />
      <TextField
        {...required}
        name="password"
        placeholder={t('Password')}
        secureTextEntry
        neverShown={passwordLeftOver}
        onChangeText={(text) => text === '' && setPasswordLeftOver(false)}
        autoCapitalize="none"
        autoComplete="current-password"
      />
      <TextField
        {...required}
        name="organisation"
        placeholder={t('OrganisationWithDesc')}
        editable={false}
        onPress={() => {
          const { username, password } = getValues();
          // With no rows there is nothing to pick from, so the press serves as another try instead
          // of opening an empty sheet.
          if (organisations.list.length > 0) organisationSheet.current?.present();
          // They are asked for again only where that has failed.
          else if (username) requestOrganisations(username, password);
        }}
      />
      {refused && <DefaultDoctorField username={refused} doctor={doctor} onPick={setDoctor} />}
      <View style={styles.remember} {...keepFocus}>
        <Label
          text={t('RememberMe')}
          type="medium"
          onPress={() => setRememberUser(!rememberUser)}
          containerStyle={styles.rememberText}
        />
        <Switch
          value={rememberUser}
          onValueChange={setRememberUser}
          accessibilityLabel={t('RememberMe')}
          trackColor={{ true: defaultTheme.colors.NeonBlue, false: defaultTheme.colors.Silver }}
          thumbColor={defaultTheme.colors.White}
          // A browser has a colour of its own for the thumb of a switch that is on.
          {...{ activeThumbColor: defaultTheme.colors.White }}
        />
      </View>
      <View {...keepFocus}>
        <Button type="primary" text={t('Next')} onPress={submit} />
      </View>
      {isDevelopment && (
        <Button type="secondary" text={t('Settings')} leftIcon={Icons.IndicatorLeft} onPress={goBack} />
      )}
      {organisations.registerActive && (
        <Button type="secondary" text="Kayıt Ol" onPress={() => navigate('Register')} />
      )}

      <PickSheet
        sheetRef={siteSheet}
        header={t('SelectHospital')}
        rows={hospitalSites}
        titleOf={({ name }) => name}
        onPick={setHospital}
      />
      <PickSheet
        sheetRef={organisationSheet}
        header={t('Organisation')}
        rows={organisations.list}
        titleOf={({ adi }) => adi}
        subtitleOf={({ kisaAdi }) => kisaAdi}
        onPick={organisations.choose}
      />
    </SignedOutFrame>
  );
}

/**
 * The label takes all the room beside the switch, and its minimum height gives a finger enough to
 * hit, as pressing it also turns the switch.
 */
const styles = StyleSheet.create({
  rememberText: { flex: 1, minHeight: 44 },
  remember: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 4,
  },
});
