/*
 * Assembles whole battle figures: men on foot, riders and riderless horses. troop() is the entry
 * for animation: it merges a kind with an outfit, asks MOTION for the pose at a time and passes
 * both to fighter() or rider(). Each of these settles the hip first, since legs and trunk hang
 * from it, and then joins its layers from back to front. Horse and rider take their height from
 * the same gait and fold, which keeps the man in the saddle.
 */
import { MAT, type Material, type Ramp } from '../colour';
import { form, mirrored } from '../form';
import { oval, type Point } from '../paths';
import { fill, line, round1 } from '../svg';
import { fullPose, type Limb, MOTION, type Pose, type PoseName } from './poses';
import { figureShadow, foot, joint, limb, type Outfit, trunk } from './puppet';

// Battle figures are about 120 px tall and face right; the origin is the ground between the feet.

export interface FighterOptions extends Partial<Outfit> {
  pose?: Pose | PoseName;
}

export interface RiderOptions extends FighterOptions {
  /** From 0 to 1 through one gallop. */
  gait?: number;

  /** From 0 to 1 as the horse goes down. */
  fold?: number;
  /** With `none` he is drawn alone, for a horse in a picture of its own. */
  horse?: Material | 'none';
}

/**
 * An explicit helm wins, then `plume` for a general, then the default of the caller, which is
 * `pot` on foot and `brim` on horseback.
 */
function outfitOf(options: Partial<Outfit>, soldierHelm: Outfit['helm']): Outfit {
  const { coat = 'vermilion', plate = 'bronze', weapon = 'spear', general = false } = options;
  return { ...options, coat, plate, weapon, general, helm: options.helm ?? (general ? 'plume' : soldierHelm) };
}

/**
 * Thigh 22 and shin 21. fighter() works out the knee with the same 22, so the two lengths have to
 * change together.
 */
const ankleOf = (hip: Point, leg: Limb) => joint(joint(hip, leg[0], 22), leg[1], 21);

/** Where the hip of a man on foot is: no foot goes below the ground. */
export function standingHip(pose: Required<Pose>): Point {
  // A wide front thigh lowers the hip, by 16 at most. `kneel` starts at -46 + 11.52 + 12 = -22.48.
  const hip: Point = [0, -46 + Math.min(16, Math.abs(pose.legF[0]) * 0.16) + pose.drop];
  // Lifts the hip by as much as the lower ankle would come closer than 1 to the ground. In `kneel`
  // the back ankle lands at 1.66, so the hip rises by 2.66 to -25.14; in `stand` both ankles are
  // high enough and nothing changes.
  return [0, hip[1] - Math.max(0, ankleOf(hip, pose.legF)[1] + 1, ankleOf(hip, pose.legB)[1] + 1)];
}

export function fighter({ pose = 'stand', ...options }: FighterOptions = {}): string {
  const outfit = outfitOf(options, 'pot');
  const { coat } = outfit;
  const p = fullPose(pose);
  const hip = standingHip(p);
  // A man on his back stretches out behind his hip, so the shadow widens and moves backwards.
  const flat = p.lean < -50;
  const leg = (a: Limb) => {
    const k = joint(hip, a[0], 22);
    const t = ankleOf(hip, a);
    return limb(hip, k, 8, 6.5, coat) + limb(k, t, 6, 4.6, 'lacquer') + foot(t, a[1]);
  };
  const [behind, body, front] = trunk(hip, p, outfit);
  // The legs go over the cape and the back arm but under the body, whose skirt covers their tops.
  return figureShadow(flat ? -10 : 2, flat ? 52 : 34) + behind + leg(p.legB) + leg(p.legF) + body + front;
}

/**
 * Front knees bend backwards and hocks forwards, hence the 22 against the -16; the cosine adds up
 * to 40 while the leg swings forwards. Folding damps the swing and tucks the lower leg: at gait
 * 0.25 and fold 1 a front leg has 66 degrees above and -76 below.
 */
const horseLeg = (top: Point, gait: number, fold: number, material: Material | Ramp, hind: boolean) => {
  const s = Math.sin(gait * 2 * Math.PI);
  const a = s * 36 + fold * (60 - s * 30);
  const b = a - (hind ? -16 : 22) - Math.max(0, Math.cos(gait * 2 * Math.PI)) * 40 - fold * 120;
  const k = joint(top, a, 19);
  const t = joint(k, b, 21);
  return (
    limb(top, k, 8, 5, material) +
    limb(k, t, 4.4, 3.2, material) +
    form(`M${round1(t[0] - 4)},${round1(t[1] - 2)}h7l3,6h-11Z`, 'hair', { shade: 1.5, edge: 1.3, rim: 0.8 })
  );
};

function saddledHorse(transform: string, horse: Material, coat: Material): string {
  const body =
    form(
      'M-44,-2C-46,-16 -30,-18 -16,-14Q4,-10 20,-15C28,-34 38,-44 50,-48L55,-54L58,-46C66,-42 74,-32 78,-26C76,-20 70,-18 64,-22C58,-24 54,-24 50,-22C44,-10 42,4 32,12C16,18 -16,16 -30,12C-40,10 -44,4 -44,-2Z',
      horse,
      { shade: 7, edge: 1.7, light: 24, transform },
    ) + form('M22,-18C26,-36 36,-48 52,-52L46,-42C38,-36 34,-26 30,-16Z', 'hair', { shade: 3, edge: 1.3, transform });
  // The straps are stroked twice, wide and dark, then narrow and gold, which gives them an
  // outline. They come after the body, and the cloth covers the rein's end at the saddle.
  const tack =
    `<g transform="${transform}">${fill(oval(61, -38, 1.8), '#0b0605') + line('M54,-46L62,-22M68,-34L62,-26M62,-28Q40,-20 16,-16', '#2a1604', 3.4) + line('M54,-46L62,-22M68,-34L62,-26M62,-28Q40,-20 16,-16', '#e0a53c', 1.6)}</g>` +
    form('M-22,-16Q0,-10 18,-16L22,8Q0,16 -24,8Z', coat, { shade: 5, edge: 1.5, transform }) +
    `<g transform="${transform}">${line('M-22,5Q0,12 20,5', '#f0c765', 2)}</g>`;
  return body + tack;
}

