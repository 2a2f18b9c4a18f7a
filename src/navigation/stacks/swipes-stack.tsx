import { nestedRoutes } from '../navigator-tree'
import { AppRoutes, type SwipesRoutes } from '../routes'
import { ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<SwipesRoutes> = {}

export const SwipesStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.SwipesTab]} screens={screens} />
