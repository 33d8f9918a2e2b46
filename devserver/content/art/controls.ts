/*
 * Draws the controls of the interface as strings of SVG markup: buttons, tabs, bars, badges and
 * stars. State comes in as arguments and only changes the look, as nothing here handles input or
 * remembers anything. Most shapes are layered the same way, from a dark outline through flat fills
 * to a thin bright edge, with colours taken largely from the ramps of the materials. Highlights
 * are cut to their shape by a clip, so they may be drawn larger than it.
 */
import { MAT, type Material, type Ramp } from './colour';
import { form } from './form';
import { text } from './lettering';
import { oval, type Point, poly, rect, tray, trayDark, trayLit } from './paths';
import { at, clip, fill, line } from './svg';

/**
 * `as const` keeps the values as exact names, which lets them index `MAT` without a cast.
 */
const BUTTON_MATERIAL = { primary: 'vermilion', second: 'jade', plain: 'lacquer', gold: 'gold', silk: 'silk' } as const;

/** `primary` is the one thing to do, `second` agrees or uses, `plain` is everything else; the others are rare. */
export type ButtonKind = keyof typeof BUTTON_MATERIAL;

export interface ButtonOptions {
  kind?: ButtonKind;
  /**
   * `grey` replaces both face and frame with ash, so `kind` makes no difference then.
   */
  state?: 'normal' | 'pressed' | 'grey';
  size?: number;
  corner?: number;
}

/** Lies 5 px inside the button's edge. */
function buttonFace(w: number, h: number, corner: number, ramp: Ramp, down: boolean): string {
  // The face is shorter than the side beneath it, and the strip left over reads as thickness: 5 px
  // at rest, 2 px when pressed.
  const top = tray(5, 5, w, h - (down ? 2 : 5), corner);
  const edge = trayLit(6, 6, w - 2, h - 2, corner);
  const side = fill(tray(5, 5, w, h, corner), ramp.shade);
  // A pressed face gets no highlight and a dark edge in place of the bright one.
  if (down) return side + fill(top, ramp.shade) + line(edge, ramp.line);
  return (
    side +
    fill(top, ramp.body) +
    clip(top, fill(rect(0, 0, w + 10, 5 + h * 0.36), ramp.light, 'opacity=".55"')) +
    line(edge, ramp.rim, 1, 'opacity=".75"')
  );
}

/** Stretches in width between ends of 16 px. */
export function button(w: number, h: number, caption = '', options: ButtonOptions = {}): string {
  // The type grows with the button up to a limit: a height of 50 gives 22, and from about 68 on it
  // stays at 30.
  const { kind = 'primary', state = 'normal', size = Math.min(30, h * 0.44), corner: r = 8 } = options;
  const grey = state === 'grey';
  const down = state === 'pressed';
  const ramp = grey ? MAT.ash : MAT[BUTTON_MATERIAL[kind]];
  const metal = grey ? MAT.ash : MAT.bronze;
  // The body is 4 px shorter than the button, which leaves room for the shadow below and for the
  // shift of 2 px when pressed.
  const height = h - 4;
  const color = grey ? '#b5aca3' : down ? '#e6cfa6' : '#fff0cf';
  const type = { size, color, carved: true, outline: size * 0.16, outlineColor: ramp.line, spacing: size * 0.06 };
  // Shared by the full stroke and the dark part over it, so that the two coincide.
  const band = [2.6, 2.6, w - 5.2, height - 5.2, r] as const;
  const body =
    fill(tray(1, 1, w - 2, height - 2, r), metal.line) +
    line(tray(...band), metal.body, 2.6) +
    line(trayDark(...band), metal.shade, 2.6) +
    buttonFace(w - 10, height - 10, r - 1, ramp, down) +
    line(trayLit(1.6, 1.6, w - 3.2, height - 3.2, r), metal.rim, 1.1) +
    (caption ? text(w / 2, height / 2 - 1, caption, { ...type, align: 'middle' }) : '');
  // Only the body moves when pressed; the shadow stays, so the button seems to sink towards it.
  return fill(tray(1, 5, w - 2, h - 5, r), '#000', 'opacity=".45"') + at(0, down ? 2 : 0, body);
}

