/*
 * Builds SVG markup for battle skills, mostly from a few bold shapes laid over each other. The
 * largest or rearmost shape comes first and smaller ones cover its middle. The material therefore
 * often shows as an outer band around fixed colours.
 */
import { form } from '../form';
import { oval, rect } from '../paths';
import { each, fill, line, turn } from '../svg';
import type { Emblem } from './Emblem';

/** What generals do in battle. */
export const SKILLS = {
  // Three flames are nested, with feet at 94, 89 and 87, so each leaves a rim of the one behind
  // it.
  flame: (material) =>
    form(
      'M50,4C56,24 80,36 80,62C80,82 66,94 50,94C34,94 20,82 20,62C20,48 29,42 33,28C37,38 41,40 43,38C41,26 44,14 50,4Z',
      material ?? 'vermilion',
      { shade: 7 },
    ) +
    form('M50,40C56,52 67,58 67,72C67,83 60,89 50,89C40,89 33,83 33,72C33,62 46,56 50,40Z', 'gold', {
      shade: 4,
      edge: 1,
    }) +
    fill('M50,64C54,71 58,74 58,80C58,85 54,87 50,87C46,87 42,85 42,80C42,74 48,71 50,64Z', '#fff3c4'),
  volley: (material) =>
    each(
      [
        [-25, 8],
        [25, 8],
        [0, -8],
      ],
      ([x, y]) => {
        // The rightmost transform acts first: an arrow is moved in its upright frame and then
        // turned, so x sets it sideways and y along its flight. The middle one, at -8 against 8,
        // flies 16 ahead and is drawn last, on top.
        const transform = `${turn(45)} translate(${x} ${y})`;
        return (
          form(rect(47.5, 18, 5, 62, 1), 'wood', { transform, shade: 2, edge: 1.8 }) +
          form('M50,2L60,22L50,18L40,22Z', 'steel', { transform, shade: 4 }) +
          form('M50,66L59,74V92L50,84L41,92V74Z', material ?? 'vermilion', { transform, shade: 3 })
        );
      },
    ),
  // The red field is inset by 11 at the top and the foot (17 against 6, 84 against 95), which
  // leaves the material as a frame.
  shield: (material) =>
    form('M50,6C62,14 76,17 89,16C92,54 79,80 50,95C21,80 8,54 11,16C24,17 38,14 50,6Z', material ?? 'bronze', {
      shade: 8,
    }) +
    form('M50,17C60,23 70,25 80,25C81,54 71,73 50,84C29,73 19,54 20,25C30,25 40,23 50,17Z', 'vermilion', {
      shade: 6,
      edge: 1.4,
    }) +
    form('M50,26L60,44L78,48L62,58L50,78L38,58L22,48L40,44Z', 'gold', { shade: 4, edge: 1.6 }) +
    form(oval(50, 50, 9), 'steel', { shade: 4, edge: 1.4 }),
  cleave: (material) =>
    form('M10,90C0,42 34,2 94,6C60,18 36,46 34,76Z', material ?? 'steel', { shade: 8 }) +
    form('M32,94C30,62 52,36 90,28C68,42 56,60 54,82Z', 'vermilion', { shade: 5 }) +
    form('M60,94C60,76 70,62 88,56C78,66 74,78 73,88Z', 'gold', { shade: 3 }),
  // The mouth and its dark inside turn by the same angle about their common centre, 83, 27. Change
  // both together or the opening slips out of its rim.
  horn: (material) =>
    form('M8,24C34,18 36,60 60,58C72,57 75,46 72,30L94,24C102,60 86,90 58,90C24,90 26,46 7,44Z', material ?? 'paper', {
      shade: 8,
    }) +
    form(oval(83, 27, 13, 7), 'gold', { shade: 3, transform: turn(-15, 83, 27) }) +
    fill(oval(83, 27, 8.5, 3.6), '#2a1604', `transform="${turn(-15, 83, 27)}"`) +
    line('M38,51L30,70M57,58L56,89', '#8f5a17', 8) +
    line('M38,51L30,70M57,58L56,89', '#f0c765', 4.4) +
    form(rect(3, 22, 8, 24, 3), 'gold', { shade: 3 }),
} satisfies Record<string, Emblem>;
