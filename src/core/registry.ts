/** A record whose members are made on their first read and then stay. A factory that throws is tried again. */
export const createRegistry = <Members extends object>(factories: { [Key in keyof Members]: () => Members[Key] }) => {
  const registry = {} as Members
  for (const key of Object.keys(factories) as (keyof Members)[]) {
    Object.defineProperty(registry, key, {
      configurable: true,
      enumerable: true,
      get: () => {
        const value = factories[key]?.()
        Object.defineProperty(registry, key, { value, enumerable: true, configurable: false, writable: false })
        return value
      },
    })
  }
  return registry
}
