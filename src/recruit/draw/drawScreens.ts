/*
 * Builds a table of functions that each open one result panel filled from the pubs' configured
 * contents. `shown` pairs a panel class with a filler, `superDraw` adds the lookup of a super
 * pool, and `obtained` serves the panel of obtained generals. Managers and panels are touched only
 * when an entry is called, so building the table needs no loaded data.
 */
import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { PubType } from '#protocol';
import type { DrawPoolVo } from '../data/DrawPoolVo';
import { DrawSize } from '../PubConst';
import { GENERAL_PUBS, type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { PubGetDebrisPanel } from '../shared/PubGetDebrisPanel';
import { PubOneDrawPanel } from './PubOneDrawPanel';
import { PubTenDrawPanel } from './PubTenDrawPanel';
import { SubPubOneDrawPanel } from './SubPubOneDrawPanel';
import { SubPubTenDrawPanel } from './SubPubTenDrawPanel';
import type { SuperDrawBasePanel } from './SuperDrawBasePanel';
import { SuperPubDrawPanel } from './SuperPubDrawPanel';
import { SuperSubPubDrawPanel } from './SuperSubPubDrawPanel';

// The results with the best of a pool, without a draw.

const topPub = ({ manager }: PubFamily) => manager.getPubIdByType(PubType.Top);
/**
 * Flattens the pool's lists into one; a missing pool gives an empty list rather than an error.
 */
const itemsOf = (pool: DrawPoolVo | undefined): PropsVo[] => [...(pool?.propsVoDic.values() ?? [])].flat();
const generals = (count: number) => GENERAL_PUBS.manager.getPubShowList(topPub(GENERAL_PUBS)).slice(0, count);
const subItems = () => itemsOf(SUB_GENERAL_PUBS.manager.getPubConfigById(topPub(SUB_GENERAL_PUBS)));

/**
 * Filling comes before opening, so the panel has its data when it starts to show.
 */
function shown<Panel extends { open(): void }>(type: new () => Panel, fill: (panel: Panel) => void) {
  return () => {
    fill(singleton(type));
    singleton(type).open();
  };
}

const superDraw = (type: new () => SuperDrawBasePanel, family: () => PubFamily) =>
  shown(type, (panel) => {
    const { manager, superManager } = family();
    // The first pool is the sample; the list must hold at least one, as `pool.type` is read next.
    const [pool] = superManager.getConfigList();
    panel.setSuperPubData(manager.getPubIdByType(PubType.Super), pool.type, itemsOf(pool).slice(0, 5));
  });

function obtained(pubId: number, count: number): void {
  // The order is the reverse of `shown`: this panel is opened first and then given its data.
  singleton(PubGetDebrisPanel).open();
  singleton(PubGetDebrisPanel).setPubData(pubId, generals(count));
}

/**
 * `drawSubOne` reads the first item's effect list, so that pool must not be empty; the lists cut
 * by `slice` may be shorter than asked.
 */
export const drawScreens = {
  drawOne: shown(PubOneDrawPanel, (panel) => panel.setData(topPub(GENERAL_PUBS), DrawSize.ONE, generals(1), true)),
  drawTen: shown(PubTenDrawPanel, (panel) => panel.setData(topPub(GENERAL_PUBS), DrawSize.TEN, generals(10))),
  drawSubOne: shown(SubPubOneDrawPanel, (panel) =>
    panel.setData(topPub(SUB_GENERAL_PUBS), DrawSize.ONE, subItems()[0].effectList),
  ),
  drawSubTen: shown(SubPubTenDrawPanel, (panel) =>
    panel.setPubData(topPub(SUB_GENERAL_PUBS), DrawSize.TEN, subItems().slice(0, 10)),
  ),
  drawSuper: superDraw(SuperPubDrawPanel, () => GENERAL_PUBS),
  drawSubSuper: superDraw(SuperSubPubDrawPanel, () => SUB_GENERAL_PUBS),
  obtainedRing: () => obtained(topPub(GENERAL_PUBS), 1),
  obtainedGenerals: () => obtained(PubGetDebrisPanel.NO_PUB, 7),
};
