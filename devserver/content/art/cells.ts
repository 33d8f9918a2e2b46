import { MAT, QUALITY, type Quality } from './colour';
import { form } from './form';
import { rect, tray } from './paths';
import { clip, each, fill, line, range, transformed, turn } from './svg';

// The layers of an item cell, from the bottom up; all share one square of 112 x 112.

export const cellSocket = () =>
  fill(tray(1, 1, 110, 110, 8), '#0b0605') +
  fill(tray(3, 3, 106, 106, 7), '#251510') +
  line(tray(3, 3, 106, 106, 7), '#4a301b', 1.3) +
  fill(rect(11, 11, 90, 90), '#150c09') +
  line('M11,101V11H101', '#050302', 2);

/** The mark in a socket that holds nothing. */
export const cellVacancy = () => line('M56,44L68,56L56,68L44,56Z', '#2e1c14', 2);

/** Two flat planes; from orange up with rays, so that quality reads without colour. */
export function cellGround(quality: Quality): string {
  const { deep, body, frame } = QUALITY[quality];
  const square = rect(11, 11, 90, 90);
  const rays = each(range(8), (i) =>
    fill('M56,56L44,-20H60Z', frame, `opacity=".3" transform="${turn(i * 45, 56, 56)}"`),
  );
  return fill(square, deep) + fill('M11,101V11H101Z', body) + (quality > 4 ? clip(square, rays) : '');
}

/** From blue up with corner mounts. */
export function cellBorder(quality: Quality): string {
  const { frame, bright } = QUALITY[quality];
  const mount = 'M7,25V7H25L20,12H12V20Z';
  const mounts = each(
    [
      [1, 1],
      [-1, 1],
      [1, -1],
      [-1, -1],
    ],
    ([x, y]) =>
      transformed(
        `translate(${x < 0 ? 112 : 0} ${y < 0 ? 112 : 0}) scale(${x} ${y})`,
        line(mount, '#0b0605', 2) + fill(mount, x + y > 0 ? bright : frame),
      ),
  );
  const border = rect(9, 9, 94, 94);
  return (
    line(border, '#0b0605', 5.4) +
    line(border, frame, 3.2) +
    line('M8,104V8H104', bright, 1.2) +
    (quality > 2 ? mounts : '')
  );
}

/** The gold outline around what is chosen. */
export const selection = (w = 112, h = 112, corner = 8) =>
  line(tray(1, 1, w - 2, h - 2, corner), '#3a1c05', 5) + line(tray(1, 1, w - 2, h - 2, corner), '#ffdf8c', 2.6);

/** The rayed tray that shows off one cell, 170 x 170. */
export const itemStand = (quality: Quality = 5) =>
  form(tray(6, 14, 158, 150, 16), 'lacquer', { shade: 6, rim: 1.2 }) +
  clip(
    tray(10, 18, 150, 142, 14),
    fill(rect(0, 0, 170, 170), QUALITY[quality].deep) +
      each(range(12), (i) =>
        fill('M85,89L73,-40H97Z', QUALITY[quality].body, `opacity=".8" transform="rotate(${i * 30} 85 89)"`),
      ),
  ) +
  line(tray(10, 18, 150, 142, 14), MAT.bronze.body, 2) +
  line(tray(16, 24, 138, 130, 11), '#5a3c20', 1.2);
