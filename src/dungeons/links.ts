import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { DupConst as Kind } from '#protocol';
import { OpenLinkUtil as Link } from '#ui/util/OpenLinkUtil';
import { openChallenge } from './challenge/openChallenge';
import { isDupOpen } from './main/dupGates';

const bus = () => GameDispatcher.getInstance();
const challenge = (type: number) => () => openChallenge(type, true);
const material = (type: number) => () => isDupOpen(type, true) && bus().emit(EventName.OPEN_DUP_PANEL, type);

/** The jump codes of the hubs and the kinds, each behind its gate. */
export const links: Feature['links'] = {
  [Link.CODE_DUP_CHALLENGE]: () => bus().emit(EventName.OPEN_DUP_FIGHT_PANEL),
  [Link.CODE_DUP_EXPEDITION]: challenge(Kind.TYPE_EXPEDITION),
  [Link.CODE_DUP_GENERAL]: challenge(Kind.TYPE_GENERAL),
  [Link.CODE_DUP_HERO]: challenge(Kind.TYPE_HERO),
  [Link.CODE_DUP_STEP]: challenge(Kind.TYPE_STEP),
  [Link.CODE_DUP_CRUSADE]: challenge(Kind.TYPE_CRUSADE),
  [Link.CODE_DUP_COMPETITION]: challenge(Kind.TYPE_COMPETITION),
  [Link.CODE_DUP_MILITARY]: challenge(Kind.TYPE_MILITARY),
  [Link.CODE_DUP_ELITE]: challenge(Kind.TYPE_ELITE),
  [Link.CODE_DUP_GOSSIP]: challenge(Kind.TYPE_GOSSIP),
  [Link.CODE_DUP_TRIAL]: challenge(Kind.TYPE_TRIAL),
  // The building opens with the experience dungeon.
  [Link.CODE_DUP_HALL]: () => isDupOpen(Kind.TYPE_EXP, true) && bus().emit(EventName.OPEN_DUP_PANEL),
  [Link.CODE_801]: material(Kind.TYPE_DAN),
  [Link.CODE_802]: material(Kind.TYPE_HUN_CAILIAO),
  [Link.CODE_803]: material(Kind.TYPE_DAN_CAILIAO),
  [Link.CODE_804]: material(Kind.TYPE_SHU_CAILIAO),
  [Link.CODE_805]: material(Kind.TYPE_BAO_CAILIAO),
  [Link.CODE_806]: material(Kind.TYPE_ALL_STEP),
  [Link.CODE_807]: material(Kind.TYPE_TU),
  [Link.CODE_808]: material(Kind.TYPE_EXP),
  [Link.CODE_809]: material(Kind.TYPE_MONEY),
  [Link.CODE_810]: material(Kind.TYPE_XIULIAN),
  [Link.CODE_GOD_CLOTH]: material(Kind.TYPE_BAOJIA),
};
