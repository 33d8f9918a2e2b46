import { Buffer, BufferUsage, Geometry, GlProgram, Matrix, Shader, State, Texture, type UniformData } from 'pixi.js';
import type { Point } from '../geometry/Point';
import type { Rect } from '../geometry/Rect';
import { getRenderer } from './renderer';

const VERTEX = `
  in vec2 aPosition;
  in vec2 aUV;
  out vec2 vUV;
  uniform mat3 uMatrix;
  void main() {
    vUV = aUV;
    gl_Position = vec4((uMatrix * vec3(aPosition, 1.)).xy, 0., 1.);
  }`;

const QUAD = [0, 1, 2, 0, 2, 3];
const NOWHERE: Point = { x: 0, y: 0 };

/** What a brush draws with. */
export interface Ink {
  /** From the points to the space of the surface that is being drawn on. */
  matrix?: Matrix;
  texture?: Texture;
  alpha?: number;
  erase?: boolean;
}

/** A shader that draws at once, past the batch: for masks and filters, in the middle of a frame. */
export class Brush {
  private readonly shader: Shader;
  private readonly state = State.for2d();
  private readonly vertices = new Buffer({
    data: new Float32Array(24),
    usage: BufferUsage.VERTEX | BufferUsage.COPY_DST,
  });
  private readonly geometry = new Geometry({
    attributes: {
      aPosition: { buffer: this.vertices, format: 'float32x2', stride: 16, offset: 0 },
      aUV: { buffer: this.vertices, format: 'float32x2', stride: 16, offset: 8 },
    },
  });

  /** `code` defines `vec4 paint()`, the premultiplied colour at `vUV` of `uTexture`, and declares the `uniforms`. */
  constructor(code: string, uniforms: Record<string, UniformData> = {}) {
    const fragment = `
      in vec2 vUV;
      out vec4 finalColor;
      uniform sampler2D uTexture;
      uniform float uAlpha;
      ${code}
      void main() { finalColor = paint() * uAlpha; }`;
    this.shader = new Shader({
      glProgram: GlProgram.from({ vertex: VERTEX, fragment, name: 'brush', preferredFragmentPrecision: 'highp' }),
      resources: {
        uTexture: Texture.WHITE.source,
        own: { ...uniforms, uMatrix: { value: new Matrix(), type: 'mat3x3<f32>' }, uAlpha: { value: 1, type: 'f32' } },
      },
    });
  }

  get uniforms(): Record<string, unknown> {
    return this.shader.resources.own.uniforms;
  }

  /** The part `uv` of the ink's texture, in fractions of its size, stretched over a rectangle. */
  quad(rect: Rect, uv: Rect, ink: Ink): void {
    const [corners, uvs] = [rect.corners, uv.corners].map((points) => QUAD.map((index) => points[index]));
    this.triangles(corners, ink, uvs);
  }

  triangles(corners: readonly Point[], ink: Ink, uvs: readonly Point[] = []): void {
    if (corners.length === 0) return;
    const { matrix = Matrix.IDENTITY, texture = Texture.WHITE, alpha = 1, erase = false } = ink;
    const { shader, state, geometry } = this;
    const { renderTarget, encoder } = getRenderer();
    const data = new Float32Array(corners.length * 4);
    for (const [i, { x, y }] of corners.entries()) {
      const uv = uvs[i] ?? NOWHERE;
      data.set([x, y, uv.x, uv.y], i * 4);
    }
    this.vertices.data = data;
    this.uniforms.uMatrix = renderTarget.projectionMatrix.clone().append(matrix);
    this.uniforms.uAlpha = alpha;
    state.blendMode = erase ? 'erase' : 'normal';
    shader.resources.uTexture = texture.source;
    encoder.draw({ geometry, shader, state, size: corners.length, topology: 'triangle-list' });
    // A shader breaks for good when a texture that it holds is destroyed.
    shader.resources.uTexture = Texture.WHITE.source;
  }
}

let plain: Brush | undefined;

/** Draws a texture as it is. */
export function plainBrush(): Brush {
  plain ??= new Brush('vec4 paint() { return texture(uTexture, vUV); }');
  return plain;
}
