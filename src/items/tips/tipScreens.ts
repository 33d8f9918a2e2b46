/*
 * Maps screen names to functions that open a sample card. Nothing is looked up until such a
 * function is called, so loading the module needs no player data. The entries that show something
 * the sample general owns open nothing when he lacks it.
 */
import { stage } from '#engine';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { BagType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { AlignType } from '#ui/base/AlignType';
import { ItemTips } from '#ui/util/ItemTips';
import { PropsVo } from '../PropsVo';

const SAMPLE_GENERAL = 1001;

const template = (tid: number) => () => ItemTips.show(new PropsVo(tid));

const worn = (slot: number) => () => {
  const item = RoleEquipManager.getInstance().getEquipByPos(SAMPLE_GENERAL, slot);
  // `bagType` is written to a clone, so the worn item held by the manager keeps its own.
  if (item) ItemTips.show(Object.assign(item.clone(), { bagType: BagType.MASTER_VIEW }));
};

/** One card of each kind with the things of the sample player, for `?open=`. */
export const tipScreens = {
  propsTips: template(260002),
  equipTips: worn(1),
  horseTips: worn(5),
  godEquipTips: template(170002),
  godClothTips: template(180002),
  skillTips: () => ItemTips.open('skill', 5401, stage.width / 2, stage.height / 2, AlignType.Bottom),
  subMasterTips() {
    const subGeneral = SubMasterManager.getInstance().getVoByMasterId(SAMPLE_GENERAL);
    if (subGeneral) ItemTips.open('subMaster', subGeneral, 3);
  },
};
