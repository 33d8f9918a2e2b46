/*
 * Fills a ranking row with a player's place, name, country and won fights; the fifth column is
 * left to the award box of the base class.
 */
import { DefenseRankType } from '#protocol';
import type { RankRowLook } from '#ui/base/RankRowBase';
import { DefenseConst } from '../DefenseConst';
import type { DefensePersonalRankVo } from '../DefensePersonalRankVo';
import { DefenseRankItemBase } from './DefenseRankItemBase';

/**
 * Index into columns, counted from 0.
 */
const COUNTRY = 2;

/** A player's place, by his successful fights. */
export class DefensePersonalRankItem extends DefenseRankItemBase<DefensePersonalRankVo> {
  static readonly COLUMNS = DefenseRankItemBase.columnsOf(130, 240, 160, 140, 150);

  protected get type() {
    return DefenseRankType.Personal;
  }

  protected get look(): RankRowLook {
    return DefenseRankItemBase.lookOf(53, DefensePersonalRankItem.COLUMNS);
  }

  protected override dataChanged(): void {
    const { rank, playerName, country, defeatNum } = this.data;
    // The country's name is markup with its own colour, so showRow gets an empty text for that
    // column and htmlText is set afterwards.
    this.showRow(rank, [rank, playerName, '', defeatNum]);
    this.columns[COUNTRY].htmlText = DefenseConst.getColorCountryName(country);
  }
}
