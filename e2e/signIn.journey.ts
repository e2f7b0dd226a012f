/*
 * Walks through the ways into the application and out of it: a remembered user, organisations that
 * come late or are refused, a second factor, an expired session, a request for an account and two
 * users in one browser. The journeys start on the sign-in form and either fill it by hand, to stop
 * between its steps, or call `signIn`. What the screen can't tell is checked in the requests the
 * service has received, in their headers or in `localStorage`. Waits for a request or response are
 * set up before the press that causes it, and awaited after.
 */
import type { Page } from 'playwright-core';
import { asked, back, fill, gone, journey, lastSent, press, see, signIn, step } from './harness';

/**
 * Checks two things, since either would reveal the password: the type of the field, and a button
 * to show or hide it. `count()` looks once and doesn't wait, so the form must be on view already.
 */
const passwordStaysHidden = (page: Page) =>
  step(page, 'the password cannot be shown', async () => {
    const field = page.getByLabel('Şifre', { exact: true });
    const shown = (await field.getAttribute('type')) !== 'password';
    if (shown || (await page.getByRole('button', { name: /^Şifreyi g/ }).count()) > 0)
      throw new Error('it can');
  });

journey('a remembered user signs in again with one press', async ({ page, service }) => {
  // Ticked before the sign-in, because the choice has to be known when the user goes in.
  await press(page, 'Beni Hatırla');
  await signIn(page);
  await press(page, 'Profil');
  await press(page, 'Çıkış');

  await see(page, 'Yeşilova ŞH');
  await passwordStaysHidden(page);
  await press(page, 'İlerle');
  await see(page, 'Anasayfa');
  // The second sign-in was made without typing, so its body must equal the first one, password
  // included. The comparison is of JSON text and thus also of the order of the members.
  const [first, second] = service.requests('system/login');
  if (JSON.stringify(first?.body) !== JSON.stringify(second?.body)) throw new Error('signed in as another');

  // Who comes next hasn't asked to be remembered.
  await press(page, 'Profil');
  await press(page, 'Çıkış');
  await fill(page, 'ZUVIK Kullanıcı Adı', 'hekim');
  // Any text left in the field counts as true and fails the journey.
  if (await page.getByLabel('Şifre', { exact: true }).inputValue()) throw new Error('the password stays');
  await fill(page, 'Şifre', '1234');
  // Leaving the name asks for its organisations, which must not cover the button.
  await fill(page, 'ZUVIK Kullanıcı Adı', 'hekim');
  await press(page, 'İlerle');
  await press(page, 'Profil');
  await press(page, 'Çıkış');
  await see(page, 'Beni Hatırla');
  const name = await page.getByLabel('ZUVIK Kullanıcı Adı').inputValue();
  if (name !== '') throw new Error(`${name} is remembered`);
});

journey(
  'a name that is typed while the site is still sought waits for the site',
  async ({ page, service }) => {
    const answer = service.hold('system/ping');
    const asked: string[] = [];
    // Listens from before the reload, so that a request sent too early, while the ping is still
    // held, is caught too.
    page.on('request', (request) => request.url().includes('/organizations/') && asked.push(request.url()));
    await page.reload();
    await fill(page, 'ZUVIK Kullanıcı Adı', 'hemsire');
    // Tab leaves the field, and leaving it is what asks for the organisations of that name.
    await page.keyboard.press('Tab');
    answer();
    await page.getByRole('button', { name: 'Organizasyon (Default Şehir Hastanesi),' }).waitFor();
    // `join` puts a comma between addresses, so this holds for exactly one request, with the whole
    // name in it. A request for a half-typed name or a second one makes the texts differ.
    if (asked.join() !== `${service.url}/api/administration/list/organizations/hemsire`)
      throw new Error(`asked ${asked}`);
  },
);

journey(
  'organisations that were refused are asked for again by a press on their field, or on the button',
  async ({ page, service }) => {
    // A function, because a queued refusal serves one request and both halves of the journey need
    // their own.
    const refuse = () =>
      service.next({
        path: 'administration/list/organizations',
        kind: 'error',
        errorMessage: 'Servis meşgul.',
      });
    refuse();
    await fill(page, 'ZUVIK Kullanıcı Adı', 'hemsire');
    await page.keyboard.press('Tab');
    await press(page, 'Tamam');
    await press(page, 'Organizasyon (Default Şehir Hastanesi)');
    // The comma belongs to the name that is sought: the button pressed above is named without it,
    // and gets it once an organisation follows.
    await page.getByRole('button', { name: 'Organizasyon (Default Şehir Hastanesi),' }).waitFor();

    await page.reload();
    await fill(page, 'Şifre', '1234');
    // The name is filled last, so that the focus is still in it and the press on the button is
    // what leaves the field. The refusal must be queued between the two.
    await fill(page, 'ZUVIK Kullanıcı Adı', 'hemsire');
    refuse();
    await press(page, 'İlerle');
    await press(page, 'Tamam');
    // The first press was used up by the refusal. The second asks again and signs in, with nothing
    // typed anew.
    await press(page, 'İlerle');
    await see(page, 'Anasayfa');
  },
);

