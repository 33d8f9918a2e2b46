/*
 * Sets the smelting page of generals apart from its base by a constant of list, listeners and
 * texts, and by two rules of selection. Quick-select and taps share one limit, so neither can mark
 * so many generals that fewer than MIN_COUNT remain.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { Message } from '#ui/base/Message';
import { RebirthManager } from '../../rebirth/RebirthManager';
import { SmeltMasterItem } from '../cells/SmeltMasterItem';
import { SmeltManager } from '../SmeltManager';
import { hearGenerals } from '../smeltSources';
import { word } from '../smeltTexts';
import { SmeltPageBase, type SmeltPageKind } from './SmeltPageBase';

const GENERALS: SmeltPageKind<MasterVo> = {
  cell: SmeltMasterItem,
  perRow: 3,
  gapH: 5,
  gapV: 5,
  entries: (manager) => manager.getMasterList(),
  source: hearGenerals,
  question: 'askGenerals',
  precious: 'preciousGeneral',
};

/** The smelting page of generals. It spares the busy ones, and the last of the roster. */
export class SmeltMasterView extends SmeltPageBase<MasterVo> {
  protected get kind(): SmeltPageKind<MasterVo> {
    return GENERALS;
  }

  protected override get quickSelectLimit(): number {
    // Read afresh at each use, so it follows the roster: with 10 generals and a MIN_COUNT of 2, 8
    // may be marked.
    return MasterManager.getInstance().masterListLen - SmeltManager.MIN_COUNT;
  }

  protected override active(): void {
    super.active();
    // Comes after super.active(), which registers the listener for UPDATE_CANNOT_REBIRTH_LIST; an
    // update that follows finds the page listening.
    GameDispatcher.getInstance().emit(EventName.SEND_CANNOT_REBIRTH_LIST);
  }

  protected override maySelect(general: MasterVo): boolean {
    const rebirth = RebirthManager.getInstance();
    if (!rebirth.getIsCanUse(rebirth.getCannotGeneralError(general.id))) return false;
    // The count is taken before the new mark, hence `<`.
    if (this.manager.getSelSmeltCount() < this.quickSelectLimit) return super.maySelect(general);
    Message.show(word('keepGenerals'));
    return false;
  }
}
