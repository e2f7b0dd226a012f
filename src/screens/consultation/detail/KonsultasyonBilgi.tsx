/*
 * Lays out a consultation request as fixed rows and the physician's answer as one text line. It
 * keeps no state: the text comes in as `result` and edits go back through `onChangeResult`, so the
 * parent form owns what will be saved.
 */
import { Lines, Panel, TextLine } from '@/components/clinical/examination/Lines';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { userName } from '@/core/records/person';
import type { ConsultationRequest } from './consultation';

interface KonsultasyonBilgiProps {
  request: ConsultationRequest;
  result: string;
  onChangeResult: (text: string) => void;
  editing: boolean;
}

/**
 * Shows a flag of the request as a radio that can't be pressed. The callers compare with the
 * number 1, so a 0 and a missing flag both leave it unset.
 */
const Mark = ({ text, set }: { text: string; set: boolean }) => (
  <SelectableCard type="row" hasRadio text={text} selected={set} disabled />
);

/** Who asks for the consultation and why, and what the physician answers. */
export const KonsultasyonBilgi = ({ request, result, onChangeResult, editing }: KonsultasyonBilgiProps) => (
  <Panel title="KONSÜLTASYON:">
    <DetailRow label="İsteyen Birim" value={request.birimSevk?.ustBirimSevk?.birim?.adi} />
    <DetailRow label="Ekleyen Kullanıcı" value={userName(request.birimSevk?.ekul)} />
    <Lines>
      <Mark text="Acil" set={request.acil === 1} />
      <Mark text="Yerinde" set={request.yerinde === 1} />
    </Lines>
    <DetailRow label="İstem Sebebi" value={request.istemSebebi} />
    <TextLine
      label="Sonuç Açıklama"
      value={result}
      editing={editing}
      multiline
      onChangeText={onChangeResult}
    />
  </Panel>
);
