/** The entries of the menu at the city gate: the column `type` of the table `go_city`. */
export const GoCityConst = {
  TYPE_TRAVEL: 1,
  TYPE_ASHRAM: 2,
  TYPE_DNF: 3,
  TYPE_SAND: 4,
} as const;
