/*
 * Hands skills down to the buttons and passes their casts up to the game bus. `fill` reads the
 * current generals when the view becomes active and again on SHOW_HIDE_FIGHT_SKILL_ITEM. The
 * sub-general's button sends a different event from the others, which is how listeners can tell
 * who casts, since the event data is the skill alone.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { DataEventType } from '#engine';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { LivethingVo } from '../../../field/LivethingVo';
import { SceneManager } from '../../../SceneManager';
import { SkillUtil } from '../../../SkillUtil';
import { FightSkillItem } from './FightSkillItem';
import { FightSkillItem2 } from './FightSkillItem2';
import { servedGeneral } from './servedGeneral';

const POS_X = [0, 129, 263];
/** Raised above the defender's half of the bottom bar. */
const SUB_GENERAL_BUTTON = { x: 392, y: -66 };

/**
 * Without a unit the list is empty, so `fill` clears the slots rather than failing.
 */
const activeSkillsOf = (unit: LivethingVo | undefined) =>
  unit?.skillList.filter(({ id }) => !SkillUtil.isDefaultSkill(id)) ?? [];

/** The buttons of the general's three skills and, where he has a sub-general, of that one's. */
export class FightSkillView extends BaseContainer {
  static readonly ITEM_COUNT = POS_X.length;

  items: readonly FightSkillItem[];
  private subGeneralItem: FightSkillItem2;

  protected override configUI(): void {
    this.set({ width: 352, height: 2 * FightSkillItem.R, touchEnabled: false });
    this.items = POS_X.map((x, index) => this.add(new FightSkillItem(index + 1), { x }));
    // Not added yet: `fill` puts it on the stage once there is a skill for it.
    this.subGeneralItem = new FightSkillItem2(1).set(SUB_GENERAL_BUTTON);
    for (const item of this.items) this.passOn(item, EventName.USE_SKILL);
    this.passOn(this.subGeneralItem, EventName.SUBMASTER_USE_SKILL);
  }

  protected override active(): void {
    this.listenBus(EventName.SHOW_HIDE_FIGHT_SKILL_ITEM, this.fill);
    this.fill();
  }

  protected override deActive(): void {
    // Otherwise the button would still stand there on the next activation, even without a
    // sub-general.
    this.subGeneralItem.removeFromParent();
  }

  private passOn(item: FightSkillItem, event: DataEventType<SkillVo>): void {
    item.addEventListener(FightSkillItem.USE_SKILL, ({ data }) => GameDispatcher.getInstance().emit(event, data), this);
  }

  private fill(): void {
    const skills = activeSkillsOf(servedGeneral());
    // With two skills `at(2)` is undefined, which empties the third button.
    for (const [index, item] of this.items.entries()) item.setData(skills.at(index));
    const subSkill = activeSkillsOf(SceneManager.getInstance().attackerSubMaster).at(0);
    this.subGeneralItem.setData(subSkill);
    if (subSkill) this.addChild(this.subGeneralItem);
  }
}
