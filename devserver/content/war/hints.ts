/** The language ids with which the server refuses. */
export const WAR_HINTS = {
  noFood: 763,
  engaged: 101557,
  protected: 711,
  foreignCapital: 772,
  noRevival: 780,
  noRight: 820,
  notOpen: 100080,
  notQualified: 100410,
};
