import { PopTabView } from '#ui/base/PopTabView';

/** The base of a page in an activity hub's window: 910 x 670, from the window's top to its lower edge. */
export class HubPageBase extends PopTabView {
  static readonly PLACE = { x: 260, y: -80, width: 910, height: 670 };

  protected override configUI(): void {
    this.set(HubPageBase.PLACE);
  }
}
