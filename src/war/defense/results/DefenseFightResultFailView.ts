/*
 * Fills the defeat panel from the battle's message: the city's type and id, the title picture and
 * the awards. The award bar is built in configUI and hidden when the message brings no awards.
 */
import { FightFailBasePanel } from '#battle/shared/FightFailBasePanel';
import type { IFightResult } from '#battle/shared/IFightResult';
import type { Box } from '#engine';
import type { M_BATTLE_CALC } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** The defeat in a battle for a city, with its awards. */
export class DefenseFightResultFailView extends FightFailBasePanel implements IFightResult {
  private awardBar: Box;

  override show(message: M_BATTLE_CALC): void {
    super.show(message);
    this.gCityType = message.cityType.value;
    this.gCityId = message.cityId;
    this.setWord('fightResultSkin_json.fightResult_11_png');
    this.setAwardList(AwardUtil.fromMessage(message.award));
    // Set on every show, so a bar hidden by an earlier defeat comes back when there are awards.
    this.awardBar.visible = message.award.length > 0;
  }

  protected override configUI(): void {
    super.configUI();
    this.awardBar = this.addAwardBar();
  }
}
