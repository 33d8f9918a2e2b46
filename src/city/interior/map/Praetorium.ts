/*
 * Shows the headquarters as a site like the plots, though its level and time live in
 * InteriorManager. follow copies both into a TileVo made here, which the base class and TileMenu
 * then use as they would a plot's. It runs once before the base class becomes active and again at
 * each change the manager reports.
 */
import { BuildingType, InteriorConst } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { word } from '../interiorTexts';
import { TileVo } from '../TileVo';
import { BuildSiteBase, type SiteLook } from './BuildSiteBase';
import type { PlacedEffect } from './SiteEffects';
import { TileMenu } from './TileMenu';

/**
 * An effect listed without a fourth number is shown at scale 1.
 */
const LOOK: SiteLook = {
  hitSize: { width: 460, height: 220 },
  pictureX: 30,
  scaffoldX: 10,
  scaffoldSource: 'interior_json.wl2_png',
  labelsY: 85,
  nameY: -130,
  freeButtonY: -290,
  dust: [
    [10084, -110, -200, 0.8],
    [10084, 50, -240],
    [10084, -30, -60],
    [10084, 130, -100, 0.7],
  ],
  workers: [
    [10085, -75, -45],
    [10085, 150, -150],
    [10085, -130, -175],
    [10085, 20, -80],
    [10086, -190, -100],
    [10086, 120, -50, -1],
    [10086, 60, -250, -1],
  ],
};
const START_EFFECTS: PlacedEffect[] = [[10082, 0, -300]];
const END_EFFECTS: PlacedEffect[] = [
  [10080, 0, -50, 2],
  [10083, 0, -300],
];

/** The headquarters on the map. It keeps a plot record of its own in step with the manager, for its menu and panels. */
export class Praetorium extends BuildSiteBase {
  constructor() {
    const { x, y } = InteriorConst.praetoriumPos;
    super(new TileVo(InteriorConst.PRAETORIUM_ID, x, y), LOOK);
    this.vo.buildingType = BuildingType.PRAETORIUM;
    // Chosen once and without a level; follow leaves it alone when the level rises.
    this.picture.source = InteriorConst.getBuildingSource(BuildingType.PRAETORIUM);
  }

  protected override active(): void {
    const manager = InteriorManager.getInstance();
    // First, so that what changed while the player was elsewhere plays no effect.
    this.follow();
    super.active();
    this.listen(manager, InteriorManager.PRAETORIUM_LV_UP, this.follow);
    this.listen(manager, InteriorManager.PRAETORIUM_TIME_CHANGE, this.follow);
  }

  protected effectsOfTimeChange(): PlacedEffect[] {
    // Until the manager has its first data, a change of time is only the loading of it and plays
    // nothing.
    if (!InteriorManager.getInstance().praetoriumDataInit) return [];
    // A time above 0 means that work has begun, and 0 that it has ended.
    return this.vo.finishTime > 0 ? START_EFFECTS : END_EFFECTS;
  }

  protected onSiteTap(): void {
    TileMenu.show(this.vo, this.x, this.y - 175);
  }

  private follow(): void {
    const { praetoriumLv, praetoriumTime } = InteriorManager.getInstance();
    // The level goes in before the time, so whatever reacts to the end of construction already
    // reads the new level.
    this.vo.lv = praetoriumLv;
    this.vo.finishTime = praetoriumTime;
    this.namePlate.label.text = word('praetorium') + praetoriumLv + word('buildingLevelUnit');
  }
}
