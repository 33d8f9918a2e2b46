// Factories of painters, which make a picture one row: `['btnSkin_json.btn_3_png', 130, 61, button('primary')]`.
// Every painter fits its drawing to the size of the row.
export * from './controls';
export * from './grounds';
export * from './marks';
export * from './rows';
export * from './subjects';
export * from './words';
