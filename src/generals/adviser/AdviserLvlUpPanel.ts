/*
 * Shows one general's adviser skill at the current and the next level, and sends the request to
 * raise it. Opening, a level update, a changed record and a reconnect all lead to one full redraw,
 * while bag and attribute news redraw only their own part. The panel keeps just the general's id
 * and looks the record up again each time. A tap on the button changes nothing here itself: the
 * display follows when the level update arrives.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, Scroller } from '#engine';
import { BagManager } from '#items/BagManager';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { AdviserManager } from '../data/growth/AdviserManager';
import type { AdviserSkillConfigVo } from '../data/growth/AdviserSkillConfigVo';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { MasterFlagManager } from '../flags/MasterFlagManager';
import { AdviserSkillGrid } from '../shared/AdviserSkillGrid';
import { hearRecord } from '../shared/hearRecord';
import { LabelColumn } from '../shared/LabelColumn';
import { AdviserSkillDesSubView } from './AdviserSkillDesSubView';
import { adviserAttrLines, showAdviserSkill } from './adviserLines';
import { word } from './adviserTexts';

const SIDE = { y: 82, width: 165 };
const COST_STEP = 110;

/** One adviser level: its skill over its attributes. */
class LevelSide extends Box {
  readonly skill = this.add(new AdviserSkillGrid(), { horizontalCenter: 0 });
  readonly column = this.add(new LabelColumn(25, { horizontalCenter: 0, textColor: 0x85a7d1 }), {
    y: 130,
    width: SIDE.width,
  });
}

/** A general's adviser skill now and at the next level, with the price and the attributes gained. */
export class AdviserLvlUpPanel extends PopPanel {
  private masterId: number;
  private current: LevelSide;
  private next: LevelSide;
  private arrow: Image;
  private desView: AdviserSkillDesSubView;
  private costGroup: Box;
  private costStrip: Scroller;
  /**
   * The cells now in `costStrip`, kept so that they can be disposed of before the next redraw and
   * on closing.
   */
  private costCells: PropsNameGrid[];
  private upButton: SimpleButton;
  private fullPicture: Image;
  /**
   * Takes the place of `costGroup` while the general's `awakenLv` is too low for the next level.
   */
  private tipGroup: Box;
  private tipAwaken: ImageFront;
  private tipLevel: ImageFront;

  constructor() {
    super('', true, 2, 1);
    this.setSize(705, 555);
    this.setInnerBg(658, 456, 23, 76);
    // A red general's name would be lost on the red title bar.
    const plate = this.gTitle.addChildAt(new Image('bgSkin_json.bg_caption_png'), 0);
    plate.set({ horizontalCenter: 0, verticalCenter: 0, width: 400, height: 40 });
  }

  /**
   * Needs the parts built by `configUI`, which also sets `masterId` to 0 and would wipe an id
   * given earlier.
   */
  setData(general: MasterVo): void {
    this.masterId = general.id;
    this.onUpdateViewHandler();
  }

  protected override configUI(): void {
    this.masterId = 0;
    this.costCells = [];
    this.current = this.add(new LevelSide(), SIDE);
    this.next = this.add(new LevelSide(), { ...SIDE, x: 400 });
    this.arrow = this.add(new Image('master_json.arrow_2_png'), { x: 328, y: 114 });
    this.add(stretched('well'), { x: 34, y: 320, width: 636, height: 98 });
    this.desView = this.add(new AdviserSkillDesSubView(610, 72), { x: 47, y: 333 });
    this.fullPicture = this.add(new Image('master_json.fullAdviserLvl_png'), { horizontalCenter: 0, y: 424 });
    this.costGroup = this.add(new Box(), { y: 422 });
    this.costGroup.add(new Label(word('upgradeCost')), { x: 56, y: 32, size: 24, textColor: 0x85a7d1 });
    this.costStrip = this.costGroup.add(new Scroller(), { x: 180, width: 250, height: 106, scrollPolicyV: 'off' });
    this.upButton = new SimpleButton('btnSkin_json.btn_21_png', word('upgrade'));
    this.costGroup.add(this.upButton, { x: 476, y: 18, width: 164, height: 67, labelSize: 26 });
    this.onTap(this.upButton, this.levelUp);
    this.tipGroup = this.add(new Box(), { x: 23, y: 450 });
    this.tipGroup.add(new Image('master_json.adviserLvlUpLimitTip_png'));
    this.tipAwaken = this.tipGroup.add(new ImageFront(), { y: 7 });
    this.tipLevel = this.tipGroup.add(new ImageFront(), { y: 7 });
  }

