import { MAT, type Material } from '../colour';
import { form } from '../form';
import { text } from '../lettering';
import { rect, tray } from '../paths';
import { fill, glow, line, wash } from '../svg';

/** The strip on top of a full-screen panel; it stretches in width. */
export const topStrip = (w: number, h: number) =>
  wash(rect(0, 0, w, h), [
    [0, '#3a2018'],
    [1, '#1e110d'],
  ]) +
  fill(rect(0, h - 4, w, 1), MAT.bronze.rim) +
  fill(rect(0, h - 3, w, 2), MAT.bronze.body) +
  fill(rect(0, h - 1, w, 1), MAT.bronze.line);

/** The ground of a full-screen panel: plain lacquer under the lamp. */
export const panelGround = (w: number, h: number, lampColor = '#a8552a') =>
  fill(rect(0, 0, w, h), '#170d0b') + glow(60, 0, 620, lampColor, 0.34);

/** The plate behind a sum of money. */
export const moneyPlate = (w: number, h: number) =>
  form(tray(2, 2, w - 4, h - 4, 7), 'lacquer', { shade: 4, edge: 1.6, rim: 1 }) +
  line(tray(3.5, 3.5, w - 7, h - 7, 6), MAT.bronze.shade, 1.4);

/** A small vermilion tablet with a word, such as the one before the fighting power. */
export const tablet = (w: number, h: number, word: string, material: Material = 'vermilion') =>
  form(tray(2, 2, w - 4, h - 4, Math.min(6, h / 5)), material, { shade: 4, edge: 1.5, rim: 1 }) +
  text(w / 2, h / 2, word, {
    size: Math.min(h * 0.6, (w - 12) / Math.max(1, word.length)),
    carved: true,
    align: 'middle',
    color: '#ffe7b0',
    outlineColor: MAT[material].line,
  });
