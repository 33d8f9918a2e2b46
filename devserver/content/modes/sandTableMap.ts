// The sample map of the sand table. The map file and the server's rules both read these grids.

/** A row for each `y`, a letter for each `x`; `TERRAIN` explains them. */
const PLAN = [
  '.................^^^^..........?????????',
  '................^^^^^............???????',
  '................^^.^^............???????',
  '....:.::........^^^^^............???????',
  '....::::::.......^^^^TTT............????',
  '..:::::::.:..........TTT..,,,.......????',
  '...::::::::..........TTTT.,,,.,,......??',
  '..:::::::::..........TTT..,...^^^....???',
  '..:::::..:.:..........T.....,,^^^,.....?',
  '..:::::::::...TT......,,,,....^^^,......',
  '...::::.::.:...T......,.,.,.,,..,.,.....',
  '....:::.::..TTTTT....,.,,......,.,.T....',
  '.......:.:..T.TTT....,.,=,.,..,.,..T....',
  '.....:..^^^TTTTTT.......=.,,,,.,,T.TTT..',
  '........^^^..TTT.....,..=,~~~~.,.,TTTT..',
  '........^^^........,..,.=~~,.~~~~T,TTTT.',
  '~~....................~~=,,,....~~~TT...',
  '.~~=TT.........,.,..~~~.=,,.......~~....',
  '..~==TT.T..===...,.~~...=,.....,...~~...',
  '..T=~TTTT..=...,,.~~.,,.=.....TTT...~~..',
  '...T~~~TT..=...,~~~,....=...T.TTT....~~.',
  '..T.TT~~~..=..~~~,.....,=....TTTT.....~~',
  '....TTTT~~~=~~~..,.======....:TT:..::..~',
  '...........=TT....,=.........:.:.::.:.:.',
  '..........T=TT....,=.,....^^^.:::.::::..',
  '.........,.=========......^^^:::::::::::',
  '......,...,.,.=....=..,...^^^::::::::::.',
  '.........,....=....===========::::::::.:',
  '.....,,,..,,,.=....=..TTTT..::::::::::..',
  '.........,..,.,,...=..TTTT.T..:::::::::.',
  '....^,.....,...,...=.T..TTT.:.:::::::::.',
  '^^^^^^,,..,,,,,.,..=..TT.TT..::::.:^:^..',
  '.^^.^^......,,.,T.....TT.TTT..:.::..^^..',
  '.^^^^^^,,....,..TTTT...TTT......:.^^^^^.',
  '.^^^^^..,,,,,,.TTTT...............^^^^^^',
  '^.^^^..,..,....TTTTTT.............^^^^^.',
  '...^.....,.....TT.................^^^^..',
  '................TT.T...............^....',
  '................T.......................',
  '........................................',
];

/**
 * An isometric tile, twice as wide as high. The map's XML and the tile painters both take their
 * measures from here.
 */
export const TILE = { width: 256, height: 128 };
/**
 * Pictures per row in a tile set. The 7 grounds and the 5 obstacles each need two rows, so both
 * images measure 1024 by 256.
 */
export const COLUMNS = 4;

/** The tiles of both sets, in the order of their pictures. */
export const GROUNDS = ['meadow', 'flowers', 'dry', 'road', 'woodland', 'rock', 'water'] as const;
/**
 * The position decides both the number in the map and the place in the picture, as both are
 * derived from this list.
 */
export const OBSTACLES = ['grove', 'thicket', 'hill', 'crag', 'ripples'] as const;

interface Terrain {
  ground: (typeof GROUNDS)[number];
  /** Whatever stands in the way; two pictures take turns. */
  obstacles?: readonly (typeof OBSTACLES)[number][];
  /**
   * Marks the cells that are 1 in the fog grid; left out, it counts as 0.
   */
  isFogged?: boolean;
}

/**
 * The key type is any string, so the compiler does not notice a letter of `PLAN` that is missing
 * here; the grids would then throw on load when they destructure `undefined`.
 */
