export const warParams = {
  /** The seconds from the news of a declared battle to its start. */
  COUNTRY_WAR_NOTICE: 1018,
  /** How many revival items one general takes. */
  COUNTRYWAR_RELIVE_ITEM_COUNT: 6501,
} as const;
