const picture = (number: number) => `meleeCountrySkin_json.meleeCountry_${number}_png`;

/** The boxes on the activeness bar. */
export const BOX = { reached: picture(1), claimed: picture(2), pending: picture(3) };

/** The chest that claims them. */
export const CHEST = { reached: picture(4), claimed: picture(5), pending: picture(6) };
