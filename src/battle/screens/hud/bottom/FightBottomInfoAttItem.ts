/*
 * Shows an attribute's icon and value, reading both the base value and its increase from the unit
 * anew at each update that concerns either.
 */
import { Image } from '#core/lib/Image';
import type { Listener } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { LivethingVo } from '../../../field/LivethingVo';
import { raisedBy } from '../../../rates';

/** One attribute of a general as it counts now: green while it is raised, red while it is lowered. */
export class FightBottomInfoAttItem extends BaseContainer {
  private icon: Image;
  private valueLabel: Label;
  private listener: Listener | undefined;

  /** Follows the unit until `reset`. */
  setData(unit: LivethingVo, key: number, increaseKey: number): void {
    const draw = () => this.draw(unit.getAtt(key), unit.getAtt(increaseKey));
    // Drops the listener on the former unit, which would otherwise go on drawing into this item.
    this.reset();
    this.icon.source = `fightUI_json.att_${key}_png`;
    this.listener = unit.addEventListener(
      LivethingVo.UPDATE_ATTR,
      ({ data }) => (data.key === key || data.key === increaseKey) && draw(),
      this,
    );
    // The listener only reports changes, so the present value is drawn once by hand.
    draw();
  }

  reset(): void {
    this.listener?.cancel();
    this.listener = undefined;
  }

  protected override configUI(): void {
    this.icon = this.add(new Image());
    this.valueLabel = this.add(new Label(), { x: 34, y: 4, size: 20 });
  }

  private draw(value: number, increase: number): void {
    const changedColor = increase > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    this.valueLabel.text = String(Math.round(raisedBy(value, increase)));
    // An increase of 0 stays white, while 5 gives green and -5 red.
    this.valueLabel.textColor = increase === 0 ? ColorUtil.WHITE_NUM : changedColor;
  }
}
