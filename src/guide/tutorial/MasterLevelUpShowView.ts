/*
 * Puts a general's level and four attributes side by side as they were and as they are now, next
 * to his portrait and name. The first update that names a known general picks him and copies his
 * record twice: `before` stays as it was, while later updates write into `now` and redraw the
 * table from both. The level is handed in by the owner of the view, whereas the attributes are
 * read from the manager on a bus event. Opening clears the choice, so updates belong after it.
 */
import { AttConst } from '#battle/AttConst';
import { EventName } from '#core/app/EventName';
import type { AttVo } from '#core/role/AttVo';
import { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { RoleHead } from '#ui/widgets/RoleHead';
import { tutorialWord } from './tutorialTexts';

const ROW_HEIGHT = 42;

/** Shows the new player, in main step 9, what a level has brought a general. */
export class MasterLevelUpShowView extends SucBasePanel {
  private head: RoleHead;
  private nameLabel: Label;
  private rows: Box;
  /** 0 until a general is shown. */
  private masterId: number;
  /**
   * Both hold their own Map, so writing a new value into `now` leaves `before` and the general's
   * record untouched.
   */
  private before: { level: number; attrs: Map<number, number> };
  private now: { level: number; attrs: Map<number, number> };

  constructor() {
    super('', true, -1, -1);
    this.setSize(1064, 380);
  }

  /** Comes while the general's record still has the old level. */
  updateLevel(masterId: number, level: number): void {
    if (!this.takeGeneral(masterId)) return;
    this.now.level = level;
    this.drawRows();
  }

  /**
   * Values are totals that replace the stored ones, not gains to be added. A key missing from the
   * list keeps its last value.
   */
  updateAttr(masterId: number, attrs: readonly AttVo[]): void {
    if (!this.takeGeneral(masterId)) return;
    for (const { key, value } of attrs) this.now.attrs.set(key, value);
    this.drawRows();
  }

  protected override get titleRes(): string {
    return 'suc_lvlUp';
  }

  protected override configUI(): void {
    super.configUI();
    this.head = this.gContentGp.add(new RoleHead(), { x: 270, y: 110 });
    this.nameLabel = this.gContentGp.add(new Label(), { x: 220, y: 222, width: 200, size: 24, textAlign: 'center' });
    this.rows = this.gContentGp.add(new Box(), { x: 470, y: 82 });
  }

  protected override active(): void {
    super.active();
    this.masterId = 0;
    this.setTime();
    this.listenBus(EventName.UPDATE_MASTER_ATTR, () => {
      const master = MasterManager.getInstance().getMasterVoById(this.masterId);
      if (master) this.updateAttr(master.id, master.attList);
    });
  }

  /** The first general stays: others that rise in the same battle do not take his place. */
  private takeGeneral(masterId: number): boolean {
    if (this.masterId !== 0) return masterId === this.masterId;
    const master = MasterManager.getInstance().getMasterVoById(masterId);
    // An unknown id leaves `masterId` at 0, so the next update can still choose a general.
    if (!master) return false;
    this.masterId = masterId;
    this.before = { level: master.level, attrs: new Map(master.attDic) };
    this.now = { level: master.level, attrs: new Map(master.attDic) };
    this.head.headId = master.baseMasterTid;
    this.nameLabel.htmlText = master.colorName;
    return true;
  }

  private drawRows(): void {
    const { before, now } = this;
    const { ATTR_SHOW_HP_MAX, ATTR_SHOW_FORCE, ATTR_SHOW_INTELLECT, ATTR_SHOW_COMMANDER } = AttConst;
    this.rows.removeChildren();
    this.addRow(0, tutorialWord('level'), before.level, now.level);
    for (const [index, key] of [
      ATTR_SHOW_HP_MAX,
      ATTR_SHOW_FORCE,
      ATTR_SHOW_INTELLECT,
      ATTR_SHOW_COMMANDER,
    ].entries()) {
      this.addRow(index + 1, AttConst.getAttrKeyName(key), before.attrs.get(key), now.attrs.get(key));
    }
  }

  /**
   * The default of 0 stands in for an attribute that the record lacks. Row 2 lies at y 84, and an
   * unchanged value gets no arrow and no second number.
   */
  private addRow(index: number, name: string, before = 0, now = 0): void {
    const line = { y: index * ROW_HEIGHT, size: 24 };
    this.rows.add(new Label(name), { ...line, textColor: ColorUtil.ORANGE_NUM });
    this.rows.add(new Label(`${before}`), { ...line, x: 90 });
    if (now !== before) this.rows.add(new Label(`→　${now}`), { ...line, x: 190, textColor: ColorUtil.GREEN_NUM });
  }
}
