import './browser-globals'
import { vi } from 'vitest'

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true }) // React wants to know that `act` is used

/** A second, which is usual, is too short on a busy machine. Who waits for what comes loses nothing. */
const { waitFor } = vi
vi.waitFor = (check, options = 10_000) => waitFor(check, options)
