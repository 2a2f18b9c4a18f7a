export const signInStrings = {
  // The first screen for users who aren't signed in
  'initial-eighteen-plus': 'I’M NOT OVER 18',
  'initial-screen-sign-in': 'Sign in',
  'quiz-title': 'Same mindsets',
  'quiz-subtitle': 'CONNECTION ON ANOTHER LEVEL',
  'quiz-description': 'Take a short quiz and meet your totem. It will help you find people who think like you.',
  'next-to-continue': 'Tap Next to confirm you are over 18.',

  // Ways to sign in
  'continue-with-snapchat': 'continue with snapchat',
  'apple-oauth-button-title': 'Continue with Apple',
  'google-oauth-button-title': 'Continue with Google',
  'initial-screen-sign-up-with-email-button-title': 'Continue with email',
  'continue-pp-and-terms': 'By clicking “Continue” button you agree to our {0} and {1}',
  terms: 'Terms',
  privacy: 'Privacy',
  'terms-of-use': 'Terms of use',
  'privacy-policy': 'Privacy Policy',

  // Signing in or up with an e-mail address and password
  email: 'Email',
  password: 'Password',
  'initial-screen-sign-up': 'Sign up',
  'sign-in-forgot-password': 'Forgot your password?',
  'sign-in-error': 'Sign in error',
  'sign-in-error-description': "Looks like you don't have an account. Try to sign up first",
  'sign-in-error-incorrect-credentials': 'The email or password you entered is incorrect',
  'sign-up-error-email-already-taken': 'That email is already taken',
  'error-message-email': 'The email provided is incorrect. Please try again.',
  'error-message-password': 'Password must be at least 4 characters and not include emoji',

  // Resetting the password
  'recover-password-title': 'Your registration email',
  'reset-password-alert-text': 'Reset password link has been sent to your email',
  'reset-password': 'Reset password',
  'reset-password-link-expired': 'Password reset link has expired. Reset your password again to get a new link.',
  'set-new-password': 'Set a new\npassword',
  'new-password': 'New password',
  'confirm-new-password': 'Confirm New password',
  'passwords-match': 'Password lines should match',

  // The screen for people under eighteen
  'eighteen-plus-screen-title': 'sorry, you have to be over 18 to use the app.',
  'eighteen-plus-screen-description':
    'We’re not fans of limitations ourselves but safety of minors is our priority concern. Follow us on socials to find out about our future products that will be all ages. For now, TOVRA is a space for adults. Come back later — we’ll be waiting for you!',
} as const
