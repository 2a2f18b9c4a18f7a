import { filter, firstValueFrom, skip, timeout } from 'rxjs'
import { api } from '@/api/rest'
import { config } from '@/core/configuration'
import { NetInfo } from '@/core/net-info'
import { getDeviceId } from '@/platform/device/device-id'

/** A new phone isn't kept waiting for a session that it most likely never had. */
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
      written = undefined // an answer that got lost may have changed it
      return false
    }
  }

  /** Tells whether the object holds this token now. Only the newest write counts, and it waits for the network. */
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

/** The back end keeps the session for this device, so that it survives the removal of the application. */
export const ExternalCredentialsStorage = { shared: () => (storage ??= createStorage()) }
