import type { ComponentType } from 'react'
import type { ViewProps } from 'react-native'
import { simulated3dEngineModule } from '@/platform/three-d-view/browser/simulated-3d-engine-module'
import { unityModule } from '@/platform/three-d-view/three-d-view'
import { startSimulated3dEngine } from './browser/engine'
import { Simulated3dEngineView } from './browser/simulated-3d-engine-view'

const isStandIn = unityModule === simulated3dEngineModule
if (isStandIn) startSimulated3dEngine()

/** The view of the simulated 3D engine. Empty if `globalThis.UnityModule` contains another engine. */
export const EngineView: ComponentType<ViewProps> = () => isStandIn && <Simulated3dEngineView />