/** A tablet on the left of a panel. The selected one is vermilion and reaches into the panel. */
export function tab(w: number, h: number, caption: string, selected = false): string {
  const metal = MAT.bronze;
  const ramp = selected ? MAT.vermilion : MAT.lacquer;
  // The right edge is at `w` in both states, so selecting a tab makes it 6 px wider on the left.
  const x = selected ? 1 : 7;
  // Only the left corners are rounded, with a radius of 8, so `h` has to be at least 20 for the
  // straight part between them.
  const path = `M${x + 8},2H${w}V${h - 2}H${x + 8}A8,8 0 0 0 ${x},${h - 10}V10A8,8 0 0 0 ${x + 8},2Z`;
  return (
    line(path, metal.line, 4) +
    fill(path, ramp.body) +
    clip(
      path,
      fill(rect(0, h * 0.6, w, h), ramp.shade) +
        (selected ? fill(rect(0, 0, w, h * 0.3), ramp.light, 'opacity=".4"') : ''),
    ) +
    line(path, selected ? metal.light : metal.shade, 2) +
    line(`M${x},${h - 10}V10A8,8 0 0 0 ${x + 8},2H${w}`, selected ? metal.rim : metal.body, 1.1) +
    (selected ? fill(oval(x + 12, h / 2, 3.2), MAT.gold.light) : '') +
    text(w / 2 + (selected ? 6 : 5), h / 2, caption, {
      size: 26,
      align: 'middle',
      color: selected ? '#fffff0' : '#b99f7a',
      carved: true,
      outline: 3.4,
      outlineColor: ramp.line,
    })
  );
}

export const progress = (w: number, h: number, share: number, material: Material = 'jade') => {
  const ramp = MAT[material];
  // Never shorter than `h`, so a share of 0 still shows a stub. A bar of 200 x 12 is filled for 98
  // at a share of 0.5 and for 12 at 0. There is no upper limit: above 1 the fill runs past the
  // frame, so callers keep `share` between 0 and 1.
  const length = Math.max(h, (w - 4) * share);
  return (
    fill(rect(0, 0, w, h, 3), '#0b0605') +
    line(rect(0.5, 0.5, w - 1, h - 1, 3), '#8a6635', 1) +
    fill(rect(2, 2, length, h - 4, 2), ramp.body) +
    fill(rect(2, 2, length, (h - 4) * 0.42, 1.5), ramp.light) +
    fill(rect(length - 1, 2, 3, h - 4, 1), ramp.rim)
  );
};

/** The red dot, 28 x 28, with a count if one is given. */
export const badge = (count = 0) =>
  at(
    14,
    14,
    fill(oval(0, 1, 12.5), '#1c0503') +
      fill(oval(0, 0, 11), '#c92a17') +
      fill(oval(-2, -2.6, 7.6), '#ee5a3a') +
      line('M-8.6,-4A9.6,9.6 0 0 1 3,-9', '#ffd6b0', 1.3) +
      (count
        ? text(0, 0, count > 99 ? '…' : count, {
            size: 16,
            align: 'middle',
            color: '#fff',
            bold: true,
            outline: 2,
            outlineColor: '#5a0d06',
          })
        : fill(oval(0, 0, 3.4), '#fff0d6')),
  );

export const star = (x: number, y: number, r: number, lit = true) => {
  // The outline of the star, moved by `k` to the right and down; a negative `k` moves it to the
  // upper left.
  const p = (k: number) =>
    Array.from({ length: 10 }, (_, i): Point => {
      // Ten points 36 degrees apart, starting straight up. Even ones are tips at `r`, odd ones are
      // notches at 0.46 of it.
      const a = (i * Math.PI) / 5 - Math.PI / 2;
      const q = i % 2 ? r * 0.46 : r;
      return [x + k + q * Math.cos(a), y + k + q * Math.sin(a)];
    });
  // The bright star is the same shape moved to the upper left and clipped to the first, which
  // leaves a darker rim at the lower right. An unlit star goes without it.
  return (
    line(poly(p(0)), '#1c0d05', 3) +
    fill(poly(p(0)), lit ? '#c57f1f' : '#3a2c25') +
    (lit ? clip(poly(p(0)), fill(poly(p(-r * 0.22)), '#ffd873')) : '')
  );
};

/** 56 x 52. */
export const closeButton = () =>
  form(tray(3, 3, 50, 46, 8), 'bronze', { shade: 4 }) +
  form(tray(9, 9, 38, 34, 6), 'vermilion', { shade: 4, edge: 1.4 }) +
  line('M20,18L36,34M36,18L20,34', '#2a0806', 8) +
  line('M20,18L36,34M36,18L20,34', '#ffe9c4', 4);
