import { getBadgesConfiguration } from '../catalogues/badges'
import { getHelpPage, helpCategories } from '../catalogues/help'
import {
  icebreakers,
  interestsConfig,
  prideIcebreakers,
  pronounsConfig,
  stopwordsConfig,
} from '../catalogues/people-lists'
import { HttpError } from '../requests/http-error'
import { type Routes, requireSession } from '../transport/routes'
import { getHostUrls } from '../world/world'

export const catalogueRoutes: Routes = {
  'GET /benefits/badges/configuration': ({ world }) => getBadgesConfiguration(getHostUrls(world)),
  'GET /users/pronouns/config': () => pronounsConfig,
  'GET /interests/config/list': requireSession(() => interestsConfig),
  'GET /users/moderation/stopwords': () => stopwordsConfig,
  'GET /users/icebreakers/config': requireSession(() => icebreakers),
  'GET /users/icebreakers/config/pride': requireSession(() => prideIcebreakers),
  'GET /support/faq/quentra': requireSession(() => helpCategories),
  'GET /support/faq/quentra/:pageId': requireSession(({ params }) => {
    const page = getHelpPage(params.pageId ?? '')
    if (!page) throw new HttpError(404, 'No such page')
    return page
  }),
  'GET /settings/remote': ({ world }) => world.remoteSettings,
}
