/*
 * Defines the form for a catheter, from its insertion to its removal. The two dates drive it: the
 * days in place are worked out from them, and a removal before the insertion is refused in place
 * of a save. The names of the staff are for display only.
 */
import { date, pick, text, value } from '@/components/engines/form/fields';
import { parseDate } from '@/core/records/dates';
import { type AuditUser, type Staff, staffName, userName } from '@/core/records/person';
import { dateDiff } from '@/core/scores';
import { type KeyedForm, readInList } from '../keyedForm';

interface Stay {
  takilmaTarihi?: string;
  cikarilmaTarihi?: string;
}

const daysOf = ({ takilmaTarihi, cikarilmaTarihi }: Stay) => dateDiff(takilmaTarihi, cikarilmaTarihi);

export const catheter: KeyedForm = {
  title: 'KataterForm',
  pageSize: 14,
  entries: [
    date('takilmaTarihi', '*Takılma Tarihi', { mode: 'datetime', required: true }),
    date('cikarilmaTarihi', 'Çıkarılma Tarihi', { mode: 'datetime' }),
    pick('kataterCinsi', 'Katater Cinsi', 'HastaKataterYeniEnum', { required: true }),
    text('kataterDiger', 'Açıklama'),
    text('yeri', 'Yeri'),
    text('seviye', 'No/Seviye'),
    text('ciltGorunumu', 'Cilt Görünümü'),
    value('gun', 'Gün'),
    value('ekulExclude', 'Ekleyen Kullanıcı'),
    value('cikaranKullaniciExclude', 'Çıkaran Kullanıcı'),
  ],
  opening: ({ ekul, cikaranKullanici }: { ekul?: AuditUser; cikaranKullanici?: Staff }) => ({
    ekulExclude: userName(ekul),
    cikaranKullaniciExclude: staffName(cikaranKullanici),
  }),
  // The count is text, so 3 days give '3' and 0 days give '0'. When no difference can be worked
  // out, the field is emptied instead of showing NaN.
  derive(stay: Stay) {
    const days = daysOf(stay);
    return { gun: Number.isNaN(days) ? '' : String(days) };
  },
  // Only an earlier removal is refused: out at 10:00 and in at 12:00 on the same day is stopped,
  // equal times pass. Should either date come out as NaN, the comparison is false and nothing is
  // refused.
  refusal: ({ takilmaTarihi, cikarilmaTarihi }: Stay) =>
    Number(parseDate(cikarilmaTarihi)) < Number(parseDate(takilmaTarihi))
      ? 'Çıkarılma Tarihi Takılma Tarihi’nden küçük olamaz'
      : undefined,
  unsent: ['ekul', 'cikaranKullanici', 'drenTipi'],
  newest: readInList('clinic/list/hastaKataterYeni'),
  paths: {
    create: 'clinic/create/hastaKataterYeni',
    update: 'clinic/update/hastaKataterYeni',
    remove: 'clinic/delete/HastaKataterYeni',
  },
  list: 'KataterTabView',
};
