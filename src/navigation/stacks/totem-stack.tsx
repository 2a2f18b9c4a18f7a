import { nestedRoutes } from '../navigator-tree'
import { AppRoutes, type TotemRoutes } from '../routes'
import { ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<TotemRoutes> = {}

export const TotemStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.TotemTab]} screens={screens} />
