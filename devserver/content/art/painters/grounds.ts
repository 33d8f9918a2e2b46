import type { Painter } from '../../types';
import * as kit from '..';
import { at, each, type FrameKind, fill, line, MAT, type Material, rect, type Stop, tray, UI, wash } from '..';

const { bronze, lacquer } = MAT;

/** A nine-slice frame; `SLICE` has the least grid of each kind. */
export const frame =
  (kind: FrameKind): Painter =>
  (w, h) =>
    kit.frame(w, h, kind);

/** A name board with pointed ends; it stretches in width. */
export const plate =
  (material: Material = 'lacquer', caption = ''): Painter =>
  (w, h) =>
    at(2, 1.5, kit.plate(w - 4, h - 5, caption, { material }));

/** One flat colour. */
export const flat =
  (color: string, opacity = 1, corner = 0): Painter =>
  (w, h) =>
    fill(rect(0, 0, w, h, corner), color, `opacity="${opacity}"`);

/** A sunken area whose border takes only 4 px, for the tightest grids. */
export const hollow =
  (color: string = UI.well): Painter =>
  (w, h) =>
    fill(rect(0, 0, w, h, 3), color) +
    line(rect(0.5, 0.5, w - 1, h - 1, 3), '#4a301b') +
    line(`M1.8,${h - 3}V1.8H${w - 3}`, '#050302', 1.6);

/** The raised ground of a list row or a card; its corners take 12 px. */
export const card =
  (material: Material = 'lacquer'): Painter =>
  (w, h) =>
    fill(tray(0.5, 0.5, w - 1, h - 1, 7), bronze.line) +
    fill(tray(2, 2, w - 4, h - 4, 6), MAT[material].body) +
    line(tray(2, 2, w - 4, h - 4, 6), bronze.shade, 1.6) +
    line(kit.trayLit(2, 2, w - 4, h - 4, 6), bronze.body, 1.2);

/** A flat strip with a lit upper edge, for table heads and plain rows. */
export const strip =
  (color: string): Painter =>
  (w, h) =>
    fill(rect(0, 0, w, h), color) +
    fill(rect(0, 0, w, 1), lacquer.rim, 'opacity=".35"') +
    fill(rect(0, h - 1, w, 1), UI.ink);

function fadingEnds(w: number, end: number, color: string, opacity: number): Stop[] {
  const share = Math.min(0.5, end / w);
  return [
    [0, color, 0],
    [share, color, opacity],
    [1 - share, color, opacity],
    [1, color, 0],
  ];
}

/** A band whose ends fade out over `end` px. */
export const veil =
  (end: number, opacity: number, color = '#050302'): Painter =>
  (w, h) =>
    wash(rect(0, 0, w, h), fadingEnds(w, end, color, opacity), 1, 0);

/** A bronze line through the middle, whose ends fade out over `end` px. */
export const divider =
  (end: number, opacity = 1): Painter =>
  (w, h) =>
    at(
      0,
      Math.floor(h / 2) - 1,
      veil(end, opacity, bronze.light)(w, 1) + at(0, 1, veil(end, opacity, bronze.shade)(w, 1)),
    );

/** A fading band between two bronze lines. */
export const ribbon =
  (end: number, color: string, opacity = 1): Painter =>
  (w, h) =>
    veil(end, opacity, color)(w, h) + divider(end)(w, 2) + at(0, h - 2, divider(end)(w, 2));

/** An upright line between the columns of a table. */
export const columnRule: Painter = (w, h) =>
  fill(rect(0, 2, w / 2, h - 4), UI.ink) + fill(rect(w / 2, 2, w / 2, h - 4), bronze.body);

/** Grows denser downwards: over the lower edge of a list, or turned over, below a bar. */
export const shadow =
  (from: number, to: number): Painter =>
  (w, h) =>
    wash(rect(0, 0, w, h), [
      [0, UI.ink, from],
      [1, UI.ink, to],
    ]);

