import { MasterManager } from '#generals/data/MasterManager';
import { PropsType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { ItemTips } from '#ui/util/ItemTips';
import { PropsManager } from '../PropsManager';
import { PropsVo } from '../PropsVo';
import { GiftPreDetailPanel } from '../shared/GiftPreDetailPanel';
import { word } from './cardTexts';

/** The button of an item's card that leads to what the item stands for. */
export interface ItemDetail {
  label: string;
  open(): void;
}

/** Nothing for an item that stands for itself, or for a general whom the tables lack. */
export function detailOf({ type, tid, effectList: [givenTid = 0] }: PropsVo): ItemDetail | undefined {
  const rule = type === PropsType.DEBRIS ? PropsManager.getInstance().getPropsComposeBaseVo(tid) : undefined;
  const product = rule && rule.composeTid > 0 ? rule : undefined;
  if (product?.isHorse) {
    return { label: word('mountDetails'), open: () => ItemTips.open('horse', new PropsVo(product.composeTid)) };
  }
  // The others are panels, which would open beneath that of the rewards.
  if (ItemTips.isRewardPanelShown) return undefined;
  if (type === PropsType.MASTER_CARD) return generalDetail(givenTid);
  if (type === PropsType.SUB_MASTER_CARD) return subGeneralDetail(givenTid);
  if (type === PropsType.GIFT) return { label: word('giftPreview'), open: () => GiftPreDetailPanel.showTip(tid) };
  if (product?.isMaster) return generalDetail(product.composeTid);
  return product?.isSubMaster ? subGeneralDetail(product.composeTid) : undefined;
}

function generalDetail(tid: number): ItemDetail | undefined {
  const general = MasterManager.getInstance().getMasterConfigVo(tid);
  return general && { label: word('generalDetails'), open: () => ItemTips.open('master', general) };
}

function subGeneralDetail(tid: number): ItemDetail | undefined {
  const subGeneral = SubMasterManager.getInstance().getSubMasterConfigVo(tid);
  return subGeneral && { label: word('subGeneralDetails'), open: () => ItemTips.open('subMaster', subGeneral) };
}
