export enum MessageType {
  Text = 'text',
  Photo = 'photo',
  Video = 'video',
  Gif = 'gif',
}

/** `Unknown` until the server has confirmed a message, `Unpaid` when it wants an invite for it. */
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

/** In the order of the reaction menu. */
export enum MessageReactionType {
  skull = 'skull',
  backhandPointing = 'backhandPointing',
  smilingFace = 'smilingFace',
  redHeart = 'redHeart',
  pleadingFace = 'pleadingFace',
  cryingFace = 'cryingFace',
  fire = 'fire',
}

/** The packs that have a tab, in this order. The names are the back end's. */
export enum StickerType {
  Rainbow = 'rainbow',
  Cartoon = 'cartoon',
  Mems = 'mems',
  Pride = 'pride',
}
