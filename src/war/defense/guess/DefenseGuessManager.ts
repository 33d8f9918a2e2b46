import { GameManager } from '#core/app/GameManager';
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_DEFENSE_GUESS_BATTLE, M_DEFENSE_GUESS_INFO } from '#protocol';
import { DefenseManager } from '../DefenseManager';
import { DefenseGuessAwardVo } from './DefenseGuessAwardVo';
import { DefenseGuessConfigVo } from './DefenseGuessConfigVo';
import { DefenseGuessInfoVo } from './DefenseGuessInfoVo';

const HUNDREDTHS = 100;
/** So long before the event's end the betting closes. */
const CLOSED_SECONDS = 300;

/** The state of the guessing game on the outcome of the city defense. */
export class DefenseGuessManager extends Emitter {
  static readonly EVENT_INFO_UPDATE = eventType('EVENT_INFO_UPDATE');

  /** What the player can stake. */
  myScore = 0;
  targetScore = 0;
  country = 0;
  readonly guessInfoVoList: DefenseGuessInfoVo[] = [];
  /** Marked-up lines of the server. */
  logList: readonly string[] = [];
  /** Who holds each city. */
  cityInfo: ReadonlyMap<number, number> = new Map();
  awardList: readonly DefenseGuessAwardVo[] = [];
  private questions: ReadonlyMap<number, DefenseGuessConfigVo> = new Map();

  static getInstance(): DefenseGuessManager {
    return singleton(DefenseGuessManager);
  }

  get hasNoAnswer(): boolean {
    return this.guessInfoVoList.some(({ answer }) => answer === 0);
  }

  /** The questions have been settled. */
  get isOver(): boolean {
    return this.guessInfoVoList.some(({ isSettled }) => isSettled);
  }

  /** What he would have if all his answers were right. It may be a fraction. */
  get potentialScore(): number {
    const gain = ({ answer, score, gamingOddsData }: DefenseGuessInfoVo) => (gamingOddsData.get(answer) ?? 0) * score;
    const hundredths = this.guessInfoVoList.reduce((sum, info) => sum + gain(info), HUNDREDTHS * this.myScore);
    return hundredths / HUNDREDTHS;
  }

  /** While the event is fought; 0 or less once the betting is closed. */
  get secondsToBet(): number {
    return DefenseManager.getInstance().endTime - CLOSED_SECONDS - GameManager.getInstance().clientTime;
  }

  /** The player may guess, and has something left to stake on a question: for the red dots. */
  get canBet(): boolean {
    return DefenseManager.getInstance().isHadQualifications === 0 && this.hasNoAnswer && this.myScore > 0;
  }

  parseConfigData(table: unknown): void {
    this.questions = mapTable(table, (id, row) => new DefenseGuessConfigVo().parseConfigData(id, row));
  }

  parseConfigAwardData(table: unknown): void {
    this.awardList = [...mapTable(table, (id, row) => new DefenseGuessAwardVo().parseConfigData(id, row)).values()];
  }

  parseGuessInfoMsg({ myScore, targetScore, country, infoList }: M_DEFENSE_GUESS_INFO): void {
    Object.assign(this, { myScore, targetScore, country: country.value });
    for (const info of infoList) {
      const known = this.getGuessInfoVo(info.id.value);
      const vo = known ?? new DefenseGuessInfoVo();
      vo.setData(info);
      if (!known) this.guessInfoVoList.push(vo);
    }
    this.emit(DefenseGuessManager.EVENT_INFO_UPDATE);
  }

  parseGuessBattleMsg({ cityList, logList }: M_DEFENSE_GUESS_BATTLE): void {
    this.logList = logList;
    this.cityInfo = new Map(cityList.map(({ cityId, country }) => [cityId.value, country.value]));
    this.emit(DefenseGuessManager.EVENT_INFO_UPDATE);
  }

  /** The questions of a theme by their ids. */
  getGuessListByType(theme: number): DefenseGuessConfigVo[] {
    return [...this.questions.values()].filter(({ guess_type }) => guess_type === theme).sort((a, b) => a.id - b.id);
  }

  getGuessConfigVoById(id: number): DefenseGuessConfigVo | undefined {
    return this.questions.get(id);
  }

  /** Nothing until the server has told of the question. */
  getGuessInfoVo(id: number): DefenseGuessInfoVo | undefined {
    return this.guessInfoVoList.find((info) => info.id === id);
  }
}
