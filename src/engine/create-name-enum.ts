/** An enumeration whose values are the names themselves. */
export const createNameEnum = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Key in Name]: Key }
