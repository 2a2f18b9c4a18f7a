export enum MessageType {
  Text = 'text',
  Photo = 'photo',
  Video = 'video',
  Gif = 'gif',
}

/**
 * `Unknown`: the server hasn't confirmed the message yet. `Unpaid`: the user has to buy an invite to send the message.
 */
export enum ApiMessageDeliveryStatus {
  Unknown = 0,
  Delivered = 1,
  Unpaid = 2,
  Failed = 3,
}

export enum WinkType {
  LikeUser = 'users.like',
  ExamineUser = 'users.examined',
  ContemplateUser = 'dialogs.contemplated',
  SendInvite = 'dialogs.message.invite',
}

/** The reactions to a message, in the order of the menu. */
export enum MessageReactionType {
  skull = 'skull',
  backhandPointing = 'backhandPointing',
  smilingFace = 'smilingFace',
  redHeart = 'redHeart',
  pleadingFace = 'pleadingFace',
  cryingFace = 'cryingFace',
  fire = 'fire',
}

/** The sticker packs that have a tab, in this order. The strings are the server's names. */
export enum StickerType {
  Rainbow = 'rainbow',
  Cartoon = 'cartoon',
  Mems = 'mems',
  Pride = 'pride',
}
