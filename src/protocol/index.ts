export * from './catalogue';
export * from './enums';
export * from './registry';
