import { nestedRoutes } from '@/navigation/navigator-tree'
import { AppRoutes, SwipesRoutes } from '@/navigation/routes'
import { fadingScreenOptions } from '@/navigation/screen-options/fading-screen-options'
import { SwipesScreen } from '@/swipes/screens/swipes/swipes-screen'
import { createLazyScreen } from './create-lazy-screen'
import { type ScreenDefinitions, ScreenStack } from './screen-stack'

const loadMatches = () => import('@/swipes/match-screens')
const fullScreen = { headerShown: false }

const screens: ScreenDefinitions<SwipesRoutes> = {
  [SwipesRoutes.Swipes]: { component: SwipesScreen, options: fullScreen },
  [SwipesRoutes.TotemModal]: {
    component: createLazyScreen(() => import('@/swipes/screens/totem-modal/totem-modal'), 'TotemModal'),
    options: fadingScreenOptions,
  },
  [SwipesRoutes.LevelDescriptionModal]: {
    component: createLazyScreen(
      () => import('@/swipes/screens/level-description/level-description-modal'),
      'LevelDescriptionModal',
    ),
    options: fadingScreenOptions,
  },
  [SwipesRoutes.MatchCongratulationsModal]: {
    component: createLazyScreen(loadMatches, 'MatchCongratulationsScreen'),
    options: fullScreen,
  },
  [SwipesRoutes.MatchCongratulationsDeeplinkModal]: {
    component: createLazyScreen(loadMatches, 'MatchCongratulationsDeeplinkScreen'),
    options: fullScreen,
  },
  [SwipesRoutes.SuperMatchCongratulationsModal]: {
    component: createLazyScreen(loadMatches, 'SuperMatchCongratulationsScreen'),
    options: fullScreen,
  },
}

export const SwipesStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.SwipesTab]} screens={screens} />
