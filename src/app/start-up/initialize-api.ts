import { api } from '@/api/rest'
import { ConfigSharing } from '@/core/config-sharing'
import { config } from '@/core/configuration'
import { withHttpScheme } from '@/core/hosts'
import { StorageKeys, storedText } from '@/core/storage'

const userAgent = () => {
  const { productName, appVersion, currentDevice, httpEngine } = config.config
  return `Fernix/1.0.0 ${productName}/${appVersion} (${currentDevice}) ${httpEngine}`
}

/** Gives the REST client its host: the one a developer chose, else the configured one. */
export const initializeApi = () => {
  const pushHost = storedText(StorageKeys.ApiCPSHost) ?? config.config.endpoints.cps
  api.init(storedText(StorageKeys.ApiHost) ?? config.config.api.host, userAgent())
  ConfigSharing.setMap({ host: api.server, streamingPushServiceHost: withHttpScheme(pushHost) })
}
