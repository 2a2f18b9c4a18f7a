import { NotificationSubscriptionType as Type } from '@/models/notifications/notifications-state'
import { strings } from '@/resources/strings'

interface NotificationSwitchGroup {
  label: string
  /** The types of notifications that this switch controls. */
  types: readonly Type[]
}

export const notificationSwitchGroups: readonly NotificationSwitchGroup[] = [
  { label: strings.likes, types: [Type.LikesUserDigest, Type.LikeUser] },
  { label: strings.matches, types: [Type.Match] },
  { label: strings['personal-messages'], types: [Type.FavoriteMessage] },
  { label: strings['group-messages'], types: [Type.GmMessage, Type.GmShuffled, Type.GmMessageDigest] },
  { label: strings['gifts-from-the-app'], types: [Type.DailyRewardsRemind] },
  { label: strings['totem-activity'], types: [Type.TotemsStateChanged] },
]
