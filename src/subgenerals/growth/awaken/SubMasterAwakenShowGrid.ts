/*
 * Shows what one requirement of an awakening asks for, either a certain template or anybody of a
 * given color and kind. The base calls draw with the requirement and gets back the stars, color
 * and name to show; opening the grid emits an event that carries the same requirement.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { type RequirementLook, SacrificeShowGridBase } from '#equipment/sacrifice/SacrificeShowGridBase';
import { MasterType } from '#protocol';
import { SubMasterManager } from '../../roster/SubMasterManager';
import { SubMasterGrid } from '../../shared/SubMasterGrid';
import { word } from '../../subTexts';
import type { SubMasterAwakenConsumeVo } from '../SubMasterAwakenConsumeVo';
import { SubMasterAwakenManager } from '../SubMasterAwakenManager';

/**
 * Type 0 asks for no certain kind. A type that is not listed gives undefined, and draw then leaves
 * the name empty.
 */
const KIND_NAMES: Record<number, Parameters<typeof word>[0] | undefined> = {
  0: 'anyKind',
  [MasterType.FORCE]: 'anyForce',
  [MasterType.INTELLECT]: 'anyIntellect',
  [MasterType.COMMANDER]: 'anyCommander',
};

/** One requirement of an awakening: the head of the template that it names, or one that stands for anybody. */
export class SubMasterAwakenShowGrid extends SacrificeShowGridBase<SubMasterAwakenConsumeVo> {
  private head: SubMasterGrid;

  protected override get manager(): SubMasterAwakenManager {
    return SubMasterAwakenManager.getInstance();
  }

  protected override configUI(): void {
    super.configUI();
    this.head = this.face.add(new SubMasterGrid());
  }

  protected override draw({ tid, type, color, awakenLv: star }: SubMasterAwakenConsumeVo): RequirementLook {
    // Cleared for both branches, because a requirement without a template does not fill the head
    // and would keep the one drawn before.
    this.head.reset();
    if (tid > 0) {
      // The star takes the place of the head's mark of kind.
      this.head.showBasic(tid);
      return { star, color, name: SubMasterManager.getInstance().getSubMasterConfigVo(tid)?.name ?? '' };
    }
    const kind = KIND_NAMES[type];
    this.drawGeneric('subMaster_json.awakenMaterial_png', color);
    return { star, color, name: kind ? word(kind) : '' };
  }

  protected override openMaterial(need: SubMasterAwakenConsumeVo): void {
    GameDispatcher.getInstance().emit(EventName.OPEN_SUB_MASTER_AWAKEN_MATERIAL, need);
  }
}
