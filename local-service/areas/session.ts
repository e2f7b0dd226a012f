/*
 * Handles the way into the service: listing a user's organisations, signing in, the second factor
 * and the choice of a default doctor. A login passes through user, password, organisation and, for
 * one user, the default doctor, in that order, and a session is opened only after the last check.
 * Wrong passwords and successful logins are added to the signIns collection, which the sign-in
 * history is read from. What a user may open depends on the kind of staff.
 */
import { bare, defineArea, envelope, Refusal, refuse, type ServiceRequest } from '../engine/area';
import { momentOf } from '../engine/values';
import type { Staff } from '../hospital';

/**
 * Signing in. Everybody's password is "1234"; the code of the second factor is "123456".
 *
 * hemsire, hekim, eczaci   a nurse, a physician and a pharmacist
 * gezici                   a nurse of three organisations
 * ikiadim                  a nurse who needs the second factor
 * asistan                  an assistant who must name the default doctor
 * enfeksiyon, cocukenfeksiyon, psikiyatri, anestezi, acil, depo   more staff by what they do
 * yeni                     nobody yet: the organisation list offers the registration
 */
export const PASSWORD = '1234';
const SMS_CODE = '123456';

const MODULES = {
  clinic: 100020,
  polyclinic: 100012,
  pharmacy: 100017,
  information: 100047,
  surgery: 100023,
  imaging: 100014,
  patientAcceptance: 100011,
  dialysis: 100037,
  quality: 100050,
  nuclearMedicine: 100074,
  other: 100099,
};

/**
 * Takes the pharmacy out, so that clinical holds the modules for staff outside it. A module added
 * above reaches them without a change here.
 */
const { pharmacy, ...clinical } = MODULES;
/** By which staff are known at the bedside. */
export const staffNumbers = ({ id }: Staff) => ({
  card: String(id).slice(-5),
  identity: String(98_700_000_000 + id),
});

/**
 * Staff of turu 3 and 4 get the pharmacy, the clinic and the rest under other; anybody else gets
 * every module but the pharmacy.
 */
const modulesOf = ({ turu }: Staff) =>
  turu === 3 || turu === 4 ? [pharmacy, MODULES.clinic, MODULES.other] : Object.values(clinical);

/**
 * hata is 1 for a failed attempt and 0 for a successful one.
 */
type SignIn = { girisTarihSaati: string; istemciIp: string; hata: 0 | 1; kullaniciOrganizasyon: object };

/**
 * The organisation is typed as a number, yet the login converts it before comparing, so a numeric
 * text is accepted too.
 */
type LoginBody = {
  kullaniciAdi: string;
  sifre: string;
  organizasyon: number;
  varsayilanDoktorId?: number;
};

