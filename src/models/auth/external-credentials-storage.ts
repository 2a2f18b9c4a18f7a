import { filter, firstValueFrom, skip, timeout } from 'rxjs'
import { api } from '@/api/rest'
import { config } from '@/core/configuration'
import { NetInfo } from '@/core/net-info'
import { getDeviceId } from '@/platform/device/device-id'

/**
 * In ms. If no session is stored on the phone, the launch waits this long for the server's copy of the session token.
 */
const LONGEST_LOOK = 4000

const networkReturns = () =>
  firstValueFrom(
    NetInfo.connectionState$.pipe(
      skip(1),
      filter(({ isConnected }) => isConnected === true),
    ),
  )

const createStorage = () => {
  const isEnabled = config.config.features.externalTokenStorageEnabled
  let written: string | null | undefined
  let lastTurn = 0
  let ended: Promise<unknown> = Promise.resolve()

  const tokenObject = async () => api.objects.token(await getDeviceId())

  const tryToWrite = async (token: string | null) => {
    try {
      if (token !== written) await (await tokenObject()).patch({ token })
      written = token
      return true
    } catch {
      written = undefined // it is unknown whether the failed request has changed the token
      return false
    }
  }

  /**
   * Sends the token to the server. After a failure, retries when the network returns. Resolves with false if a newer
   * call replaces this one, or if this feature is disabled.
   */
  const write = async (token: string | null) => {
    if (!isEnabled) return false
    lastTurn += 1
    const turn = lastTurn
    const isNewest = () => turn === lastTurn
    while (isNewest()) {
      const attempt = ended.then(() => isNewest() && tryToWrite(token))
      ended = attempt
      if (await attempt) return isNewest()
      if (isNewest()) await networkReturns()
    }
    return false
  }

  return {
    getToken: async () => {
      if (!isEnabled) return null
      try {
        const object = await tokenObject()
        const { token } = await firstValueFrom(object.get$().pipe(timeout(LONGEST_LOOK)))
        return token || null
      } catch {
        return null
      }
    },
    setToken: (token: string) => write(token),
    clearToken: () => write(null),
  }
}

let storage: ReturnType<typeof createStorage> | undefined

/**
 * The server's copy of this phone's session token. Used if the phone has no stored session, for example after the
 * application was installed again on Android.
 */
export const ExternalCredentialsStorage = { shared: () => (storage ??= createStorage()) }
