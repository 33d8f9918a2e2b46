import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { clock, Emitter, eventType, type Timeout } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import {
  BagType,
  GiftSubType,
  type M_BAG_INIT,
  type M_BAG_UPDATE,
  type PropBagSocketVo,
  PropsMaterialSubType,
  PropsType,
  UseEffectType,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { BagTabType } from './BagTabType';
import type { PropsComposeBaseVo } from './PropsComposeBaseVo';
import type { PropsSubType } from './PropsConfigVo';
import { PropsManager } from './PropsManager';
import { PropsVo } from './PropsVo';
import { RosterLimitUtil } from './RosterLimitUtil';

const word = languageTexts({ noSuchPlace: 100036, tooFewDebris: 100037 });

/** What one change list did. An item that moved is in `delList` as it was and in `addList` as it is. */
export interface BagChange {
  addList: PropsVo[];
  /** Their count grew. */
  plusList: PropsVo[];
  updateList: PropsVo[];
  delList: PropsVo[];
}

const SLICE_MS = 10;
const SLICE_PAUSE_MS = 34;

const noChange = (): BagChange => ({ addList: [], plusList: [], updateList: [], delList: [] });

const BELONGS_TO: Record<BagTabType, (item: PropsVo) => boolean> = {
  [BagTabType.PROPS]: (item) => !item.isEquip && !item.isStone && item.type !== PropsType.DEBRIS,
  [BagTabType.EQUIP]: (item) => item.isGeneralEquip || item.isSubGeneralEquip,
  [BagTabType.JEWEL]: (item) => item.isStone,
  [BagTabType.DEBRIS]: (item) => item.type === PropsType.DEBRIS,
  [BagTabType.HORSE]: (item) => item.isHorse,
  [BagTabType.GOD_EQUIP]: (item) => item.isGodEquip,
  [BagTabType.GOD_CLOTH]: (item) => item.isGodCloth,
};

const INVITING_TYPES: readonly number[] = [PropsType.GIFT, PropsType.MASTER_CARD, PropsType.SUB_MASTER_CARD];

/** The items in the player's bag, as the server last told them, and the rules of using one. */
export class BagManager extends Emitter {
  /** A full list is stored; true when it answers a tidy request. */
  static readonly BAG_INIT = eventType<boolean>('BAG_INIT');
  static readonly BAG_UPDATE = eventType<BagChange>('BAG_UPDATE');
  static readonly FLAG_VALUE_CHANGE = eventType<BagTabType>('FLAG_VALUE_CHANGE');

  /** By instance id. */
  readonly items = new Map<number, PropsVo>();
  /** The bag has changed since the window last asked for a tidy; the window clears it. */
  readonly isNeedTidyHash: Partial<Record<BagType, boolean>> = {};
  /** From a tidy request to the full list that answers it. */
  isSendTidy = false;

  private gCapacity = 0;
  private hasList = false;
  private nextSlice: Timeout | undefined;
  private readonly flags = new Map<BagTabType, number>();

  static getInstance(): BagManager {
    return singleton(BagManager);
  }

  get capacity(): number {
    return this.gCapacity;
  }

  get isFull(): boolean {
    return this.hasList && this.items.size >= this.gCapacity;
  }

  parseBagInitMsg({ capacity, list }: M_BAG_INIT): void {
    this.items.clear();
    this.gCapacity = capacity.value;
    for (const item of readItems(list)) this.items.set(item.id, item);
    this.initFinish(BagType.BAG);
  }

  /** Stores a long list in slices, from its end, and then announces it as a full list. It empties `records`. */
  delayInit(bagType: BagType, records: PropBagSocketVo[], cancelPending = false): void {
    if (cancelPending) this.nextSlice?.cancel();
    const end = clock.now + SLICE_MS;
    while (records.length > 0 && clock.now < end) {
      for (const item of readItems(records.splice(-1))) this.items.set(item.id, item);
    }
    if (records.length === 0) this.initFinish(bagType);
    else this.nextSlice = clock.setTimeout(() => this.delayInit(bagType, records), SLICE_PAUSE_MS);
  }

  private initFinish(bagType: BagType): void {
    if (!this.hasList) this.isNeedTidyHash[bagType] = true;
    this.hasList = true;
    const isTidied = this.isSendTidy;
    this.isSendTidy = false;
    this.emit(BagManager.BAG_INIT, isTidied);
    if (isTidied) this.emit(BagManager.BAG_UPDATE, noChange());
    this.updateBubbleFlag();
  }

  parseBagUpdateMsg({ updateList, delList }: M_BAG_UPDATE): void {
    if (!this.hasList) return;
    const change = noChange();
    for (const item of readItems(updateList)) this.store(item, change);
    for (const id of delList) {
      const item = this.items.get(id);
      if (item) change.delList.push(item);
      this.items.delete(id);
    }
    this.emit(BagManager.BAG_UPDATE, change);
    this.isNeedTidyHash[BagType.BAG] = true;
    this.updateBubbleFlag();
  }

  getPropsById(id: number): PropsVo | undefined {
    return this.items.get(id);
  }

  /** Of several stacks, one that has not expired. */
  getPropsVoByTid(tid: number): PropsVo | undefined {
    const stacks = this.getPropsListByTid(tid);
    return stacks.find((item) => !item.isExpired) ?? stacks.at(0);
  }

  getPropsListByTid(tid: number): PropsVo[] {
    return this.filter((item) => item.tid === tid);
  }

  /** Without a sub type, all of the type. */
  getPropListByType(type: number, subType?: PropsSubType): PropsVo[] {
    return this.filter((item) => item.type === type && (subType === undefined || item.subType === subType));
  }

  /** All stacks of a template together. */
  getPropsCountByTid(tid: number): number {
    let count = 0;
    for (const item of this.items.values()) if (item.tid === tid) count += item.count;
    return count;
  }

  /** The item at that place if the tab shows it. Throws for a place that the bag does not have. */
  getPropsByPos(pos: number, bagType: BagType = BagType.BAG, tab = BagTabType.PROPS): PropsVo | undefined {
    if (pos < 1 || pos > this.gCapacity) throw new RangeError(word('noSuchPlace'));
    return bagType === BagType.BAG ? this.getTabItems(tab).find((item) => item.pos === pos) : undefined;
  }

  /** What a tab shows, by place. Of two that claim one place only the lower id counts. */
  getTabItems(tab: BagTabType): PropsVo[] {
    return this.filter(({ pos }) => pos >= 1 && pos <= this.gCapacity)
      .sort((a, b) => a.pos - b.pos || a.id - b.id)
      .filter((item, index, sorted) => item.pos !== sorted[index - 1]?.pos && this.isCurTabType(item, tab));
  }

  isCurTabType(item: PropsVo, tab: BagTabType): boolean {
    return BELONGS_TO[tab]?.(item) ?? false;
  }

  checHasExpired(): boolean {
    return this.filter((item) => item.isExpired).length > 0;
  }

  /** Does what a tap on "use" does: asks for the use, or for the dialog that comes before it. */
  checkUseProps(item: PropsVo): void {
    const bus = GameDispatcher.getInstance();
    const rule = composeRuleOf(item);
    if (item.uiCode !== 0) requestUse(item, 1, true);
    else if (rule) compose(item, rule);
    else if (isChooseOneGift(item)) bus.emit(EventName.OPEN_PROPS_GIFT_PANEL, { propsVo: item });
    else if (isFeatsCard(item)) bus.emit(EventName.OPEN_PROPS_CARD_PANEL, { propsVo: item });
    else if (item.isCanUseMore && item.count > 1) bus.emit(EventName.OPEN_BAG_USE_PANEL, item);
    else requestUse(item, 1, false);
  }

  canCompose(item: PropsVo | undefined): boolean {
    const rule = item && composeRuleOf(item);
    if (!item || !rule || item.count < rule.count) return false;
    if (rule.isMaster) return !RosterLimitUtil.isMasterFull;
    return !rule.isSubMaster || (isSubMasterOpen(false) && !RosterLimitUtil.isSubMasterFull);
  }

  /** A gift or a card that can be used now. */
  canUseProps(item: PropsVo | undefined): boolean {
    if (!item || !INVITING_TYPES.includes(item.type)) return false;
    return item.useLvl <= RoleManager.getInstance().roleInfo.playerLvl && !item.isExpired;
  }

  /** The flag of god armour is set by `GodClothController`, whose rule reads the bag. */
  updateBubbleFlag(): void {
    const items = [...this.items.values()];
    this.setFlagValue(BagTabType.PROPS, Number(items.some((item) => this.canUseProps(item))));
    this.setFlagValue(BagTabType.DEBRIS, Number(items.some((item) => this.canCompose(item))));
  }

  setFlagValue(tab: BagTabType, value: number): void {
    if (value === this.getFlagValue(tab)) return;
    this.flags.set(tab, value);
    this.emit(BagManager.FLAG_VALUE_CHANGE, tab);
  }

  getFlagValue(tab: BagTabType): number {
    return this.flags.get(tab) ?? 0;
  }

  private filter(test: (item: PropsVo) => boolean): PropsVo[] {
    return [...this.items.values()].filter(test);
  }

  private store(item: PropsVo, change: BagChange): void {
    const old = this.items.get(item.id);
    this.items.set(item.id, item);
    if (!old) change.addList.push(item);
    else if (old.count < item.count) change.plusList.push(item);
    else if (old.pos === item.pos) change.updateList.push(item);
    else {
      change.delList.push(old);
      change.addList.push(item);
    }
  }
}

/** Leaves out what this client has no template for: the server may be newer. */
function readItems(records: readonly PropBagSocketVo[]): PropsVo[] {
  return records.flatMap((record) => {
    if (PropsManager.getInstance().getPropConfigData(record.tid)) {
      return Object.assign(new PropsVo().setPropBagMsgData(record), { bagType: BagType.BAG });
    }
    log.warn(`The bag holds the unknown item ${record.tid}`);
    return [];
  });
}

const composeRuleOf = ({ type, tid }: PropsVo) =>
  type === PropsType.DEBRIS ? PropsManager.getInstance().getPropsComposeBaseVo(tid) : undefined;

const isChooseOneGift = ({ type, subType, effectType }: PropsVo) =>
  type === PropsType.GIFT && subType === GiftSubType.PROPS && effectType === UseEffectType.ADD_SELECT_PROPS_GIFT;

const isFeatsCard = ({ type, subType, effectType }: PropsVo) =>
  type === PropsType.NORMAL &&
  subType === PropsMaterialSubType.FEATS_CARD &&
  effectType === UseEffectType.ADD_MASTER_FEATS;

const isSubMasterOpen = (showMessage: boolean) =>
  FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_SUB_MASTER, showMessage);

function requestUse({ id }: PropsVo, count: number, isJumpView: boolean): void {
  GameDispatcher.getInstance().emit(EventName.USE_PROP_BY_ID, { id, count, userId: 0, isJumpView });
}

function compose(debris: PropsVo, rule: PropsComposeBaseVo): void {
  if (debris.count < rule.count) Message.show(word('tooFewDebris'));
  else if (rule.isEquip || rule.isHorse) GameDispatcher.getInstance().emit(EventName.OPEN_BAG_DEBRIS_USE_PANEL, debris);
  else if (!rule.isSubMaster || isSubMasterOpen(true)) requestUse(debris, rule.count, false);
}
