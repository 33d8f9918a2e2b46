/*
 * Shows one building and offers what the player may do with it. setData() has to come before the
 * opening: it joins the caller's details with the map's own record and looks up the route, and the
 * drawing methods work from these. active() then draws everything. While the panel is open, a new
 * setData() draws all of it again, an update of the building only its state, an award notice only
 * the claim dot, and the timer only the time line. Guarding, attacking and claiming leave as
 * events on the dispatcher.
 */
import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { RoleManager } from '#core/role/RoleManager';
import { Row, Scroller } from '#engine';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { SectionHeading } from '#generals/shared/SectionHeading';
import { NOBODY } from '#protocol';
import { openPlayerMenu } from '#social/shared/openPlayerMenu';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { BuildingVo } from '../model/BuildingVo';
import type { TilePath } from '../model/FindPathUtils';
import type { SandFightBuildDetailVo } from '../model/SandFightBuildDetailVo';
import { SandTableUtils } from '../model/SandTableUtils';
import { SandFightManager } from '../SandFightManager';
import { SandTableManager } from '../SandTableManager';
import { sandWord, word } from '../sandTableTexts';
import { buildingState } from './buildingState';
import { buildingTitle } from './buildingTitle';
import { SandFightResourceItem } from './SandFightResourceItem';

/**
 * The rows are built once and reused. A building with one resource fills the first and leaves the
 * other two hidden; a fourth resource would have no row.
 */
const RESOURCES = 3;
const DROP_SCALE = 0.8;
const LISTS = { x: 330, width: 590 };
const GREEN = '#08a22b';
const RED = '#f12b2b';

const bus = () => GameDispatcher.getInstance();
const fights = () => SandFightManager.getInstance();

/** A building of the sand table: who holds it since when, who guards it, what it yields, and what the player can do. */
export class SandFightCityPanel extends PopPanel {
  private detail: SandFightBuildDetailVo;
  private building: BuildingVo;
  /** The way of an attack; nothing where none leads there. */
  private path: TilePath | undefined;
  private picture: Image;
  private occupierLabel: Label;
  private timeLabel: Label;
  private occupierButton: SimpleButton;
  private resourceItems: SandFightResourceItem[];
  private guardRow: Row;
  private dropRow: Row;
  private vacantLabel: Label;
  private foodLabel: Label;
  private mainButton: SimpleButton;
  private claimButton: SimpleButton;

  constructor() {
    super('', true, 2, 1);
    this.setSize(960, 600);
    this.setInnerBg(914, 420);
  }

  /** The building shown; 0 while the panel is closed. */
  get buildId(): number {
    // The building is read only while the panel is up, because before the first setData() there is
    // none to ask for its id.
    return this.isPop ? this.building.id : 0;
  }

  /** The player holds the building. */
  get isSelf(): boolean {
    return this.building.ownerId === RoleManager.getInstance().roleInfo.playerID;
  }

  /** Give it the details before it opens, and again when they have changed. */
  setData(detail: SandFightBuildDetailVo): void {
    // Looked up before a field is assigned, so an unknown id throws and leaves the former details,
    // building and route together.
    const building = SandTableManager.getInstance().getTileDataById(detail.buildId);
    if (!building) throw new Error(`找不到城池id:${detail.buildId}的基础配置`);
    this.detail = detail;
    this.building = building;
    this.path = SandTableUtils.getMyNearestBuilding(building.id)?.path;
    // Off the stage the new values only wait in the fields, since active() draws them at the
    // opening.
    if (this.onStage) this.draw();
  }

