/*
 * Draws the topics as group headings and folding cards, with a single bottom sheet that edits
 * whichever topic was picked last. The taught rows belong to the parent: edits and pastes go up as
 * functions of the current rows, built with `updateData`, and return as props. Held here are only
 * the open cards, the edited topic and the id of the copy source.
 */
import { memo, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFields, type FormLists } from '@/components/engines/form/FormFields';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { defaultTheme } from '@/core/theme';
import { isGroup, type TaughtTopic, type Topic, topicFields, updateData } from './education';

interface TopicCardsProps {
  topics: readonly Topic[];
  taught: readonly TaughtTopic[];
  /**
   * Takes a function of the rows, as a state setter does, so that changes in quick succession
   * build on each other and not on the rows of an old render.
   */
  onTaught: (change: (taught: readonly TaughtTopic[]) => TaughtTopic[]) => void;
  lists: FormLists;
}

const lines = topicFields.map((field) => [field]);

/**
 * `memo` compares props one by one, so a card gets flags and not the `taught` rows, which are a
 * new array after each keystroke.
 */
interface TopicCardProps {
  topic: Topic;
  open: boolean;
  onToggle: (topicId: number) => void;
  canCopy: boolean;
  canPaste: boolean;
  onEdit: (topic: Topic) => void;
  onCopy: (topicId: number) => void;
  onPaste: (topicId: number) => void;
}

/** Stays as it is while something is typed into the sheet. */
const TopicCard = memo((props: TopicCardProps) => {
  const { topic, open, onToggle, canCopy, canPaste, onEdit, onCopy, onPaste } = props;
  const { id, adi, siraNo, ustDinamikHastaEgitim } = topic;
  return (
    <View style={styles.card}>
      <TickCard
        name={adi}
        opening={{ open, toggle: () => onToggle(id) }}
        more={
          <View style={styles.more}>
            <Label text={`Birim: ${ustDinamikHastaEgitim?.adi || '-'}`} type="small" />
            <Button type="primary" text="Eğitim Bilgisi Düzenle" onPress={() => onEdit(topic)} />
            {canCopy && <Button type="secondary" text="Kopyala" onPress={() => onCopy(id)} />}
            {canPaste && <Button type="secondary" text="Yapıştır" onPress={() => onPaste(id)} />}
          </View>
        }
      >
        <Label text={`Soru ${siraNo ?? ''}`} type="small" style={{ color: defaultTheme.colors.DimGray }} />
        <Label text={adi || '-'} type="smallMedium" />
      </TickCard>
    </View>
  );
});

/** The topics under their groups. What has been taught of one is entered in a sheet and can be copied to others. */
export function TopicCards({ topics, taught, onTaught, lists }: TopicCardsProps) {
  const sheet = useRef<SheetController>(null);
  const opened = useIdList();
  const [edited, setEdited] = useState<Topic>();
  // Copying remembers the topic and not its contents, so a later edit of the source is pasted too.
  const [sourceId, setSourceId] = useState<number>();
  // Undefined means that the topic has no row. A row that was emptied still has inputs and can
  // still be copied.
  const inputsOf = (topicId: number | undefined) => taught.find((row) => row.topicId === topicId)?.inputs;
  const hasSource = inputsOf(sourceId) !== undefined;

  // Needs no dependencies, as it touches only a state setter and a ref. Its identity stays the
  // same, which the memoised cards rely on.
  const edit = useCallback((topic: Topic) => {
    setEdited(topic);
    sheet.current?.present();
  }, []);
  const paste = useCallback(
    (topicId: number) =>
      onTaught((rows) => {
        // The source is looked up in the rows handed to the updater, so the paste takes its latest
        // inputs.
        const source = rows.find((row) => row.topicId === sourceId);
        // A row carries every topic field, so the patch replaces the target's values outright: a
        // source with only `aciklama` filled sets the target's `egitimAlan` back to null.
        return updateData(rows, topicId, source?.inputs ?? {});
      }),
    [onTaught, sourceId],
  );

  // The form in the sheet is keyed by the topic's id, so switching topics mounts fresh fields.
  return (
    <>
      <VisibleRows
        count={topics.length}
        renderRow={(index) => {
          // The cast holds because `count` is the length of this array.
          const topic = topics[index] as Topic;
          return isGroup(topic) ? (
            <ListHeader key={topic.id} text={topic.adi} />
          ) : (
            <TopicCard
              key={topic.id}
              topic={topic}
              open={opened.has(topic.id)}
              onToggle={opened.toggle}
              canCopy={topic.id !== sourceId && inputsOf(topic.id) !== undefined}
              canPaste={topic.id !== sourceId && hasSource}
              onEdit={edit}
              onCopy={setSourceId}
              onPaste={paste}
            />
          );
        }}
      />
      <CustomBottomSheetNew
        sheetRef={sheet}
        header={`Soru: ${edited?.siraNo ?? ''}`}
        bottomSheetHeight="70%"
        renderContent={() =>
          edited && (
            <FormFields
              key={edited.id}
              lines={lines}
              lists={lists}
              form={{
                inputs: inputsOf(edited.id) ?? {},
                // The patch names only the altered fields; `updateData` keeps the others, or
                // starts from the blank topic if there is no row yet.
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
