import type { Screen } from '#core/app/Feature';
import { ReviewSide } from '../FightConst';
import { FightController } from '../FightController';
import { sampleFight } from './sampleFight';

const ARMIES = { attack: { tid: 1004, adviserSkill: 2401 }, defense: { tid: 1002, adviserSkill: 2421 } };

function fightScreen(isReview: number): Screen {
  return {
    open: () => FightController.getInstance().onRespPreFightMsgHandler(sampleFight({ ...ARMIES, isReview })),
    leave: () => FightController.getInstance().endBattle(),
  };
}

/** The server knows nothing of these fights: it refuses the report of the live one, which ends with that notice. */
export const fightScreens = {
  fight: fightScreen(ReviewSide.NONE),
  reviewAttacker: fightScreen(ReviewSide.ATTACKER),
  reviewDefender: fightScreen(ReviewSide.DEFENDER),
};