  protected override configUI(): void {
    this.add(new Image('sandFightSkin_json.card_png'), { x: 36, y: 90 });
    this.picture = this.add(new Image(), { x: 176, y: 204, centered: true });
    this.add(new SectionHeading(word('produces'), 240), { x: 58, y: 340 });
    // The rows stand 38 apart, at y 376, 414 and 452.
    this.resourceItems = Array.from({ length: RESOURCES }, (_, index) =>
      this.add(new SandFightResourceItem(), { x: 72, y: 376 + 38 * index }),
    );
    this.occupierLabel = this.add(new Label(), { x: LISTS.x, y: 102, size: 24 });
    this.timeLabel = this.add(new Label(), { y: 103, size: 22 });
    this.occupierButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('occupierMenu')), { y: 91 });
    this.occupierButton.set({ width: 96, height: 44, labelSize: 20 });
    this.onTap(this.occupierButton, this.openOccupierMenu);
    this.guardRow = this.addList(word('guards'), 146, 134);
    this.dropRow = this.addList(word('drops'), 320, 150);
    this.addFooter();
  }

  protected override active(): void {
    this.listen(fights(), SandFightManager.EVENT_BUILD_AWARD_NOTICE, this.drawClaimDot);
    // Updates of other buildings arrive here too and are passed over. A match redraws titles,
    // buttons and labels, but not the guards and drops, which change with setData().
    this.listen(SandTableManager.getInstance(), SandTableManager.BUILD_UPDATE, ({ data }) => {
      if (data === this.building.id) this.drawState();
    });
    this.startTimer(Timer.SECOND, this.drawTime);
    this.draw();
  }

  protected override deActive(): void {
    this.clearLists();
  }

  private addList(title: string, y: number, height: number): Row {
    this.add(new SectionHeading(title, LISTS.width), { x: LISTS.x, y });
    // The list begins 34 below its heading. The guards' heading at 146 puts their list at 180 to
    // 314, just above the drops' heading at 320, whose list runs from 354 to 504.
    const list = this.add(new Scroller(), { ...LISTS, y: y + 34, height, scrollPolicyV: 'off' });
    return list.content.add(new Row({ gap: 8 }));
  }

  private addFooter(): void {
    // Shares the bottom line with the main button; drawState() shows one or the other, never both.
    this.vacantLabel = this.add(new Label(word('heldByNobody')), { horizontalCenter: 0, y: 532, size: 24 });
    this.foodLabel = this.add(new Label(), { x: 60, y: 532, size: 22 });
    this.mainButton = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: 415, y: 512, width: 130, height: 61 });
    this.claimButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', sandWord('claim')), { x: 580, y: 512 });
    this.onTap(this.mainButton, this.onMainTap);
    this.onTap(this.claimButton, this.onClaimTap);
  }

  private draw(): void {
    const { building, detail } = this;
    this.picture.source = `sandtable_item_json.${building.model}_png`;
    // Goes through the rows, not the resources, so that a row without a resource gets undefined
    // and hides itself.
    for (const [index, item] of this.resourceItems.entries()) item.setData(detail.resources[index]);
    this.drawLists();
    this.drawState();
  }

  private drawLists(): void {
    // A redraw while the panel is open would otherwise add the new cells behind the old ones.
    this.clearLists();
    for (const guard of this.detail.defMaster) {
      const head = this.guardRow.add(MasterHeadGrid.getMasterHeadGrid());
      head.showStar(guard);
      head.showCampAndType();
      head.setMasterTipInfo(guard);
    }
    for (const tid of this.building.baseVo.rateShowList) {
      const cell = this.dropRow.add(PropsGrid.getPropGrid(), { scale: DROP_SCALE });
      cell.setData(tid);
      cell.showNameLabel();
    }
  }

  private clearLists(): void {
    // Loops over a copy of both rows, so that no cell is skipped should dispose() take one out of
    // its row.
    for (const cell of [...this.guardRow.children, ...this.dropRow.children]) {
      if (cell instanceof MasterHeadGrid || cell instanceof PropsGrid) cell.dispose();
    }
  }

  private drawState(): void {
    const { playerID, foodGrass } = RoleManager.getInstance().roleInfo;
    const { main, canClaim, showsFood, showsOccupier } = buildingState(this.building, playerID);
    const { ownerName } = this.detail;
    // The title can contain a player's name, so it is escaped before it is shown as markup, like
    // the occupier's name below.
    this.setTitle(HtmlUtil.escape(buildingTitle(this.building)), true);
    this.occupierLabel.htmlText = word('occupier', ownerName ? HtmlUtil.escape(ownerName) : word('nobody'));
    // Without a main action the caption stays undefined as well, and word() is not asked for a
    // text that does not exist.
    this.mainButton.set({ visible: main !== undefined, label: main && word(main) });
    this.claimButton.visible = canClaim;
    this.occupierButton.visible = showsOccupier;
    this.vacantLabel.visible = main === undefined;
    // The price needs a route as well as a building that can be marched on. Without a route the
    // cost below is worked out for an empty path, but the label stays hidden.
    this.foodLabel.visible = showsFood && this.path !== undefined;
    const cost = fights().getFoodGrass(this.path ?? []);
    // Having exactly enough counts as enough: a cost of 60 with 60 in store is green, with 59 it
    // is red.
    this.foodLabel.htmlText = word('foodCost', cost <= foodGrass ? GREEN : RED, cost);
    this.drawClaimDot();
    // Has to come after the occupier's text is set, because the time line is placed by the width
    // of that label.
    this.drawTime();
  }

  private drawClaimDot(): void {
    this.claimButton.setBubble(fights().buildAwardList.includes(this.building.id));
  }

  /** Also moves what stands behind it in the line. */
  private drawTime(): void {
    const { ownerId, ownerTime } = this.detail;
    const isOwn = ownerId === RoleManager.getInstance().roleInfo.playerID;
    // Both times are in seconds: taken at 1000 and looked at when the clock says 4600, the
    // building has been held for 3600. An ownerTime of 0 means no known start, and the duration is
    // not shown.
    const seconds = GameManager.getInstance().clientTime - ownerTime;
    if (ownerTime > 0 && isOwn) this.timeLabel.text = word('heldFor', TimeUtil.getTimeStrBySeconds4(seconds));
    else this.timeLabel.text = ownerId === NOBODY ? word('unguarded') : '';
    this.timeLabel.textColor = ownerId === NOBODY ? 0xff0000 : 0xffffff;
    // An occupier label 100 wide puts the time at 330 + 100 + 16 = 446, and a time text 80 wide
    // puts the button at 526. As the text changes with the seconds, both are placed anew at each
    // tick.
    this.timeLabel.x = LISTS.x + this.occupierLabel.width + 16;
    this.occupierButton.x = this.timeLabel.x + this.timeLabel.width;
  }

  private onMainTap(): void {
    const { id: cityId } = this.building;
    const { BATTLE_TYPE_SAND_GUARD, BATTLE_TYPE_SAND } = PrepFightBattleConst;
    // The player's own building opens the selection for guards and needs no route; any other needs
    // one and hands it on. Without a route the early return keeps the panel open behind the
    // message.
    if (this.isSelf) bus().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId, battleType: BATTLE_TYPE_SAND_GUARD });
    else if (this.path) {
      const { path } = this;
      bus().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId, battleType: BATTLE_TYPE_SAND, path });
    } else {
      Message.show(sandWord('noWay'));
      return;
    }
    this.close();
  }

  private onClaimTap(): void {
    const { id: cityId } = this.building;
    // Asks the same list that sets the dot, at the moment of the tap, so with nothing to collect
    // no request is sent.
    if (fights().buildAwardList.includes(cityId)) bus().emit(EventName.SEND_GET_BUILD_AWARD, { cityId });
    else Message.show(word('nothingToClaim'));
  }

  private openOccupierMenu(): void {
    // The menu opens at the button's lower right corner, in stage coordinates, because it does not
    // belong to this panel.
    const { right, bottom } = this.occupierButton.getStageRect();
    openPlayerMenu({ playerId: this.detail.ownerId }, right, bottom);
  }
}
