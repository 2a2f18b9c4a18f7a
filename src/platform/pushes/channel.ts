/** Under this name people find the notifications in Android's settings. */
export const CHANNEL = { id: 'tovra-channel', name: 'Tovra channel' }
