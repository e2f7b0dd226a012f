/*
 * Draws one open mouth per class, all from the same shapes, with only the height of the tongue
 * differing. That number is a y coordinate, so a smaller one means a higher tongue that hides
 * more.
 */
import { Ellipse, Path, Rect } from 'react-native-svg';
import { DrawnClasses } from './DrawnClasses';

/** How high the tongue stands in the open mouth, and what can still be seen above it. */
const classes = [
  { name: 'I', tongue: 86, sees: 'Yumuşak damak, küçük dil ve bademcik plikaları görülür.' },
  { name: 'II', tongue: 66, sees: 'Yumuşak damak ve küçük dil görülür.' },
  { name: 'III', tongue: 52, sees: 'Yumuşak damak ve küçük dilin tabanı görülür.' },
  { name: 'IV', tongue: 24, sees: 'Yalnızca sert damak görülür.' },
];

/**
 * Later shapes cover earlier ones, so the tongue has to follow the palate and what hangs from it
 * between y 28 and 66. Its top edge lies at `tongue`: 66 just reaches the tip, 24 hides it whole.
 */
const mouth = (tongue: number) => (
  <>
    <Rect width={120} height={130} fill="#5b1a1f" />
    <Path d="M0 0H120V62C104 34 84 30 60 30S16 34 0 62Z" fill="#f2b3aa" />
    <Path d="M10 130V60C22 42 34 38 40 38 26 56 26 90 34 130Z" fill="#d9736f" />
    <Path d="M110 130V60C98 42 86 38 80 38 94 56 94 90 86 130Z" fill="#d9736f" />
    <Path d="M50 28H70C67 46 67 60 60 66 53 60 53 46 50 28Z" fill="#e89a92" />
    <Ellipse cx={60} cy={tongue + 50} rx={62} ry={50} fill="#ef7f86" />
    <Path d={`M60 ${tongue + 10}V130`} stroke="#d9636b" strokeWidth={2} />
    <Path d="M18 14C36 4 84 4 102 14V24C84 15 36 15 18 24Z" fill="#ffffff" />
  </>
);

/** The open mouth in the four Mallampati classes. */
export const MallampatiClasses = () => (
  <DrawnClasses classes={classes.map(({ tongue, ...known }) => ({ ...known, drawing: mouth(tongue) }))} />
);
