/*
 * Shows one place of a melee team as a cell that holds a general's card, an add picture and a
 * selection frame. The mode given at construction decides what a tap does and whether an empty
 * place offers the add picture. Panels fill the cells through setData and read the choice back
 * from selected and generalId.
 */
import { Image } from '#core/lib/Image';
import { MeleeGeneralState } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { stretched } from '#ui/widgets/stretched';
import type { MeleeGeneralVo } from '../MeleeGeneralVo';
import { MeleeManager } from '../MeleeManager';
import { armyWord } from './armyTexts';
import { MeleeGeneralCard } from './MeleeGeneralCard';
import { openTeamSelection } from './openTeamSelection';

/** What the cells of a melee team are for: its places, the choice of some, or only a look. */
export const CellMode = { PLACE: 1, CHOICE: 2, SHOW: 3 } as const;
export type CellMode = (typeof CellMode)[keyof typeof CellMode];

const SIZE = { width: 209, height: 247 };

/** One place of the melee team. */
export class MeleeDisposeItem extends BaseContainer {
  private vo: MeleeGeneralVo | undefined;
  private card: MeleeGeneralCard;
  private addPicture: Image;
  private frame: Image;

  /**
   * configUI has already run inside super(), or setData would find no card. The mode is assigned
   * only after super(), so configUI must not read it; whatever depends on it is set in setData or
   * on a tap.
   */
  constructor(private readonly mode: CellMode) {
    super();
    this.setData(undefined);
  }

  /** 0 while the place is empty. */
  get generalId(): number {
    return this.vo?.generalId ?? 0;
  }

  /**
   * False for an empty place too, so canMarch is false there as well.
   */
  get isIdle(): boolean {
    return this.vo?.state === MeleeGeneralState.IDLE;
  }

  /** To the city for which a move is being prepared. */
  get canMarch(): boolean {
    // Compares with the manager's showCityId, which has to be set before the cells are asked.
    return this.isIdle && this.vo?.sourceCity !== MeleeManager.getInstance().showCityId;
  }

  /**
   * The frame's visibility is the only record of the choice.
   */
  get selected(): boolean {
    return this.frame.visible;
  }

  set selected(value: boolean) {
    this.frame.visible = value;
  }

  setData(general: MeleeGeneralVo | undefined): void {
    this.vo = general;
    // New data drops the choice, so a caller that preselects generals must do it after setData.
    this.selected = false;
    this.card.setData(general);
    this.addPicture.visible = !general && this.mode !== CellMode.SHOW;
  }

  protected override configUI(): void {
    this.set(SIZE);
    this.add(stretched('card'), SIZE);
    this.addPicture = this.add(new Image('meleeGeneralSkin_json.meleeGeneral_3_png'), {
      x: 104,
      y: 123,
      centered: true,
    });
    this.card = this.add(new MeleeGeneralCard());
    this.frame = this.add(new Image('meleeGeneralSkin_json.selection_png', [14, 14, 2, 2]), SIZE);
    // Starts hidden, and lets touches through to the cell although it covers it.
    this.frame.set({ touchable: false, visible: false });
    this.onTap(this.addPicture, openTeamSelection);
    this.onTap(this, this.choose);
  }

  protected override deActive(): void {
    this.selected = false;
  }

  private choose(): void {
    // Also stops a tap on the add picture that reaches the cell, since that picture is shown only
    // while there is no general.
    if (this.mode !== CellMode.CHOICE || !this.vo) return;
    if (this.canMarch) this.selected = !this.selected;
    else Message.show(armyWord(this.isIdle ? 'isThere' : 'notIdle'));
  }
}
