/*
 * Presents one city's holder, time held, wins, bonus and garrison, taken from showCityInfoVo in
 * DefenseManager. That value has to be set before the panel opens; draw then sorts the city into
 * empty, hidden or known and switches the parts built by configUI to match. Closing clears the
 * value, which DefenseCityController reads as the sign that no city panel is open. The button
 * sends no team itself: it asks fightRefusal, then shows the reason or emits the event for the
 * formation panel.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode } from '#generals/shared/GeneralHeadGridBase';
import { MonsterHeadGrid } from '#generals/shared/MonsterHeadGrid';
import { NOBODY } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { DefenseCityInfoVo } from '../DefenseCityInfoVo';
import { DefenseManager } from '../DefenseManager';
import { defenseWord } from '../defenseWords';
import { ownWord, word } from './cityTexts';
import { countryFlag } from './countryFlag';
import { fightRefusal } from './fightRefusal';

const WIDTH = 893;
const MIDDLE = WIDTH / 2;
/**
 * The bonus arrives in hundredths of the shown unit: an attrVal of 150 is shown as 1.5.
 */
const HUNDREDTHS = 100;
const HIDDEN = '???';
const GENERALS = 5;
/** The adviser's cell stands apart from those of the generals. */
const CELLS = { adviser: 66, first: 222, step: 125, y: 258 };
const CAPTION_COLOR = 0x8799b4;

