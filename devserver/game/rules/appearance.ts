/*
 * Keeps the frames and titles that a player owns, with their end times, and decides which he may
 * wear. Both kinds run through the same functions, with KINDS supplying the rows and the attribute
 * key. Activating pays an item and sets or extends an end time in the owned maps, while wearing
 * writes to the profile. The update step takes off what has run out, so the profile follows the
 * end times.
 */
import {
  C_PLAYER_CHANGE_FRAME,
  C_PLAYER_CHANGE_TITLE,
  C_USE_ACTIVE_FRAME,
  C_USE_ACTIVE_TITLE,
  M_PLAYER_CHANGE_FRAME,
  M_PLAYER_CHANGE_TITLE,
  M_PLAYER_FRAME_PANEL,
  M_PLAYER_TITLE_PANEL,
  M_PLAYER_UPDATE_ATTR_INT,
  M_RETURN_ACTIVE_FRAME,
  M_RETURN_ACTIVE_TITLE,
  UpdateAttrConst,
} from '#protocol';
import { frameRows, titleRows } from '../../content/city/appearance';
import { PLAYER_HINTS } from '../../content/city/player/texts';
import { on, type Rules, slice } from '../feature';
import { BAG_HINTS, take } from '../inventory';
import type { Player } from '../Player';
import { profile } from './player';

const DAY_SECONDS = 24 * 3600;
/**
 * An end time of 0 stands for no end. It has to be compared separately, since as a plain time it
 * would count as long past.
 */
const FOR_EVER = 0;
const RESULT = { done: 0, renewed: 1, refused: 2 };
const KINDS = {
  frame: { rows: frameRows, key: UpdateAttrConst.HEAD_FRAME },
  title: { rows: titleRows, key: UpdateAttrConst.TITLE },
};
type Kind = keyof typeof KINDS;

/** The end times by id. */
const owned = slice(({ isRich }) => {
  // Called once per kind, so frames and titles never share a map. Rich players start with id 1 of
  // both for good.
  const start = () => new Map<number, number>(isRich ? [[1, FOR_EVER]] : []);
  return { frame: start(), title: start() };
});

/**
 * Id 0 means wearing nothing and is owned by everyone. An id without an entry counts as time 0 and
 * fails the comparison with the clock.
 */
function owns(player: Player, kind: Kind, id: number): boolean {
  const endTime = owned(player)[kind].get(id);
  return id === 0 || endTime === FOR_EVER || (endTime ?? 0) > player.clock.now;
}

function pushList(player: Player, kind: Kind): void {
  const list = [...owned(player)[kind]].map(([id, time]) => ({ id, time }));
  if (kind === 'frame') player.send(M_PLAYER_FRAME_PANEL.of({ playerFrameList: list }));
  else player.send(M_PLAYER_TITLE_PANEL.of({ playerTitleList: list }));
}

function refuse(player: Player, hint: number): number {
  player.hint(hint);
  return RESULT.refused;
}

/**
 * Changes the profile and tells the client the new attribute value; the caller sends the result
 * code in its own reply.
 */
function wear(player: Player, kind: Kind, id: number): number {
  if (!owns(player, kind, id)) return refuse(player, PLAYER_HINTS.notOwned);
  profile(player)[kind] = id;
  player.send(M_PLAYER_UPDATE_ATTR_INT.of({ attrList: [{ key: KINDS[kind].key, value: id }] }));
  return RESULT.done;
}

/**
 * Unlocks or extends one frame or title. An id without a row is refused without a hint, and the
 * other refusals come with one; none of them costs an item.
 */
function activate(player: Player, kind: Kind, id: number): number {
  const row = KINDS[kind].rows[id];
  if (!row) return RESULT.refused;
  const endTime = owned(player)[kind].get(id);
  if (id === 0 || endTime === FOR_EVER) return refuse(player, PLAYER_HINTS.ownedForEver);
  if (!take(player, [{ tid: row.unlock[0], num: row.unlock[1] }])) return refuse(player, BAG_HINTS.notEnough);
  // Must be asked before the new end time is stored, or every activation would count as a renewal.
  const result = owns(player, kind, id) ? RESULT.renewed : RESULT.done;
  // A running time is extended from its end, an expired or new one from now. A 7-day row with 2
  // days left therefore ends 9 days from now. A row with 0 days gives it for good.
  const from = Math.max(endTime ?? 0, player.clock.now);
  owned(player)[kind].set(id, row.days ? from + row.days * DAY_SECONDS : FOR_EVER);
  pushList(player, kind);
  return result;
}

const BOTH: Kind[] = ['frame', 'title'];

export const appearanceRules: Rules = {
  name: 'appearance',
  login(player) {
    for (const kind of BOTH) pushList(player, kind);
  },
  update(player) {
    // Id 0 always passes the ownership check, so this can't be refused, and the next update finds
    // nothing left to change.
    for (const kind of BOTH) if (!owns(player, kind, profile(player)[kind])) wear(player, kind, 0);
  },
  requests: [
    on(C_PLAYER_CHANGE_FRAME, (player, { newFrame }) => {
      player.send(M_PLAYER_CHANGE_FRAME.of({ result: wear(player, 'frame', newFrame) }));
    }),
    on(C_PLAYER_CHANGE_TITLE, (player, { newTitle }) => {
      player.send(M_PLAYER_CHANGE_TITLE.of({ result: wear(player, 'title', newTitle) }));
    }),
    on(C_USE_ACTIVE_FRAME, (player, { frameId }) => {
      player.send(M_RETURN_ACTIVE_FRAME.of({ result: activate(player, 'frame', frameId), frameId }));
    }),
    on(C_USE_ACTIVE_TITLE, (player, { titleId }) => {
      player.send(M_RETURN_ACTIVE_TITLE.of({ result: activate(player, 'title', titleId), titleId }));
    }),
  ],
};
