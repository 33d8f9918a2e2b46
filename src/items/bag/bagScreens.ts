/*
 * Gives each view of the bag a function that opens it with items of the player in the world. The
 * table holds functions rather than results, so nothing is read from BagManager until a screen is
 * asked for. Some views are reached by an event, others by using an item or by calling the panel
 * itself.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { BagManager } from '../BagManager';
import { BagTabType } from '../BagTabType';
import { GiftPreDetailPanel } from '../shared/GiftPreDetailPanel';
import { PropAwardTip } from '../shared/PropAwardTip';
import { PropsComposePanel } from '../shared/PropsComposePanel';
import { ShowRewardPropPanel } from '../shared/ShowRewardPropPanel';

export const openBag = (page: BagTabType) => () =>
  GameDispatcher.getInstance().emit(EventName.OPEN_BAG_PANEL, { page });

/**
 * May return fewer than asked for if the first tab holds fewer items.
 */
const held = (count: number) => BagManager.getInstance().getTabItems(BagTabType.PROPS).slice(0, count);

/**
 * Takes the same path as the use button's check, so the item decides which view appears. If the
 * player has none, nothing opens.
 */
const use = (tid: number) => () => {
  const item = BagManager.getInstance().getPropsVoByTid(tid);
  if (item) BagManager.getInstance().checkUseProps(item);
};

/** The bag's views with the items of the sample player, for `?open=`. */
export const bagScreens = {
  bag: openBag(BagTabType.PROPS),
  bagEquip: openBag(BagTabType.EQUIP),
  bagUse: use(111001),
  bagDebris: use(254001),
  bagGift: use(200101),
  bagFeats: use(112001),
  bagSale: () => GameDispatcher.getInstance().emit(EventName.OPEN_BAG_SALE_PANEL, held(1)[0]),
  giftPreview: () => GiftPreDetailPanel.showTip(200002),
  rewards: () => ShowRewardPropPanel.showByPropsList(held(9)),
  awardTip: () => PropAwardTip.setPropsList(held(3)),
  generalObtained: () => PropsComposePanel.showTip(1010),
};
