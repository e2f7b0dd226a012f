import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFields, type FormLists } from '@/components/engines/form/FormFields';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { defaultTheme } from '@/core/theme';
import { isGroup, type TaughtTopic, type Topic, topicFields, updateData } from './education';

interface TopicCardsProps {
  topics: readonly Topic[];
  taught: readonly TaughtTopic[];
  onTaught: (change: (taught: readonly TaughtTopic[]) => TaughtTopic[]) => void;
  lists: FormLists;
}

const lines = topicFields.map((field) => [field]);

/** The topics under their groups. What has been taught of one is entered in a sheet and can be copied to others. */
export function TopicCards({ topics, taught, onTaught, lists }: TopicCardsProps) {
  const sheet = useRef<SheetController>(null);
  const [edited, setEdited] = useState<Topic>();
  const [sourceId, setSourceId] = useState<number>();
  const inputsOf = (topicId: number | undefined) => taught.find((row) => row.topicId === topicId)?.inputs;
  const source = inputsOf(sourceId);

  const edit = (topic: Topic) => {
    setEdited(topic);
    sheet.current?.present();
  };

  return (
    <>
      {topics.map((topic) => {
        const { id, adi, siraNo, ustDinamikHastaEgitim } = topic;
        if (isGroup(topic)) return <ListHeader key={id} text={adi} />;
        return (
          <View key={id} style={styles.card}>
            <TickCard
              name={adi}
              more={
                <View style={styles.more}>
                  <Label text={`Birim: ${ustDinamikHastaEgitim?.adi || '-'}`} type="small" />
                  <Button type="primary" text="Eğitim Bilgisi Düzenle" onPress={() => edit(topic)} />
                  {inputsOf(id) && id !== sourceId && (
                    <Button type="secondary" text="Kopyala" onPress={() => setSourceId(id)} />
                  )}
                  {source && id !== sourceId && (
                    <Button
                      type="secondary"
                      text="Yapıştır"
                      onPress={() => onTaught((rows) => updateData(rows, id, source))}
                    />
                  )}
                </View>
              }
            >
              <Label
                text={`Soru ${siraNo ?? ''}`}
                type="small"
                style={{ color: defaultTheme.colors.DimGray }}
              />
              <Label text={adi || '-'} type="smallMedium" />
            </TickCard>
          </View>
        );
      })}
      <CustomBottomSheetNew
        sheetRef={sheet}
        header={`Soru: ${edited?.siraNo ?? ''}`}
        bottomSheetHeight="70%"
        renderContent={() =>
          edited && (
            <FormFields
              lines={lines}
              lists={lists}
              form={{
                inputs: inputsOf(edited.id) ?? {},
                change: (patch) => onTaught((rows) => updateData(rows, edited.id, patch)),
                fill: () => false,
              }}
            />
          )
        }
      />
    </>
  );
}

const styles = StyleSheet.create({ card: { marginBottom: 8 }, more: { gap: 8, paddingRight: 8 } });
