import { Icons } from '@/core/theme/Icons';
import { type LabResultRow, type Range, seviye } from './labResultRows';

interface RangeLook {
  text: string;
  cell: string;
  icon: string;
}

export const rangeLooks: Record<Range, RangeLook> = {
  RedLid: { text: '#ff4466', cell: '#ffd8e3', icon: '#ff7e96' },
  BlueLid: { text: '#3e4df9', cell: '#dcdafe', icon: '#9683ff' },
  DefaultLid: { text: '#000', cell: '#D0CFD1', icon: '#5D5B5C' },
};

/** Without a level of the service the arrow follows the reference range. */
const getIconKey = (result: LabResultRow) =>
  (seviye[result.seviye ?? -1] ?? seviye.find(({ range }) => range === result.renk) ?? seviye[0]).key;

/** The arrow of a result in the colour of its range. */
export function LevelIcon({ result }: { result: LabResultRow }) {
  const Icon = Icons[getIconKey(result)];
  return <Icon width={17} height={27} fill={rangeLooks[result.renk].icon} />;
}
