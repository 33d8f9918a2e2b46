import { Image } from '#core/lib/Image';
import { SysParamManager } from '#core/role/SysParamManager';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { RosterPageBase } from '../shared/RosterPageBase';

/** What the two pages of another player's army share. */
export abstract class OtherPlayerPageBase<T extends { id: number }> extends RosterPageBase<T> {
  /** The text before the count, and the system parameter that limits the roster. */
  protected abstract get counter(): { caption: string; limitParam: number };

  protected override configUI(): void {
    super.configUI();
    this.addChildAt(new Image('master_2_json.preview_bg_png').set({ x: 3, y: 2, touchable: false }), 0);
  }

  protected override getCountText(shown: number): string {
    const { caption, limitParam } = this.counter;
    const limit = SysParamManager.numberOf(limitParam);
    const count = limit > 0 ? `${shown}/${limit}` : shown;
    return HtmlUtil.captioned(caption, count);
  }
}
