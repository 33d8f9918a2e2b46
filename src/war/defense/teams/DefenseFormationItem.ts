/*
 * Draws one team as a row and turns its two buttons into events. The row keeps no team data: its
 * index gives the team id, and the team is looked up in `DefenseManager` at each use, so news of
 * the player or a city only has to trigger a redraw. A timer refreshes the rest time alone.
 * Whether the send button shows depends on the flag set through `choose` and on a city being open.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { PrepFightBattleConst } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { DefenseConst } from '../DefenseConst';
import type { DefenseFormationInfoVo } from '../DefenseFormationInfoVo';
import { DefenseManager } from '../DefenseManager';
import { defenseWord } from '../defenseWords';
import { restOf, teamRefusal } from './teamState';
import { ownWord, word } from './teamTexts';

const SIZE = { width: 988, height: 186 };
const TEAM_SIZE = 5;
const CELL = { scale: 0.9, y: 34 };
/**
 * Left edges of the cells: the adviser at 216, then the five members at 340, 444, 548, 652 and
 * 756, which leaves room for the buttons at 862.
 */
const CELLS = { adviser: 216, first: 340, step: 104 };
const BUTTON = { x: 862, width: 116, height: 52 };

/** One of the player's three teams: its generals, where it stands, and the buttons that edit and send it. */
export class DefenseFormationItem extends BaseContainer {
  editButton: SimpleButton;
  /** Only there while the team is chosen for a city. */
  sendButton: SimpleButton;
  private state: Label;
  private rest: Label;
  /** The adviser's comes first. */
  private cells: MasterHeadGrid[];
  /**
   * `configUI` sets this to false, so a value given through `choose` lasts only if `configUI` has
   * run before.
   */
  private isForCity: boolean;

  /** @param index Its place, from 0; the teams are counted from 1. */
  constructor(private readonly index: number) {
    super();
    const name = { x: 18, y: 36, size: 24 };
    this.add(new Label(), name).htmlText = DefenseConst.getFormationColorName(this.teamId);
  }

  /** Offers to send the team to the city of the open city panel. */
  choose(isForCity: boolean): void {
    this.isForCity = isForCity;
    // Off stage only the flag is stored; `active` draws the row once it is shown.
    if (this.onStage) this.draw();
  }

  protected override configUI(): void {
    this.isForCity = false;
    this.set(SIZE);
    this.add(stretched('card'), SIZE);
    const line = { x: 18, width: 190, size: 20, textColor: 0x8799b4 };
    this.state = this.add(new Label(), { ...line, y: 78 });
    this.rest = this.add(new Label(), { ...line, y: 110, textColor: ColorUtil.RED_NUM });
    this.add(new Label(defenseWord('adviser')), { x: CELLS.adviser + 30, y: 10, size: 18, textColor: 0x8799b4 });
    const places = [CELLS.adviser, ...Array.from({ length: TEAM_SIZE }, (_, at) => CELLS.first + CELLS.step * at)];
    // The empty boxes get a loop of their own before the head grids, so that the heads lie above
    // them.
    for (const x of places) this.add(new Image('itemSkin_json.item_box_2_png'), { ...CELL, x });
    this.cells = places.map((x) => this.add(new MasterHeadGrid(), { ...CELL, x }));
    this.editButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('edit')), { ...BUTTON, y: 32 });
    this.onTap(this.editButton, this.edit);
    this.sendButton = this.add(new SimpleButton(), { ...BUTTON, y: 104 });
    this.onTap(this.sendButton, this.send);
  }

  protected override active(): void {
    const defense = DefenseManager.getInstance();
    this.listen(defense, DefenseManager.EVENT_PLAYER_INFO_UPDATE, this.draw);
    this.listen(defense, DefenseManager.EVENT_CITY_INFO_UPDATE, this.draw);
    // Rest time runs down without any news from the server, so the row has to look at the clock
    // itself.
    this.startTimer(Timer.SECOND, this.drawRest);
    this.draw();
  }

  private get teamId(): number {
    return this.index + 1;
  }

  private get team(): DefenseFormationInfoVo | undefined {
    return DefenseManager.getInstance().getFormationInfo(this.teamId);
  }

  private draw(): void {
    const { showCityInfoVo: city, country } = DefenseManager.getInstance();
    const { team } = this;
    // Places match `cells`: adviser first, then members. An id of 0 and a place beyond the list
    // both clear the cell. With adviser 0 and members 7 and 9 the ids are [0, 7, 9]: cells 1 and 2
    // show a head, cells 0, 3, 4 and 5 are reset.
    const ids = [team?.counsellor ?? 0, ...(team?.generalList ?? [])];
    for (const [at, cell] of this.cells.entries()) {
      if (ids[at]) cell.show(ids[at], HeadMode.OWN_KIND);
      else cell.reset();
    }
    this.state.text = stateOf(team);
    this.sendButton.visible = this.isForCity && city !== undefined;
    // Picture 3 stands for a city of the player's own country, 4 for another; `send` makes the
    // same distinction when it picks the event.
    this.sendButton.source = `defenseSkin_json.defense_${city?.country === country ? 3 : 4}_png`;
    this.drawRest();
  }

  private drawRest(): void {
    // A missing team counts as rested, which leaves the line blank.
    const seconds = this.team ? restOf(this.team) : 0;
    this.rest.text = seconds > 0 ? `${word('rests')} ${TimeUtil.getTimeStrBySeconds(seconds)}` : '';
  }

  private edit(): void {
    const battleType = PrepFightBattleConst.BATTLE_TYPE_DEFENSE;
    // `cityId` carries the row's place from 0 here, so the first team passes 0, while `send`
    // passes the team id, which starts at 1.
    const opening = { battleType, cityId: this.index };
    GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, opening);
  }

  private send(): void {
    const { showCityInfoVo: city, country } = DefenseManager.getInstance();
    // The team is checked first, so an empty or resting team gets its message even when no city is
    // open; a ready team without an open city does nothing.
    const refusal = teamRefusal(this.team);
    if (refusal) Message.show(ownWord(refusal));
    else if (city) {
      const isOwn = city.country === country;
      const order = isOwn ? EventName.SEND_DEFENSE_CITY_PROTECT : EventName.SEND_DEFENSE_CITY_FIGHT;
      GameDispatcher.getInstance().emit(order, { cityId: city.cityId, teamId: this.teamId });
    }
  }
}

function stateOf(team: DefenseFormationInfoVo | undefined): string {
  // A team that is unknown and one without generals read the same, whatever its adviser.
  if (!team?.generalList.length) return word('noTeam');
  const city = DefenseManager.getInstance().getCityVo(team.cityId);
  return city ? word('holds') + city.cityName : word('isReady');
}
