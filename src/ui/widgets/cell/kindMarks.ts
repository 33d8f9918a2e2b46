import { languageTexts } from '../../util/languageTexts';
// The tags in the corners of an item cell that say what its item is.

import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import { PropsConst } from '#items/PropsConst';
import { PropsManager } from '#items/PropsManager';
import type { PropsVo } from '#items/PropsVo';
import { DebrisSubType, PRIVILEGE_TYPE, PropsType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { PrivilegeManager } from '#welfare/privilege/PrivilegeManager';
import { Label } from '../Label';
import { CELL_SIZE, type CellMark } from './CellMark';

const word = languageTexts({ privilege: 100302 });

const general = (tid = 0) => MasterManager.getInstance().getMasterConfigVo(tid);
const subGeneral = (tid = 0) => SubMasterManager.getInstance().getSubMasterConfigVo(tid);

/** The general or sub-general that a card or debris gives. */
function generalOf({ tid, type, subType, effectList }: PropsVo): { masterType: number } | undefined {
  if (type === PropsType.MASTER_CARD) return general(effectList[0]);
  if (type === PropsType.SUB_MASTER_CARD) return subGeneral(effectList[0]);
  if (type !== PropsType.DEBRIS) return undefined;
  const rule = PropsManager.getInstance().getPropsComposeBaseVo(tid);
  if (subType === DebrisSubType.MASTER && rule?.isMaster) return general(rule.composeTid);
  if (subType === DebrisSubType.SUB_MASTER && rule?.isSubMaster) return subGeneral(rule.composeTid);
  return undefined;
}

export const generalKindMark: CellMark = {
  isShown: (item) => generalOf(item) !== undefined,
  build(box) {
    const tag = box.add(new Image());
    return (item) => {
      tag.source = `master_json.masterType_icon_${generalOf(item)?.masterType}_png`;
    };
  },
};

export const subGeneralMark: CellMark = {
  isShown: (item) => item.type === PropsType.SUB_MASTER_CARD,
  build(box) {
    box.add(new Image('master_2_json.subMasterFlag_png'), { x: 70, y: 6 });
  },
};

/** On the player's experience, while a privilege card doubles it. */
export const privilegeMark: CellMark = {
  isShown: (item) =>
    item.tid === PropsConst.MASTER_EXP && PrivilegeManager.getInstance().isHasActive(PRIVILEGE_TYPE.PLAYER),
  build(box) {
    box.add(new Image('iconSkin_json.icon_2_png'), { x: CELL_SIZE, scaleX: -1 });
    box.add(new Label(word('privilege')), { x: 82, y: 2, size: 20, rotation: 45 });
  },
};
