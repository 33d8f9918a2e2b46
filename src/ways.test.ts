import { expect, it } from 'vitest';
import { ActivityIconConst, ActivityIconPosType } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { BOTTOM_BUTTONS, RIGHT_BUTTONS } from '#city/hud/barButtons';
import { HudHeadView } from '#city/hud/head/HudHeadView';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { MainCityBuildItem } from '#city/mainCity/MainCityBuildItem';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { worldAtRest } from '#core/app/openScreen';
import { ConfigPack } from '#core/config/ConfigPack';
import { clock, resources, stage } from '#engine';
import { FunctionId } from '#protocol';
import { shownIn } from '#testing/find';
import { enterHud, hudIcon } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { sendGm } from '#testing/property';
import { tap } from '#testing/screen';
import { leave, passTime, watchChanges } from '#testing/screenTests';
import { JumpCodes } from '#ui/util/JumpCodes';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';

const SLOW = { timeout: 600_000 };
const bus = () => GameDispatcher.getInstance();
const hud = () => MainUIManager.getInstance();

/** No screen goes by 2301; the other only names a way to obtain an item. */
const DEAD_CODES = [JumpCodes.CODE_2301, JumpCodes.CODE_RECHARG_ACTIVITY];
/** The fields of the tables that hold a jump code. */
const CODE_FIELDS = ['ui_code', 'uiCode', 'jump_id'];

type Way = readonly [name: string | number, go: () => void];

const goHome = () => bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY, oldType: hud().curMapType });

/** Takes each way to its screen and back. What fails is listed, so that one run tells of every dead end. */
async function walk(ways: readonly Way[], goBack = goHome): Promise<void> {
  await worldAtRest();
  await passTime();
  const notices = watchNotices();
  const deadEnds: string[] = [];
  for (const [name, go] of ways) {
    const changes = watchChanges();
    const map = hud().curMapType;
    notices();
    go();
    await passTime();
    const said = notices();
    const hasOpened = changes.newViews().some((view) => view.parent !== LayerManager.msgLayer);
    if (!hasOpened || said.includes(LanguageUtil.getLanguage(447))) deadEnds.push(`${name} opens nothing: ${said}`);
    await leave(hud().curMapType === map ? go : { open: go, leave: goBack }, changes);
    deadEnds.push(...changes.list().map((change) => `${name}: ${change}`));
  }
  expect(deadEnds).toEqual([]);
}

function codesIn(value: unknown): number[] {
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([key, inner]) =>
    typeof inner === 'number' && CODE_FIELDS.includes(key) && inner !== 0 ? [inner] : codesIn(inner),
  );
}

async function codesOfTables(): Promise<number[]> {
  const codes: number[] = [];
  const pack = new ConfigPack(await resources.load('res_mpt', 'binary'));
  Array.from(pack.read((_name, table) => codes.push(...codesIn(table))));
  return codes;
}

it('leads to a screen by every jump code of the game and of its tables', SLOW, async () => {
  await enterHud();
  const named = Object.values(JumpCodes).filter((code) => typeof code === 'number');
  const codes = [...new Set([...named, ...(await codesOfTables())])].sort((a, b) => a - b);
  expect(codes.filter((code) => !OpenLinkUtil.checkHasOpenCode(code))).toEqual(DEAD_CODES);
  const living = codes.filter((code) => !DEAD_CODES.includes(code));
  await walk(living.map((code) => [code, () => OpenLinkUtil.open(code)]));
});

it('leads to a screen from every building and every button of the main screen', SLOW, async () => {
  await enterHud();
  const buttonIds = [...BOTTOM_BUTTONS, ...RIGHT_BUTTONS].map(([iconId]) => iconId);
  await walk([
    ...[...buttonIds, ActivityIconConst.ICON_COUNTRY_WAR].map((id): Way => [id, () => tap(hudIcon(id))]),
    ...shownIn(shownIn(stage, HudHeadView)[0], SimpleButton).map((it): Way => [it.source, () => tap(it)]),
  ]);
  hud().switchUI(false);
  const buildings = shownIn(stage, MainCityBuildItem);
  expect(buildings.length).toBeGreaterThan(9);
  await walk(
    buildings.map((item) => [
      item.getConfigVo().name,
      () => {
        bus().emit(EventName.MAINCITY_BUILD_SHOW_TO, { id: item.getConfigVo().id });
        clock.advance(400);
        tap(item.localToStage(0, 10));
      },
    ]),
  );
});

it('leads to a screen from the icon of every activity', SLOW, async () => {
  await enterHud();
  for (const id of Object.values(FunctionId)) sendGm(`open function ${id}`);
  await worldAtRest();
  await passTime();
  const up = ActivityIconManager.getInstance().getRightUpIconList();
  const all = Object.entries(ActivityIconConst).filter(([name]) => name.startsWith('SORT_ID_'));
  console.log(
    'DOWN',
    all
      .filter(([, id]) => !up.some((icon) => icon.sortId === id))
      .map(([name]) => name)
      .join(' '),
  );
  const inside = up.filter(({ sortId }) => sortId !== ActivityIconConst.SORT_ID_FB);
  await walk(inside.map(({ sortId }) => [sortId, () => bus().emit(EventName.ACTIVITY_ICON_TAP, sortId)]));
});

it.each([
  ['country', EventName.ENTER_COUNTRY_WAR_SCENE, ActivityIconPosType.WAR],
  ['melee', EventName.ENTER_MELEE_SCENE, ActivityIconPosType.MELEE],
  ['defense', EventName.ENTER_DEFENSE_SCENE, ActivityIconPosType.DEFENSE],
] as const)('leads to a screen from every icon of the %s map', SLOW, async (_map, entry, group) => {
  await enterHud();
  const enter = () => bus().emit(entry, undefined);
  enter();
  for (let second = 0; second < 10; second++) await passTime();
  const ids = Object.values(ActivityIconConst).filter(
    (id): id is number => typeof id === 'number' && ActivityIconConst.getTypeBySortId(id) === group,
  );
  const shown = ids.filter((id) => hud().getIcon(id)?.onStage);
  console.log(
    'ICONS',
    _map,
    ids.filter((id) => !shown.includes(id)),
  );
  await walk(
    shown.map((id) => [id, () => tap(hudIcon(id))]),
    enter,
  );
});
