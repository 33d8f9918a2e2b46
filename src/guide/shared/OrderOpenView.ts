import { LayerManager } from '#core/app/LayerManager';
import type { Point } from '#engine';
import { flyIcon } from '../functionOpen/flyIcon';
import { IconShowBase } from '../functionOpen/IconShowBase';

/** Presents a control that a story or a battle has just given the player, and flies its icon to its place. */
export class OrderOpenView extends IconShowBase {
  private destination: Point;
  private onLanded: () => void;

  /** The icon's top left corner lands on `point` of the stage. Every `type` looks the same. */
  static show<Args extends unknown[]>(
    source: string,
    _type: number,
    point: Point,
    callback?: ((...args: Args) => void) | null,
    args?: Args | null,
    owner?: unknown,
    message = '',
  ): OrderOpenView {
    const view = new OrderOpenView();
    view.destination = point;
    view.onLanded = () => callback && Reflect.apply(callback, owner, args ?? []);
    view.present(LayerManager.topLayer, source, message);
    return view;
  }

  protected override onLeave(): void {
    const { icon, destination } = this;
    this.startTween(this.setting).to({ alpha: 0 }, 300);
    flyIcon(icon, { x: destination.x + icon.width / 2, y: destination.y + icon.height / 2 }, () => {
      // Its caller may have taken it off meanwhile.
      if (!this.parent) return;
      this.removeFromParent();
      this.onLanded();
    });
  }
}