/** The title bar of a dialog; it stretches in width between ends of 19 px. */
export const titleBar: Painter = (w, h) => {
  const path = tray(1.5, 1.5, w - 3, h - 3, 8);
  const { shade, body } = MAT.vermilion;
  return (
    line(path, bronze.line, 3) +
    fill(path, shade) +
    kit.clip(
      path,
      fill(rect(0, 0, w, h * 0.36), body, 'opacity=".3"') + fill(rect(0, h - 9, w, 9), UI.ink, 'opacity=".35"'),
    ) +
    line(path, bronze.body, 1.8) +
    line(kit.trayLit(1.5, 1.5, w - 3, h - 3, 8), bronze.rim, 1) +
    line(tray(6.5, 6.5, w - 13, h - 13, 6), bronze.light, 1, 'opacity=".3"')
  );
};

/** Faint scrolled clouds for the lower left corner of a large field. */
export const cloudPattern: Painter = (w, h) => {
  const curl =
    'M0,40H96C112,40 112,18 98,18C90,18 88,28 96,29M86,20C86,0 56,-4 52,16C50,28 66,32 68,21M52,12C40,0 20,8 24,22C26,30 38,29 37,21M24,24C14,20 4,26 6,34M22,48H76';
  const clouds = each(
    [
      [4, 140, 1.1],
      [70, 88, 0.9],
      [8, 44, 0.65],
    ],
    ([x, y, scale]) => at(x, y, line(curl, bronze.body, 2.6 / scale), scale),
  );
  return kit.translucent(0.14, at(0, h - w, clouds, w / 200));
};

/** The quiet ground of a full-screen panel: lacquer under a lamp of the given colour, with a skyline that the seed picks. */
export const panelGround =
  (lampColor?: string, seed = 1): Painter =>
  (w, h) => {
    const random = kit.seeded(seed * 7919);
    const dark = { color: '#0d0708', shade: '#090505', rimColor: '#6b4a33', lit: '#6b3a1c' };
    const towers = each(kit.range(9), (i) =>
      kit.tower(((i + random() * 0.6) * w) / 8.6, h + 28, 110 + random() * 70, 1 + Math.floor(random() * 3), dark),
    );
    const hills = kit.ridge(w, h - 90, 130, seed * 13, '#2a1815', '#6b4a33', 90);
    return kit.panelGround(w, h, lampColor) + kit.translucent(0.4, hills + towers);
  };

/**
 * The ground of a success panel: a crest for the title around (middle, 140) over a band that fades out below.
 * It stretches in height between y 258 and 267.
 */
export const awardGround =
  (material: Material, metal: Material = 'gold'): Painter =>
  (w, h) => {
    const [top, fadeFrom, end] = [140, 267, 220];
    const mask = `<mask id="awardBand">${wash(rect(0, top, w, h - top), [
      [(fadeFrom - top) / (h - top), '#fff'],
      [1, '#fff', 0],
    ])}</mask>`;
    const band = `<g mask="url(#awardBand)">${at(0, top, veil(end, 0.96, '#3a2018')(w, h - top))}</g>`;
    const feather = 'M0,0C30,-22 84,-26 132,-18C104,8 48,16 0,0Z';
    const wing = () =>
      at(104, top - 101, kit.transformed('rotate(10 27 100)', kit.emblem('flag', material)), 0.75) +
      each(
        [
          [22, 0.74],
          [4, 0.9],
          [-14, 1],
        ],
        ([degrees, scale]) =>
          kit.form(feather, metal, {
            shade: 6,
            transform: `translate(140 ${top + 4}) rotate(${degrees}) scale(${scale})`,
          }),
      );
    const crest = wing() + kit.mirrored(wing) + at(-200, top - 42, kit.plate(400, 84, '', { material }));
    const studs = each([-166, 166], (x) => kit.form(kit.diamond(x, top, 8), metal, { shade: 3, edge: 1.4 }));
    return (
      mask +
      band +
      at(0, top - 2, veil(end, 1, MAT[metal].light)(w, 2) + at(0, 2, veil(end, 1, MAT[metal].shade)(w, 2))) +
      at(w / 2, 0, crest + studs)
    );
  };
