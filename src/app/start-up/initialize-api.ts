import { api } from '@/api/rest'
import { ConfigSharing } from '@/core/config-sharing'
import { config, getCurrentHost } from '@/core/configuration'
import { addHttpScheme } from '@/core/hosts'

const userAgent = () => {
  const { productName, appVersion, currentDevice, httpEngine } = config.config
  return `Fernix/1.0.0 ${productName}/${appVersion} (${currentDevice}) ${httpEngine}`
}

export const initializeApi = () => {
  api.init(getCurrentHost('api'), userAgent())
  ConfigSharing.setMap({ host: api.server, streamingPushServiceHost: addHttpScheme(getCurrentHost('deviceTokens')) })
}
