// The team of the underground dungeon and its fights: quick ones by power, or battles that the client plays.
import {
  AttConst,
  type C_DUP_UNDERGROUND_FIGHT,
  type C_DUP_UNDERGROUND_SET,
  M_DUP_UNDERGROUND_BACK,
  M_DUP_UNDERGROUND_FIGHT,
  M_DUP_UNDERGROUND_SET,
  MasterUseCode,
  PrepFightBattleConst,
} from '#protocol';
import { RANKED_FAMILIES } from '../../../content/activities/rankedGoods';
import { FLOORS, type FloorTile } from '../../../content/modes/undergroundFloors';
import { TILE_SKILLS } from '../../../content/modes/undergroundSkills';
import { UNDERGROUND_HINTS } from '../../../content/modes/undergroundTexts';
import { awardList, give, hasRoomFor } from '../../inventory';
import { grantExp } from '../../level';
import type { Player } from '../../Player';
import { addActivityScore } from '../activities/ranked';
import { enemyFighter, type Fighter, fullStrengthOf, ownFighter, strengthOf } from '../battle/Fighter';
import { type BattleKind, battleKinds } from '../battle/kinds';
import { busyChecks } from '../economy/busy';
import { type Attribute, powerOf } from '../generals/attributes';
import { grantGeneralExp } from '../generals/experience';
import { generalById } from '../generals/roster';
import { emptyTile, isUnbeaten, type Run, runOf, tileAt } from './undergroundRun';

/**
 * Results of a quick fight as the client gets them. A refusal changes nothing in the run, while a
 * loss costs a general.
 */
const RESULT = { refused: 0, won: 1, lost: 2 };
/**
 * State of the team in the message. It stays at `set` while a fallen general holds the place,
 * until the run is lost.
 */
const TEAM = { none: 0, set: 1, lost: 2 };
/** With so many fallen the run is lost. */
const MOST_FALLEN = 3;
const ARMY_MIGHT = 0.8;

const isLost = ({ used }: Run) => used.size >= MOST_FALLEN;
/**
 * Grows with the floor: on floor 2 a victory brings 100 to the player and 200 to the general.
 */
const expOn = ({ floor }: Run) => ({ playerExp: 50 * floor, generalExp: 100 * floor });

/** Of each attribute only the greatest rise counts. */
function raised(run: Run, attributes: readonly Attribute[]): Attribute[] {
  // Two skills of 10 and 20 percent for the same key give 20, not 30, so a value of 101 becomes
  // 121.2 and is rounded up to 122. Without a skill for the key the rise is 0.
  const gained = TILE_SKILLS.filter(({ id }) => run.skills.includes(id));
  const percentFor = (key: number) => Math.max(0, ...gained.map((skill) => (skill.key === key ? skill.percent : 0)));
  return attributes.map(({ key, value }) => ({ key, value: Math.ceil(value * (1 + percentFor(key) / 100)) }));
}

/** The team's general as the run has left him; nothing without one. */
function fighterOf(player: Player): Fighter | undefined {
  const run = runOf(player);
  const general = generalById(player, run.general);
  if (!general) return undefined;
  const fighter = ownFighter(player, general);
  // Calls the attributes of the unraised fighter, so the rise is applied once, and with the skills
  // the run holds at the time of the call.
  const attributes = () => raised(run, fighter.attributes());
  // `left` is undefined until a played battle has stored something for this general.
  return { ...fighter, attributes, left: run.left.get(general.id), isAlive: !run.used.has(general.id) };
}

const armyOf = ({ floor }: Run, { robots }: FloorTile) =>
  robots.map((tid) => enemyFighter(tid, { level: FLOORS[floor - 1].level, might: ARMY_MIGHT }));

/** The army before which the team stands, if it can fight that. */
function targetOf(player: Player, pos: number): FloorTile | undefined {
  const run = runOf(player);
  const tile = pos === run.pos ? tileAt(run, pos) : undefined;
  // Both quick fights and played battles pass through this check: the team must stand on the tile,
  // the army must be unbeaten and the general alive.
  return tile && isUnbeaten(run, tile) && fighterOf(player)?.isAlive ? tile : undefined;
}

export function pushTeam(player: Player): void {
  const run = runOf(player);
  const fighter = fighterOf(player);
  // A fallen general is still listed, with 0 of his hit points, so the client can show him.
  const attr = fighter && [
    { key: AttConst.ATTR_HP_NOW, value: fighter.isAlive ? strengthOf(fighter).hp : 0 },
    { key: AttConst.ATTR_HP_MAX, value: fullStrengthOf(fighter).hp },
  ];
  // `generalId` carries the adviser, while the fighting general is in the list. A lost run is
  // tested first, since a general is still set at that point.
  player.send(
    M_DUP_UNDERGROUND_SET.of({
      generalId: run.adviser,
      generalList: attr ? [{ generalId: run.general, attr }] : [],
      state: isLost(run) ? TEAM.lost : fighter ? TEAM.set : TEAM.none,
      usedGeneralList: [...run.used],
    }),
  );
}

