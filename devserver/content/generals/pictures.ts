/*
 * Paints what is made per general, quality, skill, troop and formation, and the standing soldiers
 * of the preview. The sample data drives it: a `look` becomes a head, a card and a half-length
 * body, a troop kind becomes both an icon and a clip through `soldier`, and a formation plan
 * becomes dots. `generalPictures` and `troopClips` run over those lists and derive the paths from
 * ids or places, so new sample content gets its pictures without a change here.
 */
import {
  at,
  cellBorder,
  clip,
  cloud,
  each,
  emblem,
  fighter,
  fill,
  form,
  glow,
  half,
  type Look,
  line,
  MAT,
  type Material,
  MOTION,
  oval,
  QUALITIES,
  QUALITY,
  type Quality,
  rect,
  rider,
  ridge,
  sky,
  transformed,
  tray,
  UI,
  wash,
} from '../art';
import { fitted, portrait } from '../art/painters';
import { ACTIONS } from '../battle/figures/actions';
import type { ClipRow, Painter, PictureRow } from '../types';
import { scriptedGenerals, templates } from './roster';
import type { SampleSkill } from './skillRow';
import { skillIcons } from './skills';
import { cellsOf, formationKinds, troopKinds } from './troops';

/** The half-length figure before a dusk in the colour of its quality; best at 308 x 480. */
export const body = (look: Look, seed: number): Painter =>
  fitted(308, 480, () => {
    // A look without a quality counts as 3, the same default that the roster uses for the colour.
    const { deep, frame } = QUALITY[look.quality ?? 3];
    const whole = rect(0, 0, 308, 480);
    // Painted from the sky forward, with the figure last. The seed varies the landscape: 1001 puts
    // the left cloud at 134 and the right one at 190. Both clouds reach past the sides, hence the
    // clip.
    return clip(
      whole,
      sky(308, 400) +
        wash(whole, [
          [0, deep, 0.85],
          [0.7, frame, 0.1],
        ]) +
        glow(170, 170, 190, UI.lamp, 0.45) +
        fill(oval(170, 170, 108), '#ffd9a0', 'opacity=".9"') +
        cloud(-20, 120 + (seed % 5) * 14, 130, '#a8566a') +
        cloud(220, 230 - (seed % 3) * 20, 120, '#d98460') +
        ridge(308, 350, 90, seed, '#4a3152') +
        ridge(308, 400, 60, seed + 1, '#271b33') +
        at(41, 74, half(look), 2.26),
    );
  });

/** Lies over the figure, so that the words at its foot can be read. */
const footShade =
  (quality: Quality): Painter =>
  (w, h) =>
    wash(rect(0, 0, w, h), [
      [0.55, QUALITY[quality].deep, 0],
      [0.74, QUALITY[quality].deep, 0.82],
      [1, UI.ink, 0.96],
    ]);

const border =
  (quality: Quality): Painter =>
  (w, h) => {
    const { frame, bright } = QUALITY[quality];
    // Half of the stroke of 9 falls outside this line, so an inset of 4.5 makes the frame end
    // exactly at the edge of the picture.
    const edge = rect(4.5, 4.5, w - 9, h - 9);
    // Drawn for the top left corner only; `corner` mirrors it into the other three.
    const mount = 'M1,38V1H38L29,10H10V29Z';
    // `x` and `y` are 1 or -1. For (1, -1) the mount moves down by the height and is flipped
    // there, which gives the bottom left corner. Only (1, 1) has a positive sum, so the top left
    // mount alone is bright, as if lit from there.
    const corner = ([x, y]: number[]) =>
      transformed(
        `translate(${x < 0 ? w : 0} ${y < 0 ? h : 0}) scale(${x} ${y})`,
        line(mount, UI.ink, 2) + fill(mount, x + y > 0 ? bright : frame),
      );
    const corners = [1, -1].flatMap((x) => [1, -1].map((y) => [x, y]));
    // The bright line follows only the left and top sides, in keeping with that light. Qualities 1
    // and 2 get no mounts.
    return (
      line(edge, UI.ink, 9) +
      line(edge, frame, 5) +
      line(`M3,${h - 3}V3H${w - 3}`, bright, 1.4) +
      (quality > 2 ? each(corners, corner) : '')
    );
  };

/**
 * Nested trays: the ink shows as a thin rim outside the coloured field, and the line covers the
 * seam between them.
 */
const namePlate =
  (quality: Quality): Painter =>
  (w, h) =>
    fill(tray(1, 1, w - 2, h - 2, 8), UI.ink) +
    fill(tray(3, 3, w - 6, h - 6, 7), QUALITY[quality].deep) +
    line(tray(4, 4, w - 8, h - 8, 7), QUALITY[quality].frame, 2);

