import { EmojiTable } from '@/components/widgets/inputs/EmojiTable';
import type { ControlProps } from '../inputs';

/** The strength of a pain, 1 to 6. */
export const FacesControl = ({ value, write }: ControlProps) => (
  <EmojiTable value={Number(value)} onSelect={write} />
);
