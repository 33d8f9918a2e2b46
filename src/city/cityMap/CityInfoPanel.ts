/*
 * Fills title, picture, facts and drop cells as soon as it opens on a city, while the heads of the
 * defenders are handed in later through setCityMasterList. What depends on the player's position
 * is kept apart in showState, which runs on opening and again at each UPDATE_CITY_MAP, so an open
 * panel follows a conquest. The fight button sends the city on with OPEN_PREP_FIGHT_SELECT_PANEL
 * and closes the panel. Heads and drop cells are made anew for each showing and disposed when the
 * panel goes.
 */
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { Row } from '#engine';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { SectionHeading } from '#generals/shared/SectionHeading';
import { PrepFightBattleConst } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { CityMapBaseVo } from './CityMapBaseVo';
import { CityMapManager } from './CityMapManager';
import { type CampaignWord, campaignWord } from './campaignTexts';

const LISTS = { x: 330, width: 590 };
const DIM = 0xa58d70;
/**
 * The order gives the rows: configUI makes one value label per entry and showCity fills it by the
 * same index.
 */
const FACTS: readonly [caption: CampaignWord, of: (city: CityMapBaseVo) => string | number][] = [
  ['level', (city) => city.cityLv],
  ['guard', (city) => city.cityGuard],
  ['playerExp', (city) => `+${city.mainExp}`],
  ['masterExp', (city) => `+${city.masterExp}`],
  ['foodCost', (city) => city.grassCost],
];

/** What a city of the campaign holds and gives, and the button that marches on it. */
export class CityInfoPanel extends PopPanel {
  fightBtn: SimpleButton;
  cityVo: CityMapBaseVo;
  private picture: Image;
  private factLabels: Label[];
  private defenderRow: Row;
  private dropRow: Row;
  private conqueredLabel: Label;
  private heads: MasterHeadGrid[];
  private drops: PropsGrid[];

  constructor() {
    super('', true, 2, 1);
    this.setSize(960, 590);
    this.setInnerBg(914, 410);
  }

  openPanelByParam(city: CityMapBaseVo): void {
    this.cityVo = city;
    this.open();
    this.showCity();
  }

  /**
   * Replaces the whole row, so a second reply does not add the same heads twice; an empty list
   * just clears it.
   */
  setCityMasterList(templateIds: readonly number[]): void {
    for (const head of this.heads) head.dispose();
    this.heads = templateIds.map((tid) => {
      const head = this.defenderRow.addChild(MasterHeadGrid.getMasterHeadGrid());
      head.show(tid, 2);
      return head;
    });
  }

  protected override configUI(): void {
    this.heads = [];
    this.drops = [];
    this.add(new Image('cityInfoPanel_json.card_png'), { x: 36, y: 90 });
    this.picture = this.add(new Image(), { x: 66, y: 96 });
    this.factLabels = FACTS.map(([caption], index) => {
      // The first row is at 292, the fifth at 292 + 35 * 4 = 432.
      const y = 292 + 35 * index;
      this.add(new Label(campaignWord(caption)), { x: 58, y, size: 22, textColor: DIM });
      return this.add(new Label(), { x: 156, y, width: 140, size: 22, textAlign: 'right' });
    });
    this.defenderRow = this.addList('defenders', 92);
    this.dropRow = this.addList('drops', 304);
    // Shares the space of the defenders' row, which starts at 92 + 48 = 140. The two do not meet,
    // as showState clears the heads of a city that is not the next one.
    this.conqueredLabel = this.add(new Label(campaignWord('conquered')), { ...LISTS, y: 196, size: 24 });
    this.conqueredLabel.set({ textAlign: 'center', textColor: ColorUtil.TXT_GREEN_NUM });
    this.fightBtn = new SimpleButton('btnSkin_json.btn_3_png', campaignWord('fight'));
    this.onTap(this.add(this.fightBtn, { x: 415, y: 502, width: 130, height: 61 }), this.march);
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_CITY_MAP, this.showState);
  }

  protected override deActive(): void {
    this.clearLists();
  }

  private addList(title: CampaignWord, y: number): Row {
    this.add(new SectionHeading(campaignWord(title), LISTS.width), { x: LISTS.x, y: y + 10 });
    return this.add(new Row({ gap: 6 }), { x: LISTS.x + 5, y: y + 48 });
  }

  private showCity(): void {
    const city = this.cityVo;
    this.setTitle(city.name, true);
    this.picture.source = city.cityModel;
    for (const [index, [, of]] of FACTS.entries()) this.factLabels[index].text = String(of(city));
    // One panel serves city after city, so the cells of the last one have to go first.
    this.clearLists();
    this.drops = city.showDrop.map((tid) => {
      const cell = this.dropRow.addChild(PropsGrid.getPropGrid());
      cell.setData(tid);
      return cell;
    });
    this.showState();
  }

  /**
   * With the position at 207, city 207 has a live button and no label; once it moves to 208, the
   * label shows, the button turns grey and the heads go.
   */
  private showState(): void {
    const manager = CityMapManager.getInstance();
    const isNext = this.cityVo.id === manager.currCityId;
    this.conqueredLabel.visible = manager.getCityIdIsPass(this.cityVo.id);
    this.fightBtn.set({ enabled: isNext, filters: isNext ? [] : [ColorUtil.GRAY_FILTER] });
    if (!isNext) this.setCityMasterList([]);
  }

  private clearLists(): void {
    this.setCityMasterList([]);
    // Emptying the array while walking its cells keeps a second call from disposing them again.
    for (const cell of this.drops.splice(0)) cell.dispose();
  }

  private march(): void {
    const battle = { cityId: this.cityVo.id, battleType: PrepFightBattleConst.BATTLE_TYPE_NOMAL };
    OpenLinkUtil.openByEvent(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, battle);
    this.close();
  }
}
