/** The map that melee and city defense share, in pixels. */
export const MAP_SIZE = { width: 2251, height: 1625, tile: 512 };
