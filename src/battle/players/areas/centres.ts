import { MapConst } from '../../MapConst';
import { SeedRandom } from '../../SeedRandom';
import type { Tile } from '../tiles';

/** The side of the square that most area skills strike, and the distance between two of their centres. */
export const AREA_SIZE = 5;
const MOST_TRIES = 101;

/** The column and the row just beyond the grid count as on the field. */
const isOnField = ({ x, y }: Tile) => x >= 0 && x <= MapConst.COL_COUNT && y >= 0 && y <= MapConst.ROW_COUNT;

const drawOffset = () => Math.ceil(SeedRandom.random() * 2 * AREA_SIZE) - AREA_SIZE;

/** A tile on the border of the square around `centre`. Always three draws. */
function drawOnBorder({ x, y }: Tile): Tile {
  const isColumnFirst = SeedRandom.random() < 0.5;
  const first = drawOffset();
  const isCorner = Math.abs(first) === AREA_SIZE;
  const second = isCorner ? drawOffset() : AREA_SIZE * (SeedRandom.random() < 0.5 ? -1 : 1);
  return isColumnFirst ? { x: x + first, y: y + second } : { x: x + second, y: y + first };
}

/** A seeded tile of the field at `AREA_SIZE` from `centre`; none when all tries fall outside. */
function tryNeighbour(centre: Tile): Tile | undefined {
  for (let tries = 0; tries < MOST_TRIES; tries++) {
    const tile = drawOnBorder(centre);
    if (isOnField(tile)) return tile;
  }
  return undefined;
}

/** A seeded tile of the field at `AREA_SIZE` from `centre`, which must be on the field. */
export function neighbourOf(centre: Tile): Tile {
  return tryNeighbour(centre) ?? neighbourOf(centre);
}

/** Seeded centres, each beside an earlier one. Placing stops when one is left to place: 2 gives two, 5 gives four. */
export function scatterCentres(first: Tile, centreCount: number): Tile[] {
  const centres = [first];
  do {
    const next = tryNeighbour(centres[Math.floor(SeedRandom.random() * centres.length)]);
    if (next) centres.push(next);
  } while (centreCount - centres.length > 1);
  return centres;
}
