// The armies of the tutorial's battle.
import { RoleManager } from '#core/role/RoleManager';
import { BattleSide } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import { CountryWarConst } from '../CountryWarConst';
import { GuideArmyVo } from './GuideArmyVo';

export const word = languageTexts({
  owner: 100318,
  leftGuard: 100319,
  vanguard: 100320,
  rightGuard: 100321,
  centre: 100322,
  riders: 100323,
  archers: 100324,
  spears: 100325,
  rearGuard: 100326,
  attackers: 100327,
  garrison: 100328,
  bodyguard: 100330,
  wardens: 100331,
});

type Name = Parameters<typeof word>[0];

const { ATTACK, DEFENSE } = BattleSide;
const ATTACK_CELL = 1;
const DEFENCE_CELL = CountryWarConst.MAX_COL;
/** The lane on which the player fights, and the city guard awaits him. */
const MIDDLE_ROW = 2;
const PLAYER_LOOK = 1038;
const GUARD_ID = 888;
const PLAYER_ID = 999;

/** Those of the attackers and of the three strong defenders, and those of the rest. */
export const STRONG = { hp: 100_000, power: 25_000 };
export const WEAK = { hp: 50_000, power: 8000 };

/** By lane, in the order of their coming. */
const ATTACKERS: readonly (readonly [id: number, look: number, name: Name][])[] = [
  [
    [1, 1009, 'leftGuard'],
    [2, 1055, 'vanguard'],
    [3, 1001, 'rightGuard'],
  ],
  [
    [4, 1002, 'centre'],
    [5, 1008, 'riders'],
  ],
  [
    [6, 1011, 'archers'],
    [7, 1054, 'spears'],
    [8, 1053, 'rearGuard'],
  ],
];
const WEAK_DEFENDERS = 9;
/** The last defender of each lane. */
const CHAMPIONS: readonly (readonly [id: number, look: number, name: Name])[] = [
  [19, 1037, 'vanguard'],
  [29, 1004, 'owner'],
  [39, 1038, 'bodyguard'],
];

const anySoldier = () => (Math.random() < 0.5 ? 1018 : 1038);

const attacker = (id: number, look: number, name: string, row: number) =>
  new GuideArmyVo(id, ATTACK, STRONG.hp, STRONG.power, look, name, word('attackers'), row, ATTACK_CELL);

const defender = (id: number, { hp, power }: typeof WEAK, look: number, name: Name, row: number, guild: Name) =>
  new GuideArmyVo(id, DEFENSE, hp, power, look, word(name), word(guild), row, DEFENCE_CELL);

export const listAttackers = (): GuideArmyVo[][] =>
  ATTACKERS.map((queue, index) => queue.map(([id, look, name]) => attacker(id, look, word(name), index + 1)));

export const listDefenders = (): GuideArmyVo[][] =>
  CHAMPIONS.map(([lastId, look, name], index) => {
    const row = index + 1;
    const queue = Array.from({ length: WEAK_DEFENDERS }, (_, place) =>
      defender(10 * row + place, WEAK, anySoldier(), 'garrison', row, 'owner'),
    );
    return [...queue, defender(lastId, STRONG, look, name, row, 'owner')];
  });

export const makeGuard = () => defender(GUARD_ID, WEAK, anySoldier(), 'garrison', MIDDLE_ROW, 'wardens');

/** Each army that the player sends has its own id: the field would take a second one for the first, which has fallen. */
export const makePlayerArmy = (sent: number) =>
  attacker(PLAYER_ID + sent, PLAYER_LOOK, RoleManager.getInstance().roleInfo.playerName, MIDDLE_ROW);