const TERRAIN: Record<string, Terrain> = {
  '.': { ground: 'meadow' },
  ',': { ground: 'flowers' },
  ':': { ground: 'dry' },
  '=': { ground: 'road' },
  T: { ground: 'woodland', obstacles: ['grove', 'thicket'] },
  '^': { ground: 'rock', obstacles: ['hill', 'crag'] },
  '~': { ground: 'water', obstacles: ['ripples'] },
  '?': { ground: 'rock', obstacles: ['crag'], isFogged: true },
};

/**
 * The result is indexed by row first, `grid[y][x]`, while `gidOf` receives x before y.
 */
const gridOf = (gidOf: (terrain: Terrain, x: number, y: number) => number) =>
  PLAN.map((row, y) => [...row].map((letter, x) => gidOf(TERRAIN[letter], x, y)));

/**
 * Numbering starts at 1 because 0 stands for an empty cell in the map format.
 */
const FIRST_GROUND = 1;
/**
 * Obstacles continue after the grounds: 1 to 7 are grounds, 8 to 12 obstacles. A new ground moves
 * the obstacles up by itself.
 */
const FIRST_OBSTACLE = FIRST_GROUND + GROUNDS.length;

const groundGrid = gridOf(({ ground }) => FIRST_GROUND + GROUNDS.indexOf(ground));
const blockGrid = gridOf(({ obstacles = [] }, x, y) => {
  // Neighbours in a row or column alternate: woodland at (0, 0) would get the grove, 8, and at (1,
  // 0) the thicket, 9. An empty list gives a remainder of NaN, hence `undefined`, and the cell
  // becomes 0.
  const obstacle = obstacles[(x + y) % obstacles.length];
  return obstacle ? FIRST_OBSTACLE + OBSTACLES.indexOf(obstacle) : 0;
});
const fogGrid = gridOf(({ isFogged }) => Number(isFogged ?? false));

/**
 * Outside the map the lookup gives `undefined`, which is not 0, so such cells count as blocked.
 * Fogged cells are blocked too, because their terrain carries a crag.
 */
export const isPassable = (x: number, y: number) => blockGrid[y]?.[x] === 0;

/**
 * The image size has to agree with the picture that `tileset` in sandTableTiles.ts paints; both
 * round the count up to full rows of `COLUMNS`.
 */
const tileset = (name: string, firstGid: number, count: number) => `
  <tileset firstgid="${firstGid}" name="${name}" tilewidth="${TILE.width}" tileheight="${TILE.height}" tilecount="${count}" columns="${COLUMNS}">
    <image source="${name}.png" width="${COLUMNS * TILE.width}" height="${Math.ceil(count / COLUMNS) * TILE.height}"/>
  </tileset>`;

/**
 * Joining turns each row into comma-separated numbers and puts a comma between rows but none after
 * the last. The width is read from the first row, so the rows of `PLAN` must be equally long.
 */
const layer = (name: string, grid: readonly number[][]) => `
  <layer name="${name}" width="${grid[0].length}" height="${grid.length}">
    <data encoding="csv">
${grid.join(',\n')}
    </data>
  </layer>`;

/**
 * The XML declaration must be the very first thing in the text, so nothing may precede it, not
 * even a line break. The grids are ready since load; each call only writes them out.
 */
export const sandTableMap = () =>
  `<?xml version="1.0" encoding="UTF-8"?>
<map version="1.10" orientation="isometric" width="${PLAN[0].length}" height="${PLAN.length}" tilewidth="${TILE.width}" tileheight="${TILE.height}">${[
    tileset('ground', FIRST_GROUND, GROUNDS.length),
    tileset('obstacles', FIRST_OBSTACLE, OBSTACLES.length),
    layer('ground', groundGrid),
    layer('block', blockGrid),
    layer('fog', fogGrid),
  ].join('')}
</map>
`;
