/*
 * Collects four texts, checks them on the phone and posts them as a request for an account.
 * `fields` drives the drawing, the order of the check and the wording of its alert, while `values`
 * holds the texts under the same keys. A successful answer brings an alert and leaves the screen.
 */
import { useState } from 'react';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { HttpClient } from '@/core/service/client';
import { raiseCover } from '@/core/state/busy';

/**
 * The keys must match those of `empty`, and all but `repeated` are sent to the service under these
 * names. Whatever an entry holds beyond `key` and `caption` is spread onto its `TextField`.
 */
const fields = [
  { key: 'fullname', caption: 'Tam ad' },
  { key: 'email', caption: 'E-Posta', keyboardType: 'email-address' },
  { key: 'password', caption: 'Şifre', secureTextEntry: true },
  { key: 'repeated', caption: 'Şifre Tekrar', secureTextEntry: true },
] as const;

const empty = { fullname: '', email: '', password: '', repeated: '' };

/** Asks the service for an account; somebody there looks at the request first. */
export function Register() {
  const [values, setValues] = useState(empty);

  async function register() {
    // Finds the first gap in the order of `fields`: with both passwords empty, the alert names
    // "Şifre" and not "Şifre Tekrar".
    const missing = fields.find(({ key }) => !values[key]);
    if (missing) return nativeAlert(`${missing.caption} alanı boş geçilemez.`);
    // `repeated` serves the comparison alone and stays out of the request.
    const { repeated, ...request } = values;
    if (request.password !== repeated) {
      return nativeAlert('Şifreler uyuşmamaktadır. Lütfen kontrol edin.');
    }
    const lift = raiseCover();
    try {
      const { data } = await HttpClient.Post('system/register', request);
      if (!data.success) return;
      nativeAlert(
        'Üyelik talebiniz başarılı bir şekilde alınmıştır. Hesabınız gerekli kontrollerden sonra aktif edilecektir.',
      );
      goBack();
    } catch {
      // The user has been told; the texts stay for another try.
    } finally {
      // Also reached by the early return on an answer without `success`.
      lift();
    }
  }

  return (
    <Container useKeyboardAware>
      {fields.map(({ key, caption, ...kind }) => (
        <TextField
          key={key}
          placeholder={caption}
          autoCapitalize={key === 'fullname' ? 'words' : 'none'}
          {...kind}
          value={values[key]}
          onChangeText={(text) => setValues((now) => ({ ...now, [key]: text }))}
        />
      ))}
      <Button type="primary" text="Kaydol" onPress={register} style={{ marginTop: 16 }} />
    </Container>
  );
}
