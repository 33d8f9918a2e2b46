/*
 * Maps the dungeon's requests to changes of the player's run and sends the answers. Walking,
 * gathering and going down are decided here, while fights, team and sweep are handed to their own
 * modules. All of them work on the one object that `runOf` returns, so a new floor or a new run is
 * written into it and not put in its place. A request that is refused is still answered, with a
 * result that says so.
 */
import {
  C_DUP_UNDERGROUND_BACK,
  C_DUP_UNDERGROUND_FIGHT,
  C_DUP_UNDERGROUND_GAIN,
  C_DUP_UNDERGROUND_INFO,
  C_DUP_UNDERGROUND_MOVE,
  C_DUP_UNDERGROUND_NEXT,
  C_DUP_UNDERGROUND_RESET,
  C_DUP_UNDERGROUND_SET,
  DnfTileType,
  M_DUP_UNDERGROUND_GAIN,
  M_DUP_UNDERGROUND_MOVE,
  M_DUP_UNDERGROUND_NEXT,
  M_DUP_UNDERGROUND_RESET,
} from '#protocol';
import { FLOORS } from '../../../content/modes/undergroundFloors';
import { on, type Rules } from '../../feature';
import { give } from '../../inventory';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { fightQuickly, goBack, pushTeam, setTeam } from './undergroundFights';
import {
  canStepTo,
  emptyTile,
  isReached,
  isTaken,
  pushFloor,
  runOf,
  standOn,
  startOn,
  stepFoodOf,
  tileAt,
} from './undergroundRun';
import { finishSweepIfDue, pushSweep, sweepRequests } from './undergroundSweep';

/**
 * Tiles whose award is taken on request; an army's award comes with the victory instead.
 */
const GAINS: readonly number[] = [DnfTileType.BOX, DnfTileType.PROPS, DnfTileType.BUFF];

function pushAll(player: Player): void {
  pushFloor(player);
  pushTeam(player);
}

function step(player: Player, pos: number): boolean {
  const run = runOf(player);
  const tile = tileAt(run, pos);
  // A fallen general stays in the team until another is set, so he has to be ruled out here as
  // well.
  if (!tile || !run.general || run.used.has(run.general) || !canStepTo(run, tile)) return false;
  // Payment comes last, so a refused step costs no food. Tiles reached before are free, which has
  // to be asked before `standOn` marks this one.
  if (!isReached(run, pos) && !pay(player, { foodGrass: stepFoodOf(player) })) return false;
  standOn(player, tile);
  return true;
}

function gain(player: Player, pos: number): void {
  const run = runOf(player);
  const tile = tileAt(run, pos);
  const isThere = tile && pos === run.pos && GAINS.includes(tile.type) && !isTaken(run, pos);
  // `give` is called only once all the conditions hold; if it returns false, the tile stays full
  // and can be tried again.
  const result = Number(isThere && give(player, tile.award));
  player.send(M_DUP_UNDERGROUND_GAIN.of({ pos, result }));
  if (!tile || !result) return;
  if (tile.skillId) run.skills.push(tile.skillId);
  emptyTile(player, tile);
}

function descend(player: Player): boolean {
  const run = runOf(player);
  const isAtDoor = tileAt(run, run.pos)?.type === DnfTileType.DOOR;
  if (!isAtDoor || run.floor >= FLOORS.length) return false;
  // Team, skills, the fallen and their remaining strength pass to the next floor; position and
  // uncovered tiles start afresh.
  Object.assign(run, startOn(run.floor + 1, run));
  return true;
}

/** The dungeon of tiles below the city: walking, gains, floors; its team and its sweep lie beside it. */
export const undergroundRules: Rules = {
  name: 'underground',
  login: pushSweep,
  update: finishSweepIfDue,
  requests: [
    on(C_DUP_UNDERGROUND_INFO, pushAll),
    on(C_DUP_UNDERGROUND_SET, setTeam),
    on(C_DUP_UNDERGROUND_MOVE, (player, { pos }) => {
      const result = Number(step(player, pos.value));
      // The position is read after the step, so a refusal tells the client where the team still
      // stands.
      player.send(M_DUP_UNDERGROUND_MOVE.of({ pos: runOf(player).pos, result }));
    }),
    on(C_DUP_UNDERGROUND_GAIN, (player, { pos }) => gain(player, pos.value)),
    on(C_DUP_UNDERGROUND_BACK, goBack),
    on(C_DUP_UNDERGROUND_NEXT, (player) => {
      const result = Number(descend(player));
      player.send(M_DUP_UNDERGROUND_NEXT.of({ result }));
      if (result) pushAll(player);
    }),
    on(C_DUP_UNDERGROUND_RESET, (player) => {
      const { general, adviser, used } = runOf(player);
      // A living general stays with his adviser; if he has fallen, both places are cleared.
      // Skills, the list of the fallen and remaining strength are dropped either way.
      Object.assign(runOf(player), startOn(1, used.has(general) ? {} : { general, adviser }));
      player.send(M_DUP_UNDERGROUND_RESET.of({ result: 1 }));
      pushAll(player);
    }),
    on(C_DUP_UNDERGROUND_FIGHT, fightQuickly),
    ...sweepRequests,
  ],
};
