import { GameDispatcher } from '#core/app/GameDispatcher';
import { dupKindOf } from '../dupKinds';
import { isDupOpen } from '../main/dupGates';

/** Opens the screen of a challenge kind whose function is open. With `showMsg` a refusal tells the player why. */
export function openChallenge(type: number, showMsg = false): void {
  const opener = dupKindOf(type)?.opener;
  if (opener && isDupOpen(type, showMsg)) GameDispatcher.getInstance().emit(opener);
}
