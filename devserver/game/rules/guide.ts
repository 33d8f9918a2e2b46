import { C_MARK_GUIDE_STEP, M_GUIDE_STEP_LIST } from '#protocol';
import { on, type Rules, slice } from '../feature';

const LAST_STEP = 20;

const finishedSteps = slice(({ isRich }) => new Set(isRich ? Array(LAST_STEP + 1).keys() : []));

export const guideRules: Rules = {
  name: 'guide',
  login: (player) => player.send(M_GUIDE_STEP_LIST.of({ stepList: [...finishedSteps(player)] })),
  requests: [on(C_MARK_GUIDE_STEP, (player, { step }) => finishedSteps(player).add(step.value))],
};
