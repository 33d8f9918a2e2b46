/*
 * Shows one general in large: head, name, attributes, bars, and the troop and formation in use.
 * setData() fills the card or puts it in its unknown state; updateTroopFormation() later refreshes
 * the two cells and tells them the enemy. On the attacker's side the card works with two objects:
 * the battle copy in data, which is drawn, and the roster's record in owned, from which current
 * choices are copied and which the chooser needs. A tap on a cell opens that chooser for the
 * player's own general.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { AttConst, BattleSide, UpdateAttrConst } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { ProgressLabelType } from '#ui/widgets/ProgressBarConst';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { MasterTroopGrid } from './MasterTroopGrid';
import { PrepFightTroopView } from './PrepFightTroopView';
import { FORMATION, TROOP, type TroopKind } from './troopKinds';

/**
 * Stands for the name, the three attributes and the three bar labels, so a hidden general shows it
 * seven times.
 */
const UNKNOWN = '???';
/**
 * The order here is the order of the rows; attributeLabels is matched to it by index.
 */
const ATTRIBUTES = [AttConst.ATTR_SHOW_FORCE, AttConst.ATTR_SHOW_INTELLECT, AttConst.ATTR_SHOW_COMMANDER];
/**
 * The keys for the current and the greatest value of each bar. The bars field is built from this
 * list and matched to it by index.
 */
const BARS = [
  { y: 165, fill: 'progress_json.bar_3_png', now: UpdateAttrConst.HP_NOW, most: AttConst.ATTR_SHOW_HP_MAX },
  { y: 196, fill: 'progress_json.bar_4_png', now: UpdateAttrConst.MP_NOW, most: UpdateAttrConst.MP_MAX },
  { y: 230, fill: 'progress_json.bar_2_png', now: UpdateAttrConst.ARMY_NOW, most: UpdateAttrConst.ARMY_MAX },
];

/** The large card of a general who fights the coming round, or of one who is not revealed. */
export class PrepFightSelectShowItem extends BaseContainer {
  /** The battle copy; none while the general is not revealed. */
  data: MasterVo | undefined;
  private side: BattleSide;
  /**
   * Kept so that a chooser opened later can compare its cells with the same enemy.
   */
  private enemy: MasterVo | undefined;
  private nameLabel: Label;
  private head: MasterHeadGrid;
  private unknownHead: Image;
  private attributeLabels: Label[];
  private bars: UIProgressBar[];
  private cells: MasterTroopGrid[];
  /**
   * Made at the first tap and used again for either kind.
   */
  private chooser: PrepFightTroopView | undefined;

  /**
   * Draws from the battle copy alone. Taking over the roster's choice and setting the enemy is
   * left to updateTroopFormation().
   */
  setData(general: MasterVo | undefined, side: BattleSide): void {
    this.data = general;
    this.side = side;
    this.drawHead();
    this.nameLabel.htmlText = general?.fullName ?? UNKNOWN;
    for (const [index, key] of ATTRIBUTES.entries()) {
      // The fallback is for a missing value only: an attribute of 0 is shown as 0.
      this.attributeLabels[index].text = String(general?.getAttValue(key) ?? UNKNOWN);
    }
    for (const [index, { now, most }] of BARS.entries()) {
      const bar = this.bars[index];
      // The bar rewrites its label only when its value changes.
      bar.setValue(0, 0);
      // Without a general the bar becomes 1 of 1, which is full. The unknown word has to follow,
      // since setting the value writes the label.
      bar.setValue(general?.getAttValue(now) ?? 1, general?.getAttValue(most) ?? 1);
      if (!general) bar.setLabelWord(UNKNOWN);
    }
    this.drawCells();
  }

  setEnemyData(enemy: MasterVo | undefined): void {
    this.enemy = enemy;
    for (const cell of this.cells) cell.setEnemyData(enemy);
  }

  /** The attacker takes over what the roster's general now uses. */
  updateTroopFormation(enemy: MasterVo | undefined): void {
    // While isPreData is set on the roster's record, its choices are not taken over and the copy
    // keeps its own. A defender has no owned record, so this step passes him by.
    const { data, owned } = this;
    if (data && owned && !owned.isPreData) {
      const { curTroopId, curTroopLearnVo, curFormationId, curFormationLearnVo } = owned;
      Object.assign(data, { curTroopId, curTroopLearnVo, curFormationId, curFormationLearnVo });
    }
    this.drawCells();
    this.setEnemyData(enemy);
  }

  protected override configUI(): void {
    this.width = 238;
    this.add(new Image('prepFightSkin_json.roundCard_png'), { x: -10, y: -8 });
    this.nameLabel = this.add(new Label(), { y: 5, width: 238, size: 24, textAlign: 'center' });
    this.head = this.add(new MasterHeadGrid(), { y: 36 });
    this.unknownHead = this.add(new Image('prepFightSkin_json.prepFight_1_png'), {
      x: 7,
      y: 42,
      width: 98,
      height: 98,
    });
    // Rows stand 32 apart, at y 50, 82 and 114.
    this.attributeLabels = ATTRIBUTES.map((_, index) =>
      this.add(new Label(), { x: 152, y: 50 + 32 * index, size: 24 }),
    );
    this.bars = BARS.map(({ y, fill }) => {
      const track = stretched('barTrack').set({ width: 195, height: 24 });
      const bar = new Image(fill).set({ x: 3, y: 2, width: 189, height: 20 });
      return this.add(new UIProgressBar(bar, track, ProgressLabelType.FRACTION), { x: 40, y });
    });
    this.cells = [
      this.add(new MasterTroopGrid(TROOP), { x: 18, y: 280, scale: 0.8 }),
      this.add(new MasterTroopGrid(FORMATION), { x: 129, y: 280, scale: 0.8 }),
    ];
    // The defender's cells get the listener too; openChooser() ignores their taps, because that
    // side has no owned record.
    for (const cell of this.cells) this.onTap(cell, () => this.openChooser(cell.kind));
  }

  /**
   * The chooser lies on a layer of its own, not inside the card, and would otherwise stay on the
   * screen after the card has gone.
   */
  protected override deActive(): void {
    this.chooser?.closeView();
    this.setEnemyData(undefined);
  }

  /** A defender may have the id of one of the player's generals. */
  private get owned(): MasterVo | undefined {
    if (!this.data || this.side !== BattleSide.ATTACK) return undefined;
    return MasterManager.getInstance().getMasterVoById(this.data.id);
  }

  /**
   * The unknown picture takes the head's place when there is no general, and the head is reset so
   * that nothing of the last one remains.
   */
  private drawHead(): void {
    const { data, head } = this;
    this.unknownHead.visible = !data;
    if (!data) {
      head.reset();
      return;
    }
    head.show(data.tid, HeadMode.KIND, false);
    head.showStar(data);
    head.showColorLvl(data);
  }

  /**
   * Without a general both cells get undefined.
   */
  private drawCells(): void {
    for (const cell of this.cells) cell.setVoData(this.data && cell.kind.usedBy(this.data));
  }

  /**
   * Does nothing for a defender, for a hidden general, or for an id that the roster does not know.
   */
  private openChooser(kind: TroopKind): void {
    const { owned } = this;
    if (!owned) return;
    this.chooser ??= new PrepFightTroopView();
    this.chooser.setData(owned, kind, this.enemy);
    // The layer is not the card's parent, so the place beside the card is turned into stage
    // coordinates.
    const { x, y } = this.localToStage(-150, 80);
    LayerManager.topPopLayer.add(this.chooser, { x, y });
  }
}
