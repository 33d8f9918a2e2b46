/*
 * Puts the training check in front of the shared tap handling, and tells the shared tutorial
 * whether the retreat still needs it.
 */
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { AshramManager } from '#modes/gocity/AshramManager';
import { Message } from '#ui/base/Message';
import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { kindWord } from '../kindTexts';
import { OutingPanel } from './OutingPanel';

/** The selection of the generals for a retreat. */
export class PreFightAshramPanel extends OutingPanel {
  constructor(manager: PrepFightBaseManager) {
    super(manager, kindWord('chooseForRetreat'));
  }

  protected get needToGuide(): boolean {
    return AshramManager.getInstance().needToGuide > 0;
  }

  /** One who cannot train leaves through his slot only. */
  protected override onGeneralTap(general: MasterVo): void {
    // The check also covers one who is already chosen: a tap on his cell shows the message and
    // leaves the team as it was.
    if (MasterManager.getInstance().checkCanXiuLian(general.tid)) super.onGeneralTap(general);
    else Message.show(kindWord('cannotTrain'));
  }
}
