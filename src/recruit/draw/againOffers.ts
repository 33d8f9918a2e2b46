/*
 * Works out what a result offers for a further draw: which button picture, which item and what
 * cost text. `paidOffer` builds the common form, and the functions after it feed it from a pub's
 * settings, changing the cost where nothing is held or a draw is free.
 */
import { BagManager } from '#items/BagManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { PubConfigVo } from '../data/PubConfigVo';
import type { PubManagerBase } from '../data/PubManagerBase';
import { word } from '../pubTexts';
import { drawWord } from './drawTexts';

/** What a result shows of drawing again: the button's picture, and the cost as markup beside its item, if any. */
export interface AgainOffer {
  readonly picture: string;
  readonly cost: string;
  readonly material?: number;
}

export const paidOffer = (picture: string, material: number, count: number): AgainOffer => ({
  picture,
  material,
  cost: `x${count}`,
});

export function recruitAllOffer({ material }: PubConfigVo): AgainOffer {
  // The number held is both the cost shown and the test: 7 held gives `x7`, while 0 keeps the item
  // but swaps `x0` for a red notice.
  const held = BagManager.getInstance().getPropsCountByTid(material);
  const offer = paidOffer('pubSkin_json.btn_buy_all_png', material, held);
  return held > 0 ? offer : { ...offer, cost: HtmlUtil.color(word('noneHeld'), ColorUtil.RED_STR) };
}

export function oneDrawOffer({ id, material, onceNum }: PubConfigVo, manager: PubManagerBase): AgainOffer {
  const picture = 'pubSkin_json.btn_again_one_png';
  // A free draw carries no `material`, so no item stands beside its word.
  if (manager.getRemainFreeTimes(id) === 0) return paidOffer(picture, material, onceNum);
  return { picture, cost: HtmlUtil.green(drawWord('free')) };
}

export const tenDrawOffer = ({ material, tenNum }: PubConfigVo) =>
  paidOffer('pubSkin_json.btn_again_ten_png', material, tenNum);
