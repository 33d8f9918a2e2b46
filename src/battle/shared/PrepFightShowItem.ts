/*
 * Draws one slot as a stack of parts: head, name strip, add picture, lock and lock tip. `configUI`
 * builds them, and the setters afterwards only change what they show, so the parts must exist
 * before `data` or `isLock` is set. The general and the lock are separate states: setting one
 * leaves the other as it was. The city on the lock is looked up when `isLock` is set, so progress
 * made later shows only after it is set again.
 */
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { prepWord } from '../prebattle/prepTexts';
import { slotCities } from '../prebattle/slotCities';

const NAME_SIZE = 22;

/** The slot of a chosen general or of the adviser. The next slot to open names its city on the lock. */
export class PrepFightShowItem extends BaseContainer {
  private generalId: number;
  private head: MasterHeadGrid;
  private nameGround: Image;
  private nameLabel: Label;
  private addImage: Image;
  private lock: Image;
  private lockTip: Box;
  private lockLabel: Label;

  /** @param index The place in the row, from 0; none for the adviser. */
  constructor(private readonly index?: number) {
    super();
  }

  /** 0 while the slot is empty. */
  get masterId(): number {
    return this.generalId;
  }

  /** A general's id, or 0 to empty the slot. One who is not in the roster changes nothing. */
  set data(id: number) {
    const general = MasterManager.getInstance().getMasterVoById(id);
    if (id > 0 && !general) return;
    // Emptying with 0 runs through the same lines as filling: the id becomes 0, the head and name
    // strip hide, the name is blanked and the add picture comes back.
    this.generalId = general?.id ?? 0;
    this.head.show(id, HeadMode.OWN_KIND, false, true);
    this.head.visible = this.nameGround.visible = general !== undefined;
    this.addImage.visible = !general;
    this.nameLabel.htmlText = general ? StringUtil.getPropsName(general.fullName, NAME_SIZE) : '';
  }

  get isLock(): boolean {
    return this.lock.visible;
  }

  set isLock(value: boolean) {
    // The city is looked up only for a closed lock. Without a city the lock still shows, but its
    // tip stays hidden.
    const city = value ? CityMapManager.getInstance().getCityMapBaseVoById(this.cityToName) : undefined;
    this.lock.visible = value;
    this.lockTip.visible = city !== undefined;
    this.lockLabel.text = city ? prepWord('opensAtCity', city.name) : '';
  }

  setImgAdd(source: string): void {
    this.addImage.source = source;
  }

  /**
   * Hides the tip alone. `isLock` reads the lock picture and so stays true, and setting it to true
   * again can bring the tip back.
   */
  hideShowGroupLock(): void {
    this.lockTip.visible = false;
  }

  protected override configUI(): void {
    this.generalId = 0;
    this.set({ width: 120, height: 143, touchChildren: false });
    this.head = this.add(new MasterHeadGrid());
    this.nameGround = this.add(new Image('bgSkin_json.bg_11_png'), { x: -5, y: 120, width: 121, height: 23 });
    this.nameLabel = this.add(new Label(), { y: 120, width: 111, size: NAME_SIZE, textAlign: 'center' });
    this.addImage = this.add(new Image('prepFightSkin_json.prepFight_6_png'), { width: 108, height: 110 });
    this.lock = this.add(new Image('master_json.lock_1_png'), { x: 6, y: 8, width: 98, height: 95 });
    // Added after the lock, so that the tip lies over it.
    this.lockTip = this.add(new Box(), { x: 6, y: 36, width: 95, height: 42 });
    this.lockTip.add(new Image('fightUI_json.lock_name_bg_png'), { percentWidth: 100, percentHeight: 100 });
    this.lockLabel = this.lockTip.add(new Label(), { width: 95, verticalCenter: 0, size: 18, textAlign: 'center' });
    this.lockLabel.textColor = ColorUtil.RED_NUM;
    // The head is left out here; `data` is what hides or shows it.
    for (const part of [this.nameGround, this.addImage, this.lock, this.lockTip]) part.visible = false;
  }

  /** 0 while the lock stays bare. */
  private get cityToName(): number {
    const { index } = this;
    const isPassed = (cityId: number) => CityMapManager.getInstance().getCityIdIsPass(cityId);
    // True for place 0 as well as for the adviser, who has no index. Both take their city from the
    // adviser function, not from `slotCities`.
    if (!index) {
      const cityId =
        FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_ADVISER)?.cityId ?? 0;
      return index === 0 || isPassed(cityId) ? cityId : 0;
    }
    const cities = slotCities();
    // A place names its city only when the city of the place before it is passed. Place 1 names
    // `cities[0]` at once, while place 3 names `cities[2]` only after `cities[1]`.
    return index === 1 || isPassed(cities[index - 2]) ? cities[index - 1] : 0;
  }
}
