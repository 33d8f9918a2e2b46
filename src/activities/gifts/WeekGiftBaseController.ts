import { forCopy } from '#core/lib/forCopy';
import { type GatedCopy, GatedCopyBaseController } from '../GatedCopyBaseController';
import { PaidGiftBaseController } from './PaidGiftBaseController';
import type { PaidGiftCopy } from './PaidGiftRow';
import { WeekGiftPanel } from './WeekGiftPanel';

/** What the gifts with an icon of their own have beside their messages. */
export interface WeekGiftCopy extends PaidGiftCopy, GatedCopy {
  /** The window's title picture, 191 wide. */
  title: string;
  headerUrl: string;
}

/** Keeps the icon of gifts that are sold outside the hubs, and opens their window. */
export class WeekGiftBaseController extends GatedCopyBaseController {
  declare readonly copy: WeekGiftCopy;

  override get isOpen(): boolean {
    return this.copy.Manager.getInstance().isOpen;
  }

  /** The gifts take in each message before the icon follows it. */
  override init(): void {
    forCopy(PaidGiftBaseController, this.copy).getInstance().init();
    super.init();
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(this.copy.info, () => {
      this.gHasData = true;
      this.checkIconShow();
    });
    this.onMsgAfterConfig(this.copy.reply, () => this.checkIconShow());
  }

  protected override checkFlag(): void {
    this.setDot(this.copy.Manager.getInstance().isFlag);
  }

  protected override openPanel(): void {
    forCopy(WeekGiftPanel, this.copy).getInstance().open();
  }
}
