import { config } from '@/core/configuration'
import { ExperimentTags } from '@/core/enums'

/** The highest level of friendship that this version of the application knows. */
export const getMaxFriendshipLevel = () => config.config.maxFriendshipLevel || 3

/** Whether the user sees the friendship with the totem. Some experiments hide the friendship. */
export const isFriendshipVisible = (experimentTags: ExperimentTags[] = []) =>
  !experimentTags.includes(ExperimentTags.TotemStateDisabled) &&
  !experimentTags.includes(ExperimentTags.TotemStateLevel2)
