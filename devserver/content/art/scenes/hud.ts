import { MAT, type Material } from '../colour';
import { form } from '../form';
import { text } from '../lettering';
import { rect, tray } from '../paths';
import { fade, fill, glow, line, wash } from '../svg';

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

/** The rail that a column of tabs hangs on, 12 wide. */
export const tabRail = (h: number) =>
  fill(rect(0, 0, 12, h), '#0b0605') + fill(rect(2, 0, 8, h), '#3a2018') + fill(rect(2, 0, 1.4, h), MAT.bronze.body);

/** The plate behind a sum of money. */
export const moneyPlate = (w: number, h: number) =>
  form(tray(2, 2, w - 4, h - 4, 7), 'lacquer', { shade: 4, edge: 1.6, rim: 1 }) +
  line(tray(3.5, 3.5, w - 7, h - 7, 6), MAT.bronze.shade, 1.4);

/** The shade along the top of the city, with the plate behind the player's head, 1280 x 105. */
export function hudGround(): string {
  const [definition, trim] = fade(
    [
      [0, '#d4a55c', 1],
      [0.5, '#96703a', 0.7],
      [1, '#96703a', 0],
    ],
    1,
    0,
  );
  return (
    wash(rect(0, 0, 1280, 78), [
      [0, '#0d0706', 0.94],
      [0.7, '#120a08', 0.72],
      [1, '#120a08', 0],
    ]) +
    fill('M0,63H336L322,103H0Z', '#150c0a', 'opacity=".9"') +
    definition +
    line('M0,103H322L336,63H1100', trim, 1.6)
  );
}

/** The plate of one side at the top left of a battle, 478 x 103. */
export function battleSidePlate(): string {
  const edge = 'M474,0L444,64H114L100,100H0';
  return (
    fill(`${edge}V0Z`, '#150c0a', 'opacity=".93"') + line(edge, MAT.bronze.line, 5) + line(edge, MAT.bronze.body, 2.2)
  );
}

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
