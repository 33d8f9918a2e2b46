import { MarshalMasterAI } from './MarshalMasterAI';
import { cast, chooseSkill, SkillOrder } from './skillChoice';

/** A commander who always casts his cheapest skill first. */
export class DengaiMasterAI extends MarshalMasterAI {
  override tryToUseSkill(): boolean {
    return cast(this.gLivething, chooseSkill(this.gLivething, SkillOrder.CHEAPEST_FIRST));
  }
}
