/*
 * Plays a quick fight as a timed log. showFight fills in the names and heads, empties the log and
 * starts a timer, whose ticks make goOn add the lines. After the opening lines goOn waits until
 * DnfManager holds a fightResult, then tells the outcome. A win closes the panel by itself, while
 * a loss leaves it open for the player to close. Either way the manager is asked to play the
 * result.
 */
import { Image } from '#core/lib/Image';
import { Column } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { ATTACK_WON } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { DnfManager } from '../DnfManager';
import { dnfOwnWord } from '../dnfTexts';
import { DnfFightLogItem } from './DnfFightLogItem';

const HEAD_Y = 92;
/** So many half seconds from line to line. */
const LINE_TICKS = 1;
const COURSE = ['fightStarts', 'fightStrikes', 'fightAnswers'] as const;

/** Tells of a quick fight in a few lines, and then has the server's result shown. */
export class DnfFightPanel extends PopPanel {
  private attacker: MasterHeadGrid;
  private defender: MasterHeadGrid;
  private log: Column;
  private names: [attacker: string, defender: string];
  /**
   * True before the first fight and once a fight's result has been handed on; showFight clears it.
   */
  private isOver: boolean;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 456);
    this.setImgTitle('dnfFight');
    this.setInnerBg(698, 352);
  }

  showFight({ attackId, defTid }: { attackId: number; defTid: number }): void {
    const generals = MasterManager.getInstance();
    const nameOf = (general?: { colorName: string }) => general?.colorName ?? '';
    this.names = [nameOf(generals.getMasterVoById(attackId)), nameOf(generals.getMasterConfigVo(defTid))];
    this.attacker.show(attackId, HeadMode.OWN_KIND);
    this.defender.show(defTid, HeadMode.KIND);
    this.log.removeChildren();
    this.isOver = false;
    this.open();
    this.startTimer(LINE_TICKS, this.goOn);
    this.goOn();
  }

  /** The player need not wait for the end. */
  override onClickCloseHandler(): void {
    super.onClickCloseHandler();
    if (DnfManager.getInstance().fightResult !== undefined) this.end();
  }

  protected override configUI(): void {
    this.names = ['', ''];
    this.isOver = true;
    this.attacker = this.add(new MasterHeadGrid(), { x: 150, y: HEAD_Y });
    this.defender = this.add(new MasterHeadGrid(), { x: 485, y: HEAD_Y });
    this.add(new Image('dnfSkin_json.versus_png'), { x: 373, y: HEAD_Y + 55, centered: true });
    this.log = this.add(new Column(), { x: 39, y: 258 });
  }

  protected override active(): void {
    // An answer that went with the connection does not come again; the floor, which does, shows how it ended.
    this.onReturn(() => DnfManager.getInstance().fightResult === undefined && this.close());
  }

  private goOn(): void {
    const { fightResult } = DnfManager.getInstance();
    // The number of lines is the step: 0 to 2 pick from COURSE, 3 tells the outcome, 4 finishes.
    // While the result is unknown the count stays at 3, and the next tick tries again.
    const told = this.log.children.length;
    if (told < COURSE.length) this.tell(COURSE[told]);
    else if (fightResult === undefined) return;
    else if (told === COURSE.length) this.tell(fightResult === ATTACK_WON ? 'fightWon' : 'fightLost');
    else {
      this.stopTimer(this.goOn);
      if (fightResult === ATTACK_WON) this.close();
      this.end();
    }
  }

  private tell(line: Parameters<typeof dnfOwnWord>[0]): void {
    this.log.add(new DnfFightLogItem()).setData(dnfOwnWord(line, ...this.names));
  }

  private end(): void {
    // The timer and the player's closing can both lead here for the same fight; the flag lets the
    // request out once.
    if (this.isOver) return;
    this.isOver = true;
    DnfManager.getInstance().emit(DnfManager.REQ_PLAY_FIGHT_RESUTL);
  }
}
