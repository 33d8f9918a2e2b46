/*
 * Shows one learned troop or formation, or an empty well, and compares it with what an enemy
 * general uses. The `kind` supplies icon, name, the enemy's counterpart and the restraint, so one
 * class serves both. Record and enemy may come in either order, since each setter works out the
 * arrow from the two.
 */
import { Image } from '#core/lib/Image';
import type { MasterVo } from '#generals/data/MasterVo';
import type { BaseLearnVo } from '#generals/data/troops/BaseLearnVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { TroopKind } from './troopKinds';

const FACE = { x: 7, width: 100, height: 100 };
/** By `getRestraintType`. */
const ARROWS = ['', 'prepFightSkin_json.counters_png', 'prepFightSkin_json.countered_png'];

/** A troop or a formation with its level; an arrow tells whether it counters the enemy's or is countered. */
export class MasterTroopGrid extends BaseContainer {
  data: BaseLearnVo | undefined;
  private enemy: MasterVo | undefined;
  private icon: Image;
  private arrow: Image;
  private levelLabel: Label;
  private nameLabel: Label;

  constructor(readonly kind: TroopKind) {
    super();
  }

  setVoData(record: BaseLearnVo | undefined): void {
    this.data = record;
    this.icon.source = record ? this.kind.iconOf(record.id) : '';
    this.levelLabel.text = record ? `Lv${record.level}` : '';
    this.nameLabel.text = (record && this.kind.nameOf(record.id)) ?? '';
    // The arrow depends on the record too, so the enemy kept from before is applied again.
    this.setEnemyData(this.enemy);
  }

  setEnemyData(enemy: MasterVo | undefined): void {
    const theirs = enemy && this.kind.usedBy(enemy);
    this.enemy = enemy;
    // Without a record or a counterpart there is no arrow; otherwise 0 gives none, 1
    // `counters_png` and 2 `countered_png`.
    this.arrow.source = this.data && theirs ? ARROWS[this.kind.restraint(this.data.id, theirs.id)] : '';
  }

  protected override configUI(): void {
    this.set({ width: 114, height: 130, touchChildren: false });
    this.add(stretched('well'), FACE);
    this.icon = this.add(new Image(), FACE);
    this.levelLabel = this.add(new Label(), { ...Label.OUTLINED, right: 13, y: 73, size: 22 });
    this.arrow = this.add(new Image(), { x: 80, y: 2 });
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 104, size: 23 });
  }
}
