/** Android's channel for all notifications of the application. The user sees its name in the system's settings. */
export const NOTIFICATION_CHANNEL = { id: 'tovra-channel', name: 'Tovra channel' }
