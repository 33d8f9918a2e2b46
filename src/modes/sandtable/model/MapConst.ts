/** The margin of the map's content around its diamond, in pixels. */
export const MapConst = { GRID_TX: 128, GRID_TY: 64 } as const;
