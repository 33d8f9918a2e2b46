/*
 * Turns a log entry into a sentence from the player's point of view, choosing the wording by his
 * side, the winner and the change of score.
 */
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { ATTACK_WON } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { BiWuLogVo } from '../BiWuLogVo';
import { word } from '../biWuTexts';

/**
 * Escaping comes before colouring: the other way round, the colour's own tags would be escaped
 * too, and without it a name could bring in markup.
 */
const name = (text: string) => HtmlUtil.color(HtmlUtil.escape(text), ColorUtil.ORANGE_STR);
const rise = (text: string | number) => HtmlUtil.condition(text, true);
const fall = (text: string | number) => HtmlUtil.condition(text, false);

/** What a logged fight meant for the player, in marked-up text. */
export function logText(entry: BiWuLogVo): string {
  const hasAttackerWon = entry.result === ATTACK_WON;
  if (!entry.isAtter) return defenceText(entry, hasAttackerWon);
  const { attAddScore, attScoreOld, defPlayerName } = entry;
  // attAddScore carries its own sign: -8 on 1010 gives 1002, shown as -8 without adding a minus. A
  // gain of 12 needs the plus put before it.
  const newScore = attScoreOld + attAddScore;
  const opponent = name(defPlayerName);
  if (hasAttackerWon) return word('attackWon', opponent, rise(`+${attAddScore}`), rise(`${newScore} ↑`));
  if (attAddScore === 0) return word('attackLostSame', opponent, newScore);
  return word('attackLost', opponent, fall(attAddScore), fall(`${newScore} ↓`));
}

function defenceText({ attPlayerName, defScoreOld, defDecScore }: BiWuLogVo, isLost: boolean): string {
  const opponent = name(attPlayerName);
  if (!isLost) return word('defenceWon', opponent, defScoreOld + defDecScore);
  const least = SysParamManager.numberOf(SysParamConst.BIWU_SCORE_MIN);
  // The new score never drops below the configured minimum. If that were 1000, a loss of 10 from
  // 1005 would give 1000, not 995.
  const newScore = Math.max(least, defScoreOld - defDecScore);
  return word('defenceLost', opponent, fall(`-${defDecScore}`), fall(`${newScore} ↓`));
}
