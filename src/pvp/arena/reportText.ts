import { type ReportInfoSocketVo, ReportResult } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { TimeUtil } from '#ui/util/TimeUtil';

/** `won` and `lost` from the player's side; those with `Rank` tell the rank that changed. */
const word = languageTexts({
  attackWon: 100023,
  attackWonRank: 100024,
  attackLost: 100025,
  defenceWon: 100026,
  defenceLost: 100027,
  defenceLostRank: 100028,
});

const ATTACKED = 1;

/** The line of a battle report, in marked-up text. */
export function reportText({ type, result, beforeRank, endRank, time, playerName }: ReportInfoSocketVo): string {
  const hasWon = result.value === ReportResult.WON;
  const isSameRank = endRank === beforeRank;
  const [date, hours] = TimeUtil.getTimeStrBySecond(time).split(' ');
  const args = [`[${date}] ${hours}`, HtmlUtil.escape(playerName), endRank];
  if (type.value !== ATTACKED) {
    if (hasWon) return word('defenceWon', ...args);
    return word(isSameRank ? 'defenceLost' : 'defenceLostRank', ...args);
  }
  if (!hasWon) return word('attackLost', ...args);
  return word(isSameRank ? 'attackWon' : 'attackWonRank', ...args);
}
