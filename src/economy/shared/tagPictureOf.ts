/** The picture of a goods' tag; none for the state 0. */
export const tagPictureOf = (state: number): string => (state > 0 ? `storeSkin_json.state_${state}_png` : '');
