/** What a bubble over the map tells, and so where a tap on it leads. */
export const PaopaoType = { LOST_CITY: 1, TEAM_READY: 2, EMPTY_CITY: 3 } as const;