journey('a wrong password and a service out of reach leave the form as it was', async ({ page }) => {
  await fill(page, 'ZUVIK Kullanıcı Adı', 'hemsire');
  await fill(page, 'Şifre', '4321');
  await press(page, 'İlerle');
  await see(page, 'Kullanıcı adı veya şifre hatalı.');
  await press(page, 'Tamam');

  await fill(page, 'Şifre', '1234');
  // The whole browser context goes offline. It is back online before the message is dismissed, so
  // that the next press can succeed with the form untouched.
  await page.context().setOffline(true);
  await press(page, 'İlerle');
  await see(page, 'Beklenmeyen bir hata oluştu');
  await page.context().setOffline(false);
  await press(page, 'Tamam');
  await press(page, 'İlerle');
  await see(page, 'Anasayfa');
});

journey('what lies behind sign-in comes later when the connection was down', async ({ page }) => {
  let asked = 0;
  // Counts before it compares: requests 1 and 2 are aborted and request 3 goes through. A
  // different total at the end means that the application gave up, or asked more often than
  // needed.
  await page.route(/TabNavigator/, (route) => (++asked < 3 ? route.abort() : route.continue()));
  // On a busy machine the page has fetched it already.
  await page.reload();
  await signIn(page);
  if (asked !== 3) throw new Error(`asked ${asked} times`);
});

journey('an assistant names the doctor who answers for them', async ({ page, service }) => {
  await fill(page, 'ZUVIK Kullanıcı Adı', 'asistan');
  await fill(page, 'Şifre', '1234');
  await press(page, 'İlerle');
  await see(page, 'Varsayılan doktor seçmeniz gerekmektedir.');
  await press(page, 'Tamam');
  await press(page, 'Varsayılan Doktor');
  await fill(page, 'Arama', 'aksoy');
  await press(page, 'MURAT AKSOY');
  await press(page, 'İlerle');
  await see(page, 'Anasayfa');
  // The last sign-in is taken, as the first press on the button ended in the demand for a doctor.
  const body = service.requests('system/login').at(-1)?.body as { varsayilanDoktorId?: number };
  if (!body.varsayilanDoktorId) throw new Error('the doctor was not sent');
});

journey('the second factor lets in only with the right code', async ({ page, service }) => {
  await fill(page, 'ZUVIK Kullanıcı Adı', 'ikiadim');
  await fill(page, 'Şifre', '1234');
  await press(page, 'İlerle');
  // Matches a countdown from 02:00 to 03:59, so a slow start of the page doesn't matter.
  await see(page, /^0[23]:\d\d$/);
  await fill(page, 'Kodu Giriniz', '000000');
  // Set up before the press, since an answer that came in between would be missed and the wait
  // would never end.
  const refusal = page.waitForResponse(/smsSingleSendReceive/);
  await press(page, 'Doğrula');
  await refusal;
  await see(page, 'Doğrulama kodu hatalı.');
  await press(page, 'Tamam');
  // The code on the form now belongs to a session that has ended. Confirming it brings a message
  // and then the sign-in form, which has to be filled from the start.
  service.expire();
  await press(page, 'Doğrula');
  await press(page, 'Tamam');

  await fill(page, 'ZUVIK Kullanıcı Adı', 'ikiadim');
  await fill(page, 'Şifre', '1234');
  await press(page, 'İlerle');
  await fill(page, 'Kodu Giriniz', '123456');
  await press(page, 'Doğrula');
  await see(page, 'Anasayfa');
});

journey(
  'Back from the second factor leaves neither session nor password to the next one',
  async ({ page }) => {
    await fill(page, 'ZUVIK Kullanıcı Adı', 'ikiadim');
    await fill(page, 'Şifre', '1234');
    await page.getByRole('button', { name: 'Organizasyon (Default Şehir Hastanesi),' }).waitFor();
    await press(page, 'Şifreyi göster');
    const code = page.waitForResponse(/smsSingleSend/);
    await press(page, 'İlerle');
    await code;
    // Back does nothing while the application is busy, so the progress bar must have gone first.
    await page.getByRole('progressbar').waitFor({ state: 'hidden' });
    await back(page);
    await gone(page, 'Doğrula');
    // The password was made visible before this sign-in. After Back it must be hidden again, with
    // no button to reveal it, and typing more must not bring the button back.
    await passwordStaysHidden(page);
    await fill(page, 'Şifre', '12345');
    await passwordStaysHidden(page);

    await press(page, '3.7');
    await see(page, 'Traffic inspector');
    // The traffic list can be opened without a session, so it must not hold the sign-in of the
    // user before.
    await gone(page, 'system/login');
    await press(page, 'Geri');
    await press(page, 'Temizle');
    // Emptying the field brings the button back: what is typed from here on belongs to whoever
    // types it.
    await press(page, 'Şifreyi göster');
    const next = page.waitForRequest(/organizations\/hekim/);
    await signIn(page, 'hekim');
    // Playwright gives header names in lower case. The request for the next user's organisations
    // goes out before that user has a session, so a token here could only be the old one.
    if ((await next).headers()['auth-token']) throw new Error('the token of the user before went out');
  },
);

