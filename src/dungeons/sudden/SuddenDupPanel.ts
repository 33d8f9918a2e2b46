/*
 * Lists the stages of a single emergency under a scout's speech. The caller names the emergency
 * through setData and then opens the panel; active looks the same type up again for fresh stages.
 * The list must exist by the time of setData, which fills it before the panel is open.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SuddenDupItem } from './SuddenDupItem';
import { SuddenManager } from './SuddenManager';
import { word } from './suddenTexts';

const LIST = { x: 177, width: 685 };

/** The stages of one emergency, as a scout reports them. */
export class SuddenDupPanel extends PopPanel {
  private list: ZorScroller<SuddenDupItem>;
  private type: number;

  constructor() {
    super('', true, -1, -1);
    this.setSize(925, 400);
    this.gImgCloseTxt.y = 475;
  }

  setData(type: number): void {
    const manager = SuddenManager.getInstance();
    // The type is stored twice: here for active, and on the manager as the emergency on show.
    this.type = manager.type = type;
    const emergency = manager.getSuddenVoByType(type);
    if (emergency) this.list.dataProvider = emergency.dupList;
  }

  protected override configUI(): void {
    const decoration = { touchable: false };
    this.type = 0;
    this.add(new Image(UrlManager.getSuddenBgUrl()), { x: -164, y: -80, ...decoration });
    this.list = this.add(new ZorScroller(SuddenDupItem, LIST.width, 440, 0, -1), { x: LIST.x, y: 9 });
    // Shares x and width with the list and covers its lower edge: 415 + 34 is 449, just where the
    // list ends at 9 + 440. It must not be touchable, or it would take the touches meant for the
    // rows beneath.
    this.add(new Image('bgSkin_json.bg_shade_png'), { ...LIST, y: 415, height: 34, ...decoration });
    this.add(new Image('suddenSkin_json.pao_png', [110, 52, 1, 1]), { x: 122, y: -101, width: 639, ...decoration });
    const speech = { x: 150, y: -78, width: 590, size: 24, textColor: ColorUtil.WHITE_NUM };
    this.add(new Label(word('report')), { ...speech, ...decoration });
  }

  protected override active(): void {
    const emergency = SuddenManager.getInstance().getSuddenVoByType(this.type);
    // A server update builds new stage records instead of changing the old ones, so the list is
    // filled again from the manager.
    if (emergency && !this.isPlayerClose) this.list.replaceAllDataProvider(emergency.dupList);
  }

  protected override deActive(): void {
    this.list.stopAnimation();
    // Rewinds the list, so the next opening starts at the first stage.
    this.list.scrollV = 0;
  }
}
