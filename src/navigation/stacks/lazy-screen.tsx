import { type ComponentType, lazy } from 'react'
import { defer, firstValueFrom, retry } from 'rxjs'

const RETRY_AFTER = 2000

/**
 * A screen whose code, and the libraries it needs, load when it is first opened:
 * `lazyScreen(async () => (await import('@/contacts/screens/likes/likes-screen')).LikesScreen)`
 * The browser fetches it over the network, so without one the screen waits.
 */
export const lazyScreen = (load: () => Promise<ComponentType>) =>
  lazy(async () => ({ default: await firstValueFrom(defer(load).pipe(retry({ delay: RETRY_AFTER }))) }))
