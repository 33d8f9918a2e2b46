/*
 * Shows the arena's defeat on the shared defeat panel, with the arena's own wording and the awards
 * from the battle message. The award bar is made in configUI, which must therefore have run before
 * show reaches its last line.
 */
import { FightFailBasePanel } from '#battle/shared/FightFailBasePanel';
import type { IFightResult } from '#battle/shared/IFightResult';
import type { Box } from '#engine';
import { PropsVo } from '#items/PropsVo';
import type { M_BATTLE_CALC } from '#protocol';

/** The arena's defeat, with its awards. */
export class ArenaFightResultFailView extends FightFailBasePanel implements IFightResult {
  private awardBar: Box;

  override show(message: M_BATTLE_CALC): void {
    super.show(message);
    this.gCityType = message.cityType.value;
    this.gCityId = message.cityId;
    this.setWord('fightResultSkin_json.fightResult_10_png');
    this.setAwardList(PropsVo.fromAwards(message.award));
    // A defeat without awards hides the whole bar.
    this.awardBar.visible = message.award.length > 0;
  }

  protected override configUI(): void {
    super.configUI();
    this.awardBar = this.addAwardBar();
  }
}
