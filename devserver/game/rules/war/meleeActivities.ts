// The span of the melee, and the activity that runs in it.
import {
  C_MELEE_ACTIVITY_PANEL,
  C_MELEE_DONATE_GRASS,
  M_MELEE_ACTIVITY_INFO,
  M_MELEE_CENTER_PANEL,
  M_MELEE_DONATE_PANEL,
  M_MELEE_STRIKE_PANEL,
  MELEE_ACT_ID,
  MeleeCityType,
} from '#protocol';
import { MELEE_HINTS } from '../../../content/war/meleeHints';
import { meleeCityRows } from '../../../content/war/meleeRows';
import { type GmCommand, on, slice } from '../../feature';
import { BAG_HINTS } from '../../inventory';
import type { Player } from '../../Player';
import { guildOf, peopleOf } from '../../people';
import { pay } from '../../wallet';
import { melee } from './meleeState';

const SPAN_SECONDS = 3600;
/**
 * The position plus one is the country's number, so 蜀 is 2. Reordering the list would credit
 * points to the wrong nation.
 */
const COUNTRIES = ['魏', '蜀', '吳'];
const RANKED_PEOPLE = 9;
/** What the best of the others has reached, and how far each is behind the one before. */
const OTHERS = {
  [MELEE_ACT_ID.strike]: { best: 60, step: 6 },
  [MELEE_ACT_ID.centre]: { best: 60, step: 6 },
  [MELEE_ACT_ID.donate]: { best: 90_000, step: 9000 },
};
/**
 * In the same coordinates as the `pos_x` and `pos_y` of the city rows.
 */
const MAP_CENTRE = { x: 1125, y: 812 };

/** For all but the rich sample there is no melee until a GM command starts it. */
export const meleeActivity = slice((player) => {
  // An `endTime` of 0 stands for a melee that has never been started, which `renewSpan` leaves
  // alone.
  const startTime = player.isRich ? player.clock.now : 0;
  return {
    /** One of `MELEE_ACT_ID`; 0 while the melee runs without one. */
    actId: 0,
    startTime,
    endTime: player.isRich ? startTime + SPAN_SECONDS : 0,
    /** What the player has reached in it. */
    score: 0,
    /** By city, the defenders whom he has beaten in it. */
    kills: new Map<number, number>(),
  };
});

/**
 * At the very second of `endTime` the melee no longer runs.
 */
export const isRunning = (player: Player) => meleeActivity(player).endTime > player.clock.now;

export function pushActivity(player: Player): void {
  const { actId, startTime, endTime } = meleeActivity(player);
  player.send(M_MELEE_ACTIVITY_INFO.of({ actId, startTime, endTime }));
}

/**
 * Sets the times and nothing else: the activity, its score and its kills go on into the new span
 * unless the caller has cleared them.
 */
function startSpan(player: Player): void {
  const startTime = player.clock.now;
  Object.assign(meleeActivity(player), { startTime, endTime: startTime + SPAN_SECONDS });
  pushActivity(player);
}

/**
 * A span that is over is followed by a full one counted from now, not from the old end. If it
 * ended 1000 seconds ago, the next one still lasts 3600 from this moment.
 */
export function renewSpan(player: Player): void {
  if (meleeActivity(player).endTime > 0 && !isRunning(player)) startSpan(player);
}

/** Victories count in the strike and the centre activity. */
export function scoreInActivity(player: Player, cityId: number): void {
  const { actId, kills } = meleeActivity(player);
  // Donations keep their score in food, so a victory must not add to it.
  if (actId === 0 || actId === MELEE_ACT_ID.donate) return;
  meleeActivity(player).score++;
  kills.set(cityId, (kills.get(cityId) ?? 0) + 1);
}

/**
 * Sorts a copy, highest first. Equal values get different ranks and keep the order in which they
 * came.
 */
const toRanking = (entries: readonly { id: string; name: string; val: number }[]) =>
  entries.toSorted((a, b) => b.val - a.val).map((entry, index) => ({ ...entry, rank: index + 1 }));

/**
 * Ranks the player among made-up scores. In the strike activity the others stand at 60, 54 and so
 * on down to 12 for the ninth. The player joins the list of people once his score is above 0,
 * while a nation is listed even with a sum of 0. Somebody without a nation counts for none.
 */
