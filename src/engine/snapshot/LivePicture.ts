import type { RenderTexture } from 'pixi.js';
import type { Box } from '../display/Box';
import { PaintedBox } from '../display/PaintedBox';
import type { Size } from '../geometry/Point';
import type { Rect } from '../geometry/Rect';
import { Bitmap } from '../picture/Bitmap';
import { getRenderer, liveParts } from '../render/renderer';
import { createTarget, drawBox, type SnapshotOptions, scaledSide } from './drawBox';

/** Shows another box, or a rectangle of it at a scale, drawn anew for every frame while this one is on the stage. */
export class LivePicture extends PaintedBox {
  /** The part of the subject that is shown, in the subject's own space; null follows its bounds. */
  rect: Rect | null;
  /** Keeps the last picture, once there is one. */
  paused = false;
  readonly _scale: number;
  _target: RenderTexture | null = null;

  constructor(
    readonly subject: Box,
    { rect, scale = 1 }: SnapshotOptions = {},
  ) {
    super();
    this.rect = rect ?? null;
    this._scale = scale;
  }

  protected override measure(): Size {
    const { width, height } = this.rect ?? this.subject.getBounds();
    return { width: scaledSide(width, this._scale), height: scaledSide(height, this._scale) };
  }

  override _stageChanged(): void {
    super._stageChanged();
    this.subject._effects.countViewer(this.onStage ? 1 : -1);
    if (this.onStage) liveParts.add(this);
    else {
      liveParts.delete(this);
      this._release();
    }
  }

  _repaint(): void {
    if ((this.paused && this._target) || !this._path().every((box) => box.visible)) return;
    const rect = this.rect ?? this.subject.getBounds();
    const target = this._targetFor(rect);
    const painting = this._view;
    // A texture cannot be drawn into itself.
    painting.visible = !this.subject.contains(this);
    drawBox(this.subject, rect, this._scale, target);
    painting.visible = true;
    painting.begin();
    painting.quad(new Bitmap(target), 0, 0, this.width, this.height);
    painting.end();
  }

  _targetFor(rect: Rect): RenderTexture {
    const [width, height] = [rect.width, rect.height].map((side) => scaledSide(side, this._scale));
    if (this._target?.width === width && this._target.height === height) return this._target;
    this._release();
    this.invalidateLayout();
    this._target = createTarget(rect, this._scale, Math.ceil(getRenderer().resolution));
    return this._target;
  }

  _release(): void {
    this._view.begin();
    this._view.end();
    this._target?.destroy(true);
    this._target = null;
  }
}
