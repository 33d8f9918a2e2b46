// Every number that client and server must agree on. A feature's own `Const` takes its share from here, and an
// activity's numbered copies use the tables of the first.

export * from './enums/activities';
export * from './enums/battle';
export * from './enums/forge';
export * from './enums/functions';
export * from './enums/items';
export * from './enums/player';
export * from './enums/social';
export * from './enums/war';
export * from './enums/welfare';
