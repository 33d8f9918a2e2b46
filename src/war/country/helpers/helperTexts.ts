import { CityHelperTipsType } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own for the helper of the country war. */
export const { texts, word: helperWord } = ownTexts({
  marked: [6920, '已標記'],
  fighting: [6921, '交戰中'],
  declared: [6922, '已宣戰'],
  struck: [6923, '遭到來襲'],
  myArmies: [6924, '我的部隊'],
  strikes: [6925, '來襲情報'],
  striker: [6926, '來襲部隊：{0}'],
  strikersLeft: [6927, '剩餘部隊：{0}'],
  startsIn: [6928, '{0}後開戰'],
  owner: [6929, '佔領軍團：{0}'],
  nobody: [6930, '無'],
  noArmies: [6931, '你在此城沒有部隊'],
});

export const REASONS: Readonly<Record<number, Parameters<typeof helperWord>[0]>> = {
  [CityHelperTipsType.SIGN]: 'marked',
  [CityHelperTipsType.FIGHT]: 'fighting',
  [CityHelperTipsType.DECLARE]: 'declared',
  [CityHelperTipsType.NPC_FIGHT]: 'struck',
};

export const word = languageTexts({ go: 100340, waiting: 100372, onField: 100371 });

export const GREEN = '#05df38';
const RED = '#f12b2b';

/** Whether an army stands on a lane or waits for its place there. */
export const armyState = (cell: number) =>
  cell > 0 ? HtmlUtil.color(word('onField'), RED) : HtmlUtil.color(word('waiting'), GREEN);
