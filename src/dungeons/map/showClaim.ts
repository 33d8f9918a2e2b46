import { PropsVo } from '#items/PropsVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import type { M_GAIN_DUP_TAOFA_AWARD } from '#protocol';

const GRANTED = 1;

/** Shows what the claim of a tier or a box has brought. False when it was refused. */
export function showClaim({ result, awardList }: Pick<M_GAIN_DUP_TAOFA_AWARD, 'result' | 'awardList'>): boolean {
  if (result.value !== GRANTED) return false;
  ShowRewardPropPanel.showByPropsList(PropsVo.fromAwards(awardList));
  return true;
}
