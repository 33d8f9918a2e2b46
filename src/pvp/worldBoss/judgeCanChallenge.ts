/*
 * Turns a wish to fight the boss into one event: the battle's start, the opening of the army
 * selection, or the purchase that ends the cool-down. `judgeCanChallenge` picks the branch from
 * the boss record in `WorldBossManager`, and does nothing while there is none.
 */
import { PreFightWorldBossManager } from '#battle/prebattle/kinds/pvp/PreFightWorldBossManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MoneyType, PrepFightBattleConst } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import type { BossPanelData } from './BossPanelData';
import { word } from './bossTexts';
import { WorldBossManager } from './WorldBossManager';

const battleType = PrepFightBattleConst.BATTLE_TYPE_WORLD_BOSS;

const bus = () => GameDispatcher.getInstance();

/** Challenges the boss or, while the cool-down runs, buys that off. Without `asks`, no question holds it up. */
export function judgeCanChallenge(asks: boolean): void {
  const manager = WorldBossManager.getInstance();
  const record = manager.getBossPanelData();
  if (!record) return;
  // The cool-down is looked at first, so with 30 left even a player without an army gets the
  // purchase. Buying does not start the fight: that takes another call once the remaining time is
  // 0.
  if (record.challengeRemainTime > 0) buyCooldownOff(record, asks);
  else if (!asks || isArmyReady()) {
    const masterIdList = manager.getFightMasterList();
    bus().emit(EventName.PREP_FIGHT_SELECT_OVER, { cityId: record.bossId, battleType, masterIdList });
  }
}

/** `isChallengeAfterClose`: the confirmation starts the challenge. */
export function chooseArmy(isChallengeAfterClose = false): void {
  bus().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { isChallengeAfterClose, battleType });
}

/** False when the selection has opened instead, or there is nobody to send. */
function isArmyReady(): boolean {
  // The reminder comes before the count, so a due reminder opens the selection even when the army
  // is empty. Passing true lets the confirmation there carry on with the challenge.
  if (PreFightWorldBossManager.getInstance().isRemind) {
    chooseArmy(true);
    return false;
  }
  const hasArmy = WorldBossManager.getInstance().getFightMasterList().length > 0;
  if (!hasArmy) Message.show(word('noArmy'));
  return hasArmy;
}

function buyCooldownOff({ leftReliveTimes, buyGold }: BossPanelData, asks: boolean): void {
  const manager = WorldBossManager.getInstance();
  const buy = () => bus().emit(EventName.REQ_BUY_CHALLENGE_CD);
  // The limit is checked before the gold, and both before the question, so `asks` being false
  // skips only the question.
  if (leftReliveTimes <= 0) Message.show(word('noPurchasesLeft'));
  else if (!MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, buyGold, true)) return;
  else if (!asks || !manager.isRemindConsume) buy();
  else {
    Alert.ask({
      text: word('askBuyOff', buyGold),
      okLabel: word('yes'),
      onOk: buy,
      noLabel: word('no'),
      checkLabel: word('doNotAsk'),
      // The flag sits on the manager, so later purchases also go out without asking.
      onCheck: () => {
        manager.isRemindConsume = false;
      },
    });
  }
}
