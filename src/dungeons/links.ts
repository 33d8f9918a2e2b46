/*
 * Builds the table from jump codes to the actions that open dungeon screens. The hub codes are
 * written out; a loop at load time adds the kinds that have a code in DUP_KINDS.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { DupConst as Kind } from '#protocol';
import { OpenLinkUtil as Link } from '#ui/util/OpenLinkUtil';
import { openChallenge } from './challenge/openChallenge';
import { DUP_KINDS } from './dupKinds';
import { isDupOpen } from './main/dupGates';

const bus = () => GameDispatcher.getInstance();
/**
 * A closed gate ends the expression before the event is sent.
 */
const openMaterial = (type: number) => isDupOpen(type, true) && bus().emit(EventName.OPEN_DUP_PANEL, type);

/** The jump codes of the hubs and the kinds, each behind its gate. */
export const links: NonNullable<Feature['links']> = {
  [Link.CODE_DUP_CHALLENGE]: () => bus().emit(EventName.OPEN_DUP_FIGHT_PANEL),
  // The building opens with the experience dungeon.
  [Link.CODE_DUP_HALL]: () => isDupOpen(Kind.TYPE_EXP, true) && bus().emit(EventName.OPEN_DUP_PANEL),
};

for (const type of Object.values(Kind)) {
  const { jumpCode, opener } = DUP_KINDS[type];
  // A kind with an opener goes the challenge way, the others to the material hub with their type.
  // An equal code would replace an earlier entry.
  if (jumpCode) links[jumpCode] = () => (opener ? openChallenge(type, true) : openMaterial(type));
}
