/*
 * Turns a look into the markup of a head, split in two so that callers can paint clothes between
 * the parts. Fields left out fall back to defaults, several of which depend on `lady`. Within the
 * front part the order is ears, face, beard, mask and headgear, each free to cover what came
 * before.
 */
import { MAT, type Material, type Quality, type Ramp } from '../colour';
import { form } from '../form';
import { oval } from '../paths';
import { clip, fill, line } from '../svg';
import { BEARD, brow, type EYES, eye, FACE, flipped } from './features';
import { HEADGEAR } from './headgear';

/** Tell generals apart by silhouette first (headgear, hair, beard), then face and skin, then eyes and brows. */
export interface Look {
  /** Colours the ground of a bust. */
  quality?: Quality;
  /**
   * Changes the defaults of face, skin, eyes and brow thickness, which explicit fields still
   * override, and also mouth, cheeks and ears, which have no field. The default headgear stays the
   * helmet.
   */
  lady?: boolean;
  face?: keyof typeof FACE;
  skin?: Material;
  eyes?: keyof typeof EYES;
  /** From -1, calm, to 2, fierce. */
  brow?: number;
  browThickness?: number;
  headgear?: keyof typeof HEADGEAR;
  /** Of the headgear. */
  material?: Material;
  hair?: Material;
  /**
   * Matters only for a lady: it leaves out the hair behind the shoulders.
   */
  shortHair?: boolean;
  beard?: keyof typeof BEARD;
  /**
   * Colours the brows as well, and falls back to the hair.
   */
  beardMaterial?: Material;
  scar?: boolean;
  /**
   * Covers the eye at the viewer's right; the scar crosses the other one.
   */
  patch?: boolean;
  mask?: Material;
  coat?: Material;
  collar?: Material;
  plate?: Material;
  cape?: Material;
  /** What is worn over the coat. */
  over?: 'armour' | 'robe' | 'fur' | 'beads';
  /** A half-length figure in armour holds a glaive. */
  held?: boolean;
}

export const skinOf = (look: Look): Material => look.skin ?? (look.lady ? 'fair' : 'skin');

/**
 * The patches reach past the face, to x 90 and y 92, so the result has to be clipped to the jaw.
 */
const faceShade = (skin: Ramp, lady?: boolean) =>
  fill('M60,16C58,30 55,38 52.5,45L55,58Q57,62 52,63C58,68 57,76 50,92H90V16Z', skin.shade, 'opacity=".86"') +
  fill('M31,44Q34,40 46,44L45,47Q36,45 31,50Z', skin.shade, 'opacity=".6"') +
  fill('M56,52Q62,55 68,52L66,58Q60,60 57,57Z', skin.body, 'opacity=".55"') +
  fill('M24,22H76V38Q50,26 24,40Z', skin.shade, 'opacity=".6"') +
  (lady
    ? fill(oval(37, 59, 6, 3.4), '#e0704a', 'opacity=".35"')
    : fill('M27,58Q36,62 38,74L30,76Z', skin.shade, 'opacity=".5"'));

const eyePatch = () =>
  line('M26,36L74,54', '#0b0605', 2.6) +
  form('M52,44Q62,40 71,46Q70,58 61,58Q53,56 52,44Z', 'lacquer', { shade: 3, edge: 1.2 });

const faceMask = (material: Material) =>
  form('M27,55Q38,60 45,56L50,60L55,56Q62,60 73,55C73,70 66,80 50,90C34,80 27,70 27,55Z', material, {
    shade: 7,
    edge: 1.5,
  }) + line('M42,70H58M43,75H57M45,80H55', MAT[material].line, 1.8);

/** Everything above the collar: what lies behind the body, and what lies in front of it. */
export function head(look: Look): [behind: string, front: string] {
  const lady = look.lady;
  const skin = MAT[skinOf(look)];
  const hair = look.hair ?? 'hair';
  const beard = look.beardMaterial ?? hair;
  const jaw = FACE[look.face ?? (lady ? 'soft' : 'oval')];
  const slant = look.brow ?? 1;
  // Paper takes its light tone, so that white brows stay white; other materials take their shade.
  const browColor = MAT[beard][beard === 'paper' ? 'light' : 'shade'];
  const behind =
    lady && !look.shortHair
      ? form('M20,54C16,20 84,20 80,54C86,80 80,92 84,104H16C20,92 14,80 20,54Z', hair, { shade: 8 })
      : '';
  const ears = lady ? '' : form('M25,48Q21,50 24,60L30,62ZM75,48Q79,50 76,60L70,62Z', skin, { shade: 3, edge: 1.4 });
  const nose = line('M50.5,49Q48.5,56 46.4,59.4Q49,62 53,60.6', skin.line, 1.6, 'opacity=".75"');
  const mouth = lady
    ? fill('M44,68Q47,66 50,67.2Q53,66 56,68Q50,73 44,68Z', '#b5301d')
    : line('M43.5,69.4Q50,68 56.5,69.4', '#6e2c1c', 2.2) + line('M47,73.4H53', skin.shade, 1.6);
  const kind = look.eyes ?? (lady ? 'lady' : 'calm');
  const thickness = look.browThickness ?? (lady ? 0.3 : 1);
  // The jaw gets no shade of its own because `faceShade` supplies it. Scar and patch come last, as
  // they must lie over eye and brow. The right eye is asked for by flag and not flipped here,
  // since its spark must not be mirrored.
  const face =
    form(jaw, skin, { shade: 0, rim: 1.6 }) +
    clip(jaw, faceShade(skin, lady)) +
    eye(kind, false, lady) +
    eye(kind, true, lady) +
    brow(slant, thickness, browColor) +
    flipped(brow(slant, thickness, browColor)) +
    nose +
    mouth +
    (look.scar ? line('M33,50L42,65', '#8a3c28', 2.2) : '') +
    (look.patch ? eyePatch() : '');
  return [
    behind,
    ears +
      face +
      BEARD[look.beard ?? 'none'](beard) +
      (look.mask ? faceMask(look.mask) : '') +
      HEADGEAR[look.headgear ?? 'helmet'](look.material ?? 'bronze', hair, look.skin ?? 'skin'),
  ];
}

/**
 * Starts at y 70, above the chin, so the front of the head must be painted after it. The second
 * shape is the shadow under the chin.
 */
export const neck = (look: Look) =>
  form('M38,70H62V82L50,94L38,82Z', skinOf(look), { shade: 10, edge: 1 }) +
  fill('M38,74Q52,88 62,74V82L50,94L44,88Z', MAT[skinOf(look)].shade);
