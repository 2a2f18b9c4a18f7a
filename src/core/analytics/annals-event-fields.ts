import type { MediaType } from '../enums'
import type { AnnalsEvents } from './annals-events'

interface ToPerson {
  attendeeId: string
}
interface FromScreen {
  screen: string
}
interface ToPersonFromScreen extends ToPerson, FromScreen {}

interface SentMessage extends ToPerson {
  /** The screen from which the chat was opened, or "in-app" after a press on a notice. Only set for GIFs. */
  screen?: string
  contentType: string
  chatType: 'personal'
}
interface UnsentMessage extends ToPerson {
  userId: string
  contentType: string
  chatType: string
}
interface Purchase {
  benefitId: string
  count: number
}
interface ShoppingBag {
  outfits: { outfitCategory: string; outfitId: string; price: number }[]
  discount: number
  finalPrice: number
}
interface Outfit {
  outfitCategory: string
  outfitId: string | null
}
interface SignedIn {
  appVersion: string
  /** "email", or the provider with which the user signed in, such as "apple". */
  authMethod: string
}
interface SharedTotem {
  totem: string
  sharingMethod: string
}
interface WornBadges {
  badgeId: string
  appliedBadges: { badgeId: string }[]
}
interface Upload extends Partial<FromScreen> {
  contentType: string
}
interface Push {
  /** The data of the push. `removePrivateData` removes the texts from this data before the event is sent. */
  'notification-payload': Record<string, unknown>
}

/**
 * The fields of each analytics event. Never add text that a user has written. The only exception is the comment that a
 * user writes when deleting an account.
 */
export interface AnnalsEventFields {
  [AnnalsEvents.PageView]: { visitedScreen: string }
  [AnnalsEvents.SignIn]: SignedIn
  [AnnalsEvents.SignUp]: SignedIn
  [AnnalsEvents.SignUpButtonPressed]: { signUpMethod: string }
  [AnnalsEvents.TutorialCompletion]: { totem: string; color: string; mentalAge: number }
  [AnnalsEvents.ShareTotem]: SharedTotem
  [AnnalsEvents.ShareResultTotem]: SharedTotem

  [AnnalsEvents.ScrollFeed]: { attendeeId: string; mediaType: MediaType }
  [AnnalsEvents.SendLike]: ToPersonFromScreen & { thumbnailType?: MediaType }
  [AnnalsEvents.LikeWithoutMediaPressed]: ToPersonFromScreen
  [AnnalsEvents.ChatWithoutMediaPressed]: ToPersonFromScreen
  [AnnalsEvents.SuperlikeWithoutMediaPressed]: ToPersonFromScreen
  [AnnalsEvents.SendSuperlike]: ToPerson
  [AnnalsEvents.MatchFromHorizontalListPressed]: ToPerson
  [AnnalsEvents.OpenMiniProfile]: ToPerson
  [AnnalsEvents.ProfileLinkCopy]: { link: string }

  [AnnalsEvents.StartDialogMatch]: ToPerson & { place: string }
  [AnnalsEvents.StartDialogInvite]: ToPerson
  [AnnalsEvents.DeleteChat]: ToPerson
  [AnnalsEvents.SendMessage5]: SentMessage
  [AnnalsEvents.SendFirstOutgoingMessage]: SentMessage
  [AnnalsEvents.SendMessageErrorResend]: UnsentMessage
  [AnnalsEvents.SendMessageErrorDelete]: UnsentMessage
  [AnnalsEvents.SendMessageWithoutMediaPressed]: FromScreen & { messageType: string }
  /** The text of the suggested message, without the user's changes. */
  [AnnalsEvents.IcebreakerSend]: { message: string }
  [AnnalsEvents.IcebreakerEdit]: { message: string }
  [AnnalsEvents.StickerSend]: { stickerName: string }

  [AnnalsEvents.Buy]: Purchase
  [AnnalsEvents.BuyForLeaves]: Purchase
  [AnnalsEvents.BuyBoosts]: Purchase
  [AnnalsEvents.BuyInvites]: Purchase
  [AnnalsEvents.BuySuperlikes]: Purchase
  [AnnalsEvents.BuySkin]: Purchase
  [AnnalsEvents.ViewOutfitsShoppingBag]: ShoppingBag
  [AnnalsEvents.PurchasedOutfitsShoppingBag]: ShoppingBag
  [AnnalsEvents.DeletedOutfitsShoppingBag]: ShoppingBag['outfits'][number]
  [AnnalsEvents.GetBenefit]: { type: string }

  [AnnalsEvents.ChangedOutfitsTotemScreen]: Outfit
  [AnnalsEvents.ChoseOutfitsCarouselNavMenu]: Outfit
  [AnnalsEvents.ChoseOutfitsSideNavMenu]: { outfitCategory: string; defaultOutfitId?: string }
  [AnnalsEvents.TotemGiftsReceived]: {
    consumables?: { id: string; count: number }[]
    invites?: number
    boosts?: number
    superlikes?: number
  }
  [AnnalsEvents.TotemProgressBarsState]: { appetite?: number; communication?: number; leisure?: number }

  [AnnalsEvents.TaskCompleted]: { taskId: string }
  [AnnalsEvents.TaskPressed]: { taskId: string }
  [AnnalsEvents.LevelAchieved]: { level: number }
  [AnnalsEvents.BadgeAchieved]: { badgeId: string }
  [AnnalsEvents.BadgeApplied]: WornBadges
  [AnnalsEvents.BadgeTakenOff]: WornBadges

  [AnnalsEvents.AddPhoto]: Upload
  [AnnalsEvents.AddVideo]: Upload
  [AnnalsEvents.SetBirthday]: { birthday: string }
  [AnnalsEvents.BlockedByAge]: { birthday: string }
  [AnnalsEvents.SetVisibilitySettings]: { visibility: { age: boolean; zodiac: boolean } }
  [AnnalsEvents.DeleteAccountReason]: { reason: string; reasonComment: string }

  [AnnalsEvents.NotificationSubscriptions]: { userId: string; subscriptions: Record<string, number> }
  [AnnalsEvents.GroupChatNotificationStatus]: { userId: string; groupId: string; isMuted: boolean }
  [AnnalsEvents.EnableNotifications]: FromScreen
  [AnnalsEvents.DisableNotifications]: FromScreen
  [AnnalsEvents.ViewPushNotification]: Push
  [AnnalsEvents.ReceivePushNotification]: Push
  [AnnalsEvents.DynamicLinkGroupAppOpenByLink]: { url: string }
  [AnnalsEvents.DynamicLinkGroupAppOpenByLinkForeground]: { url: string }
}

/** The arguments of `trackEvent` after the event's name: an object with the event's fields, or no argument. */
export type AnnalsEventArguments<Event extends AnnalsEvents> = Event extends keyof AnnalsEventFields
  ? [fields: AnnalsEventFields[Event]]
  : []
