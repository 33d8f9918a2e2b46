/*
 * Builds SVG markup for pieces of war gear by joining strings from back to front, so a later part
 * paints over an earlier one. The caller's material goes to the main part and falls back to a
 * default there, while the trim keeps fixed materials and colours. The drawings share no state and
 * can be called in any order.
 */
import { form } from '../form';
import { oval, rect } from '../paths';
import { each, fill, line, turn } from '../svg';
import type { Emblem } from './Emblem';

/** Weapons, armour and mounts. */
export const GEAR = {
  sword: (material) => {
    // The parts are laid out upright and share this one turn, so they stay joined at any angle.
    // form takes it as an option, while fill needs it written out as an attribute.
    const transform = turn(42);
    return (
      form('M50,2L58,15V64H42V15Z', 'steel', { transform, shade: 4 }) +
      fill('M49,14H51.6V62H49Z', '#3c434b', `transform="${transform}"`) +
      form('M30,60Q50,52 70,60L67,70Q50,63 33,70Z', 'gold', { transform, shade: 3 }) +
      form(rect(45.5, 68, 9, 20, 2), material ?? 'vermilion', { transform, shade: 3 }) +
      form(oval(50, 91, 6.5), 'gold', { transform, shade: 3 })
    );
  },
  // The string is drawn twice, 4 wide and dark, then 1.6 wide and pale, which leaves a dark edge
  // of 1.2 on both sides. The arrow comes later and so lies over it.
  bow: (material) =>
    form('M24,10C60,8 92,40 90,78C86,80 82,76 82,72C78,44 56,22 28,18C22,18 20,12 24,10Z', material ?? 'wood', {
      shade: 4,
    }) +
    line('M26,15L86,75', '#170b06', 4) +
    line('M26,15L86,75', '#f0dfb4', 1.6) +
    form('M14,80L66,28L72,34L20,86Z', 'wood', { shade: 3 }) +
    form('M62,22L84,16L78,38Z', 'steel', { shade: 4 }) +
    form('M6,76L20,72L28,80L24,94L16,86Z', 'vermilion', { shade: 3 }),
  // A curve sags by half of its control offset: the lowest starts at 70 and dips to 75.5, where
  // the belt, drawn last from 74 down, covers it.
  armour: (material) =>
    form('M30,12L42,18Q50,27 58,18L70,12L90,32L76,48V76Q50,92 24,76V48L10,32Z', material ?? 'bronze', { shade: 7 }) +
    each([50, 60, 70], (y) => line(`M26,${y}Q50,${y + 11} 74,${y}`, '#1a1007', 2.4)) +
    form(oval(50, 42, 12), 'steel', { shade: 5 }) +
    form(rect(24, 74, 52, 8, 3), 'vermilion', { shade: 3 }),
  // The dark face opening has a flat top at 58. The gold brim must come after it, as its lower
  // edge, 58.5 in the middle, hides that top.
  helmet: (material) =>
    form('M50,20C44,6 60,-4 88,8C92,20 84,30 76,34C78,22 66,14 54,22Z', 'vermilion', { shade: 5 }) +
    form('M18,58L32,62L34,92L16,84Z', material ?? 'bronze', { shade: 4 }) +
    form('M82,58L68,62L66,92L84,84Z', material ?? 'bronze', { shade: 5 }) +
    fill('M30,58H70L66,86Q50,94 34,86Z', '#120a08') +
    form('M18,60C16,30 32,20 50,20C68,20 84,30 82,60Q50,44 18,60Z', material ?? 'bronze', { shade: 8, light: 24 }) +
    form('M16,56Q50,40 84,56L84,66Q50,51 16,66Z', 'gold', { shade: 3 }) +
    form(oval(50, 49, 6), 'jade', { shade: 3 }) +
    form(oval(50, 18, 5), 'gold', { shade: 2 }),
  // The handle starts at 34 and the head, drawn later, reaches down to 42, so the joint stays
  // hidden.
  hammer: (material) => {
    const transform = turn(38);
    return (
      form(rect(45, 34, 10, 58, 4), 'wood', { transform, shade: 3 }) +
      form(rect(18, 10, 64, 32, 7), material ?? 'steel', { transform, shade: 7 }) +
      form(rect(41, 8, 18, 36, 3), 'gold', { transform, shade: 3 }) +
      form(oval(50, 92, 6), 'gold', { transform, shade: 2 })
    );
  },
  // One boot is drawn twice, first moved by 20, -9 and then in place, so the second overlaps the
  // first. The light patch stands outside the map and lands on the front boot alone.
  boots: (material) =>
    (
      [
        ['translate(20 -9)', 12],
        ['', 7],
      ] as const
    )
      .map(
        ([transform, k]) =>
          form('M16,14H42L44,58L64,68Q75,74 73,85H14L19,56Z', material ?? 'silk', { shade: k, transform }) +
          form('M13,83H74V92H13Z', 'paper', { shade: 3, transform }) +
          form('M14,12H44V24H15Z', 'gold', { shade: 3, transform }),
      )
      .join('') + fill('M22,66Q34,58 46,66L42,72Q32,66 23,73Z', '#f0c765'),
  // The ring at 45, 59 is drawn last to cover the ends of both bridle straps, at 44, 60 and 46,
  // 58.
  horse: (material) =>
    form(
      'M70,10L72,24C86,36 90,60 88,92H36C44,78 46,68 44,60C36,66 24,70 16,66C10,60 12,52 18,48C26,36 34,24 50,20Z',
      material ?? 'wood',
      { shade: 9, light: 26 },
    ) +
    form('M68,8C88,18 98,50 92,90L82,88C86,60 78,36 62,22Z', 'hair', { shade: 4 }) +
    line('M26,42L44,60M40,24L46,58', '#1a1007', 5) +
    line('M26,42L44,60M40,24L46,58', '#e0a53c', 2.6) +
    fill(oval(43, 36, 3), '#120a08') +
    form(oval(45, 59, 4.5), 'gold', { shade: 2 }),
} satisfies Record<string, Emblem>;
