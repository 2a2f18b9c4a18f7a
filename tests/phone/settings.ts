/** The settings of a phone for tests. The page receives them as JSON in `window.name`. */
export interface PhoneSettings {
  /** Whether the screen has a notch for the camera. By default, only iPhones have one. */
  hasNotch?: boolean
  /** Whether Android shows three navigation buttons instead of a thin bar. */
  hasButtons?: boolean
  /** Whether the system's bars and the keyboard are missing, as in a browser. */
  isBare?: boolean
  /** Whether a push has launched the application in the background. A tap on the home screen then opens it. */
  isClosed?: boolean
  /** Whether the user has allowed notifications (default), refused them, or hasn't been asked yet. */
  notifications?: 'allowed' | 'refused' | 'undecided'
  /** Whether the system tells the application that a screen reader is on. */
  hasScreenReader?: boolean
  /** Whether the phone has the simulated 3D engine. Only iPhones can have it. */
  has3d?: boolean
  /** The text size in the phone's settings, as a factor. Some texts ignore it. */
  fontScale?: number
}
