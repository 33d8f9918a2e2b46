import { LayerManager } from '#core/app/LayerManager';
import { MainUIManager } from '../../MainUIManager';
import type { UI_TYPE } from '../../MapConst';
import { HudFade } from '../../shared/HudFade';
import { SceneIconView } from './SceneIconView';

/** Keeps the icons of one war map, which features add and remove long before the map is first entered. */
export class SceneIconGroup {
  private readonly iconIds: Set<number>;
  private view: SceneIconView | undefined;

  constructor(
    private readonly part: UI_TYPE,
    fixedIds: readonly number[],
    private readonly onBuilt: () => void,
  ) {
    this.iconIds = new Set(fixedIds);
  }

  get isShown(): boolean {
    return MainUIManager.getInstance().getUIIsShow(this.part);
  }

  add(iconId: number): void {
    this.iconIds.add(iconId);
    this.view?.setIcons([...this.iconIds]);
  }

  remove(iconId: number): void {
    this.iconIds.delete(iconId);
    this.view?.setIcons([...this.iconIds]);
  }

  /** Shows or hides the view as the main screen's parts say. */
  update(): void {
    if (!this.isShown) {
      this.view?.removeFromParent();
      this.view?.hideOrShowGroup(false);
      return;
    }
    const isNew = !this.view;
    this.view ??= HudFade.getInstance().add(new SceneIconView());
    this.view.setIcons([...this.iconIds]);
    if (!this.view.parent) LayerManager.mainUILayer.addChild(this.view);
    this.view.hideOrShowGroup(true);
    if (isNew) this.onBuilt();
  }
}
