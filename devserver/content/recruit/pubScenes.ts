import * as kit from '../art';
import {
  at,
  type EmblemName,
  each,
  fill,
  form,
  glow,
  type Look,
  line,
  MAT,
  type Material,
  rect,
  UI,
  wash,
} from '../art';
import type { Painter } from '../types';

/** A round window onto the dusk. */
const moonWindow = (x: number, y: number, r: number) =>
  kit.clip(
    kit.oval(x, y, r),
    at(x - r, y - r, kit.sky(2 * r, 1.5 * r) + kit.ridge(2 * r, 1.45 * r, r * 0.45, 7, '#3b2b52', '#c46d52', r)),
  ) +
  line(kit.oval(x, y, r), MAT.wood.line, 13) +
  line(kit.oval(x, y, r), MAT.wood.body, 8);

const planks = (w: number, h: number, color: string) =>
  fill(rect(0, 0, w, h), color) +
  each(kit.range(Math.ceil(w / 60)), (i) => line(`M${i * 60},0V${h}`, UI.ink, 2, 'opacity=".45"'));

/** A guest from the counter up; `x` is his middle and `foot` the counter's height. */
const guest = (look: Look, x: number, foot: number, scale: number) =>
  at(x - 50 * scale, foot - 190 * scale, kit.half(look), scale);

const jar = (x: number, foot: number, scale: number, material?: Material) =>
  at(x - 50 * scale, foot - 92 * scale, kit.emblem('jar', material), scale);

const counter = (w: number, y: number, h: number) =>
  fill(rect(0, y, w, h - y), '#1a0e0a') + form(rect(-4, y - 4, w + 8, 18, 2), 'wood', { shade: 6 });

function framed(w: number, h: number, metal: Material, scene: string): string {
  const edge = kit.tray(3, 3, w - 6, h - 6, 14);
  return (
    kit.clip(edge, scene) +
    line(edge, MAT[metal].line, 6) +
    line(edge, MAT[metal].body, 3.4) +
    line(kit.trayLit(3, 3, w - 6, h - 6, 14), MAT[metal].rim, 1.3)
  );
}

export interface Booth {
  name: string;
  /** Of the wall and the name board. */
  material: Material;
  /** The first sits in front; two more may stand behind him. */
  guests: readonly Look[];
  /** Written on the counter. */
  motto?: string;
  /** Stands on the counter in place of a jar. */
  token?: EmblemName;
}

/** A booth of the tavern with its guests behind the counter, as an upright card. `below` is the counter's height. */
export const booth =
  ({ name, material, guests: [first, ...others], motto = '', token }: Booth, below = 110): Painter =>
  (w, h) => {
    const top = h - below;
    const scale = Math.min(w / 210, (top - 70) / 205);
    const scene =
      planks(w, h, MAT[material].line) +
      moonWindow(w / 2, top - 135 * scale, 78 * scale) +
      kit.hanging(34, 80, 0.45) +
      each(others, (look, i) => guest(look, w / 2 + (i ? 0.3 : -0.3) * w, top - 8, scale * 0.74)) +
      guest(first, w / 2, top, others.length > 0 ? scale * 0.95 : scale) +
      counter(w, top, h) +
      (token ? at(w - 98, top - 78, kit.emblem(token), 0.9) : jar(w - 50, top + 4, 0.8)) +
      kit.text(w / 2, top + 14 + (below - 14) / 2, motto, {
        size: 24,
        carved: true,
        align: 'middle',
        color: UI.cream,
      }) +
      at(w / 2 - 105, 16, kit.plate(210, 54, name, { material }));
    return framed(w, h, material === 'lacquer' ? 'bronze' : 'gold', scene);
  };

/** Fades a room out at both sides, for it lies on a ground that may be wider. */
const fading = (w: number, h: number, room: string) => {
  const ends = wash(
    rect(0, 0, w, h),
    [
      [0, '#fff', 0],
      [0.1, '#fff'],
      [0.9, '#fff'],
      [1, '#fff', 0],
    ],
    1,
    0,
  );
  return `<mask id="roomEnds">${ends}</mask><g mask="url(#roomEnds)">${room}</g>`;
};

const hall = (w: number, h: number) =>
  planks(w, h, '#1d100c') +
  form(rect(-4, -4, w + 8, 26), 'wood', { shade: 8 }) +
  glow(w / 2, h * 0.45, w * 0.4, UI.lamp, 0.16, h * 0.5);

/** The taproom behind the list of pubs. */
export const taproom: Painter = (w, h) =>
  fading(w, h, hall(w, h) + counter(w, h - 70, h) + kit.hanging(44, 60, 0.6) + kit.hanging(w - 44, 60, 0.6));

/** Those who wait to be hired, at a table in the back room. */
export const backRoom =
  ([first, second, third]: readonly Look[]): Painter =>
  (w, h) => {
    const top = h - 64;
    const room =
      hall(w, h) +
      moonWindow(w / 2, 220, 170) +
      kit.hanging(290, 70, 0.8) +
      kit.hanging(w - 290, 70, 0.8) +
      guest(second, w / 2 - 250, top, 1.55) +
      guest(third, w / 2 + 250, top, 1.55) +
      guest(first, w / 2, top, 1.85) +
      counter(w, top, h) +
      jar(w / 2 - 130, top + 4, 0.9) +
      jar(w - 230, top + 4, 1.3, 'jade');
    return fading(w, h, room);
  };

/** The light that breathes around a chosen card (a loop). */
export const chosenGlow = (t: number, w: number, h: number) =>
  each([18, 11, 5], (width) =>
    line(kit.tray(-w / 2, -h / 2, w, h, 14), MAT.gold.light, width, `opacity="${kit.round2(0.2 + 0.2 * kit.bump(t))}"`),
  );
