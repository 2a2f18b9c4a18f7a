import { type ComponentType, lazy } from 'react'
import { loadCode } from '@/core/utilities/load-code'

/**
 * A screen whose code, and the libraries it needs, load when it is first opened:
 * `lazyScreen(async () => (await import('@/contacts/screens/likes/likes-screen')).LikesScreen)`
 */
export const lazyScreen = (load: () => Promise<ComponentType>) => lazy(async () => ({ default: await loadCode(load) }))