function rankings(player: Player, actId: MELEE_ACT_ID) {
  const { best, step } = OTHERS[actId];
  const { score } = meleeActivity(player);
  const others = peopleOf(player)
    .slice(0, RANKED_PEOPLE)
    .map(({ id, name }, place) => ({ id, name, val: best - step * place, country: guildOf(player, id)?.nation }));
  const all = [...others, { id: player.id, name: player.name, val: score, country: melee(player).country }];
  const nations = COUNTRIES.map((name, index) => {
    const members = all.filter(({ country }) => country === index + 1);
    return { id: String(index + 1), name, val: members.reduce((sum, { val }) => sum + val, 0) };
  });
  return { playerRank: toRanking(all.filter(({ val }) => val > 0)), nationRank: toRanking(nations) };
}

function pushStrikes(player: Player): void {
  const { kills } = meleeActivity(player);
  // The gates come from the player's own map, so `defNum` shows how many defenders his victories
  // have left there.
  const gates = [...melee(player).cities.values()].filter(({ id }) => meleeCityRows[id].type === MeleeCityType.GATE);
  const cityInfo = gates.map(({ id, defenders }) => ({
    cityId: id,
    defNum: defenders.length,
    killNum: kills.get(id) ?? 0,
  }));
  player.send(M_MELEE_STRIKE_PANEL.of({ cityInfo, ...rankings(player, MELEE_ACT_ID.strike) }));
}

function pushCentre(player: Player): void {
  const distance = ({ id }: { id: number }) =>
    Math.hypot(meleeCityRows[id].pos_x - MAP_CENTRE.x, meleeCityRows[id].pos_y - MAP_CENTRE.y);
  // The centre is whichever city lies nearest to the map's middle; no id is fixed. The spread
  // makes a fresh array, so sorting leaves the map of cities as it is.
  const [centre] = [...melee(player).cities.values()].sort((a, b) => distance(a) - distance(b));
  player.send(
    M_MELEE_CENTER_PANEL.of({
      ownerNation: centre.country,
      defNum: centre.defenders.length,
      endTime: meleeActivity(player).endTime,
      ...rankings(player, MELEE_ACT_ID.centre),
    }),
  );
}

function pushDonations(player: Player): void {
  const { playerRank, nationRank } = rankings(player, MELEE_ACT_ID.donate);
  // The total and the number of donors include the player as soon as he has given something,
  // because the ranking leaves out those with 0.
  const grassNum = playerRank.reduce((sum, { val }) => sum + val, 0);
  player.send(
    M_MELEE_DONATE_PANEL.of({ grassNum: String(grassNum), joinNum: playerRank.length, playerRank, nationRank }),
  );
}

/**
 * Doubles as the list of valid activities for the GM command. Activity 0 has no entry, so asking
 * for its panel sends nothing.
 */
const PANELS: Readonly<Record<number, (player: Player) => void>> = {
  [MELEE_ACT_ID.strike]: pushStrikes,
  [MELEE_ACT_ID.centre]: pushCentre,
  [MELEE_ACT_ID.donate]: pushDonations,
};

export const activityRequests = [
  on(C_MELEE_ACTIVITY_PANEL, (player) => PANELS[meleeActivity(player).actId]?.(player)),
  on(C_MELEE_DONATE_GRASS, (player, { grassNum: { value: foodGrass } }) => {
    const activity = meleeActivity(player);
    // Checked before paying, so that no food is taken outside the donation.
    if (!isRunning(player) || activity.actId !== MELEE_ACT_ID.donate) return player.hint(MELEE_HINTS.notRunning);
    // Zero and negative gifts are turned away before `pay` is reached, and the score grows only
    // after a payment that went through.
    if (foodGrass <= 0 || !pay(player, { foodGrass })) return player.hint(BAG_HINTS.notEnough);
    activity.score += foodGrass;
    pushDonations(player);
  }),
];

export const activityCommand: GmCommand = {
  cmd: 'set melee act',
  desc: '開始國戰的活動：0無，1突襲，2中原，3捐糧',
  example: [MELEE_ACT_ID.donate],
  run(player, actId) {
    if (actId !== 0 && !PANELS[actId]) return '沒有這個活動';
    // Every start begins from nothing, with a new map of kills, even when the same activity is
    // chosen again. `startSpan` then gives it a full hour and tells the client.
    Object.assign(meleeActivity(player), { actId, score: 0, kills: new Map() });
    startSpan(player);
  },
};
