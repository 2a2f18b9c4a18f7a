import { Subscription } from 'rxjs'
import { NetInfo } from '@/core/net-info'
import { Session } from '@/core/session'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { initializeFilesystem } from './cache-folders'

/** What runs whether or not somebody is signed in. */
export const AppServices = {
  disposeBag: new Subscription(),

  start() {
    const disposeBag = new Subscription()
    disposeBag.add(NetInfo.start())
    disposeBag.add(Session.start({ trackAppOpen: () => {} }))
    initializeFilesystem()
    disposeBag.add(PopupProvider.start())
    AppServices.disposeBag = disposeBag
    return disposeBag
  },

  stop: () => AppServices.disposeBag.unsubscribe(),
}
