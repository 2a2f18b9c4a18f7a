import { version } from '../../../package.json'
import type * as native from './build-constants'

export const buildConstants: typeof native.buildConstants = {
  appId: 'com.quentra.tovra',
  appVersion: version,
  appVersionCode: '1',
  productName: 'Tovra',
  currentDevice: 'browser',
  httpEngine: 'fetch',
  developerModeEnabled: process.env.NODE_ENV === 'development',
  google: { clientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID ?? '' },
}
