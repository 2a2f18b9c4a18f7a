import { from } from 'rxjs'

const loads = new Map<string, () => Promise<void>>()

/** Tells of screens whose code comes later than the first text. */
export const registerScreenCode = (route: string, load: () => Promise<void>) => void loads.set(route, load)

/** Emits once a screen has its code: at once, if it came with the application. */
export const loadScreenCode = (route: string) => from(loads.get(route)?.() ?? [undefined])
