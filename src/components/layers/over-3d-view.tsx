import type { ReactNode } from 'react'
import { useIsUnityEnabled } from '@/hooks'
import type { Layer } from './open-layers'
import { OverScreen } from './over-screen'

/** What a screen shows above the totem: the 3D view floats over the whole screen. */
export const Over3dView = ({ layer, children }: { layer: Layer; children: ReactNode }) =>
  useIsUnityEnabled() ? <OverScreen layer={layer}>{children}</OverScreen> : children
