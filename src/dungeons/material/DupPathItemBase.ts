import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { DupBaseVo } from '../main/DupBaseVo';
import { DupMainManager } from '../main/DupMainManager';

/** Where the parts of a cell stand in one of the path's two columns. */
export interface PathPlaces {
  line: { x: number; y: number };
  buttonX: number;
  lockX: number;
}

/** The base of the cells that lay a material kind's stages out as a winding path. */
export abstract class DupPathItemBase extends BaseItemRenderer<DupBaseVo | undefined> {
  button: SimpleButton;
  protected lock: Image;
  private line: Image;

  protected get isSelected(): boolean {
    return this.data?.id === DupMainManager.getInstance().selectId;
  }

  protected isAboveLevel({ enterLv }: DupBaseVo): boolean {
    return enterLv > RoleManager.getInstance().roleInfo.playerLvl;
  }

  protected override configUI(): void {
    // The cells overlap, so only their buttons take taps.
    this.set({ width: 234, height: 136, touchEnabled: false });
    this.line = this.add(new Image(), { touchable: false });
    this.button = this.add(new SimpleButton('dupSkin_json.nomal_png'), { y: 5 });
    this.lock = this.add(new Image('dupSkin_json.lock_png'), { y: 13, touchable: false });
  }

  protected override active(): void {
    this.listen(DupMainManager.getInstance(), DupMainManager.SELECTED_CHANGE, this.drawSelection);
    this.drawSelection();
  }

  protected drawSelection(): void {
    this.button.source = this.isSelected ? 'dupSkin_json.select_png' : 'dupSkin_json.nomal_png';
  }

  protected drawPath({ sort }: DupBaseVo, { line, buttonX, lockX }: PathPlaces): void {
    const source = sort % 2 === 0 ? 'dupSkin_json.line_2_png' : 'dupSkin_json.line_1_png';
    this.line.set({ ...line, source, visible: sort > 1 });
    this.button.x = buttonX;
    this.lock.x = lockX;
    this.drawSelection();
  }
}
