/*
 * Lays out chosen attributes as name and value, row by row in the order of `SHOWN_KEYS`. `show`
 * keeps one label for each key and uses it again, and `flash` finds its label through the same
 * map, so only what the last `show` placed can light up.
 */
import { AttConst } from '#battle/AttConst';
import type { AttVo } from '#core/role/AttVo';
import { Box } from '#engine';
import { Effect } from '#ui/effect/Effect';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { word } from './sharedTexts';

const SHOWN_KEYS = [
  AttConst.ATTR_SHOW_FORCE,
  AttConst.ATTR_SHOW_HP_MAX,
  AttConst.ATTR_SHOW_INTELLECT,
  AttConst.ATTR_MP_MAX,
  AttConst.ATTR_SHOW_COMMANDER,
  AttConst.ATTR_ARMY_MAX,
];
const COLUMN_STEP = 152;
const ROW_STEP = 31;

/** A general's six main attributes in two columns. */
export class MasterAttrGroup extends Box {
  private readonly labels = new Map<number, Label>();

  /** An attribute that the list lacks leaves no gap. */
  show(attrs: readonly AttVo[]): void {
    for (const label of this.labels.values()) label.removeFromParent();
    // A missing attribute yields an empty array, which `flatMap` drops, so later ones move up:
    // without the third, the fourth gets index 2 and stands at x 0, y 31.
    const found = SHOWN_KEYS.flatMap((key) => attrs.find((attr) => attr.key === key) ?? []);
    for (const [index, { key, value }] of found.entries()) {
      const label = this.labels.get(key) ?? new Label().set({ size: 24 });
      this.labels.set(key, label);
      const name = key === AttConst.ATTR_ARMY_MAX ? word('troopStrength') : AttConst.getAttrKeyName(key);
      this.add(label, {
        x: (index % 2) * COLUMN_STEP,
        y: Math.floor(index / 2) * ROW_STEP,
        htmlText: HtmlUtil.color(`${name}:`, '#9cbccd') + HtmlUtil.white(value),
      });
    }
  }

  /** Lights up an attribute, by its plain key; nothing for one that is not shown. */
  flash(key: number): Effect | undefined {
    const label = this.labels.get(AttConst.getSwitchAttrType(key));
    // Labels from an earlier `show` stay in the map, so having a parent is what tells that one is
    // shown now.
    if (!label?.parent) return undefined;
    const effect = Effect.createEffect(10024).set({ scaleY: 0.5, blendMode: 'add', needPlay: true });
    effect.showEffect(label.x + 100, label.y + 20, this);
    return effect;
  }
}
