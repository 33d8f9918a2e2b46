/** The colour of what is not reached yet. */
export const DIM_BLUE = 0x8799b4;
export const CAPTION = { textColor: DIM_BLUE, size: 22 };
export const SMALL_STAR = 'iconSkin_json.icon_star_1_png';
export const UNLIT_STAR = 'iconSkin_json.icon_star_4_png';
export const FIGHT_FACE = 'dupHeroSkin_json.dupHero_btn_5_png';
export const SWEEP_FACE = 'dupHeroSkin_json.dupHero_btn_sweep_png';
