import { M_GENERAL_LEVEL_EXP } from '#protocol';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import type { Player } from '../../Player';
import type { General } from './General';
import { awakenNeeded, expToLeave, levelCapOf } from './records';
import { changeGeneral, pushGeneral, type Refusal } from './roster';

const INT32_MAX = 2 ** 31 - 1;

/** Why the general cannot leave his level now. */
export function levelRefusal(general: General): Refusal {
  if (general.awaken < awakenNeeded(general)) return REFUSAL.lowAwaken;
  return general.level >= levelCapOf(general) ? REFUSAL.atTop : undefined;
}

/** What a missing star leaves over is kept, and counts with the next gain; what passes the cap is lost. */
export function grantGeneralExp(player: Player, general: General, amount: number): void {
  const addExp = Math.min(amount, INT32_MAX - general.exp);
  const grown = { ...general, exp: general.exp + addExp };
  while (!levelRefusal(grown) && grown.exp >= expToLeave(grown.level)) grown.exp -= expToLeave(grown.level++);
  if (grown.level >= levelCapOf(grown)) grown.exp = 0;
  const { id, level, exp } = grown;
  player.send(M_GENERAL_LEVEL_EXP.of({ id, level, curExp: exp, addExp, maxExp: expToLeave(level) }));
  general.exp = exp;
  if (level === general.level) return;
  changeGeneral(player, general, () => Object.assign(general, { level }));
  // The next limit and the gains of growth travel only in the full record.
  pushGeneral(player, general);
}