export const area = defineArea(({ hospital, at, random, collection, openSession }) => {
  const { userNames, organisations } = hospital;
  // The name is trimmed and lower-cased by English rules on purpose of matching: under Turkish
  // rules "HEKIM" would become "hekım" with a dotless ı and miss the key "hekim". A missing name
  // is looked up as an empty one.
  const userOf = (name?: string) => userNames.get((name ?? '').trim().toLocaleLowerCase('en'));
  // Compares the name as given, so the login passes it in already trimmed and lower-cased.
  const organisationsOf = (name: string) => (name === 'gezici' ? organisations : organisations.slice(0, 1));

  // The entry refers to the account's id, which is not taken from the staff record itself.
  const signIn = (staff: Staff, girisTarihSaati: string, hata: 0 | 1, istemciIp: string): SignIn => ({
    girisTarihSaati,
    istemciIp,
    hata,
    kullaniciOrganizasyon: { kullanici: { id: hospital.accountOf(staff).id } },
  });

  return {
    open: [
      'system/ping',
      'administration/list/organizations/:userName',
      'system/login',
      'personnel/list/getVarsayilanDoktorList',
      'system/register',
    ],
    collections: {
      // Each staff member gets eight past sign-ins, 1.3 days apart: index 0 lies 0.2 days back,
      // index 2 lies 2.8 and index 7 lies 9.3. They are made person by person, so the sort is what
      // puts the whole list in order of time, oldest first.
      signIns: () =>
        hospital.staff
          .flatMap((staff) =>
            random.times(8, (index) =>
              // The emergency physician mistyped the password three days ago.
              signIn(
                staff,
                at(-index * 1.3 - 0.2),
                staff === userNames.get('acil') && index === 2 ? 1 : 0,
                `10.20.1.${index + 30}`,
              ),
            ),
          )
          .sort((a, b) => Number(momentOf(a.girisTarihSaati)) - Number(momentOf(b.girisTarihSaati))),
    },
    lists: {
      'system/list/kullaniciGiris': {
        from: 'signIns',
        // The user reference stays out of the answer, though the stored rows keep it.
        map: ({ girisTarihSaati, istemciIp, hata }) => ({ girisTarihSaati, istemciIp, hata }),
      },
    },
    answers: {
      'GET system/ping': ({ baseUrl }) => ({ baseUrl: `${baseUrl}/api` }),

      'administration/list/organizations/:userName': ({ params }) => {
        const name = params.userName ?? '';
        const known = userOf(name) || name === 'yeni';
        // An unknown name gets an empty list and no refusal. The name "yeni" belongs to no staff
        // member but is let through here, with the first organisation and registerActive set.
        return envelope({ data: known ? organisationsOf(name) : [], registerActive: name === 'yeni' });
      },

      'system/login': ({ body, baseUrl }: ServiceRequest<LoginBody>) => {
        const staff = userOf(body.kullaniciAdi);
        // The message and code equal those for a wrong password, so the answer does not tell which
        // of the two was wrong. Nothing is recorded, as there is no staff member to record it for.
        if (!staff) return refuse('Kullanıcı adı veya şifre hatalı.', 'CORE-00002', 401);
        const signIns = collection('signIns');
        const account = hospital.accountOf(staff);
        if (body.sifre !== PASSWORD) {
          // The failed attempt has to be stored before the refusal, which ends the request.
          signIns.create(signIn(staff, at(), 1, '127.0.0.1'), account);
          return refuse('Kullanıcı adı veya şifre hatalı.', 'CORE-00002', 401);
        }
        const name = body.kullaniciAdi.trim().toLocaleLowerCase('en');
        const organisation = organisationsOf(name).find(({ id }) => id === Number(body.organizasyon));
        if (!organisation) return refuse('Bu kuruma giriş yetkiniz yok.', 'CORE-00003', 403);
        // This is asked only once password and organisation are right. The Refusal is built by
        // hand because it carries a title as well.
        if (name === 'asistan' && !body.varsayilanDoktorId) {
          const errorMessage = 'Varsayılan doktor seçmeniz gerekmektedir.';
          throw new Refusal(400, { errorCode: 'CORE-00118', errorMessage, errorTitle: 'Uyarı' });
        }
        // Comes after the last check, so a login turned away for its organisation or a missing
        // default doctor leaves no entry.
        signIns.create(signIn(staff, at(), 0, '127.0.0.1'), account);
        // Three ids go into the answer and must not be mixed up: this one of the identity,
        // account.id for the user and staff.id for the person.
        const { id, adi, soyadi } = staff.kimlik;
        return bare({
          authToken: openSession(staff),
          twoFa: name === 'ikiadim' ? 1 : 0,
          GSM: '05550000000',
          hazelcastSessionId: `hz-${account.id}`,
          jSessionId: `js-${account.id}`,
          data: {
            kullanici: {
              id: account.id,
              kullaniciAdi: name,
              kimlik: { id, adi, soyadi, adiSoyadi: staff.adiSoyadi },
            },
            personelID: staff.id,
            personelTuru: staff.turu,
            personelUzmanlikKodu: staff.uzmanlikKodu,
            modulYetkiList: modulesOf(staff).map((yetkiId) => ({ yetkiId })),
            yetkiList: { cocukPsikiyatriDoktorNotlariniGorebilir: staff.uzmanlikKodu === '1400' },
            grupIslemYetkiTanımList: [],
            kullaniciOrganizasyon: { id: account.id, organizasyon: organisation },
            isAdmin: false,
            ulke: { id: 1, adi: 'Türkiye' },
            il: { id: 6, adi: 'Ankara' },
            Host: baseUrl,
            personelPdksKartNo: staffNumbers(staff).card,
            kullaniciTcNo: staffNumbers(staff).identity,
          },
        });
      },

      'personnel/list/getVarsayilanDoktorList': () =>
        hospital.staffOf('physician').map(({ id, adiSoyadi }) => ({ id, adiSoyadi })),

      // These two answer with the word "true", not with the value.
      'interactive/update/smsSingleSend': () => bare({ success: 'true' }),
      'interactive/update//smsSingleSendReceive': ({ body }) =>
        bare({ success: String(body.mesaj === SMS_CODE) }),

      'system/register': () => null,
      'GET system/get/getCurrentDateTime': () => ({ date: at() }),
      'administration/add/kullaniciLog/formViewLog': () => null,
    },
  };
});
