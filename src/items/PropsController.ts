/*
 * Connects the bag to the server and to the player. Messages fill `BagManager`, and events become
 * use or sale requests. A use passes `checkUseProps`, which refuses it, opens a screen instead, or
 * lets `sendUse` send it. Gains that can be worked out beforehand are shown as soon as the request
 * is sent; the results of composing and of general cards are shown when their messages arrive.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { ItemUse } from '#core/app/events/items';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { MasterManager } from '#generals/data/MasterManager';
import {
  BagType,
  C_BAG_ITEM_SALE,
  C_USE_BY_ID,
  C_USE_BY_TID,
  M_BAG_INIT,
  M_BAG_UPDATE,
  M_GENERAL_CARD_USE,
  M_ITEM_COMPOSE,
  M_SUB_GENERAL_CARD_USE,
  PropsType,
  UseEffectType,
} from '#protocol';
import { SubMasterGetPanel } from '#subgenerals/shared/SubMasterGetPanel';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { BagManager } from './BagManager';
import { PropsConst } from './PropsConst';
import { PropsManager } from './PropsManager';
import { PropsVo } from './PropsVo';
import { RosterLimitUtil } from './RosterLimitUtil';
import { PropsComposePanel } from './shared/PropsComposePanel';
import { ShowRewardPropPanel } from './shared/ShowRewardPropPanel';

const word = languageTexts({
  expired: 101256,
  levelTooLow: 101257,
  cannotCompose: 101258,
  needsDebris: [101259, 101488],
  bagFull: 101260,
  generalsFull: [101261, 101488],
  subGeneralsFull: [101262, 101488],
});

/** Fills the bag from the server, checks and sends the use and the sale of items, and shows what a use gives. */
export class PropsController extends Controller {
  private readonly bag = BagManager.getInstance();

  static getInstance(): PropsController {
    return singleton(PropsController);
  }

  protected override listNotification(): void {
    this.on(EventName.USE_PROP_BY_ID, ({ data }) => {
      const item = this.bag.getPropsById(data.id);
      // The stack may have shrunk while the player chose a count.
      const count = Math.min(data.count, item?.count ?? 0);
      this.checkUseProps(item, { ...data, count }, false);
    });
    // The count is passed on as asked, without the comparison with the stack that a use by id
    // gets.
    this.on(EventName.USE_PROP_BY_TID, ({ data }) =>
      this.checkUseProps(this.bag.getPropsVoByTid(data.tid), data, true),
    );
    this.on(EventName.SEND_ITEM_SELL, ({ data: { id, count } }) =>
      this.socket.send(C_BAG_ITEM_SALE.of({ id, count: Math.min(count, PropsConst.MAX_REQUEST_COUNT) })),
    );
    // Some gifts wait for a level.
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_LVL, this.bag.updateBubbleFlag, this.bag);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_BAG_INIT, (list) => list.type.value === BagType.BAG && this.bag.parseBagInitMsg(list));
    this.onMsgAfterConfig(
      M_BAG_UPDATE,
      (change) => change.type.value === BagType.BAG && this.bag.parseBagUpdateMsg(change),
    );
    this.onMsg(M_ITEM_COMPOSE, this.showComposed);
    this.onMsg(M_GENERAL_CARD_USE, ({ generalTid, isHad }) => PropsComposePanel.showTip(generalTid, isHad.value));
    this.onMsg(M_SUB_GENERAL_CARD_USE, ({ subGeneralTid, isHad }) =>
      SubMasterGetPanel.showTip(subGeneralTid, isHad.value),
    );
  }

  /**
   * The refusals come first, so an expired item doesn't open its screen either. When a screen is
   * opened nothing is sent and `onSent` isn't called.
   */
  private checkUseProps(item: PropsVo | undefined, use: ItemUse, isByTid: boolean): void {
    if (!item) return;
    const refusal = refusalOf(item, use.count);
    if (refusal !== undefined) Message.show(refusal);
    else if (use.isJumpView && OpenLinkUtil.checkHasOpenCode(item.uiCode)) {
      OpenLinkUtil.open(item.uiCode, { tid: item.tid, id: item.id });
    } else this.sendUse(item, use, isByTid);
  }

  private sendUse(item: PropsVo, { count: asked, userId: target, onSent }: ItemUse, isByTid: boolean): void {
    const count = carriedCount(item, asked);
    const request = isByTid
      ? C_USE_BY_TID.of({ tid: item.tid, target, count })
      : C_USE_BY_ID.of({ id: item.id, target, count });
    // When `send` reports failure, no gain is shown and `onSent` isn't called. Otherwise `onSent`
    // gets the count that was sent, which can be lower than the count asked for.
    if (!this.socket.send(request)) return;
    showExpectedGain(item, count);
    onSent?.(count);
  }

  private showComposed({ itemTid, num, generalTid }: M_ITEM_COMPOSE): void {
    const rule = composeRule(itemTid);
    if (!rule) return;
    // Emitted before the kinds are told apart, so listeners hear of it even where nothing is shown
    // below.
    this.dispatcher.emit(EventName.ITEM_COMPOSED, { tid: itemTid });
    // With 0 in the rule the message says which general was drawn; if that is 0 too, no tip
    // follows.
    const joined = rule.composeTid > 0 ? rule.composeTid : generalTid;
    if (rule.isEquip || rule.isHorse) ShowRewardPropPanel.showByTids(Array(num.value).fill(rule.composeTid));
    else if (rule.isMaster && joined > 0) PropsComposePanel.showTip(joined, 0);
    else if (rule.isSubMaster && joined > 0) SubMasterGetPanel.showTip(joined, 0);
  }
}

