import { expect, test } from 'vitest';
import { FightManager } from '#battle/FightManager';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { CityInfoPanel } from '#city/cityMap/CityInfoPanel';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { RoleLevelUpPanel } from '#city/hud/popups/RoleLevelUpPanel';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { RoleManager } from '#core/role/RoleManager';
import { type Point, stage } from '#engine';
import { TravelManager } from '#modes/gocity/TravelManager';
import { OutingState, ReceiveState } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { GuildListView } from '#social/guild/list/GuildListView';
import { isShown } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { enterWorld, newPlayer, until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { sendGm } from '#testing/property';
import { tap } from '#testing/screen';
import { selection } from '#testing/selection';
import { dueStep, Pupil } from '#testing/tutorial';
import { recordData } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ConquerTargetManager } from './conquest/ConquerTargetManager';
import { FunctionOpenConst as Fun } from './FunctionOpenConst';
import { FunctionOpenManager } from './FunctionOpenManager';
import { GuideConst, GuideType } from './GuideConst';
import { GuideManager } from './GuideManager';
import { GuideUtil } from './GuideUtil';

/** Where the sample player stands who is far into the game. */
const RICH = { level: 90, cityId: 403 };
/** A battle for a city of the third region brings these. The GM command takes the city without. */
const SPOILS = { fromCity: 301, command: 'add item 130004 6' };

/** These wait for the next army selection. */
const PICK_GUIDES: readonly number[] = [
  GuideConst.GUIDE_PRE_FIGHT,
  GuideConst.GUIDE_EXPE_THIRD_OPEN,
  GuideConst.GUIDE_EXPE_FOUR_OPEN,
];
/** By function or special guide: the last hole of those that never count as finished, since nothing follows them. */
const LAST_HOLES: Record<number, number> = {
  [Fun.FUNOPEN_DUP_HERO]: 5,
  [Fun.FUNOPEN_DUP_EXPEDITION]: 4,
  [Fun.FUNOPEN_DUP_CRUSADE]: 15,
  [GuideConst.GUIDE_ZHAOYUN_UP]: 7,
  [GuideConst.GUIDE_PRE_FIGHT]: 2,
  [GuideConst.GUIDE_EXPE_THIRD_OPEN]: 2,
  [GuideConst.GUIDE_EXPE_FOUR_OPEN]: 2,
  [GuideConst.GUIDE_HUAXIONG_STEP_1]: 3,
  [GuideConst.GUIDE_HUAXIONG_STEP_2]: 3,
  [GuideConst.GUIDE_MACHAO_UP]: 14,
};

/** So many pauses without anything to do: he looks around, and later he rests. */
const IDLE_PAUSES = 3;
const CALM_PAUSES = 6;
const MOST_MOVES = 2000;
const OPEN_GROUND = { x: 5, y: 5 };

const bus = () => GameDispatcher.getInstance();
const guides = () => GuideManager.getInstance();
const gate = () => FunctionOpenManager.getInstance();
const campaign = () => CityMapManager.getInstance();
const panels = () => PopPanelManager.getInstance().openPanels;
const targets = () => ConquerTargetManager.getInstance().infoList;
const role = () => RoleManager.getInstance().roleInfo;
const level = () => role().playerLvl;
const functionOf = (guideId: number) => guides().getGuideNomalVo(guideId)?.funId ?? 0;

/** A new player, who does what the game asks of him and closes what it leaves open. */
class Traveller {
  /** The functions whose guides have finished. */
  readonly finished: number[] = [];
  /** By function or special guide, for all others. */
  readonly lastHoles: Record<number, number> = {};
  private readonly notices = watchNotices();
  private readonly pupil = new Pupil();
  private readonly arrows = recordData(EventName.SHOW_GUIDE);
  /** The latest moves, for the message of a failure. */
  private readonly diary: string[] = [];
  private runningGuide = 0;

