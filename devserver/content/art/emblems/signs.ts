/*
 * Builds SVG markup for buildings, people and objects that serve as signs. Parts are joined from
 * back to front, and many joints are hidden simply because a later part overlaps them, so the
 * order of the terms matters as much as the coordinates. One drawing is kept outside the table
 * because a second entry reuses it with a stroke across it.
 */
import { form } from '../form';
import { text } from '../lettering';
import { oval, rect } from '../paths';
import { clip, each, fill, line } from '../svg';
import type { Emblem } from './Emblem';

/**
 * Stands apart from the table so that mute can call it too. The nested loops set two rows of three
 * studs, at heights 34 and 44.
 */
const bell: Emblem = (material) =>
  form('M40,14V4H60V14H54V9H46V14Z', 'gold', { shade: 2 }) +
  form('M34,14H66C74,30 78,56 84,80Q50,92 16,80C22,56 26,30 34,14Z', material ?? 'bronze', { shade: 9, light: 30 }) +
  each([34, 44], (y) => each([38, 50, 62], (x) => form(oval(x, y, 3.4), 'gold', { shade: 1.5, edge: 1.2 }))) +
  line('M22,62Q50,70 78,62', '#3a2410', 3) +
  form(oval(50, 74, 7), 'gold', { shade: 2 });

