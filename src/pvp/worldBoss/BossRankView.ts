/*
 * Draws the damage ranking as a scrolling list under three column headings. The rows come straight
 * from the manager's `rankList`; the view keeps no ranking of its own and rereads the whole list
 * on activation and on each `UPDATE_BOSS_RANK`.
 */
import { EventName } from '#core/app/EventName';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { ownWord, word } from './bossTexts';
import { HarmRankItem } from './HarmRankItem';
import { WorldBossManager } from './WorldBossManager';

const WIDTH = 392;
const LIST = { x: 14, y: 82, width: 365, height: 396 };

/** The damage ranking of the boss screen, which the server renews while the player is there. */
export class BossRankView extends BaseContainer {
  private list: ZorScroller<HarmRankItem>;

  protected override configUI(): void {
    this.add(stretched('hollow'), { width: WIDTH, height: 488 });
    const title = { y: 12, width: WIDTH, size: 24, textAlign: 'center', textColor: ColorUtil.ORANGE_NUM } as const;
    this.add(new Label(ownWord('ranking')), title);
    for (const [index, text] of [word('place'), ownWord('name'), ownWord('harmColumn')].entries()) {
      // Headings take x and width from the row class, so they stay above the cells when a column
      // changes. `LIST.x` is added because a row counts from the list's edge: the name column
      // begins at 14 + 64 = 78.
      const { x, width } = HarmRankItem.COLUMNS[index];
      this.add(new Label(text), { x: LIST.x + x, y: 50, width, size: 20, textAlign: 'center', textColor: 0x8799b3 });
    }
    this.list = this.add(new ZorScroller(HarmRankItem, LIST.width, LIST.height), { x: LIST.x, y: LIST.y });
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_BOSS_RANK, this.drawList);
    // The event tells only of later rankings; the one already held is drawn here.
    this.drawList();
  }

  private drawList(): void {
    this.list.replaceAllDataProvider(WorldBossManager.getInstance().rankList);
  }
}
