// The tags in the corners of an item cell that say what its item is.

import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import { PropsManager } from '#items/PropsManager';
import type { PropsVo } from '#items/PropsVo';
import { DebrisSubType, PropsType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import type { CellMark } from './CellMark';

const general = (tid = 0) => MasterManager.getInstance().getMasterConfigVo(tid);
const subGeneral = (tid = 0) => SubMasterManager.getInstance().getSubMasterConfigVo(tid);

/** The general or sub-general that a card or debris gives. */
function generalOf({ tid, type, subType, effectList }: PropsVo): { masterType: number } | undefined {
  // A card names its general in the first entry of `effectList`, so the card's own `tid` plays no
  // part here.
  if (type === PropsType.MASTER_CARD) return general(effectList[0]);
  if (type === PropsType.SUB_MASTER_CARD) return subGeneral(effectList[0]);
  if (type !== PropsType.DEBRIS) return undefined;
  // Debris is looked up by its own `tid`, and the rule's `composeTid` leads to the general. Both
  // the subtype and the rule's flag must agree; with no rule the result is undefined and no tag
  // shows.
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
      // Looks the general up anew for the item passed in, so one image can serve successive items.
      // `isShown` must have accepted the item, or the source name would contain "undefined".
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
