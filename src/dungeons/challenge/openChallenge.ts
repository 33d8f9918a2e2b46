import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { DupConst } from '#protocol';
import { isDupOpen } from '../main/dupGates';

const OPENERS: Record<number, typeof EventName.OPEN_DUP_STEP_PANEL | undefined> = {
  [DupConst.TYPE_EXPEDITION]: EventName.OPEN_DUP_EXPEDITION_PANEL,
  [DupConst.TYPE_GENERAL]: EventName.OPEN_DUP_GENERAL_PANEL,
  [DupConst.TYPE_HERO]: EventName.OPEN_DUP_HERO_PANEL,
  [DupConst.TYPE_STEP]: EventName.OPEN_DUP_STEP_PANEL,
  [DupConst.TYPE_CRUSADE]: EventName.OPEN_DUP_CRUSADE_PANEL,
  [DupConst.TYPE_COMPETITION]: EventName.OPEN_DUP_COMPETITION_PANEL,
  [DupConst.TYPE_ELITE]: EventName.OPEN_DUP_ELITE_PANEL,
  [DupConst.TYPE_MILITARY]: EventName.OPEN_DUP_MILITARY_PANEL,
  [DupConst.TYPE_GOSSIP]: EventName.OPEN_DUP_GOSSIP_PANEL,
  [DupConst.TYPE_CUTAREA]: EventName.OPEN_DUP_CUTAREA_PANEL,
  [DupConst.TYPE_TRIAL]: EventName.OPEN_DUP_TRIAL_PANEL,
};

/** Opens the screen of a challenge kind whose function is open. With `showMsg` a refusal tells the player why. */
export function openChallenge(type: number, showMsg = false): void {
  const opener = OPENERS[type];
  if (opener && isDupOpen(type, showMsg)) GameDispatcher.getInstance().emit(opener);
}
