/*
 * Checks that scrolling the sand table costs about the same on a large map as on a small one. The
 * large map is the sample repeated five times in each direction, with its buildings repeated
 * alike. One scene shows both maps in turn, and each map gathers its step times over six rounds.
 * The ratio of the two medians has the limit.
 */
import { GameView } from '#core/app/GameView';
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import { resources, Scroller, stage } from '#engine';
import { SandTableMap } from '#modes/sandtable/map/SandTableMap';
import { Tile } from '#modes/sandtable/map/Tile';
import type { BuildingBaseVo } from '#modes/sandtable/model/BuildingBaseVo';
import { SandTableManager } from '#modes/sandtable/SandTableManager';
import { M_SAND_TABLE_DATA } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { shownIn } from '#testing/find';
import { type BenchResult, median, timeOf } from './harness';

const SCENE = 1;
/** So often the sample map of 40 x 40 tiles lies side by side, and as often below itself, in the large one. */
const COPIES = 5;
const ROUNDS = 6;
const WARM_UP_STEPS = 20;
const STEPS = 100;
/** In pixels, along the same tiles on both maps. */
const STEP = { x: 47, y: 17 };
const START = { x: 8, y: 20 };

const manager = () => SandTableManager.getInstance();

/**
 * Works on a deep copy, so the sample itself stays as it was for the small map. Width and height
 * grow from 40 to 200.
 */
function repeatedMap(root: Element): Element {
  const map = root.cloneNode(true) as Element;
  for (const name of ['width', 'height']) map.setAttribute(name, String(COPIES * Number(root.getAttribute(name))));
  for (const data of map.querySelectorAll('data')) {
    // Splits between the rows only, at a comma with a line break. With two copies, the rows `1,2`
    // and `3,4` would become `1,2,1,2` and `3,4,3,4`, and this pair would then follow itself once
    // more.
    const rows = (data.textContent ?? '').trim().split(',\n');
    const wideRows = rows.map((row) => Array<string>(COPIES).fill(row).join());
    data.textContent = Array<string[]>(COPIES).fill(wideRows).flat().join();
  }
  return map;
}

/**
 * Tries the ids from 0 to 98; those without a building drop out through the empty array.
 */
function sampleBuildings(): BuildingBaseVo[] {
  const scene = manager().getSceneBaseVo(SCENE);
  return Array.from({ length: 99 }, (_, id) => id).flatMap((id) => scene?.getBuildingBaseVo(id) ?? []);
}

/** Puts the buildings on each copy of the map. */
function placeBuildings(buildings: readonly BuildingBaseVo[], copies: number): void {
  // These are the sizes of the map parsed last, so `parseTMXData` has to run before this.
  const { mapRows, mapCols } = manager();
  const rows = Array.from({ length: copies * copies }, (_, copy) => {
    // The offset of a copy in tiles: with 5 copies and 200 columns and rows, copy 7 lies at x 80,
    // y 40.
    const [x, y] = [((copy % copies) * mapCols) / copies, (Math.floor(copy / copies) * mapRows) / copies];
    return buildings.map(({ name, model, tileX, tileY }) => {
      return { scene: SCENE, name, model, position_x: tileX + x, position_y: tileY + y };
    });
  }).flat();
  // The configuration and the scene data number the buildings alike from 1, which ties each entry
  // to its row.
  manager().parseBuildingData(Object.fromEntries(rows.map((row, index) => [index + 1, row])));
  const buildList = rows.map((_, index) => ({ id: index + 1 }));
  manager().setSceneData(M_SAND_TABLE_DATA.of({ buildList }));
}

/** The times of steps over the middle copy, there and back. */
async function timeSteps(scene: SandTableMap, copies: number): Promise<number[]> {
  // The first tile of the middle copy: 0 for a single copy, 80 for five.
  const middle = 40 * Math.floor(copies / 2);
  scene.moveToTile(START.x + middle, START.y + middle);
  await resources.idle();
  stage.draw();
  // Guards against timing an empty view, which would look fast.
  if (shownIn(scene, Tile).length < 40) throw new Error('The map does not show.');
  const [scroller] = shownIn(scene, Scroller);
  const times: number[] = [];
  for (let step = 0; step < WARM_UP_STEPS + STEPS; step++) {
    // Steps 0 to 59 go forward and 60 to 119 go back, so the view ends where it began. The first
    // 20 are not recorded, which leaves 40 forward and 60 back.
    const way = step < (WARM_UP_STEPS + STEPS) / 2 ? 1 : -1;
    const time = await timeOf(() => {
      scroller.set({ scrollH: scroller.scrollH + way * STEP.x, scrollV: scroller.scrollV + way * STEP.y });
      stage.draw();
    });
    if (step >= WARM_UP_STEPS) times.push(time);
  }
  return times;
}

/** The two maps take turns, so that a busy machine slows both alike. */
export default async function benchSandTable(): Promise<BenchResult[]> {
  const frame = document.body.appendChild(document.createElement('div'));
  frame.style.cssText = 'width: 1280px; height: 720px';
  await stage.start(frame, { autoDraw: false });
  stage.addChild(new GameView());
  await loadSampleContent();
  // Taken before `placeBuildings` hands its own rows to the manager, so that both maps start from
  // the same buildings.
  const buildings = sampleBuildings();
  const sample = await resources.load(UrlManager.getSandTableMapDataURL(1), 'xml');
  const maps = [
    { root: sample, copies: 1, times: [] as number[] },
    { root: repeatedMap(sample), copies: COPIES, times: [] as number[] },
  ];
  manager().currSceneTid = SCENE;
  const scene = new SandTableMap();
  scene.setData();
  await resources.idle();
  for (let round = 0; round < ROUNDS; round++) {
    for (const { root, copies, times } of maps) {
      // The order matters: the map gives the size by which the buildings are placed, and both are
      // set before the scene goes on its layer.
      manager().parseTMXData(root);
      placeBuildings(buildings, copies);
      LayerManager.sceneLayerAddChild(scene);
      times.push(...(await timeSteps(scene, copies)));
      // Takes the scene off again before the data of the next map replaces that of this one.
      LayerManager.sceneLayerRemoveChild(scene);
    }
  }
  // Each median is taken over 600 steps, 100 from each of the six rounds.
  const [small, large] = maps.map(({ times }) => median(times));
  return [
    { name: 'sand table of 40 x 40 tiles, a scroll step', value: small, unit: 'ms' },
    { name: 'sand table of 200 x 200 tiles, a scroll step', value: large, unit: 'ms' },
    { name: 'large sand table against small', value: large / small, unit: 'x', limit: 1.3 },
  ];
}
