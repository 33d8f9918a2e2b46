/*
 * Maps the keys used by the ranking pages to text numbers; Word in DefenseRankTabViewBase is
 * derived from these keys.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  place: 309,
  country: 100508,
  cities: 100515,
  award: 100516,
  notRanked: 100517,
  countryPlace: 100518,
  countryCities: 100519,
  noCountryPlace: 306,
  player: 516,
  playerCountry: 100520,
  wins: 100521,
  ownPlace: 527,
  ownWins: 101487,
  noOwnPlace: 1276,
  countryTab: 100505,
  playerTab: 100506,
});
