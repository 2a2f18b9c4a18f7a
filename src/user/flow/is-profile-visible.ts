import { isRecord } from '@/core/utilities/is-record'
import { navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'

const screens = new Set<string>([RootRoutes.Profile, RootRoutes.ViewMedia])

/** Whether somebody still looks at this person, or at their photos. What they asked for there opens nowhere else. */
export const isProfileVisible = (userId: string) => {
  const { name = '', params } = navigator.getCurrentRoute?.() ?? {}
  return screens.has(name) && isRecord(params) && params.userId === userId
}
