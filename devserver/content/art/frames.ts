/*
 * Draws window borders and name boards as SVG strings for a given width and height. Depth comes
 * from the lamp at the upper left: raised pieces are bright along the top and left, sunken ones
 * dark there. frame() picks a drawing by its kind, and SLICE tells where each can be cut into nine
 * parts for stretching, so corner ornaments must stay outside the middle given there. Strokes are
 * laid wide and dark first, then narrower and brighter, which leaves a dark outline.
 */
import { MAT, type Material, UI } from './colour';
import { text } from './lettering';
import { oval, rect, tray, trayDark, trayLit } from './paths';
import { clip, fill, line } from './svg';

const { bronze, lacquer } = MAT;

/** A bronze border `inset` from the edges, with bitten corners. */
export const band = (w: number, h: number, inset: number, r: number, width: number) =>
  line(tray(inset, inset, w - 2 * inset, h - 2 * inset, r), bronze.line, width + 2.4) +
  line(tray(inset, inset, w - 2 * inset, h - 2 * inset, r), bronze.body, width) +
  line(trayDark(inset, inset, w - 2 * inset, h - 2 * inset, r), bronze.shade, width) +
  line(
    trayLit(
      inset - width / 2 + 0.7,
      inset - width / 2 + 0.7,
      w - 2 * inset + width - 1.4,
      h - 2 * inset + width - 1.4,
      r,
    ),
    bronze.rim,
    1.1,
  );

/**
 * Translucent, so what is drawn beneath still shows through.
 */
const shadeFrame = (w: number, h: number) => fill(rect(0, 0, w, h, 6), '#050302', 'opacity=".62"');

/**
 * The near-black line follows the left and top edges and the lighter one the right and bottom,
 * which makes the surface look pressed in.
 */
const fieldFrame = (w: number, h: number) =>
  fill(rect(0, 0, w, h, 3), lacquer.body) +
  line(`M1,${h - 3}V3Q1,1 3,1H${w - 3}`, '#0b0605', 1.6) +
  line(`M${w - 1},3V${h - 3}Q${w - 1},${h - 1} ${w - 3},${h - 1}H3`, lacquer.light, 1.2);

/**
 * The trayLit path, which is bright on the raised band, is stroked in dark colours here, and that
 * turns the relief inwards.
 */
const wellFrame = (w: number, h: number) =>
  fill(tray(0, 0, w, h, 5), UI.well) +
  line(trayLit(1, 1, w - 2, h - 2, 5), '#050302', 2.4) +
  line(trayDark(0.8, 0.8, w - 1.6, h - 1.6, 5), '#6b4a26', 1.2) +
  line(trayLit(0.5, 0.5, w - 1, h - 1, 5), '#3a2213', 1);

/**
 * The pairs choose the corners: 0 puts a stud 6.5 from the left or top edge, 1 the same distance
 * from the right or bottom.
 */
const panelFrame = (w: number, h: number) =>
  fill(tray(1, 1, w - 2, h - 2, 8), UI.lacquer) +
  band(w, h, 3, 7, 3) +
  line(tray(8, 8, w - 16, h - 16, 4), '#70502a', 1) +
  [
    [0, 0],
    [1, 0],
    [0, 1],
    [1, 1],
  ]
    .map(
      ([a, b]) =>
        fill(oval(a ? w - 6.5 : 6.5, b ? h - 6.5 : 6.5, 3.6), bronze.line) +
        fill(oval(a ? w - 6.5 : 6.5, b ? h - 6.5 : 6.5, 2.4), bronze.light),
    )
    .join('');

