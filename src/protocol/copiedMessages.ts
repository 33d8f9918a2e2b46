// The files whose messages `activityCopies.ts` looks up by name. Neither is in the index, which the loader imports too:
// its bundle would carry all the names.

export * from './activityList';
export * from './dice';
export * from './dungeonGeneral';
export * from './famousDraw';
export * from './hall';
export * from './holiday';
export * from './payShop';
export * from './recharge';
export * from './sevenDay';
export * from './travel';