const composeRule = (debrisTid: number) => PropsManager.getInstance().getPropsComposeBaseVo(debrisTid);

/**
 * The first reason that applies is the one shown, so the order of the checks matters. Undefined
 * means that the use may go on. Past the level check only debris can be refused.
 */
function refusalOf(item: PropsVo, count: number): string | undefined {
  if (item.isExpired) return word('expired');
  if (item.useLvl > RoleManager.getInstance().roleInfo.playerLvl) return word('levelTooLow');
  if (item.type !== PropsType.DEBRIS) return undefined;
  const rule = composeRule(item.tid);
  if (!rule) return word('cannotCompose');
  // With 30 pieces needed, 29 are refused and 30 pass; larger counts are cut to whole compositions
  // in `carriedCount`.
  if (count < rule.count) return word('needsDebris', rule.count);
  if (BagManager.getInstance().isFull) return word('bagFull');
  if (rule.isMaster && RosterLimitUtil.isMasterFull) return word('generalsFull', RosterLimitUtil.maxMasters);
  if (rule.isSubMaster && RosterLimitUtil.isSubMasterFull)
    return word('subGeneralsFull', RosterLimitUtil.maxSubMasters);
  return undefined;
}

/** As much as one request carries. Debris goes in whole compositions. */
function carriedCount({ type, tid }: PropsVo, asked: number): number {
  // Other items, a missing rule and a rule with count 0 all fall back to a unit of 1, so the
  // remainder below is never taken by 0. With a unit of 30 and 40000 asked, `most` is 32767 and
  // 32767 % 30 is 7, so 32760 go out.
  const unit = (type === PropsType.DEBRIS && composeRule(tid)?.count) || 1;
  const most = Math.min(asked, PropsConst.MAX_REQUEST_COUNT);
  return most - (most % unit);
}

/** Without waiting for the reply, which names no gain for these. */
function showExpectedGain({ effectType, effectList }: PropsVo, count: number): void {
  // What the two numbers mean depends on the effect: a general's id, an amount, or a kind of money
  // followed by its amount. A money item that gives 500, used three times, shows 1500.
  const [first, second] = effectList;
  if (effectList.length === 0) return;
  if (effectType === UseEffectType.ADD_GENERAL) showExpectedGeneral(first);
  else if (effectType === UseEffectType.ADD_VIP_EXP) showGain(PropsConst.VIP_EXP, first * count);
  else if (effectType === UseEffectType.ADD_MONEY && effectList.length > 1) {
    const tid = MoneyUtil.getMoneyTidByType(first);
    if (tid >= 0) showGain(tid, second * count);
  }
}

/** The first copy of a general has its template's id; a second one turns into debris. */
function showExpectedGeneral(tid: number): void {
  // The roster below is read right after sending, before a reply can add the general, so it still
  // tells whether the player had one before this use.
  const debris = PropsManager.getInstance().getPropsTargetVo(tid);
  if (!MasterManager.getInstance().getMasterVoById(tid)) PropsComposePanel.showTip(tid, 0);
  else if (debris) showGain(debris.tid, debris.count);
}

function showGain(tid: number, count: number): void {
  ShowRewardPropPanel.showByPropsList([new PropsVo(tid, count)]);
}
