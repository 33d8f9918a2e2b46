/*
 * Shows the questions of one theme at a time, with the player's score, the time left for betting
 * and buttons for the map, the awards and the help. Choosing a tab rebuilds the list through
 * showTheme(), while news from the two managers runs draw(), which leaves the list alone because
 * the rows listen for themselves. A timer redraws just the time line each second. Opening shows
 * the stored state at once and then asks the server for the current one.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import { Scroller } from '#engine';
import { DefenseStateType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import { DefenseManager } from '../DefenseManager';
import { DefenseGuessAwardPanel } from './DefenseGuessAwardPanel';
import { DefenseGuessManager } from './DefenseGuessManager';
import { DefenseGuessMapPanel } from './DefenseGuessMapPanel';
import { DefenseGuessThemeItem } from './DefenseGuessThemeItem';
import { word } from './guessTexts';

const CONTENT = { x: 23, y: 77, width: 1140, height: 617 };
const TABS = { x: 36, y: 92 };
/** How far the marker reaches over the selected tab. */
const RIM = 6;
const LIST = { x: 306, y: 136, width: 820, height: 480 };
/**
 * A row of DefenseGuessThemeItem is 780 x 214: the step leaves a gap of 36 between rows, and x 20
 * centers them in the list's width of 820.
 */
const ROW = { x: 20, step: 250 };
/**
 * The numbers are the guess_type of the questions and serve as the pages of the tabs as well.
 */
const THEMES = [
  [1, 'countries'],
  [2, 'cities'],
  [3, 'players'],
] as const;

/**
 * Functions rather than constants, so that the managers are looked up at use and not while the
 * modules are still loading.
 */
const event = () => DefenseManager.getInstance();
const guesses = () => DefenseGuessManager.getInstance();

/** The guessing game of those who may not fight in the city defense. */
export class DefenseGuessPanel extends PopPanel {
  private tabs: TabBar;
  private marker: Image;
  private list: Scroller;
  /** All that the panel has made; only those of the theme are in the list. */
  private rows: DefenseGuessThemeItem[];
  private scoreLabel: Label;
  private timeLabel: Label;
  private mapButton: SimpleButton;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(1187, 712);
    this.setImgTitle('guess');
    this.setInnerBg(CONTENT.width, CONTENT.height);
  }

  protected override configUI(): void {
    this.rows = [];
    this.add(new Image(UrlManager.getDefenseImg(5)), { ...CONTENT, touchable: false });
    this.tabs = this.add(new TabBar(3, false), TABS);
    const [up, selected] = ['btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png'];
    // The theme goes in as the last argument and is what showTheme() reads back as the page and
    // draw() uses to address a tab's tip icon.
    this.tabs.setTabs(
      THEMES.map(([theme, title]) => new TabData(245, 65, word(title), up, selected, false, 0, false, theme)),
    );
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.showTheme, this);
    this.marker = this.add(new Image('mallSkin_json.select_png'), { x: TABS.x - RIM, touchable: false });
    this.list = this.add(new Scroller(), { ...LIST, scrollPolicyH: 'off' });
    const line = { x: LIST.x, width: LIST.width, size: 22, textAlign: 'center' } as const;
    this.timeLabel = this.add(new Label(), { ...line, y: 98 });
    this.scoreLabel = this.add(new Label(), { ...line, y: 646 });
    this.addButtons();
  }

  protected override active(): void {
    // The listeners are in place before the request at the end goes out, so the reply finds them.
    this.listen(guesses(), DefenseGuessManager.EVENT_INFO_UPDATE, this.draw);
    this.listen(event(), DefenseManager.EVENT_DEFENSE_STATE_UPDATE, this.draw);
    this.startTimer(Timer.SECOND, this.drawTime);
    this.showTheme();
    this.draw();
    GameDispatcher.getInstance().emit(EventName.SEND_DEFENSE_GUESS_INFO);
  }

  private addButtons(): void {
    const add = (title: 'map' | 'awards', y: number, open: () => void) => {
      const button = this.add(new SimpleButton('btnSkin_json.btn_2_png', word(title)), { x: 84, y });
      this.onTap(button, open);
      return button;
    };
    // The other panels are looked up inside the tap handlers, so they aren't built before the
    // player first asks for them.
    this.mapButton = add('map', 540, () => singleton(DefenseGuessMapPanel).open());
    add('awards', 616, () => singleton(DefenseGuessAwardPanel).open());
    const help = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 840, y: 30 });
    this.onTap(help, () => {
      // The lower left corner of the button in stage coordinates, where the help text is to
      // appear.
      const { x, y } = help.localToStage(0, help.height);
      RequestTipBaseView.setContent(word('help'), x, y);
    });
  }

  /**
   * Rebuilds the list for the selected tab and scrolls it to the top. Without a page the theme is
   * 0, which no tab stands for. The marker is set 6 pixels above the selected button: for a button
   * at y 0 of the bar it stands at 92 - 6 = 86.
   */
  private showTheme(): void {
    const { page: theme = 0, selectedBtn } = this.tabs;
    this.marker.y = TABS.y + (selectedBtn?.y ?? 0) - RIM;
    this.list.content.removeChildren();
    this.list.scrollV = 0;
    for (const [index, question] of guesses().getGuessListByType(theme).entries()) {
      // Rows are made on demand and used again for other themes. A theme with fewer questions than
      // the one before leaves the surplus rows in the array but off the list; three questions
      // stand at y 0, 250 and 500.
      this.rows[index] ??= new DefenseGuessThemeItem();
      this.rows[index].data = question;
      this.list.content.add(this.rows[index], { x: ROW.x, y: ROW.step * index });
    }
  }

  private draw(): void {
    const { myScore, potentialScore } = guesses();
    // This is the state of the event, not the manager's isOver, which tells whether questions are
    // settled. The two are updated by separate paths, so they needn't change at the same moment.
    const isOver = event().actState === DefenseStateType.UnOpen;
    const score = word('score') + MoneyUtil.formatMoney2(myScore);
    this.scoreLabel.text = isOver
      ? word('finalScore') + myScore
      : `${score}    ${word('potentialScore')}${potentialScore}`;
    this.mapButton.visible = !isOver;
    for (const [theme] of THEMES) this.tabs.setTipIconByPage(theme, this.hasOpenQuestion(theme));
    this.drawTime();
  }

  /**
   * Decides the tip icon on a theme's tab: some question must be unsettled and without a bet, and
   * the player must have score left to stake. Questions of which the server hasn't told yet don't
   * count.
   */
  private hasOpenQuestion(theme: number): boolean {
    if (guesses().myScore <= 0) return false;
    return guesses()
      .getGuessListByType(theme)
      .map(({ id }) => guesses().getGuessInfoVo(id))
      .some((info) => info && !info.isSettled && info.answer === 0);
  }

  private drawTime(): void {
    this.timeLabel.text = this.timeText;
  }

  /**
   * The order matters, because secondsToBet has a meaning only while the event is fought. With 400
   * seconds to the end, 100 are left for betting and are shown; with 300 left it is 0, and the
   * line changes to closed bets and counts down to the end of the event.
   */
  private get timeText(): string {
    const { actState, endTime } = event();
    const { secondsToBet } = guesses();
    if (actState === DefenseStateType.Ready) return word('inReady');
    if (actState !== DefenseStateType.Start) return word('isOver');
    if (secondsToBet > 0) return word('timeToBet', TimeUtil.seconds2Common(secondsToBet));
    return word('betsClosed', TimeUtil.seconds2Common(endTime - GameManager.getInstance().clientTime));
  }
}
