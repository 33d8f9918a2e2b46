/*
 * Paints the pictures and clips of the growth panels and describes the two effects that play
 * there. Small painters such as `hall`, `portraitCard` and `trainingMedal` return SVG strings,
 * `growthPictures` binds them to paths and sizes, and `growthClips` draws its frames from a time
 * that runs from 0 to 1. Within a painter, what is joined later lies on top, so the order of the
 * terms matters. The rows only hold painters; the index hands them on.
 */
import { AttConst } from '#protocol';
import {
  at,
  bump,
  clip,
  cloud,
  type EmblemName,
  each,
  easeOut,
  emblem,
  fill,
  form,
  glint,
  glow,
  line,
  MAT,
  type Material,
  oval,
  poly,
  QUALITIES,
  QUALITY,
  type Quality,
  range,
  rect,
  ridge,
  text,
  translucent,
  tray,
  UI,
  wash,
} from '../art';
import {
  button,
  caption,
  cellSocket,
  fitted,
  flat,
  inset,
  layered,
  panelTitle,
  plate,
  ribbon,
  sheet,
  sign,
  stamp,
} from '../art/painters';
import type { ClipRow, Painter, PictureRow } from '../types';
import { around, CREAM } from './bondArt';
import { skillIcon } from './pictures';

/** In the order of the pictures `xiulian_1` and on. */
const TRAININGS: [key: number, name: string, EmblemName, Material][] = [
  [AttConst.ATTR_FORCE, '武力', 'sword', 'vermilion'],
  [AttConst.ATTR_INTELLECT, '智力', 'fan', 'silk'],
  [AttConst.ATTR_COMMANDER, '統帥', 'flag', 'plum'],
  [AttConst.ATTR_HP_MAX, '生命', 'gourd', 'jade'],
];

/**
 * The ids are those of the break-through skills in `growth`; a skill added there needs a row here
 * for its icon.
 */
const BREAK_THROUGH_ICONS: [id: number, EmblemName, Material][] = [
  [2701, 'gourd', 'jade'],
  [2702, 'sword', 'vermilion'],
  [2703, 'book', 'silk'],
  [2704, 'flag', 'plum'],
];

/**
 * The ribbon comes first so that the words lie on it, and `size` follows the spread so that 24
 * wins over a size in `CREAM`.
 */
const notice = (words: string) => layered(ribbon(90, UI.field), caption(words, { ...CREAM, size: 24 }));
const atTop = (words: string) => inset(8, stamp(words, 'gold'));

/** A medal with the attribute's name, over a tablet for its level. */
const trainingMedal = (name: string, subject: EmblemName, ground: Material) =>
  fitted(
    140,
    140,
    () =>
      form(oval(70, 62, 59), 'bronze', { shade: 4 }) +
      form(oval(70, 62, 51), ground, { shade: 5, edge: 1.2 }) +
      at(33, 16, emblem(subject), 0.74) +
      text(70, 97, name, { ...CREAM, align: 'middle', outline: 4 }) +
      form(tray(30, 111, 80, 27, 5), 'lacquer', { shade: 2 }),
  );

/** A sunken field under a lamp, with hills along `horizon`. */
const hall =
  (lamp: string, horizon: number, furnish: (w: number) => string): Painter =>
  (w, h) => {
    // One outline serves as the clip and as the frame, so the two cannot drift apart.
    const whole = tray(1, 1, w - 2, h - 2, 6);
    // Built from back to front. The wash hides the feet of the hills: for a horizon of 330 in a
    // height of 587 it begins at 270, is solid from about 365 and ends exactly at the bottom edge.
    // `furnish` comes after it, or the terrace and the armour would sink into the dark.
    const view =
      fill(whole, UI.well) +
      glow(w / 2, horizon * 0.55, w * 0.6, lamp, 0.42, horizon * 0.7) +
      translucent(0.3, cloud(14, 70, 150, lamp) + cloud(w - 170, 130, 160, lamp)) +
      ridge(w, horizon - 40, 90, 3, '#241619') +
      ridge(w, horizon, 50, 8, '#1a1011') +
      wash(rect(0, horizon - 60, w, h - horizon + 60), [
        [0, UI.well, 0],
        [0.3, UI.well, 1],
        [1, UI.well, 1],
      ]) +
      furnish(w);
    // The frame is drawn outside the clip, which would otherwise cut away the outer half of its
    // stroke.
    return clip(whole, view) + line(whole, MAT.bronze.shade, 1.5);
  };

