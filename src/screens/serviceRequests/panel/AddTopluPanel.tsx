import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';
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
import { useCodeLists } from '@/core/codeLists';
import { Told } from '@/core/service/failures';
import { createLabRequest } from '@/core/service/resultRequests';
import { save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { useNow } from '@/core/state/clock';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';
import { checkServices, isWebOnlyInPanel, stopAt } from '../check';
import { tellSaved } from '../finish';
import { isRefusedFor, useCheckedPicks } from '../useCheckedPicks';
import { useRequestTarget } from '../useRequestTarget';
import { LineFields } from './LineFields';
import { type LineDetails, missingDetail } from './lineDetails';
import { PanelChoice } from './PanelChoice';
import { loadUnits, PerformerFields, type Performers } from './Performers';
import { checkedItem, type PanelLine, panelRecords } from './panelRecords';
import { needsOf, type PanelItem } from './panels';

const noDetails: LineDetails = {};

/** With this begin the names of a service's lines. */
const prefixOf = ({ detayList }: PanelItem) => `${detayList?.id} `;
const nameOf = (...[item, line, place]: PanelLine) => `${prefixOf(item)}${place} ${line.makroKodu}`;

/** Asks for services of a ready-made panel for the open patient. */
export function AddTopluPanel() {
  const { patientId, sureTarget } = useRequestTarget();
  const now = useNow();
  const [moment = presentMoment(now), setMoment] = useState<DayAndTimeValue>();
  const lists = useCodeLists(['SagSol', 'DogumUygulamaSekli', 'Kesi'], { keep: 'ever' });
  const units = useLoad(loadUnits, []);

  const time = momentText(moment);
  const items = useCheckedPicks(sureTarget, (item: PanelItem, { referralId }) =>
    checkedItem(item, { referralId, time }),
  );
  const [performers, setPerformers] = useState<Performers>({});
  /** By the names of the lines: each check brings the lines themselves anew. */
  const [details, setDetails] = useState<ReadonlyMap<string, LineDetails>>(new Map());
  const [explanations, setExplanations] = useState<Record<string, string>>({});
  const detailsOf = (...line: PanelLine) => details.get(nameOf(...line)) ?? noDetails;
  const changeDetails = (name: string, change: LineDetails) =>
    setDetails((now) => new Map(now).set(name, { ...now.get(name), ...change }));
  const explanationOf = ({ detayList }: PanelItem) => explanations[String(detayList?.id)];

  /** A service that is picked again begins afresh, but for its explanation and the wish for a report. */
  const forgetRemoved = () => {
    const isChosen = (name: string) => items.picks.some((item) => name.startsWith(prefixOf(item)));
    setDetails(
      (now) =>
        new Map([...now].map(([name, one]) => [name, isChosen(name) ? one : { risRapor: one.risRapor }])),
    );
  };

  const allNeeds = items.picks.map(needsOf);
  const needs = {
    unit: allNeeds.some(({ unit }) => unit),
    doctor: allNeeds.some(({ doctor }) => doctor),
    nurse: allNeeds.some(({ nurse }) => nurse),
  };

  const onSubmit = () =>
    void save(
      async () => {
        const target = await sureTarget();
        const isRefused = isRefusedFor(target);
        const list = await items.checkedList(target);
        const lacks = [
          ...list.flatMap(({ pick, lines = [] }) =>
            lines.map((line, place) => missingDetail(line, detailsOf(pick, line, place))),
          ),
          needs.unit && !performers.unit && 'Lütfen Birim Seçiniz',
          needs.doctor && !performers.doctor && 'Lütfen Doktor Seçiniz',
          needs.nurse && !performers.nurse && 'Lütfen Hemşire Seçiniz',
        ];
        const first = lacks.find(Boolean);
        if (first) {
          showToast('error', 'Uyarı', first);
          throw new Told(first);
        }
        const { records, toCheck } = panelRecords(list, {
          ...target,
          time,
          performers,
          explanationOf,
          detailsOf,
        });
        if (toCheck.length > 0)
          stopAt(
            await checkServices(toCheck),
            (line) => isWebOnlyInPanel(line) || isRefused(line),
            'Kural bulunmaktadır! WEB uygulama üzerinden işlem gerçekleştirmelisiniz',
          );
        return createLabRequest(records);
      },
      {
        // An empty answer means that nothing was requested.
        doneWhen: ({ data }) => Array.isArray(data?.data) && data.data.length > 0,
        message: false,
        done: tellSaved,
      },
    );

  return (
    <Container useKeyboardAware>
      <PanelChoice
        patientId={patientId}
        picked={items.picks}
        onPick={(picked) => {
          forgetRemoved();
          if (picked.some((item) => needsOf(item).unit)) void units.reload();
          void items.preCheckItems(picked);
        }}
      />
      {items.list.length > 0 && (
        <InputContainer containerStyle={styles.box}>
          <ListHeader text="Seçilen Hizmet Listesi" />
          {items.list.map(({ pick, lines = [] }) => {
            const { id, kodu, koduAdi } = pick.detayList ?? {};
            return (
              <Fragment key={id}>
                <PickBubble text={`(${kodu ?? ''}) ${koduAdi ?? ''}`} onRemove={() => items.remove(pick)} />
                {lines.length === 0 && needsOf(pick).explanation && (
                  <TextField
                    multiline
                    label="Açıklama"
                    value={explanationOf(pick)}
                    onChangeText={(text) => setExplanations((now) => ({ ...now, [String(id)]: text }))}
                    style={styles.text}
                  />
                )}
                {lines.map((line, index) => (
                  <LineFields
                    key={index}
                    line={line}
                    lists={lists}
                    details={detailsOf(pick, line, index)}
                    onChange={(change) => changeDetails(nameOf(pick, line, index), change)}
                  />
                ))}
              </Fragment>
            );
          })}
        </InputContainer>
      )}
      <ListHeader text="Form Data" />
      <PerformerFields needs={needs} units={units} value={performers} onChange={setPerformers}>
        <DayAndTime value={moment} onChange={setMoment} editing />
      </PerformerFields>
      <Button
        type="primary"
        text={t('Save')}
        disabled={items.list.length === 0 || items.checking}
        onPress={onSubmit}
        style={styles.save}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 12 },
  text: { minHeight: 80 },
  save: { marginTop: 24 },
});
