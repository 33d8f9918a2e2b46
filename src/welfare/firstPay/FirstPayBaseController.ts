import { ActivityBaseController } from '#activities/ActivityBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';

/** The base of the double and the tiered first-pay gift, which take turns with one icon: the double gift goes first. */
export abstract class FirstPayBaseController extends ActivityBaseController {
  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_FUND_FIRST_PAY;
  }

  override get funcOpenId(): number {
    return FunctionOpenConst.FUNOPEN_FUND_FIRST_PAY;
  }

  /** The id of the picture that the icon has while it is this gift's. */
  protected abstract get resId(): number;

  protected abstract get hasDot(): boolean;

  protected abstract override openPanel(page?: number): void;

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_FIRST_PAY_PANEL, ({ data }) => this.openIfOwner(data?.index));
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, ({ data }) => {
      if (data.id === this.funcOpenId) this.openIfOwner();
    });
  }

  protected override checkFlag(): void {
    this.setDot(this.hasDot);
    const { icon } = this;
    if (icon && this.ownsIcon) icon.resId = this.resId;
  }

  private openIfOwner(page?: number): void {
    if (this.isOpen && this.ownsIcon) this.openPanel(page);
  }
}
