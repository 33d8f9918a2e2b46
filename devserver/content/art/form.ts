import { MAT, type Material, type Ramp } from './colour';
import { idOf, round2, transformed } from './svg';

let lineWeight = 1;
let facing = 1;

/** Draws with thinner lines: a picture over 200 px made of small forms wants `thin(0.5, ...)`. */
export function thin(weight: number, draw: () => string): string {
  const before = lineWeight;
  lineWeight = weight;
  try {
    return draw();
  } finally {
    lineWeight = before;
  }
}

/** Draws facing the other way, still lit from the upper left. */
export function mirrored(draw: () => string): string {
  facing = -facing;
  try {
    return transformed('scale(-1 1)', draw());
  } finally {
    facing = -facing;
  }
}

export interface FormOptions {
  /** Depth of the shade at the lower right. */
  shade?: number;
  /** Width of the rim light at the upper left. */
  rim?: number;
  /** Width of the dark line around it. */
  edge?: number;
  /** Distance of a lit plane from the lower right, for big round things; 0 is none. */
  light?: number;
  /** Moves or turns the silhouette while the light stays put. */
  transform?: string;
  rule?: 'nonzero' | 'evenodd';
}

/** One object lit by the lamp at the upper left: outline, shade, flat body and rim light. */
export function form(path: string, material: Material | Ramp, options: FormOptions = {}): string {
  const { shade = 5, rim = 1.3, edge = 2, light = 0, transform = '', rule = 'nonzero' } = options;
  const ramp = typeof material === 'string' ? MAT[material] : material;
  const rimWidth = round2(rim * lineWeight);
  const id = `f${idOf(path + transform)}`;
  const rimId = `${id}${facing > 0 ? 'r' : 'l'}${String(rimWidth).replace('.', '_')}`;
  const shape = (shift: number, attributes: string) =>
    `<path d="${path}" transform="translate(${shift * facing} ${shift}) ${transform}" ${attributes}/>`;
  const plane = (shift: number, color: string, attributes = '') =>
    shape(shift, `fill="${color}" fill-rule="${rule}" ${attributes}`);
  const mask = (name: string, shift: number) =>
    `<clipPath id="${name}">${shape(shift, `clip-rule="${rule}"`)}</clipPath>`;
  const stroke = `stroke="${ramp.line}" stroke-width="${round2(edge * 2 * lineWeight)}" stroke-linejoin="round"`;
  const planes = plane(0, ramp.shade) + plane(-shade, ramp.body) + (light ? plane(-light, ramp.light) : '');
  // The second clip is the silhouette pushed away from the lamp: what it leaves free is the rim.
  return (
    (edge ? plane(0, ramp.line, stroke) : '') +
    mask(id, 0) +
    mask(rimId, rimWidth) +
    `<g clip-path="url(#${id})">${plane(0, ramp.rim)}<g clip-path="url(#${rimId})">${planes}</g></g>`
  );
}
