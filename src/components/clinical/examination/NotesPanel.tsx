import { t } from '@/core/texts';
import { type NoteName, noteTitles } from './examination';
import { Panel, TextLine } from './Lines';
import type { ExaminedProps } from './useExamined';

/** The physician's notes, from the complaint to the decision. */
export const NotesPanel = ({ examined: { notes }, change, editing }: ExaminedProps) => (
  <Panel title="DOKTOR NOTLARI:">
    {(Object.keys(noteTitles) as NoteName[]).map((name) => (
      <TextLine
        key={name}
        label={t(noteTitles[name])}
        value={notes[name]}
        editing={editing}
        multiline
        onChangeText={(text) => change({ notes: { ...notes, [name]: text } })}
      />
    ))}
  </Panel>
);