/**
 * The middle ring, 204 by 90, is the path of the motes in `aura`; change the radii in both places
 * together.
 */
const terrace = (w: number) =>
  form(oval(w / 2, 222, 226, 104), 'lacquer', { shade: 8 }) +
  line(oval(w / 2, 218, 204, 90), MAT.bronze.body, 3) +
  line(oval(w / 2, 218, 96, 42), MAT.bronze.shade, 2);

/** Five points joined around a suit of armour. */
function armourStand(w: number): string {
  // The first number is an offset from the middle, so the figure stays centred at any width: at
  // 536 the second point is (430, 236). The return type keeps each point a pair, where a plain
  // array literal would widen to `number[]`.
  const points = [
    [0, 90],
    [162, 236],
    [112, 450],
    [-112, 450],
    [-162, 236],
  ].map(([x, y]): [number, number] => [w / 2 + x, y]);
  // A thin light line over a wide dark one gives the bars an edge. The armour is enlarged 1.6
  // times, to 160 for a drawing 100 wide, and so starts 80 left of the middle.
  return (
    line(poly(points), MAT.bronze.shade, 5) +
    line(poly(points), MAT.bronze.light, 1.2) +
    glow(w / 2, 296, 130, UI.lamp, 0.4) +
    at(w / 2 - 80, 214, emblem('armour', 'gold'), 1.6)
  );
}

/** The mount of a portrait, in the colour of its quality. */
const portraitCard =
  (quality: Quality): Painter =>
  (w, h) =>
    fill(tray(1, 1, w - 2, h - 2, 14), UI.ink) +
    fill(tray(4, 4, w - 8, h - 8, 12), QUALITY[quality].deep) +
    line(tray(5, 5, w - 10, h - 10, 12), MAT.bronze.body, 2.5);

const padlock = fitted(80, 69, () => {
  // The arc's radius of 11 is half the distance between the legs at 29 and 51. The legs end at 32,
  // two units below the top of the body.
  const shackle = 'M29,32V23A11,11 0 0 1 51,23V32';
  // The body must follow the shackle to cover the ends of its legs. Circle and slot of the keyhole
  // are joined into one path and filled together.
  return (
    line(shackle, MAT.bronze.line, 9) +
    line(shackle, MAT.bronze.light, 4.5) +
    form(rect(22, 30, 36, 28, 4), 'bronze', { shade: 4 }) +
    fill(oval(40, 41, 3.5) + rect(38.5, 41, 3, 10), UI.ink)
  );
});

/**
 * Each row is a path, a width, a height and a painter; `sheet` takes short names for the pictures
 * of one sheet. In the skill icons the parameter `emblem` is a name and hides the imported
 * function. Each training gives two pictures, one named by its attribute key and one by its place
 * in the list.
 */
