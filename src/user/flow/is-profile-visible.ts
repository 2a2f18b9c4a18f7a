import { isRecord } from '@/core/utilities/is-record'
import { navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'

const screens = new Set<string>([RootRoutes.Profile, RootRoutes.ViewMedia])

/** Whether the current screen shows this person's profile, photos or videos. */
export const isProfileVisible = (userId: string) => {
  const { name = '', params } = navigator.getCurrentRoute?.() ?? {}
  return screens.has(name) && isRecord(params) && params.userId === userId
}
