/*
 * Checks the counts in `ArenaManager`, then either tells the player why he cannot buy or asks him
 * to confirm the price. Confirming emits the request on the bus.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MoneyType } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { ArenaManager } from './ArenaManager';
import { word } from './arenaTexts';

/** Offers the player one more challenge for gold, if he may buy one. */
export function buyChallenge(): void {
  const { leftBuyChallenge, leftChallenge, maxChallengeTime, buyChallengeCost } = ArenaManager.getInstance();
  if (leftBuyChallenge <= 0) Message.show(word('noPurchases'));
  else if (leftChallenge >= maxChallengeTime) Message.show(word('challengesFull'));
  else {
    // The gold is judged on confirming, not on asking, so a player short of gold still sees the
    // price first.
    const onOk = () => {
      if (!MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, buyChallengeCost, true)) return;
      GameDispatcher.getInstance().emit(EventName.SEND_ARENA_ADD_TIME);
    };
    Alert.ask({ text: word('askPurchase', buyChallengeCost), okLabel: word('confirm'), onOk, noLabel: word('cancel') });
  }
}
