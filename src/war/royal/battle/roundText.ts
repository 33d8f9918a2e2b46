import { GameManager } from '#core/app/GameManager';
import { TimeUtil } from '#ui/util/TimeUtil';
import { RoyalBattleManager } from '../RoyalBattleManager';
import { word } from './royalTexts';

const PREPARED = 0;

/** Which round comes or runs, and the time that is left. */
export function roundText(): string {
  const { round, roundState, roundTime } = RoyalBattleManager.getInstance();
  const left = TimeUtil.seconds2ChineseTime2(roundTime - GameManager.getInstance().clientTime);
  // Before the first round the server counts none.
  return word(roundState === PREPARED ? 'beforeRound' : 'roundRuns', Math.max(round, 1), left);
}