export function setTeam(player: Player, { generalId: adviser, generalList }: C_DUP_UNDERGROUND_SET): void {
  const run = runOf(player);
  const [general] = generalList;
  // Exactly one general from the player's own roster, who has not fallen in this run.
  const isFit = generalList.length === 1 && generalById(player, general) && !run.used.has(general);
  // 0 stands for no adviser; otherwise it must be another general of the roster.
  const isAdvised = adviser === 0 || (adviser !== general && generalById(player, adviser));
  // General and adviser change together or not at all.
  if (isFit && isAdvised && !isLost(run)) Object.assign(run, { general, adviser });
  else player.hint(UNDERGROUND_HINTS.cannotJoin);
  // Sent after a refusal too, so the client returns to the team that the server holds.
  pushTeam(player);
}

function win(player: Player, tile: FloorTile): void {
  const run = runOf(player);
  const general = generalById(player, run.general);
  const { playerExp, generalExp } = expOn(run);
  give(player, tile.award);
  if (general) grantGeneralExp(player, general, generalExp);
  grantExp(player, playerExp);
  // Marks the tile as taken, which ends the army as a target, so its award cannot be won twice.
  emptyTile(player, tile);
  pushTeam(player);
  addActivityScore(player, 'dnf', RANKED_FAMILIES.dnf.go);
}

function lose(player: Player): void {
  const run = runOf(player);
  // Must come before `pushTeam`, which reads the set for hit points and state: with the third name
  // in it, the client hears that the run is lost.
  run.used.add(run.general);
  goBack(player);
  pushTeam(player);
}

/** To the tile before; without one the team stays where it is. */
export function goBack(player: Player): void {
  const run = runOf(player);
  // `cameFrom` stays as it is, so going back twice does not lead two tiles back. On a fresh floor
  // it equals the start.
  run.pos = run.cameFrom;
  player.send(M_DUP_UNDERGROUND_BACK.of({ result: 1, pos: run.pos }));
}

/** A full bag gets none of it, so none is shown. */
const shownAward = (player: Player, { award }: FloorTile) => (hasRoomFor(player, award) ? award : []);

export function fightQuickly(player: Player, { pos }: C_DUP_UNDERGROUND_FIGHT): void {
  const run = runOf(player);
  const tile = targetOf(player, pos);
  const fighter = fighterOf(player);
  const answer = (result: number, gains = {}) =>
    player.send(M_DUP_UNDERGROUND_FIGHT.of({ cityId: pos, generalList: [run.general], result, ...gains }));
  if (!tile || !fighter) {
    answer(RESULT.refused);
    return;
  }
  const power = (one: Fighter) => powerOf(one.attributes());
  // The general must exceed the army's summed power: 900 against three of 300 is a loss, as a tie
  // goes to the army.
  if (power(fighter) > armyOf(run, tile).reduce((sum, one) => sum + power(one), 0)) {
    // Answered before `win`, because the shown award depends on the room in the bag before
    // anything is put in.
    answer(RESULT.won, { award: awardList(shownAward(player, tile)), ...expOn(run) });
    win(player, tile);
  } else {
    answer(RESULT.lost);
    lose(player);
  }
}

/**
 * Rules for battles that the client plays. The city id of the general battle code holds the tile's
 * position here.
 */
const armyKind: BattleKind = {
  begin(player, cityId, attackers) {
    const tile = targetOf(player, cityId);
    // Only the run's own general may fight, and alone; `roundOver` relies on that when it reads
    // just the first attacker.
    const isTeam = attackers.length === 1 && attackers[0].general.id === runOf(player).general;
    if (!tile || !isTeam) return undefined;
    // Overwrites the attacker with the state of the run, so raised attributes and what earlier
    // battles left of him count.
    Object.assign(attackers[0], fighterOf(player));
    return { defenders: armyOf(runOf(player), tile) };
  },
  roundOver(player, { attackers: [{ general, left }] }) {
    // Kept by general, so his next battle in this run begins with what remains, on a later floor
    // too.
    if (left) runOf(player).left.set(general.id, left);
  },
  end(player, { cityId }, isWon) {
    const run = runOf(player);
    const tile = tileAt(run, cityId);
    if (!tile || !isWon) return { afterwards: () => lose(player) };
    // The shown award is worked out now, but the gains are booked in `afterwards`; booking them
    // first could fill the bag and change what is shown.
    return { award: shownAward(player, tile), ...expOn(run), afterwards: () => win(player, tile) };
  },
};

// Runs when the module is loaded, as does the busy check below; without the import neither would
// be registered.
battleKinds.set(PrepFightBattleConst.BATTLE_TYPE_DNF, armyKind);

busyChecks.push((player, id) => {
  const { general, adviser, used } = runOf(player);
  // A fallen general is free again for other uses, though he may still hold his place in the team.
  return (id === general || id === adviser) && !used.has(id) ? MasterUseCode.DNF_FIGHT : undefined;
});