  constructor() {
    guides().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, this.onGuideChange, this);
  }

  /** Until nothing has asked for him in a while, and then he is free. */
  async rest(): Promise<void> {
    await this.goOn(() => false);
    const { touchChildren } = LayerManager.sceneLayer;
    const { nomalGuideId, specialGuideId } = guides();
    const left = [...panels(), ...LayerManager.guideLayer.children, ...gate().waitIds];
    const state = { left, touchChildren, nomalGuideId, specialGuideId };
    expect(state, this.story).toEqual({ left: [], touchChildren: true, nomalGuideId: 0, specialGuideId: 0 });
    // Every guide has given him what it has him spend.
    expect(this.notices().filter((text) => text.includes('不足'))).toEqual([]);
  }

  private get story(): string {
    return `after: ${this.diary.slice(-20).join(', ')}`;
  }

  private async goOn(isDone: () => boolean): Promise<void> {
    for (let moves = 0, idle = 0, calm = 0; !isDone() && calm < CALM_PAUSES; moves++) {
      if (moves > MOST_MOVES) throw new Error(`He goes round in circles ${this.story}`);
      await this.pupil.letTimePass();
      const [name, act] = this.nextMove(idle) ?? [];
      idle = act ? 0 : idle + 1;
      calm = act || this.isHeld ? 0 : calm + 1;
      if (name && this.diary.at(-1) !== name) this.diary.push(name);
      await act?.();
    }
  }

  /** Something goes on that he can only watch. */
  private get isHeld(): boolean {
    const isScripted = guides().scriptedTutorials.some((isRunning) => isRunning());
    return isScripted || FightManager.getInstance().isBattleRunning || gate().isPresenting;
  }

  private nextMove(idle: number): [name: string, act: () => unknown] | undefined {
    const [collect] = shownIn(stage, RoleLevelUpPanel).flatMap((panel) => shownIn(panel, SimpleButton));
    if (collect) return [`level ${level()}`, () => tap(collect)];
    const { stop } = this.pupil;
    if (stop) return [stop.name, () => this.follow()];
    const { lightArrow } = this;
    if (lightArrow) return ['light arrow', () => tap(lightArrow)];
    if (guides().nomalGuideId !== 0 && TravelManager.getInstance().state === OutingState.RUNNING)
      return ['journey', () => sendGm('finish outing')];
    if (idle < IDLE_PAUSES) return undefined;
    if (selection.isOpen) return ['army', sendArmy];
    if (this.isHeld) return undefined;
    if (isShown(GuildListView) && !GuildManager.getInstance().hasGuild) return ['guild', joinGuild];
    if (PICK_GUIDES.includes(guides().specialGuideId) && GuideUtil.isScreenFree) return ['attack', this.pickGeneral];
    const panel = panels().at(-1);
    return panel && [`close ${panel.constructor.name}`, () => tap(panel.gBtnClose ?? OPEN_GROUND)];
  }

  private follow(): void {
    const { nomalGuideId, guideIndex, specialGuideId, specialIndex } = guides();
    const guide = functionOf(nomalGuideId) || specialGuideId;
    if (this.pupil.hole && guide) this.lastHoles[guide] = nomalGuideId ? guideIndex : specialIndex;
    this.pupil.stop?.act();
  }

  /** One in the open panel. The pointers at the task tracker and at the next city belong to no guide. */
  private get lightArrow(): Point | undefined {
    const { measure, thisParent } = this.arrows.at(-1) ?? {};
    const isInPanel = thisParent && panels().at(-1)?.contains(thisParent);
    const hole = isInPanel && guides().guideType === GuideType.UnLockGuide ? measure?.() : undefined;
    return hole ? thisParent?.localToStage(hole.x, hole.y) : undefined;
  }

  /** Attacks the next city, as far as the army selection. */
  private pickGeneral = async (): Promise<void> => {
    const cityVo = campaign().currCity;
    if (!cityVo) throw new Error('No city is left to attack');
    bus().emit(EventName.OPEN_CITY_INFO_PANEL, { cityVo });
    await settle();
    tap(firstShown(CityInfoPanel).fightBtn);
    await until(() => selection.isOpen);
    await this.goOn(() => guides().specialGuideId === 0);
    selection.close();
  };

  private onGuideChange(): void {
    const { nomalGuideId, finishNomalGuideId } = guides();
    const last = this.runningGuide;
    this.runningGuide = nomalGuideId;
    if (last === 0 || nomalGuideId !== 0 || finishNomalGuideId !== last) return;
    this.finished.push(functionOf(last));
    delete this.lastHoles[functionOf(last)];
  }
}

function sendArmy(): void {
  if (selection.chosen.length === 0) selection.pick(...selection.listed.slice(0, 3));
  selection.confirm();
}

async function joinGuild(): Promise<void> {
  tap(buttonLabelled(stage, '申請加入'));
  await until(async () => {
    await settle();
    return GuildManager.getInstance().hasGuild;
  });
}

/** With the next level comes the next city, if the player is up to it. */
async function rise(traveller: Traveller): Promise<void> {
  const next = level() + 1;
  const city = campaign().currCity;
  sendGm(`set lvl ${next}`);
  if (city && city.cityLv <= next && city.id < RICH.cityId) {
    sendGm('conquer city');
    if (city.id >= SPOILS.fromCity) sendGm(SPOILS.command);
  }
  await until(() => level() === next);
  // The first battle into which a guide leads him brings the level after it, and perhaps the next guide.
  sendGm(`add exp ${Number(role().playerMaxExp) - 1}`);
  await traveller.rest();
  for (const { id } of targets().filter(({ state }) => state === ReceiveState.CanReceive)) {
    bus().emit(EventName.SEND_CONQUER_TARGET_AWARD, id);
    await traveller.rest();
  }
}

test('a new player comes as far as the rich one, and no guide on the way is lost', { timeout: 600_000 }, async () => {
  const traveller = new Traveller();
  const opened = recordData(EventName.FUNCTION_ADD);
  const shows = recordData(EventName.FUNCTION_OPEN_FLY_ICON);
  const player = newPlayer('new');
  await player.control({ do: 'setSeed', seed: 1 });
  await enterWorld(player);
  await traveller.rest();
  expect(dueStep()).toBe(GuideConst.GUIDE_INDEX_19);
  FightManager.getInstance().isAutoFight = true;

  for (let lastFinished = 0; level() < RICH.level; ) {
    await rise(traveller);
    if (guides().finishNomalGuideId === lastFinished) continue;
    // Some guides go on when the general panel opens next.
    lastFinished = guides().finishNomalGuideId;
    tap(hudIcon(ActivityIconConst.ICON_ROLE));
    await traveller.rest();
  }
  tap(ActivityIconManager.getInstance().getRightUpIconByIndex(ActivityIconConst.SORT_ID_MELEE) ?? OPEN_GROUND);
  await settle(3000);
  await traveller.rest();

  expect([campaign().currCityId, dueStep(), GuildManager.getInstance().hasGuild]).toEqual([
    RICH.cityId,
    undefined,
    true,
  ]);
  expect(targets().filter(({ cityId, state }) => cityId < RICH.cityId && state !== ReceiveState.HasReceive)).toEqual(
    [],
  );
  expect(shows.map(({ data }) => data.id)).toEqual(opened.filter((id) => gate().getFunctionOpenVo(id)?.isShowTip));
  const guided = opened.filter((id) => guides().getGuideNoamlVoByFunId(id));
  expect(traveller.finished).toEqual(guided.filter((id) => !(id in LAST_HOLES)));
  expect(traveller.lastHoles).toEqual(LAST_HOLES);
});
