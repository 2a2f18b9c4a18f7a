/** The data of a push. All numbers are strings. */
export interface PushNotificationData {
  title?: string
  text?: string
  /** The URL of a picture, or its path on the API host. */
  image?: string
  /** The link that a tap on the notification opens, such as "dialogs/42". */
  uri?: string
  /** The notification lets the user write a reply. This is the id of the person who receives the reply. */
  replyTo?: string
  replyHint?: string
  /**
   * The number on the application's icon. `badge` comes from the REST server, and `cpsBadge` from the device-token
   * service. On Android, the icon shows the sum of both.
   */
  badge?: string
  cpsBadge?: string
  /** With this id, the application reports to the device-token service that the push was received or opened. */
  notificationId?: string
  data?: { notificationId?: string }
}

/** A notification that the user has tapped or replied to. */
export interface PushNotification {
  data: PushNotificationData
  /** The button that the user has pressed. Undefined if the user has tapped the notification itself. */
  action?: string
  replyText?: string
}

/** A notification that the application itself shows. */
export interface PushToShow {
  /** The id of the system's notification for this push. The new notification replaces it. */
  identifier?: string
  title: string
  message: string
  largeIconUrl?: string
  /** Adds a text field for a reply to the notification. */
  reply?: { action: string; placeholder: string }
  data: PushNotificationData
}

export interface BackgroundPush {
  data: PushNotificationData
  /** The id of the system's notification for this push. Undefined if the system hasn't shown one. */
  identifier?: string
}

export interface PushListeners {
  onRegister: (registration: { token: string }) => void
  onRegistrationError: (error: unknown) => void
  /** Called once for each notification that the user taps, also if the tap has launched the application. */
  onNotification: (notification: PushNotification) => void
  /**
   * Called when the user replies or presses a notification's button. Resolve when all work is done, because the system
   * may then stop the application.
   */
  onAction: (notification: PushNotification) => Promise<void> | void
  /** Called on Android for each push that arrives in the background. The application has to show its notification. */
  onBackgroundMessage: (message: BackgroundPush) => Promise<void>
}
