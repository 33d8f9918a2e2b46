/*
 * Raises the mounts that generals wear: feed gives levels, copies give steps, a fly-up changes the
 * template, and pills add attributes. withMount finds the worn mount and gives each rule a change
 * function, which alters the mount and pushes it within a change of its general. The rules check
 * first, then take the price, then change, and reply last. Counting pills stands apart: it changes
 * nothing and answers even without a mount.
 */
import {
  C_RIDE_DAN_USE_NUM,
  C_RIDE_STRENTH,
  C_RIDE_UP_QUALITY,
  C_RIDE_UPGRADE,
  M_RIDE_DAN_USE_NUM,
  M_RIDE_STRENTH,
  M_RIDE_UP_QUALITY,
  M_RIDE_UPGRADE,
  PropsEquipSubType,
  PropsNormalSubType,
  PropsType,
  STEP_FLY_UP,
} from '#protocol';
import { MOUNT_REFUSAL } from '../../../content/equipment/mountScreens';
import { expToLeave, flyUpOf, PILLS, rideRows, rideUpgradeRows } from '../../../content/equipment/mounts';
import { itemRows } from '../../../content/items';
import { type ItemUse, on, type Rules } from '../../feature';
import { BAG_HINTS, type Item, take } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { changeGeneral, type Refusal, withGeneral } from '../generals/roster';
import { sum } from './attributes';
import { consumeCopies } from './copies';
import { sacrificePieces } from './sacrifice';
import { pushWorn, wornBy } from './worn';

const { HORSE } = PropsEquipSubType;

/** Changes the mount, and pushes it with its wearer's attributes. */
type Change = (state: Partial<Item>) => void;
/**
 * Pill use names only the general, so rideId can be absent.
 */
type Target = { generalId: number; rideId?: number };

/**
 * Without a rideId each id is compared with itself, so whatever sits in the horse slot matches.
 * With one, it must be that very mount.
 */
const mountOf = (player: Player, { generalId, rideId }: Target) =>
  wornBy(player, generalId).find(({ pos, id }) => pos === HORSE && id === (rideId ?? id));

/**
 * A refusal returned by the rule goes on to withGeneral, as does a missing mount. A change writes
 * into the mount object itself, so values needed from before must be read first.
 */
function withMount(player: Player, target: Target, rule: (mount: Item, change: Change) => Refusal): void {
  withGeneral(player, target.generalId, (general) => {
    const mount = mountOf(player, target);
    if (!mount) return MOUNT_REFUSAL.noMount;
    return rule(mount, (state) =>
      changeGeneral(player, general, () => pushWorn(player, general.id, [Object.assign(mount, state)])),
    );
  });
}

/**
 * Experience that one item gives; 0 marks everything that is not feed, including unknown
 * templates.
 */
function expOf(tid: number): number {
  const row = itemRows[tid];
  return row?.type === PropsType.NORMAL && row.subType === PropsNormalSubType.HORSE_EXP ? row.effectList[0] : 0;
}

function strengthen(player: Player, { rideId, generalId, materialTidList }: C_RIDE_STRENTH): void {
  withMount(player, { generalId, rideId }, ({ color, strength, rideExp }, change) => {
    const feed = materialTidList.map(({ tid, num }) => ({ tid, num: num.value }));
    if (expToLeave(color, strength) === 0) return MOUNT_REFUSAL.topLevel;
    if (strength >= levelOf(player)) return MOUNT_REFUSAL.playerLevel;
    // One wrong entry refuses the whole request. Amounts must be above 0, so that no entry can
    // take away experience or ask for a negative price.
    const isFeed = feed.length > 0 && feed.every(({ tid, num }) => num > 0 && expOf(tid) > 0);
    if (!isFeed || !take(player, feed)) return BAG_HINTS.notEnough;
    // The new experience is added to what the mount had. In numbers: level 20 with 2500 in all
    // pays 1200 and 1250, and ends at level 22 with 50.
    let [level, exp] = [strength, feed.reduce((total, { tid, num }) => total + num * expOf(tid), rideExp)];
    const need = () => expToLeave(color, level);
    // At the top level need() is 0, which any experience would meet, so without its own check the
    // level would climb on to the player's.
    for (; level < levelOf(player) && need() > 0 && exp >= need(); level++) exp -= need();
    // What a full bar would hold could never be topped up to a level.
    exp = Math.min(exp, Math.max(need() - 1, 0));
    // If the player's level stops a mount that needs 1300 and holds 2000, 1299 is stored; at the
    // top level it is 0. The rest of the feed is spent all the same.
    change({ strength: level, rideExp: exp });
    player.send(M_RIDE_STRENTH.of({ rideId, generalId, newStrenth: level, newExp: exp }));
  });
}

