/** What a push brings along. All of it are texts. */
export interface PushNotificationData {
  title?: string
  text?: string
  /** A whole address, or a path of the API host. */
  image?: string
  /** What a tap opens, such as "dialogs/42". */
  uri?: string
  /** Whom a reply typed into the notification goes to. */
  replyTo?: string
  replyHint?: string
  /** How much is unread: as the REST back end counts, and as the device-token service does for its own pushes. */
  badge?: string
  cpsBadge?: string
  /** Wanted back as a receipt. */
  notificationId?: string
  data?: { notificationId?: string }
}

/** A notification that the user has tapped or answered. */
export interface PushNotification {
  data: PushNotificationData
  /** The button pressed; none for the notification itself. */
  action?: string
  replyText?: string
}

/** One that the application shows itself. */
export interface PushToShow {
  /** What the system has shown of it already gives way. */
  identifier?: string
  title: string
  message: string
  largeIconUrl?: string
  /** With it there is a field to answer in. */
  reply?: { action: string; placeholder: string }
  data: PushNotificationData
}

export interface BackgroundPush {
  data: PushNotificationData
  /** Under which the system may have shown a part of it. */
  identifier?: string
}

export interface PushListeners {
  onRegister: (registration: { token: string }) => void
  onRegistrationError: (error: unknown) => void
  /** Once for each notification that is tapped, also for the one that launched the application. */
  onNotification: (notification: PushNotification) => void
  /** Ends when all is done: in the background nothing goes on after that. */
  onAction: (notification: PushNotification) => Promise<void> | void
  /** Android leaves it to the application to show what comes while nobody looks. */
  onBackgroundMessage: (message: BackgroundPush) => Promise<void>
}
