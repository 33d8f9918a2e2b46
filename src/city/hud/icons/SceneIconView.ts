import { ThingTipManager } from '#ui/base/ThingTipManager';
import { MainUIManager } from '../../MainUIManager';
import { CountryWarIcon } from './CountryWarIcon';
import { GROUP_ICON_OPENERS } from './groupIcons';
import { IconViewBase } from './IconViewBase';

const STEP = 94;

/** The row of icons that belongs to one war map. */
export class SceneIconView extends IconViewBase {
  /** Also those that were taken away: they come back with their dot and whatever a feature has laid on them. */
  private icons: Map<number, CountryWarIcon>;

  setIcons(iconIds: readonly number[]): void {
    for (const [iconId, icon] of this.icons) if (!iconIds.includes(iconId)) icon.removeFromParent();
    for (const [index, iconId] of iconIds.entries()) {
      const icon = this.icons.get(iconId) ?? this.makeIcon(iconId);
      icon.x = index * STEP;
      if (!icon.parent) this.group.addChild(icon);
    }
  }

  protected override configUI(): void {
    super.configUI();
    this.icons = new Map();
    this.move(60, 110);
  }

  private makeIcon(iconId: number): CountryWarIcon {
    const icon = new CountryWarIcon(iconId, `warIcon_json.icon_${iconId}_png`);
    icon.addEventListener(CountryWarIcon.EVENT_TAP, GROUP_ICON_OPENERS[iconId], this);
    // Its notice may have come before the map was first entered.
    const tips = ThingTipManager.getInstance();
    if (tips.getFlagValue(iconId) === 1) icon.showTipIcon(tips.getFlagCount(iconId));
    this.icons.set(iconId, icon);
    MainUIManager.getInstance().registerIcon(iconId, icon);
    return icon;
  }
}