/** A subject on two flat planes, 100 x 100. */
const onGround = (ground: Material, subject: string) =>
  clip(
    rect(0, 0, 100, 100),
    fill(rect(0, 0, 100, 100), MAT[ground].shade) + fill('M0,100V0H100Z', MAT[ground].body) + subject,
  );

/**
 * Asks for just the two fields it draws, so `growthArt` can use it without a whole skill. The
 * emblem takes 80 of 100 units, with 10 left on every side.
 */
export const skillIcon = (skill: Pick<SampleSkill, 'ground' | 'emblem'>): Painter =>
  fitted(100, 100, () => onGround(skill.ground, at(10, 10, emblem(skill.emblem), 0.8)));

/** The same in the border of a cell. */
const slotIcon = (ground: Material, subject: () => string): Painter =>
  fitted(98, 98, () => at(4, 4, onGround(ground, subject()), 0.9) + at(-7, -7, cellBorder(1)));

/** Breathes once as the time goes from 0 to 1. */
function soldier({ isMounted, outfit }: (typeof troopKinds)[number], time = 0): string {
  const pose = MOTION.breathe(time);
  // The gait is fixed, so the rider breathes while the horse keeps its stride. Icons omit the time
  // and get the pose at 0.
  return isMounted ? rider({ ...outfit, pose, gait: 0.12 }) : fighter({ ...outfit, pose });
}

/**
 * Both anchors, 112 and 134, lie below the ground's 100 units, so the clip in `onGround` cuts the
 * figures off at the foot of the icon.
 */
const troopIcon = (kind: (typeof troopKinds)[number]) =>
  slotIcon('jade', () => (kind.isMounted ? at(42, 112, soldier(kind), 0.72) : at(44, 134, soldier(kind), 1.05)));

function formationIcon(plan: string[]): Painter {
  // Cell (3, 2) lands on (50, 50), the middle of the icon. Columns 0 to 6 span 12.5 to 87.5; a
  // column 7 would sit on the edge and be cut in half.
  const pieces = (mark: string, material: Material, radius: number) =>
    each(cellsOf(plan, mark), ({ x, y }) =>
      form(oval(12.5 + x * 12.5, 18 + y * 16, radius), material, { shade: 2, edge: 1.4 }),
    );
  // The `G` pieces are larger and come second, so they stay on top where dots touch.
  return slotIcon('silk', () => pieces('o', 'gold', 5.6) + pieces('G', 'vermilion', 7.5));
}

/**
 * An evolved form has its own tid and therefore its own files, but `baseTid` as the seed gives it
 * the landscape of its base. Troop icons and the clips below count from 1 over the same list, so
 * number 2 is the same troop in both.
 */
export const generalPictures: PictureRow[] = [
  ...[...templates, ...scriptedGenerals].flatMap(({ tid, baseTid, look }): PictureRow[] => [
    [`icon/head/${tid}.png`, 90, 90, portrait(look)],
    [`icon/prop/${tid}.png`, 95, 95, portrait(look)],
    [`image/master/body/${tid}.png`, 308, 480, body(look, baseTid)],
  ]),
  ...QUALITIES.flatMap((quality): PictureRow[] => [
    [`image/master/preBg_${quality}.png`, 308, 480, footShade(quality)],
    [`image/master/qualityBorder/border_${quality}.png`, 320, 492, border(quality)],
    [`image/master/qualityBorder/nameBorder_${quality}.png`, 305, 46, namePlate(quality)],
  ]),
  ...Object.entries(skillIcons).flatMap(([folder, skills]) =>
    skills.map((skill): PictureRow => [`icon/${folder}/${skill.id}.png`, 67, 67, skillIcon(skill)]),
  ),
  ...troopKinds.map((kind, i): PictureRow => [`image/troopFormation/troopIcon/${i + 1}.png`, 90, 90, troopIcon(kind)]),
  ...formationKinds.map(
    ({ plan }, i): PictureRow => [`image/troopFormation/formationIcon/${i + 1}.png`, 90, 90, formationIcon(plan)],
  ),
];

/** The soldiers of the formation preview, which only stand. */
export const troopClips: ClipRow[] = troopKinds.map((kind, i) => ({
  path: `model/cloth/${i + 1}/b`,
  width: 100,
  height: 112,
  origin: [46, 104],
  frames: ACTIONS.stand.frames,
  // The anchor repeats `origin` and must move with it, or the soldier stands beside his spot.
  draw: (time) => at(46, 104, soldier(kind, time), kind.isMounted ? 0.52 : 0.62),
}));
