/** Creates an enum in which each value equals its name. */
export const createNameEnum = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Key in Name]: Key }
