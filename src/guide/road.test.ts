import { test, vi } from 'vitest';
import { FightManager } from '#battle/FightManager';
import { MainUIManager } from '#city/MainUIManager';
import { RoleLevelUpPanel } from '#city/hud/popups/RoleLevelUpPanel';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { allAnswered } from '#core/app/openScreen';
import { LayerManager } from '#core/app/LayerManager';
import { log } from '#core/lib/log';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { isShown, leaveResult, playToResult } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { enterWorld, until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { settle } from '#testing/hud';
import { sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { selection } from '#testing/selection';
import { Pupil } from '#testing/tutorial';
import { recordData } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { cityIds } from '../../devserver/content/city/scenes/campaign';
import { ConquerTargetManager } from './conquest/ConquerTargetManager';
import { FunctionOpenView } from './functionOpen/FunctionOpenView';
import { FunctionOpenManager } from './FunctionOpenManager';
import { GuideType } from './GuideConst';
import { GuideManager } from './GuideManager';

const t0 = Date.now();
const say = (line: string) => console.log(`${((Date.now() - t0) / 1000).toFixed(0)}s ${line}`);
const guides = () => GuideManager.getInstance();
const funs = () => FunctionOpenManager.getInstance();
const panels = () => PopPanelManager.getInstance().openPanels;

function watch() {
  guides().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, () => say(`  normal guide ${guides().nomalGuideId} (${funs().getFunctionOpenVo(guides().getGuideNomalVo(guides().nomalGuideId)?.funId ?? 0)?.name}) finished=${guides().finishNomalGuideId}`), {});
  const special = guides().setSpecialGuide.bind(guides());
  guides().setSpecialGuide = (id) => { if (id !== guides().specialGuideId) say(`  special guide ${guides().specialGuideId} -> ${id}`); special(id); };
  const show = FunctionOpenView.prototype.show;
  vi.spyOn(FunctionOpenView.prototype, 'show').mockImplementation(function (this: FunctionOpenView, vo) { say(`  show ${vo.name}`); show.call(this, vo); });
  vi.spyOn(log, 'warn').mockImplementation((...a: unknown[]) => say(`  WARN ${a}`));
  vi.spyOn(log, 'error').mockImplementation((...a: unknown[]) => say(`  ERROR ${a}`));
}

async function calm(pupil: Pupil, added: number[], holes: { thisParent?: unknown }[]) {
  let idle = 0;
  let last = '';
  for (let moves = 0; idle < 8; moves++) {
    if (moves > 400) { say('  !!! round in circles'); await screenshot(`road-circle-${t0}`); break; }
    await settle(600);
    await allAnswered();
    idle++;
    const note = (name: string) => { if (name !== last) say(`    ${name}`); last = name; idle = 0; };
    if (shownIn(stage, RoleLevelUpPanel).some((p) => shownIn(p, SimpleButton).length)) { note('level up'); tap(firstShown(SimpleButton, firstShown(RoleLevelUpPanel))); continue; }
    if (isShown(FunctionOpenView)) { idle = 0; continue; }
    if (selection.isOpen && !pupil.hole) {
      note(`selection [${selection.chosen}] listed [${selection.listed}]`);
      if (selection.chosen.length === 0) selection.pick(selection.listed[0]);
      selection.confirm();
      await playToResult();
      say(`    result ${pupil.stop?.name}`);
      await leaveResult();
      continue;
    }
    const { stop } = pupil;
    if (stop) { note(stop.name); stop.act(); continue; }
    if (guides().guideType === GuideType.UnLockGuide && (guides().nomalGuideId || guides().specialGuideId)) {
      const v = holes.at(-1) as any; const r = v?.measure?.() ?? v?.rect;
      note('soft arrow'); if (r) tap(v.thisParent ? v.thisParent.localToStage(r.x, r.y) : r); continue;
    }
    if (idle > 4 && panels().length) { note(`close ${panels().at(-1)?.constructor.name}`); tap(panels().at(-1)?.gBtnClose ?? { x: 5, y: 5 }); }
  }
  const state = { n: guides().nomalGuideId, s: `${guides().specialGuideId}.${guides().specialIndex}`, mask: guides().guideType, lock: !LayerManager.sceneLayer.touchChildren, map: MainUIManager.getInstance().curMapType, wait: [...funs().waitIds], battle: FightManager.getInstance().isBattleRunning };
  say(`  calm ${JSON.stringify(state)} added ${added.splice(0).map((id) => funs().getFunctionOpenVo(id)?.name)}`);
}

const STRETCHES: [string, number, number][] = [['a', 1, 12], ['b', 13, 24], ['c', 25, 30], ['d', 31, 35], ['e', 36, 40], ['f', 41, 45]];
test.each(STRETCHES)('stretch %s', { timeout: 900_000 }, async (_, from, to) => {
  const added = recordData(EventName.FUNCTION_ADD) as number[];
  const holes = recordData(EventName.SHOW_GUIDE) as any[];
  const pupil = new Pupil();
  watch();
  await enterWorld(`new~steps0-18~level${from}`);
  let city = cityIds.indexOf(108) + Math.floor((from - 1) * 0.7);
  sendGm(`set city ${cityIds[city]}`);
  await until(() => CityMapManager.getInstance().currCityId === cityIds[city]);
  await calm(pupil, added, holes);
  for (let level = from + 1; level <= to; level++) {
    say(`LEVEL ${level}`);
    sendGm(`set lvl ${level}`);
    await until(() => RoleManager.getInstance().roleInfo.playerLvl === level);
    await calm(pupil, added, holes);
    while (city < cityIds.indexOf(108) + Math.floor((level - 1) * 0.7) && cityIds[city] < 403) {
      city++;
      say(`CITY ${cityIds[city]}`);
      sendGm('conquer city');
      await until(() => CityMapManager.getInstance().currCityId === cityIds[city]);
      await calm(pupil, added, holes);
      for (const target of ConquerTargetManager.getInstance().infoList.filter(({ state }) => state === 1)) say(`  target ${target.id}`);
    }
  }
});
