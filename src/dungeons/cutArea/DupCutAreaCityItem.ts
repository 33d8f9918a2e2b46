/*
 * Draws a city marker on the cut-area's map and answers taps on it. The base class supplies the
 * lock and the face, and configUI adds the ground, the general's head and a shade in that order,
 * so the shade lies over the head. draw picks one of two looks by the city's sort, and tapped
 * either shows a message or hands the city to the manager's listeners.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Shape } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { DupConst } from '#protocol';
import { Message } from '#ui/base/Message';
import type { StageState } from '../main/DupVo';
import { DupMapMarkerBase, type MarkerPlaces } from '../map/DupMapMarkerBase';
import { word } from '../map/mapTexts';
import { DupCutAreaConst } from './DupCutAreaConst';
import type { DupCutAreaListBaseVo } from './DupCutAreaListBaseVo';
import { DupCutAreaManager } from './DupCutAreaManager';

/**
 * Head and shade share this size and the same offset, so the shade covers the head exactly.
 */
const HEAD_SIZE = 80;
const USUAL = {
  face: 'dupAreaSkin_json.dupArea_5_png',
  head: { x: 15, y: 20 },
  name: { x: -10, y: 108 },
  lock: { x: 55, y: 60 },
  swords: { x: 40, y: -30 },
};
/**
 * The look of the city whose sort is FINAL_SORT. Its offsets differ from the usual ones, so a
 * change to one look does not carry over to the other.
 */
const FINAL = {
  face: 'dupAreaSkin_json.dupArea_6_png',
  head: { x: 35, y: 36 },
  name: { x: 10, y: 126 },
  lock: { x: 75, y: 76 },
  swords: { x: 60, y: -30 },
};

/** A city on the cut-area's map, marked by the head of its general. */
export class DupCutAreaCityItem extends DupMapMarkerBase<DupCutAreaListBaseVo> {
  private ground: Image;
  private head: Image;
  private shade: Shape;

  protected get dupType(): number {
    return DupConst.TYPE_CUTAREA;
  }

  protected override configUI(): void {
    super.configUI();
    this.gLock.source = 'dupAreaSkin_json.dupArea_3_png';
    this.ground = this.gFace.add(new Image());
    this.head = this.gFace.add(new Image(), { width: HEAD_SIZE, height: HEAD_SIZE });
    this.shade = this.gFace.add(new Shape());
    this.shade.rect(0, 0, HEAD_SIZE, HEAD_SIZE, { fill: 0x000000, alpha: 0.5 });
  }

  protected draw({ sort, headPic }: DupCutAreaListBaseVo, state: StageState): MarkerPlaces {
    const look = sort === DupCutAreaConst.FINAL_SORT ? FINAL : USUAL;
    const general = MasterManager.getInstance().getMasterConfigVo(headPic);
    this.ground.source = look.face;
    // headPic is the id of a general and not a picture. If the config has no such general, the
    // head gets no icon.
    this.head.set({ ...look.head, source: general ? UrlManager.getPropIconUrl(general.head) : '' });
    this.shade.set({ ...look.head, visible: state === 'passed' });
    // The base class gets its places for the marker from the same table, so ground, head, name,
    // lock and swords change together.
    return look;
  }

  protected tapped(city: DupCutAreaListBaseVo, state: StageState): void {
    // A passed city opens the defense panel too; only a locked one is refused.
    if (state === 'locked') Message.show(word('locked'));
    else DupCutAreaManager.getInstance().emit(DupCutAreaManager.OPEN_DEFENSE_PANEL, city);
  }
}
