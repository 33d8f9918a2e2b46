/** The entries of `gPropertyTypeList`; any other is the name of a record class. */
export const TypeName = {
  STRING: 'string',
  NUMBER: 'number',
  INT8: 'zorLibs.Int8',
  INT16: 'zorLibs.Int16',
  INT64: 'zorLibs.Int64',
} as const;

export const LIST_SUFFIX = '[]';

/** The type of a list's elements; null when the type is no list. */
export function elementTypeOf(type: string): string | null {
  return type.endsWith(LIST_SUFFIX) ? type.slice(0, -LIST_SUFFIX.length) : null;
}
