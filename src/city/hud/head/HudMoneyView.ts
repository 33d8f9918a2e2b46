import { BaseContainer } from '#ui/base/BaseContainer';
import { MoneyTopView } from '../../shared/MoneyTopView';

/** The place of the currency row in the head-up display. */
export class HudMoneyView extends BaseContainer {
  protected override configUI(): void {
    this.add(new MoneyTopView());
  }
}
