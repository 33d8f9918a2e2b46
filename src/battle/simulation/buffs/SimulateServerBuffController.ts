/*
 * Turns the buff manager's two events into `M_ADD_BUFF` and `M_REMOVE_BUFF` and injects them as
 * local messages. It listens between `start` and `end`, and both clear the manager's running
 * buffs.
 */
import { Controller } from '#core/app/Controller';
import { singleton } from '#core/lib/singleton';
import { M_ADD_BUFF, M_REMOVE_BUFF } from '#protocol';
import { inject } from '../localMessages';
import type { BaseExecuteBuffVo } from './BaseExecuteBuffVo';
import { SimulateServerBuffManager } from './SimulateServerBuffManager';

/** Announces the buffs that the local battle server gives and takes, as the game server would. */
export class SimulateServerBuffController extends Controller {
  private readonly buffs = SimulateServerBuffManager.getInstance();

  static getInstance(): SimulateServerBuffController {
    return singleton(SimulateServerBuffController);
  }

  start(): void {
    // Drops buffs and listeners left from an earlier start.
    this.end();
    this.buffs.addEventListener(SimulateServerBuffManager.ADD_BUFF, this.onAddBuff, this);
    this.buffs.addEventListener(SimulateServerBuffManager.REMOVE_BUFF, this.onRemoveBuff, this);
  }

  end(): void {
    // The reset raises no `REMOVE_BUFF`, so no removals are announced here.
    this.buffs.reset();
    this.buffs.removeEventListener(SimulateServerBuffManager.ADD_BUFF, this.onAddBuff, this);
    this.buffs.removeEventListener(SimulateServerBuffManager.REMOVE_BUFF, this.onRemoveBuff, this);
  }

  /**
   * `addNum` is the total: one more stack on two, where three are allowed, announces 3. A new buff
   * is announced before it first applies.
   */
  private onAddBuff({ data: { id, targetVo, casterVo, addNum, oddTime } }: { data: BaseExecuteBuffVo }): void {
    inject(M_ADD_BUFF.of({ buff: id, target: targetVo.id, src: casterVo.id, addNum, oddTime }));
  }

  private onRemoveBuff({ data: { id, targetVo } }: { data: BaseExecuteBuffVo }): void {
    // In the message `id` is the unit; in the event it is the buff.
    inject(M_REMOVE_BUFF.of({ id: targetVo.id, buff: id }));
  }
}
