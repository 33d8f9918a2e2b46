import { Rect } from '../geometry/Rect';
import { Painting } from '../render/Painting';
import { Box } from './Box';

/** A box with pixels of its own, drawn below its children: the base of pictures, texts and shapes. */
export abstract class PaintedBox extends Box {
  declare readonly _view: Painting;

  override _createView(): Painting {
    return new Painting();
  }

  override _ownRect(): Rect {
    return new Rect(0, 0, this._currentWidth, this._currentHeight);
  }

  override _hitsSelf(x: number, y: number, _byPixel: boolean): boolean {
    return this._ownRect().contains(x, y);
  }

  override _shadeChanged(): void {
    this._view.setShade(this._shade);
  }
}
