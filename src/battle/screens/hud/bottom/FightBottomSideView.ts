/*
 * Fills one half of the bar from the unit of its side and keeps it current. The constructor places
 * the parts once, with a mirrored layout for the defender; active looks up the unit, draws it and
 * starts to follow it, and deActive resets the head and the attribute items. Health, mana and
 * attributes are redrawn on the unit's events, while the soldier count is read from the scene on
 * ticks. Without a unit, active draws and follows nothing.
 */
import { Image } from '#core/lib/Image';
import { MasterVo } from '#generals/data/MasterVo';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { AttConst } from '../../../AttConst';
import { FightManager } from '../../../FightManager';
import { CameraController } from '../../../field/CameraController';
import type { Livething } from '../../../field/Livething';
import { LivethingVo } from '../../../field/LivethingVo';
import { SceneItemManager } from '../../../field/SceneItemManager';
import { SceneManager } from '../../../SceneManager';
import { FightViewBase } from '../../FightViewBase';
import { FightBottomInfoAttItem } from './FightBottomInfoAttItem';
import { FightValueBar } from './FightValueBar';

/** Each attribute with its increase. */
const ATT_LIST = [
  [AttConst.ATTR_FORCE, AttConst.ATTR_FORCE_INC],
  [AttConst.ATTR_INTELLECT, AttConst.ATTR_INTELLECT_INC],
  [AttConst.ATTR_COMMANDER, AttConst.ATTR_COMMANDER_INC],
] as const;
const WIDTH = 432;
/**
 * The name and bars are 294 wide, so they span 128 to 422 here and 10 to 304 on the other side,
 * where the head comes after them at 311.
 */
const LEFT_SIDE = { headX: 10, x: 128, textAlign: 'left' } as const;
const RIGHT_SIDE = { headX: 311, x: 10, textAlign: 'right' } as const;

/** One general's half of the bottom bar. A tap on his head takes the camera to him. */
export class FightBottomSideView extends FightViewBase {
  private readonly head: MasterHeadGrid;
  private readonly nameLabel: Label;
  private readonly hpBar: FightValueBar;
  private readonly mpBar: FightValueBar;
  private readonly attItems: FightBottomInfoAttItem[];
  private readonly soldierCount: Label;

  constructor(private readonly isAttacker: boolean) {
    super();
    const { headX, x, textAlign } = isAttacker ? LEFT_SIDE : RIGHT_SIDE;
    // Two columns 150 apart and rows 30 apart: for the attacker, cells 0 to 3 lie at (128, 96),
    // (278, 96), (128, 126) and (278, 126). The soldier count takes cell 3, after the three
    // attributes.
    const cellAt = (index: number) => ({ x: x + (index % 2) * 150, y: 96 + Math.floor(index / 2) * 30 });
    this.width = WIDTH;
    this.head = this.add(new MasterHeadGrid(), { x: headX, y: 26 });
    this.nameLabel = this.add(new Label(), { x, y: 14, width: FightValueBar.WIDTH, size: 22, textAlign });
    this.hpBar = this.add(new FightValueBar('fightUI_json.hp_png'), { x, y: 42 });
    this.mpBar = this.add(new FightValueBar('fightUI_json.mp_png'), { x, y: 67 });
    this.attItems = ATT_LIST.map((_, index) => this.add(new FightBottomInfoAttItem(), cellAt(index)));
    const soldiersAt = cellAt(ATT_LIST.length);
    this.add(new Image('fightUI_json.att_soldier_png'), soldiersAt);
    this.soldierCount = this.add(new Label(), { x: soldiersAt.x + 34, y: soldiersAt.y + 4, size: 20 });
    // The general is looked up at the moment of the tap, and without one the tap does nothing.
    this.onTap(this.head, () => this.body && CameraController.getInstance().focusToPoint(this.body.pixelPos));
  }

  protected override active(): void {
    const unit = this.body?.vo;
    if (!unit) return;
    this.drawGeneral(unit);
    for (const [index, [key, increaseKey]] of ATT_LIST.entries()) this.attItems[index].setData(unit, key, increaseKey);
    this.followBars(unit);
    this.drawSoldierCount();
    // The first count is drawn by hand above, so that the label is not out of date until a tick
    // comes.
    this.startTicks(1, this.drawSoldierCount);
  }

  protected override deActive(): void {
    this.head.reset();
    // The items add their listeners to the unit themselves, so they would go on following it
    // unless reset.
    for (const item of this.attItems) item.reset();
  }

  private get body(): Livething | undefined {
    const bodies = SceneItemManager.getInstance();
    return this.isAttacker ? bodies.attackMaster : bodies.defensiveMaster;
  }

  private drawGeneral({ tid, awake, masterColor, colorLvl, upgrade }: LivethingVo): void {
    // The head grid is given a MasterVo, so one is put together from the unit's fields just for
    // it.
    const general = Object.assign(new MasterVo(), { tid, awakenLv: awake, color: masterColor, colorLvl });
    const row = FightManager.configDataProxy.getMasterConfigVo(tid);
    this.head.showStar(general);
    this.head.showColorLvl(general);
    // An upgrade of 3 appends +3 and 0 appends nothing; a tid without a config row leaves the name
    // itself empty.
    this.nameLabel.text = (row?.name ?? '') + (upgrade > 0 ? `+${upgrade}` : '');
    this.nameLabel.textColor = ColorUtil.getPropColor(row?.color ?? 0);
  }

  private followBars(unit: LivethingVo): void {
    const drawHp = () => this.hpBar.setValue(unit.hp, unit.hpMax, true);
    const drawMp = () => this.mpBar.setValue(unit.mp, unit.mpMax, true);
    // Set without a slide, so that the bars do not start from where the last fight left them.
    this.hpBar.setValue(unit.hp, unit.hpMax, false);
    this.mpBar.setValue(unit.mp, unit.mpMax, false);
    this.listen(unit, LivethingVo.SHOW_HP_CHANGE, drawHp);
    this.listen(unit, LivethingVo.HP_MAX_CHANGE, drawHp);
    this.listen(unit, LivethingVo.MP_CHANGE, drawMp);
    this.listen(unit, LivethingVo.MP_MAX_CHANGE, drawMp);
    // Health and mana are attributes as well, and a change to them may arrive by this event.
    this.listen(unit, LivethingVo.UPDATE_ATTR, ({ data: { key } }) => {
      if (key === AttConst.ATTR_HP_NOW || key === AttConst.ATTR_HP_MAX) drawHp();
      else if (key === AttConst.ATTR_MP_NOW || key === AttConst.ATTR_MP_MAX) drawMp();
    });
  }

  private drawSoldierCount(): void {
    const scene = SceneManager.getInstance();
    this.soldierCount.text = String(this.isAttacker ? scene.attackerSoldierNum : scene.defenseSoldierNum);
  }
}
