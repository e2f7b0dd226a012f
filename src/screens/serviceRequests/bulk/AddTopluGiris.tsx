/*
 * Collects services for the open patient and requests them together. The chosen type narrows the
 * list of services, and what is picked there passes a first test here and then the check in
 * `useCheckedPicks` before it counts as a pick. Saving asks the service for the rules once more,
 * for all picks at once, and creates the request only if no line is refused. The check and the
 * request describe a service differently, but both take the date and the referral from `line`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  DayAndTime,
  type DayAndTimeValue,
  momentText,
  presentMoment,
} from '@/components/clinical/examination/DayAndTime';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { InputContainer } from '@/components/widgets/layout/InputContainer';
import { PickBubble } from '@/components/widgets/pickers/PickedRows';
import { macroText } from '@/components/widgets/pickers/ServiceListBottomSheet';
import { Modules } from '@/core/codes';
import { staffName } from '@/core/records/person';
import { createLabRequest } from '@/core/service/resultRequests';
import { save } from '@/core/service/save';
import { useNow } from '@/core/state/clock';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';
import { checkServices, isWebOnly, stopAt } from '../check';
import { askForService, tellSaved } from '../finish';
import { ServicePick } from '../ServicePick';
import { isRefusedFor, useCheckedPicks } from '../useCheckedPicks';
import { type RequestTarget, useRequestTarget } from '../useRequestTarget';
import { useSearchedList } from '../useSearchedList';
import { allTypes, findMacros, findTypes, itemCheckFunc, type Macro, type ServiceType } from './macros';

const hizmetGirisYapilanModul = Modules.POLIKLINIK;

/** Asks for many services at once for the open patient. */
export function AddTopluGiris() {
  const { visit, sureTarget } = useRequestTarget();
  const now = useNow();
  // Until the user sets a moment the state is undefined and the default is worked out on each
  // render, so it follows the clock. Once set, it stays.
  const [moment = presentMoment(now), setMoment] = useState<DayAndTimeValue>();
  const [type, setType] = useState<ServiceType>();
  const types = useSearchedList(findTypes);
  // The search closes over `type`, so the type's id is listed as a dependency; otherwise a new
  // type would go on searching with the old one.
  const macros = useSearchedList((text) => findMacros(text, type), [type?.id]);
  const chooseType = (picked: ServiceType | undefined) => {
    // Picking the same type again leaves the id as it was, so the dependency above would not start
    // a new search and it is asked for here. This also holds for all types picked twice, where
    // both ids are undefined.
    if (picked?.id === type?.id) void macros.reload();
    setType(picked);
  };

  /** What every request says of whom and when it is for. */
  const line = ({ referralId }: RequestTarget) => ({
    istemTarihi: momentText(moment),
    birimSevk: { id: referralId },
  });
  // The short form of a service, used to ask for its rules and not to create the request.
  const single = ({ kodu }: Macro, target: RequestTarget) => ({
    makroKodu: kodu,
    hastaHizmet: line(target),
    hizmetGirisYapilanModul,
  });
  // A macro that belongs to a group is checked by the id of the group, without its own code. With
  // no group, or a group id of 0, it is checked by its code as `single` describes it.
  const services = useCheckedPicks(sureTarget, (macro: Macro, target) => {
    const makroGrupId = macro.detayList?.hizmetMakroGrup?.id;
    return makroGrupId
      ? { makroGrupId, hastaHizmet: { istemTuru: 1, ...line(target) }, hizmetGirisYapilanModul }
      : single(macro, target);
  });

  // One service that needs more than this form asks for turns down the whole selection. With three
  // picked and sagSolZorunlu set to 1 on one of them, the toast shows and none of the three goes
  // on to the check.
  const pick = (picked: Macro[]) => {
    if (picked.some(itemCheckFunc))
      showToast(
        'error',
        'Uyarı',
        'Form zorunluluğu bulunmaktadır.WEB uygulama üzerinden işlem yapmalısınız!',
      );
    else void services.preCheckItems(picked);
  };

  // The full form of a service, as the request is created with. It asks for one of each, and names
  // the requesting unit from the open visit.
  const record = ({ kodu }: Macro, target: RequestTarget) => {
    // The referral is taken apart so that its id can be kept while the admission and the patient
    // are nested inside it.
    const { istemTarihi, birimSevk } = line(target);
    return {
      makroKodu: kodu,
      hastaHizmet: {
        faturaEngeli: 0,
        isteyenBirim: { id: visit?.birim?.id },
        puan: 0,
        istemTarihi,
        miktar: 1,
        birimSevk: { ...birimSevk, hastaGelis: { hasta: { id: target.patientId }, id: target.admissionId } },
      },
      hizmetAciklamaGirisiZorunlu: false,
      molekulerTetkikCokluOzelDurum: false,
      kesiBoyut: null,
      kesiSayi: null,
      hizmetBirlikteKuralAciklama: null,
    };
  };

  const onSubmit = () => {
    // Ends before `save` is called, so an empty request never reaches the service.
    if (services.picks.length === 0) {
      askForService();
      return;
    }
    void save(
      async () => {
        // Fetched once, so that the records, the check and the refusal test all speak of the same
        // patient and referral.
        const target = await sureTarget();
        const isRefused = isRefusedFor(target);
        const records = services.picks.map((macro) => record(macro, target));
        // Has to come before the request is created: `stopAt` throws when a single line is
        // reserved for the web application or refused for this target, and then none of the picks
        // is requested.
        stopAt(
          await checkServices(services.picks.map((macro) => single(macro, target))),
          (checked) => isWebOnly(checked) || isRefused(checked),
        );
        return createLabRequest(records);
      },
      { message: false, done: tellSaved },
    );
  };

  // The entry for all types is put in front only once the types have loaded, so a list still
  // loading or failed stays without data. Picking that entry, whose id is 0, or nothing at all
  // clears the type. The save button is disabled while picks are being checked.
  return (
    <Container useScrollView>
      <InputContainer>
        <TextField editable={false} label={t('DesiredUnit')} value={visit?.birim?.adi} />
        <TextField editable={false} label="İsteyen Personel" value={staffName(visit?.personel)} />
      </InputContainer>
      <View style={styles.box}>
        <DayAndTime value={moment} onChange={setMoment} editing />
      </View>
      <InputContainer containerStyle={styles.box}>
        <ServicePick
          label="ServiceType"
          placeholder="Ara"
          text={type?.adi ?? allTypes.adi}
          listType="HizmetTuru"
          list={{ ...types, data: types.data && [allTypes, ...types.data] }}
          onSearch={types.search}
          onPick={([picked]) => chooseType(picked?.id === allTypes.id ? undefined : picked)}
        />
        <ServicePick
          label="ServiceList"
          placeholder="Ara"
          listType="HizmetMakroTopluIstem"
          list={macros}
          onSearch={macros.search}
          picked={services.picks}
          countsFrom={1}
          onPick={pick}
        />
      </InputContainer>
      {services.picks.length > 0 && (
        <InputContainer containerStyle={styles.box}>
          <ListHeader text="Seçilen Hizmet Listesi" />
          {services.picks.map((macro) => (
            <PickBubble key={macro.id} text={macroText(macro)} onRemove={() => services.remove(macro)} />
          ))}
        </InputContainer>
      )}
      <Button
        type="primary"
        text={t('Save')}
        disabled={services.checking}
        onPress={onSubmit}
        style={styles.save}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 12 },
  save: { marginTop: 24 },
});
