import { AnnalsEvents } from './annals-events'

/** The analytics events that the attribution service also receives. Each value is the event's name there. */
export const afAdapter: Partial<Record<AnnalsEvents, string>> = {
  [AnnalsEvents.AppOpen]: 'app_open',
  [AnnalsEvents.AddPhoto]: 'add_photo',
  [AnnalsEvents.AddVideo]: 'add_video',
  [AnnalsEvents.Buy]: 'inapp_purchase',
  [AnnalsEvents.BuyForLeaves]: 'inapp_purchase_for_leaves',
  [AnnalsEvents.BuyBoosts]: 'inapp_purchase_boosts',
  [AnnalsEvents.BuyInvites]: 'inapp_purchase_invites',
  [AnnalsEvents.BuySkin]: 'inapp_purchase_skin',
  [AnnalsEvents.BuySuperlikes]: 'inapp_purchase_superlikes',
  [AnnalsEvents.EnableNotifications]: 'enable_notifications',
  [AnnalsEvents.DisableNotifications]: 'disable_notifications',
  [AnnalsEvents.LevelAchieved]: 'af_level_achieved',
  [AnnalsEvents.SendLike]: 'send_like',
  [AnnalsEvents.SendSuperlike]: 'send_superlike',
  [AnnalsEvents.SendMessage5]: 'messenger_send_text_5',
  [AnnalsEvents.SendFirstOutgoingMessage]: 'messenger_send_first_outgoing_message',
  [AnnalsEvents.ShareTotem]: 'share_totem',
  [AnnalsEvents.SignIn]: 'af_login',
  [AnnalsEvents.SignUp]: 'af_complete_registration',
  [AnnalsEvents.Swipe10]: 'scroll_feed_10',
  [AnnalsEvents.TaskCompleted]: 'finish_task',
}
