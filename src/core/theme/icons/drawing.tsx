/*
 * Turns lists of shapes into icon components. `icon` builds the elements once from a list, and the
 * component it returns hands them to `draw` at each rendering, together with the icon's own look
 * and the props of the moment. Props win over the own look, which wins over the defaults.
 */
import { type ComponentType, createElement, type ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Ellipse, Line, Path, Polygon, Polyline, Rect } from 'react-native-svg';
import { colors } from '../colors';

export interface IconProps {
  width?: number | string;
  height?: number | string;
  /** The icon's colour. */
  fill?: string;
  style?: StyleProp<ViewStyle>;
}

export type Icon = (props: IconProps) => ReactElement;

/** Shapes on a grid of 24, drawn as lines 2 wide. */
export type Shapes = readonly (readonly [tag: string, attributes: object, ...unknown[]])[];

/**
 * Shapes may use these tags only: `icon` asserts that the lookup succeeds, and the type of a tag
 * is merely `string`.
 */
const tags: Record<string, ComponentType<object>> = {
  circle: Circle as ComponentType<object>,
  ellipse: Ellipse as ComponentType<object>,
  line: Line as ComponentType<object>,
  path: Path as ComponentType<object>,
  polygon: Polygon as ComponentType<object>,
  polyline: Polyline as ComponentType<object>,
  rect: Rect as ComponentType<object>,
};

/** How an icon looks when its user says nothing. */
interface Own {
  color?: string;
  size?: number;
  /** Filled with its colour. */
  solid?: boolean;
  /**
   * In units of the grid, so it grows with the icon: 1.5 at size 96 comes out 6 wide.
   */
  strokeWidth?: number;
}

/**
 * Width and height fall back separately: a `width` of 40 alone gives a default icon a box of 40 by
 * 24. `fill` colours the lines too, and the inside only if the icon is solid.
 */
function draw(children: ReactElement[], own: Own, { width, height, fill, style }: IconProps) {
  const color = fill ?? own.color ?? colors.Jaguar;
  return (
    <Svg
      viewBox="0 0 24 24"
      width={width ?? own.size ?? 24}
      height={height ?? own.size ?? 24}
      style={style}
      fill={own.solid ? color : 'none'}
      stroke={color}
      strokeWidth={own.strokeWidth ?? 2}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {children}
    </Svg>
  );
}

export function icon(shapes: Shapes, own: Own = {}): Icon {
  // The copy leaves the shared attributes untouched, and the index, coming last, replaces a key
  // they may carry.
  const children = shapes.map(([tag, attributes], key) => createElement(tags[tag]!, { ...attributes, key }));
  return (props) => draw(children, own, props);
}
