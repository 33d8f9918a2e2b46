import type { Size } from '../geometry/Point';
import { Brush } from '../render/Brush';
import type { Outline } from '../text/TextPainter';
import type { Filter } from './Filter';

/** Blurs the opacity over a disc, sampled along a sunflower spiral, and lays the result under the picture. */
const CODE = `
  uniform vec4 uColor;
  uniform vec2 uRadius;
  uniform float uStrength;
  vec4 paint() {
    vec2 sum = vec2(0.);
    for (float i = .5; i < 48.; i++) {
      float far = sqrt(i / 48.);
      vec2 at = vUV + vec2(cos(i * 2.39996), sin(i * 2.39996)) * far * uRadius;
      sum += vec2(texture(uTexture, at).a, 1.) * (1. - far);
    }
    vec4 color = texture(uTexture, vUV);
    return color + uColor * min(sum.x / sum.y * uStrength, 1.) * (1. - color.a);
  }`;

export interface GlowOptions {
  /** 0xRRGGBB. */
  color: number;
  /** 1 by default. */
  alpha?: number;
  /** How many pixels the glow reaches; 6 by default. */
  blur?: number;
  /** The higher, the further out it stays dense; 2 by default. */
  strength?: number;
}

let brush: Brush | undefined;

/** A halo around a box. On a text it becomes an outline and costs next to nothing; elsewhere it takes a pass of its own. */
export class GlowFilter implements Filter {
  readonly color: number;
  readonly alpha: number;
  readonly blur: number;
  readonly strength: number;

  constructor({ color, alpha = 1, blur = 6, strength = 2 }: GlowOptions) {
    this.color = color;
    this.alpha = alpha;
    this.blur = blur;
    this.strength = strength;
  }

  get _reach(): number {
    return this.blur;
  }

  get _outline(): Outline {
    return { color: this.color, alpha: this.alpha, width: Math.max(this.blur / 2, 1) };
  }

  _brush(pixel: Size): Brush {
    brush ??= new Brush(CODE, {
      uColor: { value: new Float32Array(4), type: 'vec4<f32>' },
      uRadius: { value: new Float32Array(2), type: 'vec2<f32>' },
      uStrength: { value: 1, type: 'f32' },
    });
    const { color, alpha, blur } = this;
    brush.uniforms.uColor = [color >> 16, color >> 8, color, 0xff].map((byte) => ((byte & 0xff) / 255) * alpha);
    brush.uniforms.uRadius = [blur * pixel.width, blur * pixel.height];
    brush.uniforms.uStrength = this.strength;
    return brush;
  }
}
