/*
 * Draws one sub-general who may be given up for an awakening, as a small head with his full name.
 * It also gives the base grid the manager that keeps the choice, the test for being bound, and the
 * texts for a bound candidate and for a full choice.
 */
import { SacrificeSelGridBase } from '#equipment/sacrifice/SacrificeSelGridBase';
import { MasterManager } from '#generals/data/MasterManager';
import type { SubMasterVo } from '../../roster/SubMasterVo';
import { SubMasterGrid } from '../../shared/SubMasterGrid';
import { word } from '../../subTexts';
import { SubMasterAwakenManager } from '../SubMasterAwakenManager';

/** A sub-general as a candidate to be consumed. */
export class SubMasterAwakenSelGrid extends SacrificeSelGridBase<SubMasterVo> {
  private head: SubMasterGrid;

  protected override get manager(): SubMasterAwakenManager {
    return SubMasterAwakenManager.getInstance();
  }

  /**
   * generald holds the id of the general whom he follows; 0 means that he follows nobody and is
   * free.
   */
  protected override get isBound(): boolean {
    return this.data.generald > 0;
  }

  protected override configUI(): void {
    super.configUI();
    this.head = this.face.add(new SubMasterGrid(), { x: -2, y: -2, scale: 0.8, touchable: false });
  }

  protected override drawFace(): void {
    this.head.show(this.data.id, 5);
    this.head.showName(110);
    // With the level, by which the player tells two of one template apart.
    this.head.changeName(this.data.fullName);
  }

  protected override getBoundText(): string {
    // If that general is not found, the text is built with an empty name.
    return word('followsGeneral', MasterManager.getInstance().getMasterVoById(this.data.generald)?.colorName ?? '');
  }

  protected override getFullText(count: number): string {
    return word('enoughChosen', count);
  }
}
