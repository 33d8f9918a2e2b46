/*
 * Builds SVG markup for money, stores and precious objects. Parts are joined from back to front,
 * and real openings are made by putting two outlines into one path under the even-odd rule. Where
 * a detail must follow the chosen material, its colour is read from the shared material table,
 * because fill and line are given plain colours while form is given a material name. Those lookups
 * repeat the default, so a new default has to be changed in each of them.
 */
import { MAT } from '../colour';
import { form } from '../form';
import { text } from '../lettering';
import { oval, rect, tray } from '../paths';
import { clip, each, fill, line, turn } from '../svg';
import type { Emblem } from './Emblem';

/** Money, supplies and treasures. */
export const WEALTH = {
  // The square lies inside the circle in the same path, so even-odd leaves it open and the
  // background shows through. The last line traces the same square, 38 to 62, to give the hole an
  // edge.
  coin: (material) =>
    form(`${oval(50, 50, 40)}M38,38V62H62V38Z`, material ?? 'gold', { shade: 6, rule: 'evenodd', rim: 1.8 }) +
    line(oval(50, 50, 32), '#8f5a17', 2.2) +
    line('M50,21V31M50,69V79M21,50H31M69,50H79', '#8f5a17', 4.6) +
    line(rect(38, 38, 24, 24), '#5d3409', 2),
  // The line is the lower half of the inner oval, 34 across for a radius of 17, but set 2 lower.
  // It and the bright streak take their colours from the material, so they suit silver-like or
  // jade versions as well.
  ingot: (material) =>
    form(
      'M6,36C18,46 30,47 35,42C40,24 60,24 65,42C70,47 82,46 94,36C96,62 80,80 50,80C20,80 4,62 6,36Z',
      material ?? 'gold',
      { shade: 8, light: 0 },
    ) +
    form(oval(50, 42, 17, 13), material ?? 'gold', { shade: 4, edge: 0 }) +
    line('M33,44A17,13 0 0 0 67,44', MAT[material ?? 'gold'].shade, 2.4) +
    fill('M16,54Q24,70 40,73Q26,64 22,53Z', MAT[material ?? 'gold'].light),
  // T mirrors the last control point: 32, 68 about 50, 56 gives 68, 44, so each line dips first
  // and then rises. The diamond comes last and covers the middle of the waves.
  egg: (material) =>
    form('M50,8C72,8 88,42 88,62C88,82 70,94 50,94C30,94 12,82 12,62C12,42 28,8 50,8Z', material ?? 'gold', {
      shade: 10,
      light: 34,
    }) +
    line('M14,56Q32,68 50,56T86,56M17,70Q34,82 50,70T83,70', '#8f5a17', 2.6, 'opacity=".6"') +
    form('M50,22L60,38L50,54L40,38Z', 'vermilion', { shade: 3, edge: 1.5 }),
  // Each stalk turns about 50, 78 and then drops by 6, so the three fan out from 50, 84. The
  // grains sit in pairs at 62, 54 and 46: each path draws a left and a right one and comes back to
  // the stalk in between.
  grain: (material) =>
    form('M24,40C10,60 12,90 50,90C88,90 90,60 76,40Z', material ?? 'paper', { shade: 9 }) +
    form('M26,42L18,28Q34,34 38,24Q50,32 62,24Q66,34 82,28L74,42Z', material ?? 'paper', { shade: 5 }) +
    form(rect(24, 37, 52, 8, 4), 'vermilion', { shade: 3 }) +
    each(
      [-24, 0, 24],
      (a) =>
        `<g transform="translate(0 6) ${turn(a, 50, 78)}">${line('M50,80V54', '#8f5a17', 2.6)}${each([0, 1, 2], (i) => fill(`M50,${62 - i * 8}q-8,-3 -7,-11q7,2 7,11q0,-9 7,-11q1,8 -7,11`, '#d49a35'))}</g>`,
    ),
  // The clasp is an oval with a rectangle cut out by even-odd, so the pouch's own material shows
  // in the opening. The gold band, from 35 to 44, hides where neck and bag meet at 40.
  pouch: (material) =>
    form('M28,40C8,62 10,92 50,92C90,92 92,62 72,40Z', material ?? 'vermilion', { shade: 9 }) +
    form('M30,40L18,20Q32,26 38,14Q50,24 62,14Q68,26 82,20L70,40Z', material ?? 'vermilion', { shade: 6 }) +
    form(rect(25, 35, 50, 9, 4.5), 'gold', { shade: 3 }) +
    form(`${oval(50, 67, 15)}M44,61V73H56V61Z`, 'gold', { shade: 4, rule: 'evenodd', edge: 1.6 }) +
    line('M72,42C82,50 82,58 78,64', '#f0c765', 3) +
    form(oval(78, 68, 5.5), 'jade', { shade: 2 }),
  // Lid and box meet at 44, under the cross band from 40 to 50. The straps must come before that
  // band, and the lock and its keyhole after it.
  chest: (material) =>
    form('M12,44C12,20 26,14 50,14C74,14 88,20 88,44Z', material ?? 'vermilion', { shade: 8, light: 30 }) +
    form('M10,44H90V84H10Z', material ?? 'vermilion', { shade: 7 }) +
    each([20, 70], (x) => form(`M${x},18H${x + 10}V84H${x}Z`, 'gold', { shade: 3, edge: 1.5 })) +
    form('M8,40H92V50H8Z', 'gold', { shade: 3 }) +
    form(tray(39, 38, 22, 26, 4), 'jade', { shade: 4 }) +
    fill('M47,46h6v5l2,7h-10l2,-7Z', '#05191a'),
  // The label reaches from 44 to 80, so its middle is 62, the height given to the character.
  jar: (material) =>
    form('M34,32C8,46 12,90 36,92H64C88,90 92,46 66,32Z', material ?? 'wood', { shade: 10, light: 30 }) +
    form('M30,34L24,18Q50,2 76,18L70,34Q50,42 30,34Z', 'vermilion', { shade: 6 }) +
    line('M29,32Q50,41 71,32', '#f0c765', 3.4) +
    form('M50,44L68,62L50,80L32,62Z', 'paper', { shade: 4, edge: 1.6 }) +
    text(50, 62, '酒', { size: 19, carved: true, align: 'middle', color: '#74190f', outline: 0 }),
  // The stem is drawn first so that the body covers its foot, and the red band goes round the
  // waist, where the two bulges meet.
  gourd: (material) =>
    line('M50,12C54,2 66,4 70,8', '#54835a', 5) +
    form(
      'M50,10C64,10 70,22 66,34C63,41 64,44 70,50C88,64 80,94 50,94C20,94 12,64 30,50C36,44 37,41 34,34C30,22 36,10 50,10Z',
      material ?? 'jade',
      { shade: 9, light: 30 },
    ) +
    form(rect(32, 40, 36, 7, 3.5), 'vermilion', { shade: 3 }) +
    line('M64,46C76,52 72,62 76,72', '#dc5b38', 3.4),
  // Joining two path strings gives one path with two circles, and even-odd turns the inner one
  // into a hole of radius 13. The grooves at 31 and 21 lie on the jade between 13 and 40.
  bi: (material) =>
    form(oval(50, 50, 40) + oval(50, 50, 13), material ?? 'jade', { shade: 7, rule: 'evenodd', rim: 1.8, light: 26 }) +
    line(oval(50, 50, 31), '#14463f', 1.8, 'stroke-dasharray="6 5"') +
    line(oval(50, 50, 21), '#14463f', 1.8),
  // The rings cross twice, near 60, 33 and 38, 67. Gold covers jade at both, then the jade ring is
  // drawn again, clipped to the upper crossing, so that the two look linked. The repeated ring
  // must match the first one exactly, or the seam shows at the clip's edge.
  rings: (material) =>
    form(oval(34, 40, 27) + oval(34, 40, 14), material ?? 'jade', { shade: 5, rule: 'evenodd', light: 20 }) +
    form(oval(64, 60, 27) + oval(64, 60, 14), 'gold', { shade: 5, rule: 'evenodd' }) +
    clip(
      'M44,20H70V46H44Z',
      form(oval(34, 40, 27) + oval(34, 40, 14), material ?? 'jade', { shade: 5, rule: 'evenodd', light: 20 }),
    ),
  // The facets are painted over the full outline, brighter on the left and in shade on the right.
  // Below them the base form stays visible. The corner points are shared between neighbours, so
  // moving one means changing it in each path that uses it.
  gem: (material) =>
    form('M50,8L86,30V68L50,92L14,68V30Z', material ?? 'jade', { shade: 6 }) +
    fill('M50,8L86,30L66,40L50,30L34,40L14,30Z', MAT[material ?? 'jade'].light) +
    fill('M14,30L34,40V60L14,68Z', MAT[material ?? 'jade'].body) +
    fill('M34,40L50,30L66,40V60L50,70L34,60Z', MAT[material ?? 'jade'].light, 'opacity=".75"') +
    fill('M34,40L50,30L50,50Z', MAT[material ?? 'jade'].rim) +
    fill('M86,30L66,40V60L86,68Z', MAT[material ?? 'jade'].shade) +
    line('M14,68V30L50,8', MAT[material ?? 'jade'].rim, 1.6),
  // Both pieces take the same material, so they still read as one broken object.
  shard: (material) =>
    form('M16,58C10,28 34,8 62,12L56,30L66,38L52,46C42,46 38,54 42,62L28,66L30,78Z', material ?? 'jade', {
      shade: 6,
      light: 22,
    }) + form('M74,34L90,48C90,72 72,90 50,88L54,74L46,70C62,70 66,58 62,50Z', material ?? 'jade', { shade: 6 }),
  // The ring spans 21 to 71 and comes after the cord and the tassel, so it covers the cord's lower
  // end at 28 and the tassel's top at 64. The gold clasp then goes over the place where ring and
  // tassel meet.
  amulet: (material) =>
    line('M50,28C26,8 44,-4 50,-2C56,-4 74,8 50,28', '#74190f', 6) +
    line('M50,28C26,8 44,-4 50,-2C56,-4 74,8 50,28', '#dc5b38', 3) +
    form('M44,64H56L62,98L50,93L38,98Z', 'vermilion', { shade: 3 }) +
    form(oval(50, 46, 25) + oval(50, 46, 8.5), material ?? 'jade', { shade: 6, rule: 'evenodd', light: 20 }) +
    form(rect(42, 66, 16, 7, 2), 'gold', { shade: 2, edge: 1.4 }),
} satisfies Record<string, Emblem>;
