import { useState } from 'react';
import { useFresh, useReloadOnFocus } from '@/core/navigation/screen';
import { formatDateTime } from '@/core/records/dates';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { HttpClient } from '@/core/service/client';
import { refuseOvertaken } from '@/core/service/overtaken';
import { getPolyclinicRecord } from '@/core/service/patientRequests';
import { bringsExamination } from '@/core/service/polyclinicRecordUpdate';
import { recordOf } from '@/core/service/recordOf';
import { accepted, loadedId, save } from '@/core/service/save';
import { getValueParam } from '@/core/session/parameters';
import { covered } from '@/core/state/busy';
import { useOpenPatient } from '@/core/state/openPatient';
import { showToast } from '@/core/state/toasts';
import { hasCaseData, hasRuleSet } from './acceptance';
import { newExamination } from './examinationBodies';
import { isPhysician, useOwnStaff } from './staffRecord';
import { useExamined } from './useExamined';
import { useWarning } from './useWarning';
import type { VisitFormProps } from './VisitTab';

/** What a physician records of a referral, and the two steps that make an examination of it: accepting and saving. */
export function useExamination({ record, editing, edit, withNewest, saved }: VisitFormProps) {
  const openPatient = useOpenPatient();
  const ownStaff = useOwnStaff();
  const warn = useWarning();
  const { entered, over, enterInto, measureAgain, ...recorded } = useExamined(record);
  const { examined, change } = recorded;
  const [accepting, setAccepting] = useState(false);
  useFresh(() => {
    if (!editing) void measureAgain();
  });
  // Whom only the web application may accept has perhaps been accepted there meanwhile.
  useReloadOnFocus(() => {
    if (entered.kabulTarihi && !accepting) saved();
  });

  /** `refuses` has the last word, and tells the user why. */
  const accept = async (newest: PolyclinicRecordEnvelope, refuses: () => boolean) => {
    const [{ patient }, ruledUnits, caseSystem, own] = await Promise.all([
      openPatient.known('patient'),
      getValueParam('TIBBI50'),
      getValueParam('POLIKLINIK108'),
      ownStaff(),
    ]);
    change({ kabulTarihi: formatDateTime(), ...(isPhysician(own) && { doctor: own }) });
    edit(newest);
    if (hasRuleSet(newest, patient, ruledUnits)) {
      warn('Kural seti bulunmaktadır! WEB uygulama üzerinden işlem yapmalısınız!');
      return;
    }
    if (hasCaseData(newest, caseSystem))
      warn(
        'Elektronik Vaka Sistemi ASOS verileri sorgulama işlemleri için WEB uygulamayı kullanabilirisiniz!',
      );
    if (!refuses()) setAccepting(true);
  };
  const onAccept = (refuses = () => false) => withNewest((newest) => accept(newest, refuses));

  const isComplete = () => {
    if (!examined.doctor?.id) warn('Lütfen Doktor seçiniz');
    else if (examined.diagnoses.length === 0) warn('Lütfen Tanı giriniz');
    else return true;
    return false;
  };
  const send = (request: Parameters<typeof save>[0], lost?: () => void) =>
    void save(request, {
      form: recorded.form,
      message: false,
      lost,
      done: () => {
        showToast('success', 'Başarılı', 'Kayıt işlemi başarılı.');
        saved();
      },
    });

  /** A patient who has been accepted after all brings the tabs of the accepted, and is accepted only once. */
  const lookAfterLostAnswer = () => {
    const birimSevkId = record.birimSevk?.id;
    if (birimSevkId) void covered(() => openPatient.getPolyclinicRecord({ birimSevkId }));
  };

  /** A colleague was quicker. What has been recorded can still be saved, as a change of the colleague's examination. */
  const changeInstead = (newest: PolyclinicRecordEnvelope) => {
    enterInto(newest);
    setAccepting(false);
    edit(newest);
  };

  /** A consultation is accepted with its answer, and changed elsewhere. */
  const onSave = (konsultasyon?: { sonucAciklama: string }) => {
    if (!isComplete()) return;
    const acceptance = async () => {
      // The triage, too, may have been corrected since the patient was opened.
      const newest = await recordOf(getPolyclinicRecord(loadedId(record.birimSevk?.id)), 'birimSevk');
      if (newest.birimSevk?.kabul === 1)
        refuseOvertaken(konsultasyon ? undefined : () => changeInstead(newest));
      const sent = { ...over(newest), doctor: examined.doctor };
      const lateReason = konsultasyon ? (sent.lateReason ?? 0) : sent.lateReason;
      return accepted(
        HttpClient.Post('polyclinic/add/record', {
          ...newExamination(newest, { ...sent, lateReason }, entered.assistant),
          ...(konsultasyon && { konsultasyon }),
        }),
        { doneWhen: bringsExamination },
      );
    };
    send(acceptance, lookAfterLostAnswer);
  };

  return { ...recorded, warn, accepting, onAccept, isComplete, send, onSave };
}
