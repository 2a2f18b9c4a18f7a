import { badgesConfiguration } from '../catalogues/badges'
import { helpCategories, helpPage } from '../catalogues/help'
import {
  icebreakers,
  interestsConfig,
  prideIcebreakers,
  pronounsConfig,
  stopwordsConfig,
} from '../catalogues/people-lists'
import { Refusal } from '../requests/refusal'
import { type Routes, signedIn } from '../transport/routes'
import { hostsOf } from '../world/world'

export const catalogueRoutes: Routes = {
  'GET /benefits/badges/configuration': ({ world }) => badgesConfiguration(hostsOf(world)),
  'GET /users/pronouns/config': () => pronounsConfig,
  'GET /interests/config/list': signedIn(() => interestsConfig),
  'GET /users/moderation/stopwords': () => stopwordsConfig,
  'GET /users/icebreakers/config': signedIn(() => icebreakers),
  'GET /users/icebreakers/config/pride': signedIn(() => prideIcebreakers),
  'GET /support/faq/quentra': signedIn(() => helpCategories),
  'GET /support/faq/quentra/:pageId': signedIn(({ params }) => {
    const page = helpPage(params.pageId ?? '')
    if (!page) throw new Refusal(404, 'No such page')
    return page
  }),
  'GET /settings/remote': ({ world }) => world.remoteSettings,
}
