/*
 * Draws one row of the item search, with the id and name as caption and three action buttons. The
 * row runs no command itself: a tap sends a bubbling event with the button's action and the row's
 * item, and a listener further up decides what the action does.
 */
import { eventType } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { Image } from '../lib/Image';
import { ROW_WIDTH, smallButton } from './gmParts';

/** What the console reads of an item's configuration. */
export interface GmProp {
  readonly tid: number;
  readonly name: string;
}

/** The buttons of an item's row. */
export enum GmPropAction {
  ADD_ONE = 1,
  ADD_MANY = 2,
  SHOW = 3,
}

/** One item template in the GM console's search. */
export class GmPropQueryItem extends BaseItemRenderer<GmProp> {
  /** It bubbles. */
  static readonly CLICK_HANDLER = eventType<{ type: GmPropAction; vo: GmProp }>('CLICK_HANDLER');

  private caption: Label;

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_6_png', [75, 13, 2, 2]), { width: ROW_WIDTH, height: 35 });
    this.caption = this.add(new Label(), { x: 30, y: 5, size: 24 });
    this.addAction('x1', 400, GmPropAction.ADD_ONE);
    this.addAction('x99', 480, GmPropAction.ADD_MANY);
    this.addAction('show', 560, GmPropAction.SHOW);
  }

  protected override dataChanged(): void {
    this.caption.text = `${this.data.tid}:${this.data.name}`;
  }

  private addAction(label: string, x: number, type: GmPropAction): void {
    const button = this.add(smallButton(label, 60, 30), { x, y: 2 });
    // `this.data` is read at the tap and not when the button is built, so the event carries the
    // item that the row holds at that moment.
    this.onFastTap(button, () => this.dispatchEventWith(GmPropQueryItem.CLICK_HANDLER, true, { type, vo: this.data }));
  }
}
