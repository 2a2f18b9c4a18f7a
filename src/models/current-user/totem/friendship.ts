import { config } from '@/core/configuration'
import { ExperimentTags } from '@/core/enums'

/** The back end may know more levels than this version. */
export const getMaxFriendshipLevel = () => config.config.maxFriendshipLevel || 3

/** Not everybody gets to see how the friendship grows. */
export const isFriendshipVisible = (experimentTags: ExperimentTags[] = []) =>
  !experimentTags.includes(ExperimentTags.TotemStateDisabled) &&
  !experimentTags.includes(ExperimentTags.TotemStateLevel2)
