import { Subscription } from 'rxjs'
import { context } from '@/core/context'
import { NetInfo } from '@/core/net-info'
import { Session } from '@/core/session'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { followUserNews } from '../popups/follow-user-news'
import { initializeFilesystem } from './cache-folders'
import { followLogin } from './follow-login'

/** What runs whether or not somebody is signed in. */
export const AppServices = {
  disposeBag: new Subscription(),

  start() {
    const disposeBag = new Subscription()
    disposeBag.add(NetInfo.start())
    disposeBag.add(Session.start({ trackAppOpen: () => {} }))
    initializeFilesystem()
    if (!context.auth.selectors.userId) context.quiz.actions.fetchQuizQuestions()
    disposeBag.add(PopupProvider.start())
    disposeBag.add(followUserNews())
    disposeBag.add(followLogin())
    AppServices.disposeBag = disposeBag
    return disposeBag
  },

  stop: () => AppServices.disposeBag.unsubscribe(),
}
