/*
 * Sets one stage on several hours of a single care plan intervention. The intervention from the
 * params is drawn until a loaded one with the same `hastaTaniBilesenId` takes its place. Hours
 * ticked in the sheet and the stage picked below it stay in local state until `apply` posts them
 * together, and a successful save leaves the screen. The row of hour cells shows the stages the
 * intervention already has, so it doesn't follow the choice being made.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFoot } from '@/components/engines/form/FormFoot';
import { Label } from '@/components/widgets/basics/Label';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { PickFace } from '@/components/widgets/pickers/PickFace';
import { toggled } from '@/components/widgets/pickers/picks';
import { SelectBottomSheet } from '@/components/widgets/pickers/SelectBottomSheet';
import { useCodeLists } from '@/core/codeLists';
import { goBack } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { codeName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { HourCells } from './HourCells';
import { getInterventions, hours, hourText, type Intervention, stageColors } from './stages';

/**
 * Used for the picked hours, the sheet rows and the cells, so that an hour reads the same in all
 * three.
 */
const textOf = (hour: number) => hourText(hour, '.');

/** Sets one stage for some hours of an intervention. */
export function AddAsamaBilgisi() {
  const { data: listed, recordId } = useParams<{ data: Intervention; recordId: number }>();
  // Falls back on the intervention from the params whenever `data` is undefined, which includes a
  // list without an entry of this `hastaTaniBilesenId`.
  const {
    data: intervention = listed,
    failure,
    reload,
  } = useLoad(
    async () =>
      (await getInterventions(recordId)).find(
        ({ hastaTaniBilesenId }) => hastaTaniBilesenId === listed?.hastaTaniBilesenId,
      ),
    [recordId, listed?.hastaTaniBilesenId],
    { onDemand: true, listed },
  );
  useFresh(reload, 'none');
  const { HastaBakimBilesenDetayAsama: stages } = useCodeLists(['HastaBakimBilesenDetayAsama'], {
    keep: 'never',
  });
  const sheet = useRef<SheetController>(null);
  // Holds entries of `hours` as they are; the shift to the service's counting happens in `apply`
  // alone.
  const [chosen, setChosen] = useState<readonly number[]>([]);
  // Undefined means no stage is picked; picking the current one again brings it back to that.
  const [stage, setStage] = useState<number>();
  // Comparing lengths is enough as long as `chosen` holds entries of `hours` without repeats.
  const isWholeDay = chosen.length === hours.length;

  // Hours 0 and 8, for example, go out as `saatList` [1, 9]. The button stays disabled until there
  // is an intervention, a stage and at least one hour, so none of the three is missing here.
  const apply = () =>
    save(
      () =>
        HttpClient.Post('nurse/apply/nicTopluIslemUygulaNandaHemsireBakimPlani', {
          asama: stage,
          hastaTaniBilesenIdList: [intervention?.hastaTaniBilesenId],
          // The service counts the hours from 1.
          saatList: chosen.map((hour) => hour + 1),
        }),
      { doneWhen: 'success', done: goBack },
    );

  // "Tümünü Seç" fills up a partial choice and empties only a full one. Each cell reads the field
  // named after its hour, such as `asama8` for hour 8, and an hour without a stage takes the
  // colour of entry 0.
  return (
    <View style={styles.screen}>
      <Container useScrollView>
        {failure !== undefined && <LoadFailure onRetry={reload} above />}
        <Label text={intervention?.bilesenAdi} type="normalBold" />
        <PickFace label="Saat" text={chosen.map(textOf).join(',')} onPress={() => sheet.current?.present()} />
        <CustomBottomSheetNew
          sheetRef={sheet}
          header="Saat Seçiniz"
          bottomSheetHeight={600}
          renderContent={() => (
            <>
              <ChoiceRow
                text="Tümünü Seç"
                square
                chosen={isWholeDay}
                onPress={() => setChosen(isWholeDay ? [] : hours)}
              />
              {hours.map((hour) => (
                <ChoiceRow
                  key={hour}
                  text={textOf(hour)}
                  square
                  chosen={chosen.includes(hour)}
                  onPress={() => setChosen(toggled(chosen, hour, (other) => other))}
                />
              ))}
            </>
          )}
        />
        <SelectBottomSheet
          labelText="Aşama"
          placeholder="Aşama"
          answerList={stages}
          chosenIds={[stage]}
          onChange={(id) => setStage(id === stage ? undefined : Number(id))}
        />
        <View style={styles.day}>
          <HourCells
            cells={hours.map((hour) => ({
              hour: textOf(hour),
              stage: codeName(stages, intervention?.[`asama${hour}`]),
              style: { backgroundColor: stageColors[intervention?.[`asama${hour}`] ?? 0]?.cell },
            }))}
          />
        </View>
      </Container>
      <FormFoot
        rows={[
          [
            {
              type: 'primary',
              text: t('Update'),
              disabled: !intervention || stage === undefined || chosen.length === 0,
              onPress: apply,
            },
          ],
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, day: { marginTop: 16 } });
