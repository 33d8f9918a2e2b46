/*
 * Runs the adviser panels of both wars against the same five placements and checks the order of
 * the rows and which of them can be chosen. The two wars differ only in whether a general without
 * a city counts as free.
 */
import { expect, test, vi } from 'vitest';
import { ChoseAdviserVo } from '#battle/prebattle/adviser/ChoseAdviserVo';
import { PrepFightBattleConst as Kind } from '#battle/prebattle/PrepFightBattleConst';
import { CountryWarGeneralSocketVo } from '#protocol';
import { shownIn } from '#testing/find';
import { enterHud, settle } from '#testing/hud';
import { ZorScroller } from '#ui/base/ZorScroller';
import { CountryWarManager } from '../../country/CountryWarManager';
import { CountryWarChoseAdviserPanel } from '../../country/panels/CountryWarChoseAdviserPanel';
import { RoyalBattleChoseAdviserPanel } from '../../royal/battle/panels/RoyalBattleChoseAdviserPanel';
import { RoyalBattleManager } from '../../royal/RoyalBattleManager';
import { LaneGeneralStateVo } from '../LaneGeneralStateVo';
import type { WarAdviserItemBase } from './WarAdviserItemBase';

const CITY = 7;
/**
 * Each entry is a city id and a state. The entries are deliberately not in the expected order, so
 * a list left unsorted would fail.
 */
const PLACES = { cityless: [0, 0], inArmy: [CITY, 1], elsewhere: [CITY + 1, 0], fallen: [CITY, 2], free: [CITY, 0] };

test.each([
  [Kind.BATTLE_TYPE_COUNTRY_WAR_ATTR, CountryWarManager, CountryWarChoseAdviserPanel, ['free']],
  [Kind.BATTLE_TYPE_ROYAL_BATTLE_ATTR, RoyalBattleManager, RoyalBattleChoseAdviserPanel, ['free', 'cityless']],
])(
  'kind %i lists advisers by where they stand, and covers those who are not free',
  async (kind, Manager, Panel, free) => {
    await enterHud();
    const war = Object.assign(Manager.getInstance(), { fightVo: { cityId: CITY } });
    const names = new Map<number, string>();
    // Gives the first five advisers of the kind one placement each, and remembers by general id
    // which one, so that rows can be named later.
    const records = Object.entries(PLACES).map(([name, [cityId, state]], index) => {
      const generalId = ChoseAdviserVo.listFor(kind)[index].masterVo.id;
      names.set(generalId, name);
      return new LaneGeneralStateVo(CountryWarGeneralSocketVo.of({ generalId, cityId, state }));
    });
    vi.spyOn(war, 'generalStateList', 'get').mockReturnValue(records);
    // The spy still calls the real listFor while the argument is worked out; only then is the
    // shortened list fixed as its answer. Without the cut, advisers without a placement would
    // appear as extra rows.
    vi.spyOn(ChoseAdviserVo, 'listFor').mockReturnValue(ChoseAdviserVo.listFor(kind).slice(0, records.length));
    const panel = new Panel();
    panel.open();
    panel.setBattleType(kind);
    await settle();
    const list = shownIn(panel, ZorScroller<WarAdviserItemBase>)[0];
    const rows = list.items.map(({ masterVo }, index) => {
      // Scrolls first, because getItemByIndex may give nothing for a row out of view; such a row
      // would count as not free.
      list.scrollToIndex(index);
      return { name: names.get(masterVo.id), isFree: list.getItemByIndex(index)?.gBtnChose.visible };
    });
    expect(rows.map(({ name }) => name)).toEqual(['free', 'fallen', 'inArmy', 'cityless', 'elsewhere']);
    // The filter keeps row order, so the cityless general must come after the free one, though his
    // row can be chosen too.
    expect(rows.filter(({ isFree }) => isFree).map(({ name }) => name)).toEqual(free);
  },
);
