import { Brush } from '../render/Brush';
import { GREY_WEIGHTS, MAX_LIGHT, PLAIN, type Shade } from '../render/Shade';
import type { Filter } from './Filter';

/** Additive pixels have light but no opacity: they are filtered as if they had both, and stay additive. */
const CODE = `
  uniform mat4 uFactors;
  uniform vec4 uOffsets;
  vec4 paint() {
    vec4 color = texture(uTexture, vUV);
    float cover = max(max(color.r, color.g), max(color.b, color.a));
    vec4 result = clamp(vec4(color.rgb / max(cover, .001), cover) * uFactors + uOffsets, 0., 1.);
    return vec4(result.rgb, cover > 0. ? color.a / cover : 1.) * result.a;
  }`;

let brush: Brush | undefined;

/** A colour matrix. Plain grey and plain brightness cost nothing; any other matrix draws its box in a pass of its own. */
export class ColorFilter implements Filter {
  /** Greys out what is locked or disabled. */
  static readonly GREY = new ColorFilter(greyMatrix());

  /** Four rows, for red, green, blue and opacity: the factors on these four, then an offset of 0 to 255. */
  readonly matrix: readonly number[];
  readonly _reach = 0;
  /** The same change as work for the batch shader, if it can do it. */
  readonly _shade: Shade | null;

  constructor(matrix: readonly number[]) {
    if (matrix.length !== 20) throw new Error(`A colour matrix has 20 numbers, not ${matrix.length}`);
    this.matrix = Object.freeze([...matrix]);
    this._shade = shadeOf(matrix);
  }

  /** Multiplies red, green and blue. */
  static brightness(factor: number): ColorFilter {
    return new ColorFilter(brightnessMatrix(factor));
  }

  _brush(): Brush {
    brush ??= new Brush(CODE, {
      uFactors: { value: new Float32Array(16), type: 'mat4x4<f32>' },
      uOffsets: { value: new Float32Array(4), type: 'vec4<f32>' },
    });
    brush.uniforms.uFactors = this.matrix.filter((_, i) => i % 5 < 4);
    brush.uniforms.uOffsets = this.matrix.filter((_, i) => i % 5 === 4).map((offset) => offset / 255);
    return brush;
  }
}

function greyMatrix(): number[] {
  const row = [...GREY_WEIGHTS, 0, 0];
  return [...row, ...row, ...row, 0, 0, 0, 1, 0];
}

function brightnessMatrix(factor: number): number[] {
  return [factor, 0, 0, 0, 0, 0, factor, 0, 0, 0, 0, 0, factor, 0, 0, 0, 0, 0, 1, 0];
}

function shadeOf(matrix: readonly number[]): Shade | null {
  const matches = (other: number[]) => other.every((value, i) => Math.abs(value - matrix[i]) < 0.001);
  const [light] = matrix;
  if (matches(greyMatrix())) return { ...PLAIN, grey: true };
  return light >= 0 && light <= MAX_LIGHT && matches(brightnessMatrix(light)) ? { ...PLAIN, light } : null;
}
