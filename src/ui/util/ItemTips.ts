import { singleton } from '#core/lib/singleton';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import type { PropsVo } from '#items/PropsVo';
import { PropsType, UseEffectType } from '#protocol';
import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import type { AlignType } from '../base/AlignType';

/** What the opener of each kind of card is given. */
interface TipArguments {
  props: [item: PropsVo, showLink: boolean];
  equip: [item: PropsVo];
  horse: [item: PropsVo];
  godEquip: [item: PropsVo];
  godCloth: [item: PropsVo];
  master: [general: MasterConfigVo | MasterVo];
  /** `x` and `y` are on the stage. */
  skill: [skillId: number, x: number, y: number, align: AlignType];
  subMaster: [subGeneral: SubMasterConfigVo, menuKind?: number];
}

type TipOpeners = { [Kind in keyof TipArguments]?: (...args: TipArguments[Kind]) => void };

class Registered {
  openers: TipOpeners = {};
  isRewardPanelShown = () => false;
}

/** Opens the tooltip card that fits an item. The cards contain item cells, so their features enter them here in `install`. */
export class ItemTips {
  static get isRewardPanelShown(): boolean {
    return singleton(Registered).isRewardPanelShown();
  }

  static register(openers: TipOpeners): void {
    Object.assign(singleton(Registered).openers, openers);
  }

  /** Says how to find out whether the panel of obtained rewards is on the stage. */
  static registerRewardPanel(isShown: () => boolean): void {
    singleton(Registered).isRewardPanelShown = isShown;
  }

  /** Opens one kind of card. */
  static open<Kind extends keyof TipArguments>(kind: Kind, ...args: TipArguments[Kind]): void {
    const opener: TipOpeners[Kind] = singleton(Registered).openers[kind];
    opener?.(...args);
  }

  /** Opens the card of the item's kind. With `showLink` a plain item's card offers the ways to obtain it. */
  static show(item: PropsVo, showLink = true): void {
    if (item.isEquip) showEquipment(item);
    else if (item.type === PropsType.MASTER_CARD || item.type === PropsType.SUB_MASTER_CARD) showGeneralCard(item);
    else ItemTips.open('props', item, showLink);
  }
}

function showEquipment(item: PropsVo): void {
  if (item.isHorse) ItemTips.open('horse', item);
  else if (item.isGeneralEquip || item.isSubGeneralEquip) ItemTips.open('equip', item);
  else if (item.isGodEquip) ItemTips.open('godEquip', item);
  else if (item.isGodCloth) ItemTips.open('godCloth', item);
}

function showGeneralCard(card: PropsVo): void {
  const [tid = 0] = card.effectList;
  if (ItemTips.isRewardPanelShown) {
    ItemTips.open('props', card, true);
  } else if (card.type === PropsType.MASTER_CARD && card.effectType === UseEffectType.ADD_GENERAL) {
    const general = MasterManager.getInstance().getMasterConfigVo(tid);
    if (general) ItemTips.open('master', general);
  } else if (card.type === PropsType.SUB_MASTER_CARD && card.effectType === UseEffectType.ADD_SUB_MASTER) {
    const subGeneral = SubMasterManager.getInstance().getSubMasterConfigVo(tid);
    if (subGeneral) ItemTips.open('subMaster', subGeneral);
  }
}
