import { RoleManager } from '#core/role/RoleManager';
import { MeleeCityType, MeleeGeneralState } from '#protocol';
import type { MeleeFightVo } from '../MeleeFightVo';
import { MeleeManager } from '../MeleeManager';

/** What the player can order at the city whose fight he watches. */
export const MeleeOrderType = { STRIKE: 1, SOLO: 2, DIVIDE: 3, RETREAT: 4 } as const;
export type MeleeOrderType = (typeof MeleeOrderType)[keyof typeof MeleeOrderType];

const { PRE, WAIT } = MeleeGeneralState;

const isOwn = ({ playerId }: MeleeFightVo) => playerId === RoleManager.getInstance().roleInfo.playerID;
const waits = ({ state }: MeleeFightVo) => state === WAIT;

/** The player has a general among the defenders. */
export const isDefPlayer = () => MeleeManager.getInstance().defFightList.some(isOwn);

/** The player's generals who can carry the order out. A copy takes none: it has its general's id. */
export function whoCan(order: MeleeOrderType): readonly MeleeFightVo[] {
  const melee = MeleeManager.getInstance();
  const { attFightList, defFightList } = melee;
  const [attackers, defenders] = [attFightList, defFightList].map((line) =>
    line.filter((fighter) => isOwn(fighter) && fighter.isDivide !== 1),
  );
  switch (order) {
    case MeleeOrderType.STRIKE:
      return melee.getCityVo(melee.fightCityId)?.type === MeleeCityType.GATE ? attackers.filter(waits) : [];
    case MeleeOrderType.SOLO:
      return [
        ...(defFightList.some(waits) ? attackers.filter(waits) : []),
        ...(attFightList.some(waits) ? defenders.filter(waits) : []),
      ];
    case MeleeOrderType.DIVIDE:
      return [...attackers, ...defenders].filter(waits);
    case MeleeOrderType.RETREAT:
      return [...attackers, ...defenders].filter((fighter) => waits(fighter) || fighter.state === PRE);
  }
}
