import type { Box } from '../display/Box';
import { ColorFilter } from '../filter/ColorFilter';
import type { Filter } from '../filter/Filter';
import { GlowFilter } from '../filter/GlowFilter';
import { Layer } from '../filter/Layer';
import { Rect } from '../geometry/Rect';
import { popCut } from '../mask/cuts';
import { erasePicture, isPictureMask, type Mask, maskBounds, pushMaskCut } from '../mask/masks';
import type { Bracket } from './BracketPipe';
import { Painting } from './Painting';
import { combineShades, PLAIN } from './Shade';
import { setOwnBatch } from './views';

/** All that few boxes have and that changes how they are drawn: mask, filters, holes, a batch of their own. */
export class Effects implements Bracket {
  readonly pipe = 'bracket';
  readonly priority = 0;
  mask: Mask | null = null;
  filters: readonly Filter[] = [];
  ownBatch = false;
  /** How many of the children erase. */
  private erasers = 0;
  /** The parent that this box erases in. */
  private erased: Box | null = null;
  /** How many pictures are being drawn from the box. */
  private viewers = 0;
  /** The filters that need a layer. */
  private passes: Filter[] = [];
  private isOutlined = false;
  private layer: Layer | null = null;

  constructor(private readonly box: Box) {}

  setMask(mask: Mask | null): void {
    if (mask === this.mask) return;
    if (this.mask && !(this.mask instanceof Rect)) this.mask._useAsMask(-1);
    if (mask && !(mask instanceof Rect)) mask._useAsMask(1);
    this.mask = mask;
    this.update();
  }

  /** Filters take the cheap way, the batch shader or a text's outline, until the first one that cannot. */
  setFilters(filters: readonly Filter[]): void {
    const { box } = this;
    let shade = PLAIN;
    let glow: GlowFilter | undefined;
    this.filters = Object.freeze([...filters]);
    this.passes = [];
    for (const filter of filters) {
      if (this.passes.length > 0) this.passes.push(filter);
      else if (filter instanceof ColorFilter && filter._shade) shade = combineShades(shade, filter._shade);
      else if (filter instanceof GlowFilter && box._setGlow && !glow) glow = filter;
      else this.passes.push(filter);
    }
    box._setShade({ grey: shade.grey, light: shade.light });
    if (glow || this.isOutlined) box._setGlow?.(glow?._outline ?? null);
    this.isOutlined = glow !== undefined;
    this.update();
  }

  /** To be called when the box's parent or blend mode has changed. */
  updateErasing(): void {
    const erased = this.box.blendMode === 'erase' ? this.box.parent : null;
    if (erased === this.erased) return;
    this.erased?._effects.countEraser(-1);
    erased?._effects.countEraser(1);
    this.erased = erased;
  }

  /** A box is drawn into a picture as a batch of its own. */
  countViewer(change: 1 | -1): void {
    this.viewers += change;
    this.update();
  }

  update(): void {
    const { _view: view, onStage } = this.box;
    // The renderer holds on to a batch until it is given back, which a box that is thrown away would never do.
    setOwnBatch(view, this.viewers > 0 || (onStage && (this.ownBatch || this.isLayered || !this.box.parent)));
    if (this.mask || this.isLayered) view.addEffect(this);
    else view.removeEffect(this);
  }

  open(): void {
    const { box, mask } = this;
    if (mask && !isPictureMask(mask)) pushMaskCut(box, mask);
    if (this.isLayered) this.layer = new Layer(box._view, Effects.paintedBounds(box, false), this.reach);
  }

  close(): void {
    const { box, mask, layer, passes } = this;
    if (layer) {
      for (const filter of passes) layer.filter(filter);
      // The batch shader has greyed the box, but not what the filters have added.
      if (passes.length > 0 && box.parent?._shade.grey) layer.filter(ColorFilter.GREY);
      if (isPictureMask(mask)) layer.keepErased(() => erasePicture(box, mask, layer.matrix));
      layer.finish();
      this.layer = null;
    }
    if (mask && !isPictureMask(mask)) popCut();
  }

  /** Pixi asks for it; nothing is held between frames. */
  destroy(): void {}

  /** Whether the box is drawn apart and then laid onto the rest. */
  get isLayered(): boolean {
    return this.passes.length > 0 || this.erasers > 0 || isPictureMask(this.mask);
  }

  private get reach(): number {
    return this.passes.reduce((sum, filter) => sum + filter._reach, 0);
  }

  private countEraser(change: 1 | -1): void {
    this.erasers += change;
    this.update();
  }

  /** Unlike `getBounds` it goes by pixels: outlines and glows count, empty areas do not. */
  private static paintedBounds(box: Box, isCut = true): Rect {
    const { _view: view, _ownEffects: effects } = box;
    let rect = view instanceof Painting ? view.rect : new Rect();
    for (const child of box._children) {
      if (child._isDrawn) rect = rect.union(child._rectInParent(Effects.paintedBounds(child)));
    }
    if (!effects || rect.isEmpty) return rect;
    const { mask, reach } = effects;
    // A glow inside the mask may come from pixels outside it.
    return mask ? rect.grown(reach).intersection(maskBounds(box, mask).grown(isCut ? 0 : reach)) : rect.grown(reach);
  }
}
