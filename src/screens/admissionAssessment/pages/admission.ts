import { note, without } from '@/components/clinical/assessment/entries';
import { type Entry, pick, picks, text } from '@/components/engines/form/fields';
import { isSet, only } from '@/components/engines/form/inputs';
import type { Setting } from '../setting';
import { codes } from './parts';

/** How and why the patient came, and what the patient brings along from home. */
export function Page2({ hemsirelik7 }: Setting): Entry[] {
  const visible = () => !hemsirelik7;
  return [
    pick('hastaneyeGelisSekliList', 'ArrivalType', codes('HastaneyeGelisSekli'), { rule: only }),
    note('hastaneyeGelisSekliAck', 'hastaneyeGelisSekliList', 4, 'OthersDesc'),
    picks('hastaneyeYatmaNedeniList', 'ReasonForHospitalization', codes('HastaneyeYatmaNedeni'), { visible }),
    pick('geldigiYerList', 'ComeFrom', codes('GeldigiYer'), { rule: only, offers: without(1) }),
    pick(
      'fizikselGereksinimleriKarsilamaDurumuList',
      'PhysicalRequirementsMeetingStatus',
      codes('FizikselGereksinimleriKarsilamaDurumu'),
      { rule: only, visible },
    ),
    picks('beslenmeSekliList', 'FeedingType', codes('BeslenmeSekli'), { visible }),
    note('beslenmeSekliAciklama', 'beslenmeSekliList', 9, 'OthersDesc'),
    picks('kullandigiProtezlerList', 'ProsthesesUsed', codes('KullandigiProtezler'), { visible }),
    // The service has another field for devices, which begins with a small letter.
    note('CihazProtezAciklama', 'kullandigiProtezlerList', 9),
    picks('sosyalFaktorlerList', 'SocialFactors', codes('SosyalFaktorler'), { visible }),
    picks('hastaKolBandiList', 'PatientArmband', codes('HastaKolBandi'), { visible }),
    picks('soyGecmisiList', 'QualitativeDiseases', codes('SoyGecmisi')),
    text('soyGecmisiAciklama', 'Description', { visible: isSet('soyGecmisiList') }),
  ];
}
