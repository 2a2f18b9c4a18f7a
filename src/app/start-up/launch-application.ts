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

/** More than a sign-in takes that gets no answer. */
const LONGEST_STEP = 30_000

const reportFailure = (error: unknown) =>
  Logger.error({
    service: LoggerServices.RegistrationTracking,
    message: RegistrationMessages.AppStart,
    payload: { error },
  })

/** A step that fails or hangs is reported, and the next one begins: the application always opens. */
const attempt = async <T>(step: () => T) => {
  try {
    return await lastValueFrom(defer(async () => step()).pipe(timeout(LONGEST_STEP)))
  } catch (error) {
    reportFailure(error)
  }
}

/** From the stored values to the first screen. */
export const launchApplication = async () => {
  const startTime = Date.now()
  void attempt(() => pushes.start(PushNotificationsHandler, getServiceHosts().deviceTokens)) // at once, before any is missed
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
