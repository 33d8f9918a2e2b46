/*
 * Handles the purchase of one more fight. The record, the limit and the owner's flag are checked
 * first; then the purchase runs at once or after a question. Money is checked last, and the
 * purchase leaves as an event that DupMainController sends to the server.
 */
import { MoneyType } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { DupConst } from '../DupConst';
import { DupMainManager } from './DupMainManager';

const word = languageTexts({
  limitReached: 100589,
  askMaterial: 100627,
  askElite: [100590, 100591],
  ask: [100590, 100593],
  ok: 62,
  cancel: 34,
  doNotAsk: 300,
});

function questionOf(type: number): string {
  const price = DupConst.getFightNeedBuy(type);
  if (DupConst.isMaterial(type)) return word('askMaterial', price);
  return word(type === DupConst.TYPE_ELITE ? 'askElite' : 'ask', price);
}

function buy(type: number): void {
  // Runs after the answer to the question, so price and money are judged at that moment.
  if (!MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, DupConst.getFightNeedBuy(type))) return;
  DupMainManager.getInstance().emit(DupMainManager.BUY_FIGHT_NUM, { type });
}

/** A "+" button: buys one more fight. It asks first while a flag of `owner` is set, which its check box clears. */
export function buyFight<Flag extends string>(type: number, owner: NoInfer<Record<Flag, boolean>>, flag: Flag): void {
  const dup = DupMainManager.getInstance().getDupVoByType(type);
  if (!dup) return;
  // With a limit of 5, the fifth purchase passes at 4 bought; at 5 the message appears.
  if (dup.buyTimes >= DupConst.getFightMaxNum(type)) Message.show(word('limitReached'));
  else if (!owner[flag]) buy(type);
  else {
    const labels = { okLabel: word('ok'), noLabel: word('cancel'), checkLabel: word('doNotAsk') };
    // Clears the flag only; buying still waits for `onOk`.
    const onCheck = () => {
      owner[flag] = false;
    };
    Alert.ask({ text: questionOf(type), ...labels, onOk: () => buy(type), onCheck });
  }
}
