/*
 * Packs the quads and triangle sets of paintings into pixi's batches and draws them with a shader
 * that applies a shade to their pixels. Both packing methods read geometry, colour and shade bits
 * straight from a piece and write six 32-bit words for each corner or point. The vertex stage
 * takes the shade from the low half of the last word, and the fragment stage applies it after the
 * texture colour.
 */
import {
  type BatchableMeshElement,
  type BatchableQuadElement,
  type BatcherOptions,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  type DefaultShader,
  ExtensionType,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
} from 'pixi.js';
import type { Piece } from './Piece';
import { GAIN_STEP, GREY_WEIGHTS, LIGHT_STEP } from './Shade';

/** Unpacks `packShade` and applies it. Colours are premultiplied, so an alpha of 0 adds light. */
const shadeBit = {
  name: 'shade-bit',
  vertex: {
    header: 'out vec4 vShade;',
    main: `
      float shadeBits = aTextureIdAndRound.x;
      vShade = vec4(
        mod(floor(shadeBits / 2.), 2.),
        mod(floor(shadeBits / 4.), 2.),
        1. + mod(floor(shadeBits / 8.), 64.) * ${GAIN_STEP},
        floor(shadeBits / 512.) * ${LIGHT_STEP});`,
    // The nudge makes all corners of a quad that lies on half pixels round the same way.
    end: `
      if (mod(shadeBits, 2.) == 1.) gl_Position.xy = roundPixels(gl_Position.xy + .06 / uResolution, uResolution);`,
  },
  fragment: {
    header: 'in vec4 vShade;',
    end: `
      vec3 shaded = mix(finalColor.rgb, vec3(dot(finalColor.rgb, vec3(${GREY_WEIGHTS.join(', ')}))), vShade.x);
      shaded = min(shaded * vShade.w, vec3(finalColor.a));
      float gain = min(vShade.z, 1. / max(finalColor.a, .004));
      finalColor = vec4(shaded, finalColor.a * (1. - vShade.y)) * gain;`,
  },
};

/**
 * Compiled for the `maxTextures` of the first batcher; later ones reuse it with that limit.
 */
let shader: Shader | undefined;

/** Pixi's batcher with our shader, so that pictures, glyphs and shapes of any shade share a draw call. */
export class ShadeBatcher extends DefaultBatcher {
  static override extension = { type: [ExtensionType.Batcher], name: 'shade' } as never;

  constructor(options: BatcherOptions) {
    super(options);
    const { maxTextures } = options;
    shader ??= new Shader({
      glProgram: compileHighShaderGlProgram({
        name: 'shade',
        bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, shadeBit],
      }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
    // Has to follow `super`, which sets pixi's own name and shader. The name must equal the
    // `batcherName` of a piece.
    Object.assign(this, { name: 'shade', shader: shader as DefaultShader });
  }

  /** A piece brings its own texture coordinates: cutting a picture or a glyph needs no pixi texture. */
  override packQuadAttributes(
    element: BatchableQuadElement,
    floats: Float32Array,
    words: Uint32Array,
    index: number,
    textureId: number,
  ): void {
    const { transform, color, roundPixels, x0, y0, x1, y1, u0, v0, u1, v1 } = element as unknown as Piece;
    const { a, b, c, d, tx, ty } = transform;
    // The texture's slot takes the high sixteen bits, the shade the low ones. Slot 3 with a plain
    // grey shade, 25602, gives 222210; the shader floors 25602 / 512 to 50 light steps, a factor
    // of 1.
    const flags = (textureId << 16) | roundPixels;
    // Corners run x0 y0, x1 y0, x1 y1, x0 y1, the order that pixi's quad indices expect.
    for (let corner = 0, at = index; corner < 4; corner++, at += 6) {
      const isRight = corner === 1 || corner === 2;
      const x = isRight ? x1 : x0;
      const y = corner < 2 ? y0 : y1;
      floats[at] = a * x + c * y + tx;
      floats[at + 1] = b * x + d * y + ty;
      floats[at + 2] = isRight ? u1 : u0;
      floats[at + 3] = corner < 2 ? v0 : v1;
      words[at + 4] = color;
      words[at + 5] = flags;
    }
  }

  override packAttributes(
    element: BatchableMeshElement,
    floats: Float32Array,
    words: Uint32Array,
    index: number,
    textureId: number,
  ): void {
    const { transform, color, roundPixels, points, fadeFrom } = element as unknown as Piece;
    const { a, b, c, d, tx, ty } = transform;
    const flags = (textureId << 16) | roundPixels;
    for (let i = 0, at = index; i < points.length; i++, at += 6) {
      const { x, y } = points[i];
      floats[at] = a * x + c * y + tx;
      floats[at + 1] = b * x + d * y + ty;
      // Triangles carry the plain white texture, so its middle serves for each point.
      floats[at + 2] = floats[at + 3] = 0.5;
      // Clears only the opacity byte, 0x800000ff to 0x000000ff, so the edge fades without changing
      // colour.
      words[at + 4] = i < fadeFrom ? color : color & 0xffffff;
      words[at + 5] = flags;
    }
  }
}