const bobOf = (gait: number) => Math.sin(gait * 2 * Math.PI) * 2.4;
/**
 * The body's centre is 50 above the ground, give or take 2.4 for the gallop, and sinks to about 20
 * when fully folded. saddleOf() builds on it, so a change here moves the rider as well.
 */
const horseY = (gait: number, fold: number) => -50 + bobOf(gait) + fold * 30;

/** Where a rider's hip is. */
export const saddleOf = (gait: number, fold: number): Point => [-2, round1(horseY(gait, fold) - 18)];

/** A rider leans less, and his cape flies. */
export const seated = (p: Required<Pose>) => ({ ...p, lean: p.lean * 0.7, head: p.head * 0.7, cape: p.cape + 14 });

/** What lies behind a horse's body, and the body. */
function horseParts(horse: Material, coat: Material, gait: number, fold: number): [rear: string, body: string] {
  const y = horseY(gait, fold);
  // The body pitches against its own bob, by up to 3.4 degrees, and tips a further 10 as the horse
  // goes down.
  const sway = `translate(0 ${round1(y)}) rotate(${round1(-bobOf(gait) * 1.4 + fold * 10)})`;
  const hide = MAT[horse];
  const leg = (x: number, phase: number, material: Material | Ramp, hind = false) =>
    horseLeg([x, y + 8], gait + phase, fold, material, hind);
  // The hide's ramp moved one step darker, so that the far legs recede behind the near ones.
  const dark = { line: hide.line, shade: hide.shade, body: hide.shade, light: hide.body, rim: hide.body };
  const tail = form('M-42,-10C-58,-14 -68,2 -66,22C-60,14 -56,16 -54,8C-50,6 -46,4 -40,0Z', 'hair', {
    shade: 4,
    edge: 1.5,
    transform: sway,
  });
  // The two legs of a pair are 0.15 of a cycle apart, and front and hind pairs move in opposite
  // halves. Phases past 1 need no wrapping because only sine and cosine read them.
  const farLegs = leg(24, 0.55, dark) + leg(-30, 0.05, dark, true);
  const nearLegs = leg(30, 0.4, horse) + leg(-26, 0.9, horse, true);
  return [figureShadow(4, 56) + farLegs + tail + nearLegs, saddledHorse(sway, horse, coat)];
}

/** A saddled horse with nobody on it. */
export function steed(horse: Material, coat: Material, gait = 0.1, fold = 0): string {
  return horseParts(horse, coat, gait, fold).join('');
}

export function rider({ pose = 'stand', gait = 0.1, fold = 0, horse = 'wood', ...options }: RiderOptions = {}): string {
  const outfit = outfitOf(options, 'brim');
  const { coat } = outfit;
  // Without a horse the hip is still worked out from gait and fold, so a steed() drawn separately
  // with the same two values fits under him.
  const [rear, mount] = horse === 'none' ? ['', ''] : horseParts(horse, coat, gait, fold);
  const hip = saddleOf(gait, fold);
  const [behind, body, front] = trunk(hip, seated(fullPose(pose)), outfit);
  // The leg has fixed angles around the saddle. The pose's own legs and its `drop` play no part on
  // horseback.
  const k = joint(hip, 52, 20);
  const t = joint(k, -14, 20);
  return rear + behind + mount + limb(hip, k, 8, 6.5, coat) + limb(k, t, 6, 4.6, 'lacquer') + foot(t, 0) + body + front;
}

/** Kinds differ in outline; sides differ in the colour of the coat. */
export const TROOPS = {
  spear: { weapon: 'spear', helm: 'pot' },
  archer: { weapon: 'bow', helm: 'wrap' },
  rider: { weapon: 'spear', helm: 'brim' },
} as const;

/** A soldier at a time from 0 to 1 of a motion; `left` makes him face left. */
export function troop(
  kind: keyof typeof TROOPS,
  motion: keyof typeof MOTION = 'walk',
  t = 0,
  { left, ...outfit }: Partial<Outfit> & { left?: boolean } = {},
): string {
  // The kind always supplies a helm, so a general drawn through here keeps that one unless the
  // outfit names another.
  const look = { ...TROOPS[kind], ...outfit };
  const pose = MOTION[motion](t, look.weapon === 'bow');
  // Kept as a function because mirrored() must flip the light's direction before the forms are
  // built; a finished string would be lit from the wrong side. For a falling rider the fold is
  // complete at t = 0.77, before the man lies still at 0.86.
  const draw = () =>
    kind === 'rider'
      ? rider({
          ...look,
          pose,
          gait: motion === 'walk' ? t : motion === 'attack' ? 0.1 + t * 0.5 : 0.12,
          fold: motion === 'fall' ? Math.min(1, t * 1.3) : 0,
        })
      : fighter({ ...look, pose });
  return left ? mirrored(draw) : draw();
}
