import { MasterManager } from '#generals/data/MasterManager';
import { PropsType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { ItemTips } from '#ui/util/ItemTips';
import { PropsManager } from '../PropsManager';
import { PropsVo } from '../PropsVo';
import { GiftPreDetailPanel } from '../shared/GiftPreDetailPanel';

/** The button of an item's card that leads to what the item stands for. */
export interface ItemDetail {
  labelId: number;
  open(): void;
}

/** Nothing for an item that stands for itself, or for a general whom the tables lack. */
export function detailOf({ type, tid, effectList: [givenTid = 0] }: PropsVo): ItemDetail | undefined {
  if (type === PropsType.MASTER_CARD) return generalDetail(givenTid);
  if (type === PropsType.SUB_MASTER_CARD) return subGeneralDetail(givenTid);
  if (type === PropsType.GIFT) return { labelId: 101602, open: () => GiftPreDetailPanel.showTip(tid) };
  const rule = type === PropsType.DEBRIS && PropsManager.getInstance().getPropsComposeBaseVo(tid);
  if (!rule || rule.composeTid <= 0) return undefined;
  if (rule.isMaster) return generalDetail(rule.composeTid);
  if (rule.isSubMaster) return subGeneralDetail(rule.composeTid);
  return rule.isHorse
    ? { labelId: 101601, open: () => ItemTips.open('horse', new PropsVo(rule.composeTid)) }
    : undefined;
}

function generalDetail(tid: number): ItemDetail | undefined {
  const general = MasterManager.getInstance().getMasterConfigVo(tid);
  return general && { labelId: 1381, open: () => ItemTips.open('master', general) };
}

function subGeneralDetail(tid: number): ItemDetail | undefined {
  const subGeneral = SubMasterManager.getInstance().getSubMasterConfigVo(tid);
  return subGeneral && { labelId: 101600, open: () => ItemTips.open('subMaster', subGeneral) };
}
