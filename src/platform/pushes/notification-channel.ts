/** Under this name people find the notifications in Android's settings. */
export const NOTIFICATION_CHANNEL = { id: 'tovra-channel', name: 'Tovra channel' }
