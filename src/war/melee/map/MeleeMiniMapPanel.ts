/*
 * Builds the small map's popup with a dot for each city and an award button at its foot. The dots
 * are made in configUI, while the button's label and state are written anew whenever the manager
 * reports new player info. A tap on the button only emits an event, so the claim itself is handled
 * by whoever listens.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import type { Size } from '#engine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MiniMapPanelBase } from '../../common/map/MiniMapPanelBase';
import { MeleeConst } from '../MeleeConst';
import { MeleeManager } from '../MeleeManager';
import { MeleeMiniMapItem } from './MeleeMiniMapItem';
import { ownWord } from './mapTexts';

const FOOTER = 64;

/** The whole map of the melee at a glance, and the awards for the cities that the player's country holds. */
export class MeleeMiniMapPanel extends MiniMapPanelBase {
  private awardButton: SimpleButton;

  constructor() {
    super('meleeMiniMap', FOOTER);
  }

  protected get mapSize(): Size {
    return { width: MeleeConst.MINI_MAP_WIDTH, height: MeleeConst.MINI_MAP_HEIGHT };
  }

  protected get mapPicture(): string {
    return UrlManager.getMeleeBgUrl('miniMap');
  }

  protected override configUI(): void {
    super.configUI();
    // The dots follow the order of cityDic. The map test picks the dot of city 27 by index 26 and
    // so relies on that order.
    for (const city of MeleeManager.getInstance().cityDic.values()) this.addDot(new MeleeMiniMapItem(), city);
    this.awardButton = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { width: 280, horizontalCenter: 0 });
    this.awardButton.bottom = 22;
    this.onTap(this.awardButton, () => GameDispatcher.getInstance().emit(EventName.SEND_MELEE_GAIN_AWARD));
  }

  protected override active(): void {
    this.listen(MeleeManager.getInstance(), MeleeManager.EVENT_PLAYER_INFO_UPDATE, this.updateAward);
    // Without this first call the label would stay unwritten until the next update of the player
    // info.
    this.updateAward();
  }

  private updateAward(): void {
    const { hasCityAward, leftTimes } = MeleeManager.getInstance();
    this.awardButton.label = ownWord('cityAward', leftTimes);
    this.awardButton.gray = !hasCityAward;
    this.awardButton.enabled = hasCityAward;
  }
}
