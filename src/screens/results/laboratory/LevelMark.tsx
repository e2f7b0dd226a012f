import { Icons } from '@/core/theme/Icons';
import type { LabResultRow, Range } from './labResultRows';

interface RangeLook {
  text: string;
  cell: string;
  icon: string;
}

export const rangeLooks: Record<Range, RangeLook> = {
  above: { text: '#ff4466', cell: '#ffd8e3', icon: '#ff7e96' },
  below: { text: '#3e4df9', cell: '#dcdafe', icon: '#9683ff' },
  within: { text: '#000', cell: '#D0CFD1', icon: '#5D5B5C' },
};

/** The service's level codes: slightly or far, up or down. */
const seviye = [
  { icon: Icons.MediumLevelVector, range: 'within' },
  { icon: Icons.LowLevelArrowDown, range: 'below' },
  { icon: Icons.LowLevelArrowUp, range: 'above' },
  { icon: Icons.HighLevelArrowUp, range: 'above' },
  { icon: Icons.HighLevelArrowDown, range: 'below' },
] as const;

/** Without a level of the service the arrow follows the reference range. */
const levelOf = (result: LabResultRow) =>
  seviye[result.seviye ?? -1] ??
  (seviye.find(({ range }) => range === result.renk) as (typeof seviye)[number]);

/** The arrow of a result in the colour of its range. */
export function LevelIcon({ result }: { result: LabResultRow }) {
  const { icon: Icon } = levelOf(result);
  return <Icon width={17} height={27} fill={rangeLooks[result.renk].icon} />;
}