function advance(player: Player, { generalId, rideId, materialIdList }: C_RIDE_UPGRADE): void {
  withMount(player, { generalId, rideId }, (mount, change) => {
    const refusal = consumeCopies(player, mount, rideUpgradeRows[mount.tid], materialIdList);
    if (refusal) return refusal;
    change({ upgrade: mount.upgrade + 1 });
    player.send(M_RIDE_UPGRADE.of({ generalId, rideId }));
  });
}

function flyUp(player: Player, { generalId, rideId, materialIdList }: C_RIDE_UP_QUALITY): void {
  withMount(player, { generalId, rideId }, (mount, change) => {
    // Looked up by the current template, which the previous fly-up may have changed.
    const row = flyUpOf(mount.tid, mount.upQualityStep + 1);
    if (!row || mount.upgrade < STEP_FLY_UP) return MOUNT_REFUSAL.noFlyUp;
    const cost = row.evolution_cost1.map(([tid, num]) => ({ tid, num }));
    // Colour and kind are taken from the mount, and count only where the row names no template,
    // that is, where tid is 0. No isLeast is set, so colour and step must match exactly.
    const needs = row.evolution_cost2.map(([tid, , step, count]) => ({
      tid,
      step,
      count,
      color: mount.color,
      kind: HORSE,
    }));
    // The ids must come in the order of the needs. Pieces and items are both checked before either
    // is taken.
    const refusal = sacrificePieces(player, mount, materialIdList, needs, cost);
    if (refusal) return refusal;
    // Only the template and the fly-up step are replaced; level, step, experience and pill gains
    // carry over.
    change({ tid: row.evolution_id, upQualityStep: row.evolution });
    player.send(M_RIDE_UP_QUALITY.of({ generalId, rideId }));
  });
}

/**
 * No count is stored; it is worked out from the gain. A gain of 600 from a pill worth 10 means 60
 * eaten. Pills that raised the same key would therefore be counted together.
 */
function pillsEaten({ danAttr }: Item, tid: number): number {
  const { key, value } = PILLS[tid];
  return Math.floor((danAttr.find((gain) => gain.key === key)?.value ?? 0) / value);
}

function eatPills(player: Player, { tid, count, target, consume }: ItemUse): void {
  withMount(player, { generalId: target }, (mount, change) => {
    // With a limit of 60 and 59 eaten, a request for 2 is refused as a whole, not cut down to 1.
    // The limit belongs to the current template.
    if (pillsEaten(mount, tid) + count > rideRows[mount.tid].num_limit) return MOUNT_REFUSAL.pillCap;
    const { key, value } = PILLS[tid];
    // consume takes the pills, so it is called only after the cap check, and the gain follows only
    // if it succeeds.
    if (consume()) change({ danAttr: sum(mount.danAttr, [{ key, value: value * count }]) });
  });
}

/** Always answered, since the client waits for it after each use. */
function countPills(player: Player, { generalId, rideId }: C_RIDE_DAN_USE_NUM): void {
  const mount = mountOf(player, { generalId, rideId });
  // Object keys are strings, while pillsEaten and the reply work with numbers.
  const counts = Object.keys(PILLS)
    .map(Number)
    .map((tid) => ({ tid, num: mount ? pillsEaten(mount, tid) : 0 }));
  player.send(M_RIDE_DAN_USE_NUM.of({ generalId, rideId, useList: counts.filter(({ num }) => num > 0) }));
}

/**
 * Pills arrive as an item use, not as a request of their own; any template listed in PILLS is sent
 * to eatPills.
 */
export const mountRules: Rules = {
  name: 'mounts',
  uses: [{ fits: (_row, tid) => tid in PILLS, run: eatPills }],
  requests: [
    on(C_RIDE_STRENTH, strengthen),
    on(C_RIDE_UPGRADE, advance),
    on(C_RIDE_UP_QUALITY, flyUp),
    on(C_RIDE_DAN_USE_NUM, countPills),
  ],
};
