export const playerParams = {
  /** How many finished searches a city keeps until they are collected. */
  PALACE_SEARCH_LIMIT: 1154,
  // The most characters of a report's title and content, and the seconds between two reports.
  FEEDBACK_TITLE_LEN: 5261,
  FEEDBACK_CONTENT_LEN: 5262,
  FEEDBACK_CD_TIME: 5263,
} as const;
