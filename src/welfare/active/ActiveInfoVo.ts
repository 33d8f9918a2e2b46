/*
 * Holds the server's entry for one activity of the day, joined with its table row from
 * ActiveManager and with its award made into items.
 */
import type { PropsVo } from '#items/PropsVo';
import type { ActiveInfoSocketVo } from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';
import type { ActiveConfigVo } from './ActiveConfigVo';
import { ActiveManager } from './ActiveManager';

/** How far one of the day's activities has come. */
export class ActiveInfoVo {
  id = 0;
  baseVo: ActiveConfigVo | undefined;
  count = 0;
  /** An `ActiveState`. */
  state = 0;
  activeAward: readonly PropsVo[] = [];

  parseData({ id, count, state, activeAward }: ActiveInfoSocketVo): this {
    this.id = id.value;
    // Looked up by the id set just above. It is undefined if the table has no such row, so readers
    // must allow for that.
    this.baseVo = ActiveManager.getInstance().getActiveConfigVoById(this.id);
    this.count = count;
    this.state = state.value;
    this.activeAward = AwardUtil.fromMessage(activeAward);
    return this;
  }
}
