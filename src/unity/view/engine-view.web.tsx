import type { ComponentType } from 'react'
import type { ViewProps } from 'react-native'
import { standInModule } from '@/platform/three-d-view/browser/stand-in-module'
import { unityModule } from '@/platform/three-d-view/three-d-view'
import { startStandInEngine } from './browser/engine'
import { Stage } from './browser/stage'

const isStandIn = unityModule === standInModule
if (isStandIn) startStandInEngine()

/** A page that answers in the engine's place shows nothing. */
export const EngineView: ComponentType<ViewProps> = () => isStandIn && <Stage />
