import { nestedRoutes } from '@/navigation/navigator-tree'
import { AppRoutes, SwipesRoutes } from '@/navigation/routes'
import { fadingScreenOptions } from '@/navigation/screen-options/fading-screen-options'
import { SwipesScreen } from '@/swipes/screens/swipes/swipes-screen'
import { lazyScreen } from './lazy-screen'
import { ScreenStack, type ScreenTable } from './screen-stack'

const loadMatches = () => import('@/swipes/match-screens')
const fullScreen = { headerShown: false }

const screens: ScreenTable<SwipesRoutes> = {
  [SwipesRoutes.Swipes]: { component: SwipesScreen, options: fullScreen },
  [SwipesRoutes.TotemModal]: {
    component: lazyScreen(() => import('@/swipes/screens/totem-modal/totem-modal'), 'TotemModal'),
    options: fadingScreenOptions,
  },
  [SwipesRoutes.LevelDescriptionModal]: {
    component: lazyScreen(
      () => import('@/swipes/screens/level-description/level-description-modal'),
      'LevelDescriptionModal',
    ),
    options: fadingScreenOptions,
  },
  [SwipesRoutes.MatchCongratulationsModal]: {
    component: lazyScreen(loadMatches, 'MatchCongratulationsScreen'),
    options: fullScreen,
  },
  [SwipesRoutes.MatchCongratulationsDeeplinkModal]: {
    component: lazyScreen(loadMatches, 'MatchCongratulationsDeeplinkScreen'),
    options: fullScreen,
  },
  [SwipesRoutes.SuperMatchCongratulationsModal]: {
    component: lazyScreen(loadMatches, 'SuperMatchCongratulationsScreen'),
    options: fullScreen,
  },
}

export const SwipesStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.SwipesTab]} screens={screens} />
