/*
 * Answers the requests for a general's rank, his fetters and his adviser. Each of the three raises
 * tests its conditions first and returns a refusal before anything has changed; only then does it
 * take the price, if there is one, alter the general through `changeGeneral` and report the new
 * level. The fourth request only reads: it sends what the adviser gives now and would give one
 * level higher.
 */
import {
  C_COUNSELLOR_ATTR_LIST,
  C_COUNSELLOR_LEVEL_UP,
  C_GENERAL_OFFICER,
  C_JB_LEVEL_UP,
  M_COUNSELLOR_ATTR_LIST,
  M_COUNSELLOR_LEVEL_UP,
  M_GENERAL_OFFICER,
  M_JB_LEVEL_UP,
} from '#protocol';
import { adviserRows } from '../../../content/generals/bonds';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import type { Player } from '../../Player';
import { adviserAttributes } from './attributes';
import type { General } from './General';
import { fettersOf, nextRank, rankGains } from './records';
import { changeGeneral, charge, onGeneral, ownsTemplate, type Refusal } from './roster';

function promote(player: Player, general: General): Refusal {
  const row = nextRank(general);
  if (!row) return REFUSAL.atTop;
  if (general.merit < row.feats) return REFUSAL.lowMerit;
  // Merit is no part of the attribute formula, so it can be lowered outside `changeGeneral`; the
  // rank does count and is raised inside.
  general.merit -= row.feats;
  changeGeneral(player, general, () => general.rank++);
  // Read after the raise, so the reply carries the new rank and the merit that is left, and
  // `rankGains` starts from the new rank.
  const { id, rank, merit } = general;
  player.send(M_GENERAL_OFFICER.of({ id, step: rank, stepExp: merit, officerAttrList: rankGains(general) }));
}

function raiseFetter(player: Player, general: General, { jbId }: C_JB_LEVEL_UP): Refusal {
  const fetter = fettersOf(general).find(({ id }) => id === jbId.value);
  // A fetter that this general does not have ends here too, because the optional chain yields
  // undefined. Otherwise the player must own every template it names.
  if (!fetter?.generals.every((tid) => ownsTemplate(player, tid))) return REFUSAL.fetterIncomplete;
  // A missing fetter counts as -1, so the first raise brings it to level 0 and not to 1.
  const newLevel = (general.fetters[fetter.id] ?? -1) + 1;
  if (newLevel > fetter.topLevel) return REFUSAL.atTop;
  // Here the result goes out before the change, unlike in the other raises of this group.
  player.send(M_JB_LEVEL_UP.of({ id: general.id, jbId: fetter.id, newLevel }));
  changeGeneral(player, general, () => Object.assign(general.fetters, { [fetter.id]: newLevel }));
}

const adviserRow = ({ tid }: General, level: number) =>
  adviserRows[tid].counsellor_skill.find((row) => row.level === level);

function pushAdviserAttributes(player: Player, general: General): undefined {
  const { id, adviser } = general;
  // At the last level there is no next row, and the client gets an empty upgrade list.
  const upgradeList = adviserRow(general, adviser + 1) ? adviserAttributes(adviser + 1) : [];
  player.send(M_COUNSELLOR_ATTR_LIST.of({ id, nowList: adviserAttributes(adviser), upgradeList }));
}

/** The price stands on the level that is left. */
function raiseAdviser(player: Player, general: General): Refusal {
  // The level being left supplies the star condition and the price, the next one the skill to
  // report. Without a next row the adviser is at the top.
  const [row, next] = [0, 1].map((ahead) => adviserRow(general, general.adviser + ahead));
  if (!row || !next) return REFUSAL.atTop;
  if (general.awaken < row.awake) return REFUSAL.lowAwaken;
  // Both items go into one `charge` call, after the checks that could still refuse for another
  // reason.
  const refusal = charge(player, row.up_item1, row.up_item2);
  if (refusal) return refusal;
  changeGeneral(player, general, () => general.adviser++);
  player.send(M_COUNSELLOR_LEVEL_UP.of({ id: general.id, newLvl: next.level, counsellorSkill: next.skill }));
  pushAdviserAttributes(player, general);
}

export const bondRequests = [
  onGeneral(C_GENERAL_OFFICER, promote),
  onGeneral(C_JB_LEVEL_UP, raiseFetter),
  onGeneral(C_COUNSELLOR_LEVEL_UP, raiseAdviser),
  onGeneral(C_COUNSELLOR_ATTR_LIST, pushAdviserAttributes),
];