/** Who holds a city of the defense and how strongly, and the button that sends a team there. */
export class DefenseCityInfoPanel extends PopPanel {
  private flag: Image;
  private mark: Image;
  private lines: Record<'holder' | 'heldFor' | 'wins' | 'bonus', Label>;
  private emptyCity: Image;
  private garrison: Box;
  /** The adviser's comes first. */
  private cells: MonsterHeadGrid[];
  private unknown: Box;
  private note: Label;
  private fightButton: SimpleButton;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(WIDTH, 612);
    this.setInnerBg(WIDTH - 46, 512);
  }

  protected override configUI(): void {
    this.flag = this.add(new Image(), { x: 50, y: 94 });
    this.addLines();
    this.mark = this.add(new Image('defenseSkin_json.defense_33_png'), { x: 790, y: 92 });
    this.emptyCity = this.add(new Image('defenseSkin_json.defense_22_png'), { x: MIDDLE, y: 350, centered: true });
    this.addGarrison();
    const center = { horizontalCenter: 0, textAlign: 'center' } as const;
    this.note = this.add(new Label(word('canBeTaken')), {
      ...center,
      y: 450,
      size: 22,
      textColor: ColorUtil.ORANGE_NUM,
    });
    // The picture is set in draw, as it depends on whether the city belongs to the player's
    // country.
    this.fightButton = this.add(new SimpleButton(), { horizontalCenter: 0, y: 500 });
    this.onTap(this.fightButton, this.sendTeam);
  }

  protected override active(): void {
    this.listen(DefenseManager.getInstance(), DefenseManager.EVENT_CITY_INFO_UPDATE, this.draw);
    this.draw();
  }

  protected override deActive(): void {
    // While this is set, DefenseCityController takes answers as refreshes of an open panel, so
    // leaving it would keep the panel from being opened again.
    DefenseManager.getInstance().showCityInfoVo = undefined;
    for (const cell of this.cells) cell.reset();
  }

  private addLines(): void {
    const line = (caption: string, y: number) => {
      this.add(new Label(caption), { x: 130, y, size: 22, textColor: CAPTION_COLOR });
      // Only the value label is returned, since the caption does not change after this.
      return this.add(new Label(), { x: 250, y, size: 22 });
    };
    const [holder, heldFor] = [line(word('holder'), 100), line(word('heldFor'), 134)];
    // This line has no caption beside it, because its word already holds the text around the
    // number.
    const wins = this.add(new Label(), { x: 250, y: 168, size: 22 });
    const right = { x: 560, width: 210, textAlign: 'center' } as const;
    this.add(new Label(word('bonus')), { ...right, y: 112, size: 22, textColor: CAPTION_COLOR });
    const bonus = this.add(new Label(), { ...right, y: 146, size: 24, textColor: ColorUtil.GREEN_NUM });
    this.lines = { holder, heldFor, wins, bonus };
    this.add(new Image('lineSkin_json.line_1_png'), { x: 40, y: 208, width: WIDTH - 80 });
  }

  private addGarrison(): void {
    this.garrison = this.add(new Box());
    const { adviser, first, step, y } = CELLS;
    // Gives the x positions 66, 222, 347, 472, 597 and 722: the adviser, then five generals 125
    // apart. The cells are created in this order, and draw relies on it.
    const places = [adviser, ...Array.from({ length: GENERALS }, (_, index) => first + step * index)];
    const heading = { y: y - 36, size: 20, textColor: CAPTION_COLOR };
    this.garrison.add(new Label(defenseWord('adviser')), { ...heading, x: adviser });
    this.garrison.add(new Label(ownWord('generals')), { ...heading, x: first });
    for (const x of places) this.garrison.add(new Image('itemSkin_json.item_box_2_png'), { x, y });
    this.cells = places.map((x) => this.garrison.add(new MonsterHeadGrid(), { x, y }));
    // Added after the cells so that the marks lie over them, and kept in a box of their own so
    // that one switch shows or hides them together.
    this.unknown = this.garrison.add(new Box());
    for (const x of places) this.unknown.add(new Image('itemSkin_json.item_unknow_png'), { x, y });
  }

  /** The panel keeps what it shows until the city is told anew. */
  private draw(): void {
    const defense = DefenseManager.getInstance();
    const info = defense.showCityInfoVo;
    if (!info) return;
    // Name and id together decide the case. No name and the id NOBODY make an empty city; no name
    // but a real id, such as '5', means a holder who is kept from the player; a name means a known
    // holder.
    const isNameless = info.playerName === '';
    const isEmpty = isNameless && info.playerId === NOBODY;
    const isHidden = isNameless && !isEmpty;
    const isOwn = info.country === defense.country;
    this.setTitle(defense.getCityVo(info.cityId)?.cityName ?? '', true);
    this.drawLines(info, isHidden, isEmpty);
    this.emptyCity.visible = isEmpty;
    this.garrison.visible = !isEmpty;
    this.unknown.visible = isHidden;
    // The note needs a known holder from another country, so hidden and empty cities go without
    // it.
    this.note.visible = !isNameless && !isOwn;
    this.mark.visible = info.flag !== 0;
    this.flag.source = countryFlag(info.country);
    this.fightButton.source = `defenseSkin_json.defense_${isOwn ? 3 : 4}_png`;
    // Cell 0 takes the adviser, cell 1 takes generalList[0], and so on. With fewer than five
    // generals the index runs past the list, which gives undefined and leaves the cell empty.
    for (const [index, cell] of this.cells.entries())
      drawCell(cell, info.playerId, index === 0 ? info.counsellorData : info.generalList[index - 1]);
  }

  private drawLines(info: DefenseCityInfoVo, isHidden: boolean, isEmpty: boolean): void {
    const { holder, heldFor, wins, bonus } = this.lines;
    // Set ahead of the early return, since a hidden holder keeps the wording here and only the
    // number turns into question marks.
    wins.text = isEmpty ? word('empty') : word('holderWins', isHidden ? HIDDEN : info.fightSuccTimes);
    if (isHidden || isEmpty) {
      for (const line of [holder, heldFor, bonus]) line.text = isHidden ? HIDDEN : word('empty');
      return;
    }
    // Both times are in seconds; a difference of 10860, for instance, reads as 3 hours and 1
    // minute.
    const seconds = GameManager.getInstance().clientTime - info.occupyTime;
    holder.text = RoleManager.getInstance().getSerPlayerName(info.playerName, info.gameId);
    heldFor.text = TimeUtil.getTimeStrBySeconds4(seconds);
    bonus.text = word('bonusValue', info.attrVal / HUNDREDTHS);
  }

  private sendTeam(): void {
    // Read again at the tap, so that the check uses the city as last told.
    const info = DefenseManager.getInstance().showCityInfoVo;
    if (!info) return;
    // The refusal is itself a key of the city words, so it can go straight to word.
    const refusal = fightRefusal(info);
    if (refusal) Message.show(word(refusal));
    else GameDispatcher.getInstance().emit(EventName.OPEN_DEFENSE_FORMATION_PANEL, { type: 2 });
  }
}

/**
 * Fills one cell, or leaves it cleared when there is no general. The reset comes first because the
 * same cells serve every city shown, and a shorter garrison must not keep heads of the one before.
 */
function drawCell(cell: MonsterHeadGrid, playerId: string, general: MasterVo | undefined): void {
  cell.reset();
  if (!general) return;
  cell.show(general, HeadMode.OWN_KIND);
  // The handler holds the holder's id and the general of this draw, so each draw with a general
  // has to set a new one.
  const show = () =>
    GameDispatcher.getInstance().emit(EventName.SEND_OTHER_MASTER_INFO, { playerId, generalId: general.id });
  cell.setCall(show, true);
}
