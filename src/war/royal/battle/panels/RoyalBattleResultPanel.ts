import { eventType } from '#engine';
import { ATTACK_WON, type M_WAR_PALACE_FIGHT_RESULT } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { FightResultPanelBase } from '../../../common/panels/FightResultPanelBase';

const word = languageTexts({ taken: 1343, held: 1344, finallyTaken: 1345, finallyHeld: 1346 });

const FINAL = 1;
/** The picture and the line of a held and of a taken city, after a round and after the last. */
const ROUND = [
  [18, 'held'],
  [19, 'taken'],
] as const;
const LAST_ROUND = [
  [21, 'finallyHeld'],
  [22, 'finallyTaken'],
] as const;

/** How a round or the whole royal battle has ended. */
export class RoyalBattleResultPanel extends FightResultPanelBase {
  /** The final result was closed. */
  static readonly EVENT_CLOSE = eventType('EVENT_CLOSE');

  private isFinal: boolean;

  show({ guildName, attDie, defDie, result, isFinal }: M_WAR_PALACE_FIGHT_RESULT): void {
    this.isFinal = isFinal.value === FINAL;
    const isAttackWon = result.value === ATTACK_WON;
    const [picture, line] = (this.isFinal ? LAST_ROUND : ROUND)[Number(isAttackWon)];
    this.showResult({
      title: `royalBattleSkin_json.royalBattle_${picture}_png`,
      line: word(line, HtmlUtil.escape(guildName)),
      isAttackWon,
      attDie: attDie.value,
      defDie: defDie.value,
    });
  }

  protected override deActive(): void {
    if (this.isFinal) this.emit(RoyalBattleResultPanel.EVENT_CLOSE);
    this.isFinal = false;
  }
}
