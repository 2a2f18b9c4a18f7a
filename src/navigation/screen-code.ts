import { from } from 'rxjs'

const loads = new Map<string, () => Promise<void>>()

/** Registers the function that loads a screen's code, for screens whose code isn't loaded at launch. */
export const registerScreenCode = (route: string, load: () => Promise<void>) => void loads.set(route, load)

/** Loads a screen's code if necessary, and emits when the code is loaded. */
export const loadScreenCode = (route: string) => from(loads.get(route)?.() ?? [undefined])
