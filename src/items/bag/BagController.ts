/*
 * Turns events into open windows and one server request. The listeners hand the item of the event
 * to its dialog before that opens. The bag window takes a longer path: its page is set first, then
 * the tutorial may replace it, and only then is the window drawn.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_BAG_TIDY } from '#protocol';
import type { PopPanel } from '#ui/base/PopPanel';
import { BagManager } from '../BagManager';
import type { BagTabType } from '../BagTabType';
import { BagDebrisUsePanel } from '../dialogs/BagDebrisUsePanel';
import { BagSalePanel } from '../dialogs/BagSalePanel';
import { PropsCardPanel } from '../dialogs/PropsCardPanel';
import { PropsGiftPanel } from '../dialogs/PropsGiftPanel';
import type { PropsVo } from '../PropsVo';
import { BagUsePanel } from '../shared/BagUsePanel';
import { BagGuideController } from './BagGuideController';
import { BagPanel } from './BagPanel';

/** Opens the bag window and its dialogs, and asks the server to tidy the bag. */
export class BagController extends Controller {
  private readonly bag = BagManager.getInstance();

  static getInstance(): BagController {
    return singleton(BagController);
  }

  protected override listNotification(): void {
    // This event may come without data; page and item are then both undefined.
    this.on(EventName.OPEN_BAG_PANEL, ({ data }) => this.openBag(data?.page, data?.item));
    this.on(EventName.OPEN_BAG_USE_PANEL, ({ data }) => openDialog(BagUsePanel, data));
    this.on(EventName.OPEN_BAG_DEBRIS_USE_PANEL, ({ data }) => openDialog(BagDebrisUsePanel, data));
    this.on(EventName.OPEN_BAG_SALE_PANEL, ({ data }) => openDialog(BagSalePanel, data));
    this.on(EventName.OPEN_PROPS_GIFT_PANEL, ({ data }) => openDialog(PropsGiftPanel, data.propsVo));
    this.on(EventName.OPEN_PROPS_CARD_PANEL, ({ data }) => openDialog(PropsCardPanel, data.propsVo));
    this.on(EventName.SEND_BAG_TIDY, ({ data }) => {
      const request = C_BAG_TIDY.of({ bagType: data.type, deleteExpired: data.isDelExpired ?? 0 });
      // The flag is raised only when `send` reports success, so a request that did not go out
      // leaves it as it was.
      if (this.socket.send(request)) this.bag.isSendTidy = true;
    });
  }

  private openBag(page?: BagTabType, item?: PropsVo): void {
    const panel = BagPanel.getInstance();
    panel.setPage(page, item);
    // Has to follow `setPage`, since while the guide step is due it sets the debris tab and item
    // over the requested ones, and to precede the redraw, which should show that choice.
    BagGuideController.getInstance().leadToDebris();
    if (panel.isPop) panel.updateViewHandler();
    panel.open();
  }
}

function openDialog(type: new () => PopPanel & { setData(item: PropsVo): void }, item: PropsVo): void {
  // There is one dialog per class, so a second request refills the same instance with the new
  // item.
  const dialog = singleton(type);
  dialog.setData(item);
  dialog.open();
}
