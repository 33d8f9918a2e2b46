import { DefenseConst } from '../DefenseConst';

/** The picture of a country's flag; empty before the server has told who holds the city. */
export const countryFlag = (country: number): string =>
  DefenseConst.getCountryName(country) && `defenseSkin_json.defense_country_${country}_png`;
