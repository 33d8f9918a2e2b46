/*
 * Builds the animated clips of the interior, such as announcements, dust and labourers at work,
 * and the effect entries that play them. Each clip first draws around its own origin for a time
 * `t` that runs from 0 to 1. The export then shifts it into its frame and adds the path. Clips and
 * entries come from the same merged list, so their ids and paths stay matched.
 */
import * as kit from '../../art';
import { at, bump, each, easeOut, fill, oval, range, translucent } from '../../art';
import type { ClipRow, EffectRow } from '../../types';

/** Words that spring up, stand and fade. */
const announcement = (words: string, look: kit.DigitLook) => ({
  width: 380,
  height: 170,
  frames: 16,
  draw: (t: number) => {
    const lettering = kit.digits(0, 0, words, { size: 80, look, align: 'middle' });
    // The growth is over at t 0.2, where `t * 5` reaches 1 and is held there.
    const scale = kit.round2(0.6 + 0.4 * easeOut(Math.min(1, t * 5)));
    // The opacity stays at 1 until t 0.75 and then falls to 0 at the end, while the words climb
    // from y 20 to -24.
    return translucent(
      Math.min(1, 4 - 4 * t),
      at(0, 20 - 44 * t, kit.glow(0, 0, 186, '#ff9a45', 0.6, 58) + lettering, scale),
    );
  },
});

const dust = (t: number) =>
  each(range(7), (i) => {
    // Each puff is a seventh of a cycle behind the next. The remainder starts it afresh, so t 1
    // looks like t 0 and the loop has no jump.
    const life = (t + i / 7) % 1;
    const [x, y, radius] = [Math.sin(i * 2.4) * (16 + 30 * life), 20 - 50 * life, 12 + 18 * life];
    const puff =
      fill(oval(x, y, radius, radius * 0.8), '#b79c78') +
      fill(oval(x - 3, y - 4, radius * 0.7, radius * 0.55), '#e2c9a0');
    return translucent(0.55 * bump(life), puff);
  });

/** A labourer whose arms follow `swing`, with a tool in his fore hand. */
function worker(coat: kit.Material, swing: (beat: number) => number, tool: string) {
  const draw = (t: number) => {
    // Goes from 0 to 1 and back within one run, so that the swing ends where it began.
    const beat = 0.5 - 0.5 * Math.cos(t * 2 * Math.PI);
    const arm = swing(beat);
    const pose: kit.Pose = {
      ...kit.POSES.stand,
      lean: 4 + 16 * beat,
      fore: [arm, arm + 20],
      back: [arm - 14, arm + 14],
    };
    // The tool turns against the arm's angle: the mallet's arm goes from 150 to 60, which turns
    // the tool from -60 to 30 degrees.
    const held = at(8 * beat, -66, kit.transformed(`rotate(${kit.round1(90 - arm)})`, tool));
    return at(0, 0, kit.fighter({ pose, coat, plate: coat, weapon: 'none', helm: 'wrap' }) + held, 0.48);
  };
  return { width: 84, height: 84, origin: [36, 76] as const, frames: 8, draw };
}

const handle = kit.form(kit.rect(22, -6, 40, 6), 'wood', { shade: 2 });
const mallet = handle + kit.form(kit.rect(54, -16, 16, 26, 3), 'steel', { shade: 4 });
const spade = handle + kit.form('M58,-12H74L84,-3L74,6H58Z', 'steel', { shade: 4 });

/** Each draws around its origin. */
const ONCE: Record<number, Omit<ClipRow, 'path'>> = {
  10080: { width: 240, height: 290, origin: [120, 250], frames: 14, draw: (t) => at(0, 0, kit.levelUp(t), 1.5) },
  10081: announcement('建造完成', 'gold'),
  10082: announcement('開始建造', 'white'),
  10083: announcement('升級成功', 'gold'),
  10087: announcement('開墾成功', 'green'),
};

/**
 * Being in this table is what makes an effect repeat. An id used in both tables would keep only
 * the clip from this one.
 */
const LOOPS: typeof ONCE = {
  10084: { width: 160, height: 120, frames: 12, draw: dust },
  10085: worker('paper', (beat) => 150 - 90 * beat, mallet),
  10086: worker('silk', (beat) => 75 - 35 * beat, spade),
};

const all = Object.entries({ ...ONCE, ...LOOPS });

export const interiorClips: ClipRow[] = all.map(([id, clip]) => {
  const [x, y] = clip.origin ?? [clip.width / 2, clip.height / 2];
  // A clip without an origin is centred. `clip.draw` still means the inner drawing, so the new
  // `draw` does not call itself.
  return { ...clip, path: `effect/interior/${id}`, draw: (t) => at(x, y, clip.draw(t)) };
});

export const interiorEffects: Record<string, EffectRow> = Object.fromEntries(
  all.map(([id]) => [id, { src: `interior/${id}`, delay: 90, loop: id in LOOPS }]),
);
