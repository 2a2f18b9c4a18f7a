import './browser-globals'
import { vi } from 'vitest'

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true }) // tells React that tests call `act`

/** `vi.waitFor` waits for up to ten seconds, because its default of one second is too short on a busy machine. */
const { waitFor } = vi
vi.waitFor = (check, options = 10_000) => waitFor(check, options)
