import { Image } from '#core/lib/Image';
import { Box, Shape } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import type { SacrificeManagerBase } from './SacrificeManagerBase';

const SIDE = 84;

/** A candidate in the material panel. A tap files it under the open requirement, or releases it. */
export abstract class SacrificeSelGridBase<Thing extends { id: number }> extends BaseItemRenderer<Thing> {
  /** Below the marks; a subclass adds its cell here. */
  protected face: Box;
  private overlay: Box;
  private lock: Image;

  protected abstract get manager(): SacrificeManagerBase<Thing>;

  /** Whether a general wears or carries it. */
  protected abstract get isBound(): boolean;

  protected override configUI(): void {
    this.set({ width: SIDE, height: 105, touchChildren: false });
    this.face = this.add(new Box());
    this.overlay = this.add(new Box());
    this.overlay.add(new Shape().rect(0, 0, SIDE, SIDE, { fill: 0x000000, alpha: 0.4 }));
    this.overlay.add(new Image('btnSkin_json.btn_right_2_png'), { centered: true, x: 42, y: 42, scale: 1.5 });
    this.lock = this.add(new Image('storeSkin_json.lock_png'), { centered: true, x: 42, y: 42 });
    this.onTap(this, this.toggle);
  }

  protected override dataChanged(): void {
    this.drawFace();
    this.drawMarks();
  }

  protected abstract drawFace(): void;

  /** The refusal of a bound one. */
  protected abstract getBoundText(): string;

  /** The refusal when the requirement has its count. */
  protected abstract getFullText(count: number): string;

  private drawMarks(): void {
    this.lock.visible = this.isBound;
    this.overlay.visible = !this.isBound && this.manager.hasSelect(this.data.id);
  }

  private toggle(): void {
    const { manager, data } = this;
    const count = manager.cusConsumeVo?.count ?? 0;
    if (this.isBound) Message.show(this.getBoundText());
    else if (manager.hasSelect(data.id)) manager.delSelect(data.id);
    else if (manager.getSelectCount() >= count) Message.show(this.getFullText(count));
    else manager.addSelect(data.id);
    this.drawMarks();
  }
}
