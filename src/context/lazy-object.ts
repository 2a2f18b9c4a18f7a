type Factories<Members> = { [Key in keyof Members]: () => Members[Key] }

/**
 * Adds members to an object. Each member is created when it is first used. After an error, the next use tries again.
 */
export const addLazyMembers = <Present extends object, All extends Present>(
  registry: Present,
  factories: Factories<Omit<All, keyof Present>>,
) => {
  for (const [key, make] of Object.entries<() => unknown>(factories)) {
    Object.defineProperty(registry, key, {
      configurable: true,
      enumerable: true,
      get: () => {
        const value = make()
        Object.defineProperty(registry, key, { value, enumerable: true, configurable: false, writable: false })
        return value
      },
    })
  }
  return registry as All
}

export const createLazyObject = <Members extends object>(factories: Factories<Members>) =>
  addLazyMembers<object, Members>({}, factories)
