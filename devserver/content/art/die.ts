/*
 * Draws a die face as an SVG string: a paper square with red or dark spots on it.
 */
import { form } from './form';
import { oval, rect } from './paths';
import { each, fill } from './svg';

const [NEAR, MIDDLE, FAR] = [28, 50, 72];
const CORNERS = [
  [NEAR, NEAR],
  [FAR, FAR],
];
const OTHERS = [
  [FAR, NEAR],
  [NEAR, FAR],
];
const SIDES = [
  [NEAR, MIDDLE],
  [FAR, MIDDLE],
];

/** The face of a die, 100 x 100. */
export function die(value: number): string {
  // The tests add up: 5 is odd, above 1 and above 3, so it gets 1 + 2 + 2 spots.
  const spots = [
    ...(value % 2 ? [[MIDDLE, MIDDLE]] : []),
    ...(value > 1 ? CORNERS : []),
    ...(value > 3 ? OTHERS : []),
    ...(value > 5 ? SIDES : []),
  ];
  const isRed = value === 1 || value === 4;
  return (
    form(rect(8, 8, 84, 84, 18), 'paper', { shade: 8 }) +
    each(spots, ([x, y]) => fill(oval(x, y, value === 1 ? 15 : 9), isRed ? '#b3261a' : '#2a1712'))
  );
}