/** Houses, people and signals. */
export const SIGNS = {
  // The fire comes first and the legs next, so both stand behind the belly, which ends at 76. The
  // rim, from 27 to 37, goes over the feet of the handles at 30 and the top of the belly at 34.
  // Legs, handles, belly and rim share the material and must keep the same default.
  cauldron: (material) =>
    form('M38,96C20,86 30,72 38,66C40,74 46,70 46,60C60,68 74,82 58,96Z', 'vermilion', { shade: 3, edge: 1 }) +
    fill('M44,95C36,88 42,80 47,76C50,84 58,86 53,95Z', '#ffd27a') +
    each(
      [
        [24, 0],
        [66, 0],
      ],
      ([x]) => form(`M${x},64H${x + 10}L${x + 8},94H${x + 2}Z`, material ?? 'bronze', { shade: 4 }),
    ) +
    each([18, 66], (x) =>
      form(`M${x},30V8H${x + 16}V30H${x + 11}V14H${x + 5}V30Z`, material ?? 'bronze', { shade: 3 }),
    ) +
    form('M14,34H86C90,62 74,76 50,76C26,76 10,62 14,34Z', material ?? 'bronze', { shade: 9, light: 30 }) +
    form(rect(9, 27, 82, 10, 3), material ?? 'bronze', { shade: 4 }) +
    line('M24,50H32V57H40V50H48V57H56V50H64V57H74', '#3a2410', 2.6),
  // The windows are 8 wide and start at 32, 46 and 60, which centres the row on 50. The roof is
  // drawn after the red storey and covers its top edge.
  gate: (material) =>
    form('M12,58H88L92,92H8Z', 'stone', { shade: 7 }) +
    form('M38,92V76A12,12 0 0 1 62,76V92Z', 'hair', { shade: 1 }) +
    fill('M42,92V78A8,9 0 0 1 58,78V92Z', '#ffb95a') +
    form('M24,40H76V58H24Z', 'vermilion', { shade: 4 }) +
    each([32, 46, 60], (x) => fill(rect(x, 45, 8, 9), '#ffc871')) +
    form('M34,14H66C70,26 78,34 94,36L90,44H10L6,36C22,34 30,26 34,14Z', material ?? 'jade', { shade: 7 }) +
    form(rect(30, 9, 40, 7, 2), 'gold', { shade: 3 }),
  // The figure on the right is complete before the left one starts, so the left one stands in
  // front. The material dresses the front figure; the other stays in silk.
  people: (material) =>
    form('M50,92C48,60 60,54 70,54C84,54 94,66 94,92Z', 'silk', { shade: 7 }) +
    form(oval(69, 39, 13, 15), 'skin', { shade: 5 }) +
    form('M55,38C54,20 84,20 83,38Q69,28 55,38Z', 'hair', { shade: 4 }) +
    form(oval(69, 20, 6), 'hair', { shade: 3 }) +
    form('M6,94C4,62 18,54 34,54C50,54 64,62 62,94Z', material ?? 'vermilion', { shade: 8 }) +
    fill('M26,54L35,72L44,54Z', '#efdcb2') +
    form(oval(34, 38, 15, 17), 'skin', { shade: 6 }) +
    form('M18,38C16,14 52,14 50,38Q34,26 18,38Z', 'hair', { shade: 5 }) +
    form(oval(34, 14, 7), 'hair', { shade: 3 }) +
    form(rect(26, 17, 16, 5, 2), 'gold', { shade: 2, edge: 1.2 }),
  // The cord and tassels come first and the gold caps last, so the caps hide the joints: the cord
  // ends at 16 under a cap from 13 to 22. The glow lies below the ribs, which stay sharp.
  lantern: (material) =>
    line('M50,2V16', '#c69a56', 3) +
    line('M50,84V98M44,84V94M56,84V94', '#dc5b38', 3) +
    form('M50,20C84,20 90,36 90,48C90,62 84,78 50,78C16,78 10,62 10,48C10,36 16,20 50,20Z', material ?? 'vermilion', {
      shade: 9,
      light: 34,
    }) +
    fill(oval(42, 47, 17, 22), '#ffb35c', 'opacity=".55"') +
    line('M50,20C28,30 28,68 50,78C72,68 72,30 50,20M50,20V78', '#74190f', 2) +
    form(rect(34, 13, 32, 9, 2), 'gold', { shade: 3 }) +
    form(rect(34, 76, 32, 9, 2), 'gold', { shade: 3 }),
  // The seal at 50, 55 covers the point where the fold lines meet, at 50, 56. The character shares
  // the seal's centre, so move both together.
  letter: (material) =>
    form('M10,24H90V80H10Z', material ?? 'paper', { shade: 5 }) +
    line('M12,26L50,56L88,26', '#7f5d38', 3) +
    form(oval(50, 55, 13), 'vermilion', { shade: 4 }) +
    text(50, 55, '信', { size: 14, carved: true, align: 'middle', color: '#ffd9a8', outline: 0 }),
  bell,
  // Takes no material: the bell is ash whatever the caller passes. The stroke is 12 wide in dark
  // and 6 in red, which leaves an edge of 3 on both sides.
  mute: () => bell('ash') + line('M14,90L88,16', '#1c0503', 12) + line('M14,90L88,16', '#dc4a30', 6),
  // The line ends are looked up by index, so there must be one for each height. The last line, at
  // 60, stops at 54 to stay clear of the stamp, which starts at 62 across and 56 down.
  notice: (material) =>
    form(rect(18, 20, 7, 76, 1), 'wood', { shade: 3 }) +
    form(rect(75, 20, 7, 76, 1), 'wood', { shade: 3 }) +
    form('M14,26H86V76H14Z', material ?? 'paper', { shade: 5 }) +
    each([40, 50, 60], (y, i) => line(`M26,${y}H${[72, 64, 54][i]}`, '#7f5d38', 3.4)) +
    fill(rect(62, 56, 14, 14, 1.5), '#b5301d') +
    form('M28,8H72L94,24L92,31H8L6,24Z', 'jade', { shade: 5 }),
  // The bands and the pale streak have fixed colours and do not follow the material.
  vase: (material) =>
    form(
      'M30,10H70L64,26C62,40 84,44 80,64C78,78 66,82 62,84L68,94H32L38,84C34,82 22,78 20,64C16,44 38,40 36,26Z',
      material ?? 'gold',
      { shade: 8, light: 0 },
    ) +
    line('M24,56Q50,66 76,56M23,68Q50,78 77,68', '#8f5a17', 2.6) +
    fill('M30,58Q26,68 32,76Q36,68 35,60Z', '#fff3c4') +
    form(oval(50, 62, 7), 'vermilion', { shade: 3, edge: 1.4 }),
  // The two arcs of the crescent share their end points. The outer one, of radius 36, takes the
  // long way round and the inner one, of radius 32, the short way on the same side, so a sickle is
  // left between them.
  moon: (material) =>
    form(oval(50, 50, 40), 'silk', { shade: 6 }) +
    form('M60,14A36,36 0 1 0 84,64A32,32 0 0 1 60,14Z', material ?? 'gold', { shade: 4, edge: 1 }) +
    form('M30,72Q40,62 50,70Q62,62 74,72Q70,80 52,79Q34,80 30,72Z', 'paper', { shade: 3, edge: 1.2 }),
  // The land is clipped to radius 34, just inside the jade disc of 35, so its rough outline cannot
  // spill onto the frame. The star is halved first and then moved by 25, which keeps its centre:
  // 50 x 0.5 + 25 = 50, and its top point goes from 10 to 30.
  world: (material) =>
    form(oval(50, 50, 44), material ?? 'bronze', { shade: 7, rim: 2 }) +
    form(oval(50, 50, 35), 'jade', { shade: 5, edge: 1.6 }) +
    clip(
      oval(50, 50, 34),
      fill('M14,52C26,38 34,50 44,40C50,26 64,30 62,18L90,14V44C74,48 70,64 56,62C44,62 40,78 26,76Z', '#d8bd8b') +
        fill('M14,57C28,42 36,54 46,44C52,30 66,34 64,22L50,16L14,40Z', '#efdcb2') +
        line('M20,70C36,60 46,70 58,58C70,50 78,58 88,50', '#14463f', 3),
    ) +
    form('M50,10L57,43L90,50L57,57L50,90L43,57L10,50L43,43Z', 'vermilion', {
      shade: 4,
      transform: 'translate(25 25) scale(.5)',
    }) +
    form(oval(50, 50, 4), 'gold', { shade: 1.5, edge: 1 }),
} satisfies Record<string, Emblem>;