journey('an expired session leads back to the sign-in, whatever is open', async ({ page, service }) => {
  await signIn(page);
  service.expire();
  // While the dashboard still loads, the message may be there before the press, which then does nothing.
  await page.getByRole('button', { name: 'Profil' }).dispatchEvent('click');
  await see(page, 'Kullanıcı süreniz doldu. Tekrar giriş yapınız.');
  await press(page, 'Tamam');
  // Another user signs in, which shows that the expired session blocks nobody.
  await signIn(page, 'hekim');
});

journey('the service can ask above an open sheet', async ({ page, service }) => {
  await signIn(page);
  await press(page, /^Yeni nöbet çizelgesi/);
  // `message` is JSON within a string, as the application has to parse it itself to list the
  // drugs.
  service.next({
    path: 'interactive/update/readAndUnderstand',
    kind: 'question',
    messageType: 'INPUT',
    inputKey: '{"key":"1"}',
    message: '{"data":[{"ilac":"VARFARİN","etkilesimTuru":2}]}',
  });
  await press(page, 'Okudum, Anladım');
  await see(page, 'VARFARİN');
  // Queued before the first question is answered, because that answer sets off the request this
  // one replies to.
  service.next({ path: 'stock/get/eOrderTreatmentApplyCheck', kind: 'question', message: 'Emin misiniz?' });
  await press(page, 'Evet');
  await see(page, 'Emin misiniz?');
  await press(page, 'Hayır');
  // The sheet that was open before both questions is still there and has to be closed by hand.
  await press(page, 'Kapat');
  await see(page, 'Anasayfa');
});

journey('somebody without an account asks for one', async ({ page, service }) => {
  await fill(page, 'ZUVIK Kullanıcı Adı', 'yeni');
  await fill(page, 'Şifre', 'x');
  await press(page, 'Kayıt Ol');
  await press(page, 'Kaydol');
  await see(page, 'Tam ad alanı boş geçilemez.');
  await press(page, 'Tamam');
  await fill(page, 'Tam ad', 'Ayşe Yılmaz');
  await fill(page, 'E-Posta', 'ayse@hastane.test');
  await fill(page, 'Şifre', 'Gizli1');
  // Differs from the password only in its first letter, so the comparison must heed case.
  await fill(page, 'Şifre Tekrar', 'gizli1');
  await press(page, 'Kaydol');
  await see(page, 'Şifreler uyuşmamaktadır. Lütfen kontrol edin.');
  await press(page, 'Tamam');
  await fill(page, 'Şifre Tekrar', 'Gizli1');
  await press(page, 'Kaydol');
  await step(page, 'the whole message shows', async () => {
    // Text that is cut off is higher inside than the box that shows it. Four pixels are allowed
    // for rounding: 104 in a box of 100 passes, 105 fails.
    const isCut = await page
      .getByText(/^Üyelik talebiniz/)
      .evaluate((text) => text.scrollHeight > text.clientHeight + 4);
    if (isCut) throw new Error('it is cut');
  });
  await press(page, 'Tamam');
  await see(page, 'İlerle');
  // The two attempts that the form turned down must have sent nothing, so one request is left.
  if (service.requests('system/register').length !== 1) throw new Error('sent more than once');
});

journey('a start removes what an application that was killed has kept of its user', async ({ page }) => {
  await signIn(page);
  // Reloading without signing out leaves the storage as a killed application would.
  await page.reload();
  await step(page, 'nothing of the user is stored', () =>
    page.waitForFunction(() => !/personelPdksKartNo|hemsire/.test(JSON.stringify(localStorage))),
  );
});

journey('two windows of one browser are two users', async ({ page, service }) => {
  const SIGN_INS = 'system/list/kullaniciGiris';
  // `time` counts all requests for the list so far, not those of this call. Waiting for that
  // number makes sure that `lastSent` reads the request of this visit and not the one before.
  const openProfile = async (time: number) => {
    await press(page, 'Profil');
    await asked(service, SIGN_INS, time);
    await press(page, 'Geri');
    const [user] = lastSent(service, SIGN_INS).filter as { value: number }[];
    return user?.value;
  };
  await signIn(page);
  const nurse = await openProfile(1);

  // A page of the same context shares `localStorage` with the first, which is how the second user
  // could get into the first window.
  const second = await page.context().newPage();
  await second.goto('/');
  await signIn(second, 'hekim');

  // The second window never opens its profile, so request number 2 comes from the first window and
  // must still carry the nurse's value.
  const shown = await openProfile(2);
  if (shown !== nurse) throw new Error(`the sign-ins of ${shown} show, not of ${nurse}`);
  // The first window then goes on working in a screen of its own, after the other user has signed
  // in.
  for (const name of ['Modüller', 'Klinik', 'Tedavi Doğrulama & Uygulama']) await press(page, name);
  await fill(page, 'TC Kimlik No', '00001');
  await step(page, 'press Enter', () => page.keyboard.press('Enter'));
  await see(page, 'İşlem No');
});
