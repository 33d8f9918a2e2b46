import type { Painter } from '../../types';
import * as kit from '..';
import { at, type ButtonKind, fill, form, line, MAT, type Material, oval, rect, tray, UI } from '..';
import { fitted } from './rows';

const { bronze } = MAT;

/** A long caption is written smaller, to keep clear of the button's ends. */
function captionSize(w: number, h: number, caption: string): number {
  const ems = [...caption].reduce((sum, letter) => sum + (letter > '~' ? 1 : 0.6), 0);
  return Math.min(h * 0.45, (w * 0.68) / Math.max(ems, 1));
}

/** Stretches in width between ends of 16 px. The client writes the caption on all but picture buttons. */
export const button =
  (kind: ButtonKind, caption = ''): Painter =>
  (w, h) =>
    // The face lies 2 px above the middle, over its shadow; a caption centred on the picture wants it lower.
    at(
      0,
      1,
      kit.button(w, h - 1, caption, {
        kind,
        size: captionSize(w, h, caption),
        corner: Math.min(13, Math.round(h / 7.2)),
      }),
    );

/** A tab on the left of a full-screen panel. */
export const sideTab =
  (selected: boolean): Painter =>
  (w, h) =>
    kit.tab(w, h, '', selected);

function tabFace(path: string, w: number, h: number, selected: boolean): string {
  const ramp = selected ? MAT.vermilion : MAT.lacquer;
  const planes =
    fill(rect(0, h * 0.62, w, h), ramp.shade, 'opacity=".7"') +
    fill(rect(0, 0, w, h * 0.3), ramp.light, 'opacity=".4"');
  return (
    line(path, bronze.line, 4) +
    fill(path, ramp.body) +
    kit.clip(path, planes) +
    line(path, selected ? bronze.light : bronze.shade, 2)
  );
}

/** A tab that stands free, in a column or as an entry of a menu. */
export const listTab =
  (selected: boolean): Painter =>
  (w, h) =>
    tabFace(tray(2, 3, w - 4, h - 6, 7), w, h, selected) +
    line(kit.trayLit(2, 3, w - 4, h - 6, 7), selected ? bronze.rim : bronze.body, 1.1);

/** A tab that stands on the upper edge of its page. */
export const topTab =
  (selected: boolean): Painter =>
  (w, h) => {
    const lit = `M2,${h + 2}V10A8,8 0 0 0 10,2H${w - 10}`;
    return (
      tabFace(`${lit}A8,8 0 0 0 ${w - 2},10V${h + 2}Z`, w, h, selected) +
      line(lit, selected ? bronze.rim : bronze.body, 1.1)
    );
  };

/** Strokes around the origin, 20 px across. */
const SIGNS = {
  plus: 'M0,-8V8M-8,0H8',
  minus: 'M-8,0H8',
  cross: 'M-8,-8L8,8M8,-8L-8,8',
  tick: 'M-9,0L-3,7L10,-8',
  question: 'M-5.5,-5C-5.5,-12 6,-12 6,-5C6,-1 0,-1 0,3.5M0,9.5V9.6',
  hourglass: 'M-6,-8H6L-6,8H6Z',
};
export type Sign = keyof typeof SIGNS;

const stroke = (name: Sign, ink: string, color = '#ffe9c4') =>
  line(SIGNS[name], ink, 7.4) + line(SIGNS[name], color, 3.8);

/** A sign without a ground. */
export const sign = (name: Sign, material: Material = 'jade'): Painter =>
  fitted(28, 28, () => at(14, 14, stroke(name, MAT[material].line, MAT[material].light)));

/** A small square key with a sign, or with a word such as `+10`. */
export const key =
  (face: Sign | { word: string }, material: Material = 'jade'): Painter =>
  (w, h) => {
    const ink = MAT[material].line;
    const mark =
      typeof face === 'string'
        ? stroke(face, ink, '#f5ffe9')
        : kit.text(0, 0, face.word, {
            size: h * 0.56,
            bold: true,
            align: 'middle',
            color: '#f5ffe9',
            outlineColor: ink,
            outline: 3.4,
          });
    return form(rect(2, 2, w - 4, h - 4, 6), material, { shade: 4, edge: 1.5 }) + at(w / 2 - 0.5, h / 2 - 1, mark);
  };

/** A round button with a sign. */
export const roundKey = (name: Sign, material: Material): Painter =>
  fitted(
    52,
    52,
    () =>
      form(oval(26, 26, 23.5), 'bronze', { shade: 4 }) +
      form(oval(26, 26, 18), material, { shade: 4, edge: 1.4 }) +
      at(26, 26, stroke(name, MAT[material].line)),
  );

/** The close button in the corner of a dialog. */
export const closeButton: Painter = fitted(56, 52, kit.closeButton);

/** The wide button that leaves a full-screen panel or a scene. */
export const backButton: Painter = (w, h) => {
  const arrow = 'M-2,-10L-11,-2L-2,6M-10,-2H3C14,-2 14,11 3,11';
  const caption = kit.text(w / 2 + 15, h / 2 - 4, '返回', {
    size: 24,
    carved: true,
    align: 'middle',
    color: '#fff0cf',
    outline: 4,
  });
  return (
    at(6, 3, kit.button(w - 12, h - 8, '', { kind: 'plain', corner: 7 })) +
    at(w / 2 - 28, h / 2 - 4, line(arrow, UI.ink, 7) + line(arrow, UI.gold, 3.4), 0.9) +
    caption
  );
};

const ARROW_TURNS = { right: 0, down: 90, left: 180, up: 270 };

/** An arrowhead that fills the picture. */
export const arrow =
  (towards: keyof typeof ARROW_TURNS, material: Material = 'gold'): Painter =>
  (w, h) => {
    const degrees = ARROW_TURNS[towards];
    const [long, wide] = (degrees % 180 ? [h, w] : [w, h]).map((side) => side / 2 - 3);
    const path = kit.poly([
      [-long, -wide],
      [long, 0],
      [-long, wide],
      [-long * 0.45, 0],
    ]);
    return form(path, material, { shade: 3, edge: 1.6, transform: `translate(${w / 2} ${h / 2}) rotate(${degrees})` });
  };

/** The empty box of a check box. */
export const checkBox: Painter = (w, h) =>
  form(rect(5, 6, w - 10, h - 10, 4), 'bronze', { shade: 2, edge: 1.5, rim: 1 }) +
  fill(rect(8, 9, w - 16, h - 16, 2), UI.well);

/** The groove of a progress bar or slider; its border takes 4 px. */
export const barTrack: Painter = (w, h) =>
  fill(rect(0, 0, w, h, 3), UI.ink) + line(rect(0.5, 0.5, w - 1, h - 1, 3), '#8a6635');

/** What fills a `barTrack`. Its lit plane is `lit` px high, which keeps it out of the middle of a nine-slice. */
export const barFill =
  (material: Material, lit?: number): Painter =>
  (w, h) =>
    fill(rect(0, 0, w, h, 2), MAT[material].body) +
    fill(rect(0, 0, w, lit ?? h * 0.42, 1.5), MAT[material].light) +
    fill(rect(1, h - 2, w - 2, 2), MAT[material].shade);

/** The knob of a slider. */
export const knob: Painter = (w, h) =>
  form(tray(8, 4, w - 16, h - 8, 6), 'bronze', { shade: 3 }) +
  form(kit.diamond(w / 2, h / 2, w * 0.18, h * 0.26), 'jade', { shade: 3, edge: 1.3 });
