import { defer, EMPTY, lastValueFrom, timeout } from 'rxjs'
import { launchContext } from '@/context/launch-context'
import { bootstrap } from '@/core/bootstrap'
import { ConfigProvider } from '@/core/configuration'
import { getServiceHosts } from '@/core/hosts'
import { Logger, LoggerServices, RegistrationMessages } from '@/core/logger'
import { Session } from '@/core/session'
import { getStorage, initialLocalStorage } from '@/core/storage'
import { loginState } from '@/models/auth/login-state'
import { PushNotificationsHandler } from '@/notifications/pushes/push-notifications-handler'
import { pushes } from '@/platform/pushes/pushes'
import { authorize } from './authorize'
import { initializeApi } from './initialize-api'
import { startCoreServices } from './start-core-services'

/** In ms. The time limit for a step that runs in `attempt`. */
const LONGEST_STEP = 30_000

const reportFailure = (error: unknown) =>
  Logger.error({
    service: LoggerServices.RegistrationTracking,
    message: RegistrationMessages.AppStart,
    payload: { error },
  })

/**
 * Runs a step of the launch. Only logs an error if the step fails or takes too long, so that the application always
 * opens.
 */
const attempt = async <T>(step: () => T) => {
  try {
    return await lastValueFrom(defer(async () => step()).pipe(timeout(LONGEST_STEP)))
  } catch (error) {
    reportFailure(error)
  }
}

/** Launches the application: loads the stored values, signs in, and then shows the first screen. */
export const launchApplication = async () => {
  const startTime = Date.now()
  // This has to be the first step, so that no push is missed.
  void attempt(() => pushes.start(PushNotificationsHandler, getServiceHosts().deviceTokens))
  await attempt(getStorage)
  await attempt(() => Session.restore(initialLocalStorage))
  await attempt(initializeApi)
  await attempt(startCoreServices)
  const decided$ = await attempt(authorize)
  if (loginState.isLoggedIn === null) loginState.setLoggedIn(false)
  await lastValueFrom(decided$ ?? EMPTY, { defaultValue: undefined })
  await attempt(() => ConfigProvider.start(launchContext.currentUser.selectors))

  bootstrap.setInitialized(true)
  Logger.log({
    service: LoggerServices.RegistrationTracking,
    message: RegistrationMessages.LoginDelay,
    payload: { delay: Date.now() - startTime },
  })
}
