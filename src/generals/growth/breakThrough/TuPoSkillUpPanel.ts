/*
 * Compares a skill at its present level with the next one and asks the server to raise it. The
 * panel stores just two ids; the state getter looks everything else up anew, so refresh and raise
 * work from current data and not from a copy taken at opening. Events about the skill, the purse,
 * the general and a reconnect lead to refresh, which closes the panel when the general or the
 * skill can no longer be found.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PriceUtil } from '#ui/util/PriceUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MasterTuPoManager } from '../../data/growth/MasterTuPoManager';
import { MasterManager } from '../../data/MasterManager';
import { SectionHeading } from '../../shared/SectionHeading';
import { growthWord, word } from '../growthTexts';
import { MasterTuPoSkillGrid } from './MasterTuPoSkillGrid';

const DESCRIPTION = { x: 200, width: 370, size: 22, lineSpacing: 4 };

/**
 * Looked up at each use, so loading the module does not depend on the money tables.
 */
const silverTid = () => MoneyUtil.getMoneyTidByType(MoneyType.SILVER_COIN);

/** One break-through skill at its level and at the next, with the silver that raises it. */
export class TuPoSkillUpPanel extends PopPanel {
  private masterId: number;
  private skillId: number;
  private grid: MasterTuPoSkillGrid;
  private nameLabel: Label;
  private currentLabel: Label;
  private nextLabel: Label;
  private price: MoneyLine;
  private button: SimpleButton;

  constructor() {
    super('', true, 2, 1);
    this.setSize(616, 430);
    this.setImgTitle('tuPoSkill');
    this.setInnerBg(570, 232);
  }

  /** Nothing for a general or a skill that is not there. */
  private get state() {
    const general = MasterManager.getInstance().getMasterVoById(this.masterId);
    const skill = MasterTuPoManager.getInstance().getTuPoSkillConfigVo(this.skillId);
    if (!general || !skill) return undefined;
    // No entry in the map means the skill has not been learned, which is level 0 here.
    const level = general.tuPoSkillLvDic.get(skill.tid) ?? 0;
    const isAtTop = level >= MasterTuPoManager.MAX_SKILL_LV;
    // The price grows with the present level, but level 0 pays as level 1 does. With a materialNum
    // of 20,000, going from 0 to 1 costs 20,000, from 1 to 2 again 20,000, and from 2 to 3 costs
    // 40,000.
    return { general, skill, level, isAtTop, silver: skill.materialNum * Math.max(level, 1) };
  }

  /** Call it once the panel is open. */
  setData(masterId: number, skillId: number): void {
    this.masterId = masterId;
    this.skillId = skillId;
    // Draws at once, so the labels from configUI must exist by now. Ids that find nothing close
    // the panel straight away.
    this.refresh();
  }

  protected override configUI(): void {
    this.grid = this.add(new MasterTuPoSkillGrid(), { x: 66, y: 128 });
    this.nameLabel = this.add(new Label(), { x: 30, y: 226, width: 160, size: 22, textAlign: 'center' });
    this.add(new SectionHeading(growthWord('thisLevel'), 370), { x: 200, y: 96 });
    this.currentLabel = this.add(new Label(), { ...DESCRIPTION, y: 134 });
    this.add(new SectionHeading(growthWord('nextLevel'), 370), { x: 200, y: 202 });
    this.nextLabel = this.add(new Label(), { ...DESCRIPTION, y: 240 });
    this.price = this.add(new MoneyLine(), { x: 110, y: 340 });
    this.button = this.add(new SimpleButton('btnSkin_json.btn_21_png', word('raise')), { x: 370, y: 326 });
    this.button.set({ width: 144, height: 61, labelSize: 26 });
    this.onFastTap(this.button, this.raise);
  }

  protected override active(): void {
    // The reply to a raise lands here and moves both descriptions and the price on by a level, so
    // the panel can stay open for the next raise.
    this.listen(MasterTuPoManager.getInstance(), MasterTuPoManager.BACK_TUPO_SKILL_UP, this.refresh);
    for (const listener of PriceUtil.hearAmounts(this.refresh, this)) this.whileActive(listener);
    // After a reconnect the purse comes before the general, whose full record may come later still.
    this.onReturn(this.refresh);
    this.listenBus(EventName.UPDATE_MASTER_ATTR, this.refresh);
  }

  private refresh(): void {
    const { state } = this;
    if (!state) {
      // Happens, for instance, when the general leaves the roster while the panel is open.
      this.close();
      return;
    }
    const { general, skill, level, isAtTop, silver } = state;
    const manager = MasterTuPoManager.getInstance();
    this.grid.setData(skill.tid, skill.tuPoLv <= general.tuPoLv);
    this.nameLabel.text = skill.name + word('level', level);
    this.currentLabel.htmlText = level > 0 ? manager.getTuPoSkillDes(skill.tid, level) : growthWord('notLearned');
    // At the top there is no level + 1 to describe, so a fixed text takes its place and the price
    // below is hidden.
    this.nextLabel.htmlText = isAtTop ? growthWord('skillAtTop') : manager.getTuPoSkillDes(skill.tid, level + 1);
    this.price.visible = !isAtTop;
    this.price.setPrice(silverTid(), silver, growthWord('cost'));
    // Grey is just a look: the button still takes taps, because raise then tells the player what
    // stands in the way.
    this.button.gray = !manager.canTuPoSkillUp(general.id, skill.tid);
  }

  /**
   * Sends the request if the manager allows it, and otherwise names one obstacle, in the order top
   * level, break-through level, silver. The silver check comes last, so nobody is sent for money
   * that would not help yet.
   */
  private raise(): void {
    const { state, masterId, skillId } = this;
    if (!state) return;
    // The break-through level must reach the one that opens the skill and also the skill's next
    // level. A skill that opens at 3 needs 3 while its level is 0 to 2, and at level 3 it needs 4.
    const neededLevel = Math.max(state.skill.tuPoLv, state.level + 1);
    if (MasterTuPoManager.getInstance().canTuPoSkillUp(masterId, skillId)) {
      GameDispatcher.getInstance().emit(EventName.REQ_TUPO_SKILL_UP, { masterId, skillId });
    } else if (state.isAtTop) Message.show(growthWord('skillAtTop'));
    else if (state.general.tuPoLv < neededLevel) Message.show(growthWord('skillNeedsLevel', neededLevel));
    else MoneyUtil.judgeNeedMoneyCountByTid(silverTid(), state.silver, true);
  }
}
