import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { dupKindOf } from '../dupKinds';

/** With `showMsg` a refusal tells the player why. */
export function isDupOpen(type: number, showMsg = false): boolean {
  const kind = dupKindOf(type);
  return kind !== undefined && FunctionOpenManager.getInstance().isOpen(kind.gate, showMsg);
}
