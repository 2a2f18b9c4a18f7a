import { bootstrap } from '@/core/bootstrap'
import { ConfigProvider } from '@/core/configuration'
import { context } from '@/core/context'
import { Logger, LoggerServices, RegistrationMessages } from '@/core/logger'
import { Session } from '@/core/session'
import { getStorage } from '@/core/storage'
import { login } from '@/models/auth/login'
import { authorize } from './authorize'
import { initializeApi } from './initialize-api'
import { startFollowing } from './start-following'

const reportFailure = (error: unknown) =>
  Logger.error({
    service: LoggerServices.RegistrationTracking,
    message: RegistrationMessages.AppStart,
    payload: { error },
  })

/** A step that fails is reported, and the next one begins: the application always opens. */
const attempt = async (step: () => unknown) => {
  try {
    await step()
  } catch (error) {
    reportFailure(error)
  }
}

/** From the stored values to the first screen. */
export const startUp = async () => {
  const startTime = Date.now()
  const stored = await getStorage()
  await attempt(() => Session.restore(stored))
  await attempt(() => initializeApi(stored))
  await attempt(startFollowing)
  await attempt(authorize)
  if (login.isLoggedIn === null) login.setLoggedIn(false)
  await attempt(() => ConfigProvider.start(context.currentUser.selectors))

  bootstrap.setInitialized(true)
  Logger.log({
    service: LoggerServices.RegistrationTracking,
    message: RegistrationMessages.LoginDelay,
    payload: { delay: Date.now() - startTime },
  })
}
