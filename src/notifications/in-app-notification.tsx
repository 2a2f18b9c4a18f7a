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

/** Shows over all screens what the application has to tell. */
export const InAppNotification = () => {
  const notification = useStream(shownNotification$)
  const isSignedIn = useCurrentUserId() !== ''

  useEffect(() => runAfterFirstScreen(loadBanner), []) // so that the first notice finds it there
  useEffect(() => {
    if (!launchContext.auth.selectors.userId) notification?.hide() // a visitor's next one needn't wait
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