  protected override active(): void {
    const advisers = AdviserManager.getInstance();
    // The event may concern another general, so news for a different id is ignored.
    this.listen(advisers, AdviserManager.UPDATE_ADVISER_LVL, ({ data }) => {
      if (data.masterId === this.masterId) this.onUpdateViewHandler();
    });
    this.listen(advisers, AdviserManager.UPDATE_ADVISER_ATTR, ({ data }) => {
      if (data.masterId === this.masterId) this.onUpdateAttrHandler();
    });
    // A cost cell leads to the ways of obtaining its item.
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updateCost);
    this.onReturn(this.reread);
    // The id is passed as a function because `setData` can put another general into the panel
    // while it is open.
    this.whileActive(hearRecord(() => this.masterId, this.reread, this));
  }

  protected override deActive(): void {
    this.clearCost();
    this.current.column.clear();
    this.next.column.clear();
  }

  private get general(): MasterVo | undefined {
    return MasterManager.getInstance().getMasterVoById(this.masterId);
  }

  private get canLevelUp(): boolean {
    return this.general !== undefined && MasterFlagManager.getInstance().canAdviserLvlUp(this.general);
  }

  /** The news of a new level may have been lost with the connection. A summary does not tell the level. */
  private reread(): void {
    // With no general at all the condition also holds, but `onUpdateViewHandler` then returns at
    // once.
    if (!this.general?.isPreData) this.onUpdateViewHandler();
  }

  /**
   * The config row `levels` above the general's own adviser level: 0 is the current row, 1 the
   * next. It is undefined without a general, and callers take a missing next row to mean the top
   * level.
   */
  private rowAhead(levels: number): AdviserSkillConfigVo | undefined {
    const { general } = this;
    return general && AdviserManager.getInstance().getAdviserConfigVo(general.tid, general.adviserLvl + levels);
  }

  private onUpdateViewHandler(): void {
    const { general } = this;
    if (!general) return;
    // The price and the `awakenLv` needed for a level-up are read from the row of the current
    // level; the next row only supplies the skill shown and tells whether there is a next level.
    const [row, nextRow] = [this.rowAhead(0), this.rowAhead(1)];
    this.setTitle(word('adviserSkillOf', general.colorName), true);
    this.desView.setData(general.id);
    showAdviserSkill(this.current.skill, row);
    showAdviserSkill(this.next.skill, nextRow);
    // At the top level the current side stands alone and is centred: (705 - 165) / 2 = 270.
    this.current.x = nextRow ? 140 : 270;
    this.next.visible = this.arrow.visible = this.costGroup.visible = nextRow !== undefined;
    this.fullPicture.visible = !nextRow;
    this.updateCost();
    this.onUpdateAttrHandler();
    // Must come after `costGroup.visible` is set above, because it may hide that group again. At
    // the top level the needed value is 0, so the tip stays away and only `fullPicture` shows.
    this.updateTipGroup(general, nextRow ? (row?.awakenLv ?? 0) : 0);
  }

  private updateCost(): void {
    // This runs on each bag update too, so without clearing first the cells would pile up on one
    // another.
    this.clearCost();
    for (const [index, { tid, count }] of this.rowAhead(0)?.itemList.entries() ?? []) {
      // Cells stand 110 apart from x 12, so three lie at 12, 122 and 232; the strip is 250 wide
      // and scrolls sideways for more.
      const cell = this.costStrip.content.add(PropsNameGrid.getPropsNameGrid(), { x: 12 + index * COST_STEP });
      cell.setScaleType(1);
      cell.showNameLabel();
      cell.setData(tid);
      cell.setCount(count, true);
      this.costCells.push(cell);
    }
    this.upButton.setBubble(this.canLevelUp);
  }

  private clearCost(): void {
    // `splice(0)` empties the array while handing over its cells, so a second call finds nothing
    // and no cell is disposed of twice.
    for (const cell of this.costCells.splice(0)) cell.dispose();
  }

  /**
   * Also runs alone when the attribute lists arrive after the panel was drawn.
   */
  private onUpdateAttrHandler(): void {
    const { current, next } = adviserAttrLines(this.masterId, this.general?.attList, '#EFEFF1');
    this.current.column.show(current);
    this.next.column.show(next);
  }

  private updateTipGroup({ awakenLv, adviserLvl }: MasterVo, neededAwakenLv: number): void {
    this.tipGroup.visible = awakenLv < neededAwakenLv;
    if (!this.tipGroup.visible) return;
    // Hides the button along with the price, since both lie in this group.
    this.costGroup.visible = false;
    writeAround(this.tipAwaken, neededAwakenLv, 164);
    // The level being aimed at: a general at adviser level 4 reads 5 here.
    writeAround(this.tipLevel, adviserLvl + 1, 509);
  }

  private levelUp(): void {
    const { general } = this;
    // Checked again at the tap, as the button stays tappable when its bubble is off.
    if (!general || !this.canLevelUp) {
      Message.show(word('requirementsUnmet'));
      return;
    }
    // Stores the attributes from before the level-up, which `MasterAdviserSucPanel` reads back as
    // its starting values. It has to happen before the request, whose answer may change `attList`.
    MasterManager.getInstance().setCurAttrData(general.id, general.attList);
    GameDispatcher.getInstance().emit(EventName.REQ_ADVISER_LVLUP, { masterId: general.id });
  }
}

/**
 * Moves the number 9 to the left for each digit, so that it stays centred near `x` in the
 * picture's gap: around 164 one digit starts at 155, two digits at 146.
 */
function writeAround(number: ImageFront, value: number, x: number): void {
  number.setText(value, 'front_active', -5);
  number.x = x - 9 * String(value).length;
}
