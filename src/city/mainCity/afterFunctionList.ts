import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';

/** Calls a method once the function gate can answer. Its list comes only after the start hooks have asked for it. */
export function afterFunctionList(method: () => void, owner?: object): void {
  if (FunctionOpenManager.getInstance().openListDataInitComplete) method.call(owner);
  else GameDispatcher.getInstance().once(EventName.FUNCTION_OPEN_INIT_COMPLETE, method, owner);
}
