/*
 * Draws a formation as soldiers on a small field, with rows nearer the viewer lower, larger and
 * wider apart. `setModel` resolves the model and the grid, clears the old soldiers and places one
 * for each stance; `resetModel` hands them back to a pool for later use. `shown` remembers what is
 * drawn, so it must be cleared whenever the figures are.
 */
import { Image } from '#core/lib/Image';
import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MasterManager } from '../../data/MasterManager';
import { FormationManager } from '../../data/troops/FormationManager';
import type { FormationPreviewVo } from '../../data/troops/FormationPreviewVo';
import { TroopManager } from '../../data/troops/TroopManager';
import { TroopViewfigure } from './TroopViewfigure';

const WIDTH = 400;
const HEIGHT = 160;
const SPREAD = WIDTH - 50;
/**
 * The x towards which the rows behind the front one are drawn in: 350 / 2 + 35 = 210.
 */
const CENTRE_LINE = SPREAD / 2 + 35;
/** Behind the last row; both grow to 1 at the front. */
const BACK_SCALE = 0.5;
const BACK_SPREAD = 0.6;

class SpareFigures extends Pool<TroopViewfigure> {
  constructor() {
    super(() => new TroopViewfigure());
  }
}

/** A formation as it stands on the field, seen in a simple perspective. */
export class FormationPreview extends BaseContainer {
  figures: TroopViewfigure[];
  private background: Image;
  private group: Box;
  private shown: { model: number; grid: FormationPreviewVo } | undefined;

  get bgVisible(): boolean {
    return this.background.visible;
  }

  set bgVisible(value: boolean) {
    this.background.visible = value;
  }

  /** The soldiers are those of the template's own troop. */
  setModel(masterTid: number, formationId: number): void {
    const troopId = MasterManager.getInstance().getMasterConfigVo(masterTid)?.curTroopId ?? 0;
    const model = TroopManager.getInstance().getTroopConfigVo(troopId)?.model;
    const grid = FormationManager.getInstance().getPreviewConfigVo(formationId);
    // The grid is compared by identity. A repeated call with the same pair leaves the soldiers
    // playing undisturbed.
    if (model === this.shown?.model && grid === this.shown?.grid) return;
    this.resetModel();
    if (!model || !grid) return;
    this.shown = { model, grid };
    const { rowCount, columnCount } = grid;
    for (let row = 1; row <= rowCount; row++) {
      for (let column = 1; column <= columnCount; column++) {
        // Stances are numbered from 1, row by row from the back: in three columns, row 2, column 2
        // is stance 5.
        if (grid.isStance((row - 1) * columnCount + column)) this.place(model, column / columnCount, row / rowCount);
      }
    }
  }

  resetModel(): void {
    this.shown = undefined;
    // `splice(0)` empties the list and yields its former contents, so no released figure stays
    // listed here.
    for (const figure of this.figures.splice(0)) {
      figure.removeFromParent();
      singleton(SpareFigures).release(figure);
    }
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT, touchable: false });
    this.figures = [];
    this.background = this.add(new Image('formationRefine_json.bg_1_png'), { width: WIDTH, height: HEIGHT });
    this.group = this.add(new Box(), { width: SPREAD, height: HEIGHT, horizontalCenter: -40, verticalCenter: -10 });
  }

  protected override deActive(): void {
    this.resetModel();
  }

  /** `across` and `near` are shares of the grid, up to 1. */
  private place(model: number, across: number, near: number): void {
    const figure = singleton(SpareFigures).take();
    figure.changeFigure(model);
    // For `across` and `near` of 1/3, the offset 116.7 - 210 = -93.3 shrinks by 0.733, which gives
    // x = 141.6.
    const x = CENTRE_LINE + (across * SPREAD - CENTRE_LINE) * (BACK_SPREAD + near * (1 - BACK_SPREAD));
    this.figures.push(this.group.add(figure, { x, y: near * HEIGHT, scale: BACK_SCALE + near * (1 - BACK_SCALE) }));
  }
}
