import { type Container, extensions, type Texture, WebGLRenderer } from 'pixi.js';
import { settleLayout } from '../layout/layoutQueue';
import { runSoonCalls } from '../time/soon';
import { BracketPipe } from './BracketPipe';
import { PaintingPipe } from './PaintingPipe';
import { ShadeBatcher } from './ShadeBatcher';

/** Something that makes its pixels only when they are needed, however often it changed before. */
export interface Repaintable {
  _repaint(): void;
}

/** What makes its pixels anew for every frame. */
export const liveParts = new Set<Repaintable>();
const stale = new Set<Repaintable>();
let instance: WebGLRenderer | undefined;

/** Our shader and clip are written for WebGL. */
export async function startRenderer(): Promise<WebGLRenderer> {
  extensions.add(ShadeBatcher, PaintingPipe, BracketPipe);
  const created = new WebGLRenderer();
  await created.init({ background: 0x0b0605, antialias: false, skipExtensionImports: true, hello: false });
  // After a lost context Pixi forgets what the first 16 texture units held; a batch of ours may use more.
  created.canvas.addEventListener('webglcontextrestored', () => created.texture.resetState());
  instance = created;
  return created;
}

export function getRenderer(): WebGLRenderer {
  if (!instance) throw new Error('The stage has not been started');
  return instance;
}

/** Hands the pixels over now: left to the first drawing, all pictures of a new screen would hold up one frame. */
export function uploadTexture({ source }: Texture): void {
  instance?.texture.initSource(source);
}

export function repaintBeforeDraw(part: Repaintable): void {
  stale.add(part);
}

/** Does everything that was put off until pixels are needed. */
export function prepareDraw(): void {
  runSoonCalls();
  settleLayout();
  for (const part of stale) {
    stale.delete(part);
    part._repaint();
  }
}

export function drawFrame(root: Container): void {
  prepareDraw();
  for (const part of liveParts) part._repaint();
  getRenderer().render(root);
}
