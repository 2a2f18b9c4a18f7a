import { lazy, Suspense, useEffect } from 'react'
import { ErrorBoundary } from '@/components/error-boundary/error-boundary'
import { launchContext } from '@/context/launch-context'
import { runAfterFirstScreen } from '@/core/first-screen'
import { importWithRetries } from '@/core/load-code'
import { useCurrentUserId } from '@/hooks/current-user'
import { useStream } from '@/hooks/use-stream'
import { reportException } from '@/navigation/report-exception'
import { signedOutNotificationTypes } from './local-notification'
import { shownNotification$ } from './shown-notification'

const loadBanner = () => importWithRetries(() => import('./notice-banner'))
const Banner = lazy(async () => ({ default: (await loadBanner()).NoticeBanner }))

/** Shows notices above all screens. */
export const InAppNotification = () => {
  const notification = useStream(shownNotification$)
  const isSignedIn = useCurrentUserId() !== ''

  // Loads the banner's code before the first notice, so that the notice can appear at once.
  useEffect(() => runAfterFirstScreen(loadBanner), [])
  useEffect(() => {
    // If no user is signed in, notices don't wait for one another. The next notice replaces this one at once.
    if (!launchContext.auth.selectors.userId) notification?.hide()
  }, [notification])

  if (!notification || !(isSignedIn || signedOutNotificationTypes.has(notification.type))) return null
  return (
    <ErrorBoundary
      subject={String(notification.id)}
      onError={(error) => {
        reportException(error)
        notification.hide()
      }}
    >
      <Suspense fallback={null}>
        <Banner notification={notification} />
      </Suspense>
    </ErrorBoundary>
  )
}
