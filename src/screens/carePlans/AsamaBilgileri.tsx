/*
 * Lists a plan's interventions as cards, one of which can be ticked and taken to AddAsamaBilgisi
 * for editing. Each card unfolds to the hours that the intervention is planned for, with the stage
 * reached at each. The rows come from getInterventions, the stage names from a code list, and both
 * meet in the cells built for HourCells.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFoot } from '@/components/engines/form/FormFoot';
import { Label } from '@/components/widgets/basics/Label';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { useOneOpen } from '@/components/widgets/lists/useOneOpen';
import { useCodeLists } from '@/core/codeLists';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { codeName } from '@/core/records/person';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { HourCells } from './HourCells';
import { getInterventions, hourText, plannedHours, stageColors } from './stages';

/** A plan's interventions, the hours they are planned for, and how far they have come. */
export function AsamaBilgileri() {
  const { recordId } = useParams<{ recordId: number }>();
  const { data, failure, reload } = useLoad(() => getInterventions(recordId), [recordId], {
    ready: recordId !== undefined,
    overlay: true,
  });
  useFresh(reload);
  const { HastaBakimBilesenDetayAsama: stages } = useCodeLists(['HastaBakimBilesenDetayAsama'], {
    keep: 'never',
  });
  const { opening, close } = useOneOpen();
  const [tickedId, setTickedId] = useState<number>();
  // Looked up in the rows of the latest load, so after a reload the tick stands for the new row.
  // If that row is gone, this is undefined and Edit is disabled.
  const ticked = data?.find(({ hastaTaniBilesenId }) => hastaTaniBilesenId === tickedId);

  // The tick can be cleared before navigating, because ticked remains the row of this render until
  // the next one.
  const edit = () => {
    close();
    setTickedId(undefined);
    navigate('AddAsamaBilgisi', { data: ticked, recordId });
  };

  return (
    <View style={styles.screen}>
      <Container useScrollView contentContainerStyle={styles.cards}>
        {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
        {data && <MissingNames lists={[stages]} />}
        {data?.map((row) => {
          // Each row has a pair of fields per hour: saat8 = 1 means planned for hour 8, and asama8
          // = 2 then gives the cell the name and the colour of stage 2. Hours whose saat field
          // isn't 1 get no cell. A row without a stage for the hour looks up colour 0, and where
          // that has no entry the text keeps its own colour.
          const { hastaTaniBilesenId: id, bilesenAdi } = row;
          return (
            <TickCard
              key={id}
              name={bilesenAdi}
              ticked={id === tickedId}
              onTick={() => setTickedId(id === tickedId ? undefined : id)}
              opening={opening(id)}
              more={
                <HourCells
                  cells={plannedHours
                    .filter((hour) => row[`saat${hour}`] === 1)
                    .map((hour) => ({
                      hour: hourText(hour, ':'),
                      stage: codeName(stages, row[`asama${hour}`]),
                      color: stageColors[row[`asama${hour}`] ?? 0]?.text,
                    }))}
                />
              }
            >
              <Label text={bilesenAdi} type="smallMedium" numberOfLines={4} />
            </TickCard>
          );
        })}
      </Container>
      <FormFoot rows={[[{ type: 'primary', text: t('Edit'), disabled: !ticked, onPress: edit }]]} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, cards: { gap: 12 } });