export const growthPictures: PictureRow[] = [
  panelTitle('selectMaterial', '選擇材料'),
  panelTitle('tuPoSkill', '突破技能'),
  ['image/master/xiuLianBg.png', 536, 587, hall(MAT.jade.body, 330, terrace)],
  ['image/master/upQualityBg.png', 866, 587, hall('#a8552a', 420, () => '')],
  [
    'guildSkin_json.add_png',
    98,
    98,
    layered(
      cellSocket(() => ''),
      inset(30, sign('plus', 'ash')),
    ),
  ],
  ...BREAK_THROUGH_ICONS.map(
    ([id, emblem, ground]): PictureRow => [`icon/skill/${id}.png`, 67, 67, skillIcon({ emblem, ground })],
  ),
  ...sheet('master', [
    ['notStepUp', 420, 50, notice('該武將無法進階')],
    ['notStarLvl', 420, 50, notice('該武將無法覺醒')],
    ['tuPoEmpty', 420, 50, notice('該武將無法突破')],
    ['notXiuLianLvl', 420, 50, notice('該武將無法修煉')],
    ['fullStepLvl', 220, 120, atTop('進階已滿')],
    ['fullStarLvl', 220, 120, atTop('覺醒已滿')],
    ['tuPoMax', 220, 120, atTop('突破已滿')],
    ['fullXiuLianLvl', 220, 120, atTop('修煉已滿')],
    ['tuPoMaxLv', 108, 66, inset(4, stamp('滿級', 'gold'))],
    [
      'stepUpLimitTip',
      512,
      48,
      layered(
        ribbon(60, UI.field),
        around([134, '覺醒至', 'end'], [282, '星之後，方可進階至', 'middle'], [436, '階', 'start']),
      ),
    ],
    ['btnGoLvlUp', 164, 61, button('primary', '前往覺醒')],
    ['mask_awakeSkill', 67, 67, flat(UI.ink)],
    ['lock_2', 80, 69, padlock],
    ['xiulian_tick', 2, 16, flat(UI.dim, 0.6)],
    ...TRAININGS.flatMap(([key, name, subject, ground], index): PictureRow[] => [
      [`icon_${key}`, 140, 140, trainingMedal(name, subject, ground)],
      [`xiulian_${index + 1}`, 92, 40, plate(ground, name)],
    ]),
  ]),
  ...sheet('master_2', [
    ['godClothBg', 536, 587, hall('#7a4258', 520, armourStand)],
    ['upQuality_2', 144, 61, button('primary', '升品')],
    ['upQuality_3', 220, 120, atTop('已達極品')],
    ...QUALITIES.map((quality): PictureRow => [`upQualityItem_${quality}`, 348, 520, portraitCard(quality)]),
  ]),
];

/** Motes that circle over the terrace. */
const aura = (time: number) =>
  glow(0, 30, 130, MAT.jade.light, 0.2 + 0.1 * bump(time), 60) +
  each(range(10), (mote) => {
    // Over the whole clip a mote moves just a tenth of the circle, to where its neighbour began:
    // mote 0 ends at 36 degrees, the start of mote 1. As all ten are alike, the loop closes
    // without a jump.
    const angle = (2 * Math.PI * (mote + time)) / 10;
    // Angle 0 is the front, at the bottom of the ellipse. There a mote has size 10, at the back
    // only 4, which gives depth. The lowest centre is 126, or 266 of 280 in the clip, so a wider
    // orbit needs a larger clip.
    return glint(204 * Math.sin(angle), 36 + 90 * Math.cos(angle), 7 + 3 * Math.cos(angle), MAT.jade.rim);
  });

/** Light that gathers into the attribute in front. */
const gathering = (time: number) =>
  glow(0, 0, 90, UI.lamp, 0.7 * bump(time)) +
  translucent(
    bump(time * 0.9 + 0.1),
    line(oval(0, 0, 110 - 50 * easeOut(time)), MAT.gold.rim, 3) +
      each(range(8), (mote) => {
        // Eight motes stand 45 degrees apart and turn by one radian while the radius shrinks from
        // 105 to 0, which makes them spiral inwards; at half time they are 52.5 away.
        const [angle, radius] = [(Math.PI * mote) / 4 + time, 105 * (1 - time)];
        return glint(radius * Math.cos(angle), radius * Math.sin(angle), 10);
      }),
  );

/**
 * The drawings are centred on (0, 0), so each is shifted by half the width and height of its clip.
 */
export const growthClips: ClipRow[] = [
  { path: 'effect/generals/10043', width: 440, height: 280, frames: 12, draw: (time) => at(220, 140, aura(time)) },
  { path: 'effect/generals/10057', width: 240, height: 240, frames: 9, draw: (time) => at(120, 120, gathering(time)) },
];

/**
 * `src` is the clip's path without `effect/`, so rename both together. Only 10043 loops, as only
 * its last positions lead back into its first.
 */
export const growthEffects = {
  10043: { src: 'generals/10043', delay: 100, loop: true, blend: 'add' },
  10057: { src: 'generals/10057', delay: 50, loop: false, blend: 'add' },
};
