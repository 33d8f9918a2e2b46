/*
 * Draws the state that DupGossipManager holds and keeps no copy of it, so what the player sees is
 * as fresh as the last redraw. The parts are built once in `configUI`, and `active` then binds
 * them to UPDATE_DATA, starts the timer and makes the first draw. `updateData` refreshes the doors
 * and the board and ends in `drawClock`, which the timer also runs by itself between updates. The
 * buttons change nothing here: a reset goes out as a request event on the manager, and the view
 * waits for the next UPDATE_DATA.
 */
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { NamedAwardRow } from '../shared/NamedAwardRow';
import { CAPTION } from '../stageParts/looks';
import { DupGossipAwardPanel } from './awards/DupGossipAwardPanel';
import { DupGossipConst } from './DupGossipConst';
import { DupGossipItem } from './DupGossipItem';
import { DupGossipManager } from './DupGossipManager';
import { DupGossipRankView } from './DupGossipRankView';
import { ownWord, word } from './gossipTexts';

/** The board at the left. */
const COLUMN = { x: 15, width: 280, textAlign: 'center' } as const;

const manager = () => DupGossipManager.getInstance();

/** The gossip dungeon: the floor and its award, the ring of eight doors, and the ranking. */
export class DupGossipView extends PopPanel {
  /**
   * Index 0 holds door 1: a door's number is its index plus one.
   */
  doors: DupGossipItem[];
  awardButton: SimpleButton;
  resetButton: SimpleButton;
  private floorName: Label;
  private awardCaption: Label;
  private awards: NamedAwardRow;
  private runClock: Label;
  private resets: Label;
  private hint: Label;

  constructor() {
    super('', false, 0, 1, true, true, 7);
    this.setSize(1280, 720);
    this.setImgTitle('dupGossip');
  }

  protected override configUI(): void {
    const { CENTRE } = DupGossipItem;
    this.add(new Image('dupGossip_json.ring_png'), { ...CENTRE, centered: true });
    // All doors are added at the same point, so a door's place on the ring has to come from the
    // number it is given. Numbers start at 1, hence `index + 1`.
    this.doors = Array.from({ length: DupGossipConst.DOORS }, (_, index) =>
      this.add(new DupGossipItem(index + 1), CENTRE),
    );
    this.hint = this.add(new Label(), { x: CENTRE.x - 300, y: 682, width: 600, textAlign: 'center', ...CAPTION });
    this.add(new DupGossipRankView(), { x: 985, y: 82 });
    this.buildBoard();
  }

  protected override active(): void {
    this.listen(manager(), DupGossipManager.UPDATE_DATA, this.updateData);
    this.startTimer(1, this.drawClock);
    // The event tells only of later changes, so the present state has to be drawn here once.
    this.updateData();
  }

  private buildBoard(): void {
    this.add(new Image('dupGossip_json.board_png'), { x: COLUMN.x, y: 82 });
    this.floorName = this.add(new Label(), { ...COLUMN, y: 112, size: 26, ...Label.OUTLINED });
    this.awardCaption = this.add(new Label(ownWord('floorAward')), { ...COLUMN, y: 182, ...CAPTION });
    this.awards = this.add(new NamedAwardRow(125, 0.9), { x: 42, y: 218 });
    this.runClock = this.add(new Label(), { ...COLUMN, y: 384, size: 22, textColor: ColorUtil.ORANGE_NUM });
    this.awardButton = this.add(new SimpleButton('dupSkin_json.rank_award_png'), { x: 117, y: 450 });
    this.resets = this.add(new Label(), { ...COLUMN, y: 584, ...CAPTION });
    this.resetButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', ownWord('reset')), { x: 90, y: 620 });
    this.onTap(this.awardButton, this.openAwards);
    this.onTap(this.resetButton, this.askReset);
  }

  private updateData(): void {
    const { floorId, floorState, isPass, freeCount } = manager();
    // There may be no entry for the floor. The award caption is then hidden, the award row emptied
    // and the hint left blank, and the name is blank too unless the maze is passed.
    const floor = manager().getDupGossipBaseVo(floorId);
    for (const door of this.doors) door.updateData();
    this.floorName.text = isPass ? ownWord('mazePassed') : (floor?.name ?? '');
    this.awardCaption.visible = floor !== undefined;
    this.awards.setItems(floor?.awardList ?? []);
    // A `floorState` above 0 means that a battle was lost at a door, which must be left before
    // another can be chosen. At 0 the hint asks for a choice.
    this.hint.text = floor ? ownWord(floorState > 0 ? 'leaveDoor' : 'chooseDoor') : '';
    this.resets.htmlText = ownWord('resetsLeft', HtmlUtil.condition(freeCount, freeCount > 0));
    this.drawClock();
  }

  private drawClock(): void {
    const { startTime, runTime, isPass } = manager();
    // A passed or closed maze shows no clock. Otherwise a `startTime` of 0 reads as not started,
    // and one above 0 shows the running time.
    this.runClock.visible = !isPass && startTime !== DupGossipConst.CLOSED;
    this.runClock.text = startTime > 0 ? ownWord('runTime', TimeUtil.seconds2Common(runTime)) : ownWord('notStarted');
  }

  private openAwards(): void {
    const panel = singleton(DupGossipAwardPanel);
    // The panel drops its page when it closes, so the page has to be set for each opening; `open`
    // alone would show an empty body.
    panel.setPage(DupGossipConst.TYPE_RANK_AWARD);
    panel.open();
  }

  private askReset(): void {
    const onOk = () => manager().emit(DupGossipManager.REQ_RESET);
    // The order decides what the player reads: with no resets left and no run begun, it is the
    // message about resets. Only a confirmed question sends REQ_RESET.
    if (manager().freeCount <= 0) Message.show(ownWord('noResets'));
    else if (manager().startTime === 0) Message.show(ownWord('notStarted'));
    else Alert.ask({ text: ownWord('askReset'), noLabel: word('cancel'), onOk });
  }
}
