import type { TotemState } from '@/api/rest/records'
import { context } from '@/core/context'
import type { ExperimentTags } from '@/core/enums'
import type { CurrentUserTotem } from '@/models/current-user/current-user-state'
import { useStream } from './use-stream'

const noTotem: Partial<CurrentUserTotem> = {}
const noState: Partial<TotemState> = {}
const noTags: ExperimentTags[] = []

/** Empty while nobody is signed in. */
export const useCurrentUserId = () => useStream(context.auth.selectors.userId$)
export const useCurrentUserThumbnailWithType = () => useStream(context.currentUser.selectors.thumbnailWithType$)
export const useCurrentUserExperimentTags = () => useStream(context.currentUser.selectors.experimentTags$) ?? noTags
export const useCurrentUserTotem = () => useStream(context.currentUser.selectors.totem$) ?? noTotem
export const useTotemId = () => useStream(context.currentUser.selectors.totemId$)
/** The points of each need. */
export const useTotemProgressState = () => useStream(context.currentUser.selectors.totemState$) ?? noState
