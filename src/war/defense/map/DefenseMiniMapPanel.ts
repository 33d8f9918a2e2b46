import { UrlManager } from '#core/app/UrlManager';
import type { Size } from '#engine';
import { MiniMapPanelBase } from '../../common/map/MiniMapPanelBase';
import { DefenseConst } from '../DefenseConst';
import { DefenseManager } from '../DefenseManager';
import { DefenseMiniMapItem } from './DefenseMiniMapItem';

/** The small map of the city defense: a tap on a city takes the large one there. */
export class DefenseMiniMapPanel extends MiniMapPanelBase {
  constructor() {
    super('defenseMap');
  }

  protected get mapSize(): Size {
    return { width: DefenseConst.MINI_MAP_WIDTH, height: DefenseConst.MINI_MAP_HEIGHT };
  }

  protected get mapPicture(): string {
    return UrlManager.getDefenseImg(2);
  }

  protected override configUI(): void {
    super.configUI();
    for (const city of DefenseManager.getInstance().cityDic.values()) this.addDot(new DefenseMiniMapItem(), city);
  }
}