function dialogFrame(w: number, h: number): string {
  // The key pattern ends at 26, and half its widest stroke adds 2.7, so it stays within the 30
  // that SLICE reserves for a dialog's corner.
  const fret = 'M4,26V4H26M10,26V10H26M16,22V16H22';
  // Draws one pattern four times by mirroring it. Mirroring would turn the highlights round as
  // well, so the colour is chosen by corner: the lower right one is duller, and the upper left
  // alone gets the rim line.
  const corner = (a: number, b: number) =>
    `<g transform="translate(${a ? w : 0} ${b ? h : 0}) scale(${a ? -1 : 1} ${b ? -1 : 1})">${line(fret, bronze.line, 5.4)}${line(fret, a + b > 1 ? bronze.body : bronze.light, 2.8)}${a + b ? '' : line('M3,26V3H26', bronze.rim, 1)}</g>`;
  return (
    fill(rect(1, 1, w - 2, h - 2), UI.lacquer) +
    line(rect(4, 4, w - 8, h - 8), bronze.line, 5.4) +
    line(rect(4, 4, w - 8, h - 8), bronze.body, 2.8) +
    line(`M4,${h - 4}V4H${w - 4}`, bronze.light, 2.8) +
    line(`M3,${h - 3}V3H${w - 3}`, bronze.rim, 1) +
    line(rect(10, 10, w - 20, h - 20), '#70502a', 1.2) +
    corner(0, 0) +
    corner(1, 0) +
    corner(0, 1) +
    corner(1, 1)
  );
}

/**
 * FrameKind takes its names from these keys. A new kind also needs an entry in SLICE, which has no
 * type that would demand it.
 */
const FRAMES = { panel: panelFrame, dialog: dialogFrame, well: wellFrame, field: fieldFrame, shade: shadeFrame };

export type FrameKind = keyof typeof FRAMES;

/** The middle (x, y, width, height) of each frame's smallest picture: all that is not a straight edge lies outside. */
export const SLICE = {
  panel: [15, 17, 1, 1],
  dialog: [30, 30, 10, 10],
  well: [8, 9, 2, 2],
  field: [10, 5, 1, 1],
  shade: [15, 15, 1, 1],
};

/** A nine-slice frame: `panel` and `dialog` stand out, `well` and `field` sink in, `shade` darkens what lies below. */
export const frame = (w: number, h: number, kind: FrameKind = 'panel') => FRAMES[kind](w, h);

export interface PlateOptions {
  material?: Material;
  /**
   * Height of the lettering; without it 0.56 of the board's height.
   */
  size?: number;
  color?: string;
}

/** A name board with pointed ends (0.4 of its height): lacquer for names, vermilion for titles, jade for the chosen. */
export function plate(w: number, h: number, caption = '', options: PlateOptions = {}): string {
  const { material = 'lacquer', size = h * 0.56, color = UI.cream } = options;
  const ramp = MAT[material];
  // Where the straight edges begin. For a board of 200 by 40 this is 13.6, so they run from 13.6
  // to 186.4 and the points lie at x = 1 and x = 199, halfway down. The width must exceed twice
  // this value.
  const tip = h * 0.34;
  const path = `M${tip},1H${w - tip}Q${w - tip},${h * 0.3} ${w - 1},${h / 2}Q${w - tip},${h * 0.7} ${w - tip},${h - 1}H${tip}Q${tip},${h * 0.7} 1,${h / 2}Q${tip},${h * 0.3} ${tip},1Z`;
  // The shadow lies 3 lower and comes first. The body then covers the inner half of the dark
  // outline, and the shade from 0.56 of the height down is clipped to the board because its
  // rectangle reaches beyond the lower edge. An empty caption adds no text.
  return (
    fill(path, '#000', `transform="translate(0 3)" opacity=".4"`) +
    line(path, bronze.line, 4) +
    fill(path, ramp.body) +
    clip(path, fill(rect(0, h * 0.56, w, h), ramp.shade)) +
    line(path, bronze.body, 1.8) +
    line(`M1,${h / 2}Q${tip},${h * 0.3} ${tip},1H${w - tip}`, bronze.rim, 1.1) +
    (caption ? text(w / 2, h / 2, caption, { size, color, align: 'middle', carved: true, outline: 3 }) : '')
  );
}

/** A dividing line. */
export const rule = (x: number, y: number, w: number) =>
  line(`M${x},${y}H${x + w}`, '#0b0605', 2.4) + line(`M${x},${y + 1}H${x + w}`, '#7d5a2f', 1);

/** A dividing line with a stud in its middle. */
export const studdedRule = (x: number, y: number, w: number) =>
  rule(x, y, w) + fill(`M${x + w / 2},${y - 4}l5,4.5l-5,4.5l-5,-4.5Z`, '#c69a56');
